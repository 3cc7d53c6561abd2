/*
 * Checks the rules for bid requests without a page or a back end: how stored fields are read, when
 * staff are alerted, what may be deleted, and how the lowest raise and the deposit deadline are
 * worked out.
 */
import { expect, test } from "vitest";
import { DAY_MS, MINUTE_MS } from "../lib/time";
import { bidRequestNeedsStaff, parseBidRequest } from "./bid-request";
import { canDeleteBidRequest, depositDeadlineMs, lowestRaiseJpy } from "./bid-steps";

test("a request reads as new where nothing is stored, and keeps a 0", () => {
  // "Mercari" with a capital isn't a known source, so the first one applies, and an empty order id
  // becomes null.
  expect(parseBidRequest("r", { source: "Mercari", finalOrderId: "" })).toMatchObject({
    id: "r",
    status: "awaiting_deposit",
    source: "yahoo-auctions",
    category: "default",
    wonPriceJpy: null,
    finalOrderId: null,
    history: [],
    staffSeenAt: 0,
    estimate: { deliveryBdt: null, deliveryKnown: false },
  });
  // Text with digits is read as a number, and a stored 0 must not turn into null, which means
  // unknown.
  const stored = { maxBidJpy: "12500", wonPriceJpy: 0, estimate: { deliveryBdt: 0 } };
  expect(parseBidRequest("r", stored)).toMatchObject({
    maxBidJpy: 12_500,
    wonPriceJpy: 0,
    estimate: { deliveryBdt: 0 },
  });
});

test.each([
  ["active and never seen", {}, true],
  ["seen before its last step", { staffSeenAt: 5 }, true],
  ["seen since", { staffSeenAt: 9 }, false],
  ["being marked as seen", { staffSeenAt: null }, false],
  ["waiting for its auction", { status: "bid_placed" }, false],
  ["lost with money to return", { status: "lost", refundDue: true }, true],
  ["without any time", { createdAt: 0, history: [] }, false],
])("a request that is %s is new for staff: %s", (_what, fields, isNew) => {
  // The last activity is the step at 9, not the creation at 1. Seen at 5 is therefore new and seen
  // at 9 isn't, as the comparison is strict.
  const request = { status: "active", createdAt: 1, history: [{ at: 9 }], ...fields };
  expect(bidRequestNeedsStaff(parseBidRequest("r", request))).toBe(isNew);
});

test("only what has ended and owes nothing can be deleted", () => {
  const lost = { status: "lost", refundDue: false, heldUntilMs: 0 } as const;
  expect(canDeleteBidRequest(lost)).toBe(true);
  expect(canDeleteBidRequest({ ...lost, refundDue: true })).toBe(false);
  expect(canDeleteBidRequest({ ...lost, heldUntilMs: Date.now() + MINUTE_MS })).toBe(false);
  expect(canDeleteBidRequest({ ...lost, status: "won" })).toBe(false);
});

test("a raise goes above both the maximum and the price", () => {
  // The next bid above the price of 4,900 decides here. In the second case the own maximum does:
  // 9,000 + 250 = 9,250.
  expect(lowestRaiseJpy({ maxBidJpy: 4_500, currentPriceJpy: 4_900, bids: 3 })).toBe(5_000);
  expect(lowestRaiseJpy({ maxBidJpy: 9_000, currentPriceJpy: 4_900, bids: 3 })).toBe(9_250);
});

test.each([
  ["a lot", { endsAtMs: 40 * MINUTE_MS, liveLotKey: null }, 25 * MINUTE_MS],
  ["a lot on which customers bid", { endsAtMs: 40 * MINUTE_MS, liveLotKey: "k" }, 10 * MINUTE_MS],
  ["a lot that runs for days", { endsAtMs: 3 * DAY_MS, liveLotKey: null }, DAY_MS],
])("the deposit for %s has to come while it still helps", (_what, bid, deadline) => {
  // With `now` at 0, 40 − 15 gives 25 minutes and 40 − 30 gives 10, while a distant end is capped
  // at one day.
  expect(depositDeadlineMs(bid, 0)).toBe(deadline);
});
