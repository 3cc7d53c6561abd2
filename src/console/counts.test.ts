/*
 * Checks how loaded records turn into badge numbers, without a back end. Each case starts from
 * `NO_WORK`, fills in the kinds it needs and reads the result of `countWaiting`. The last test
 * compares the table of counts with the navigation, so a new count must also be given a page.
 */
import { expect, test } from "vitest";
import { parseBidRequest } from "../japan-bids/bid-request";
import { toOrder } from "../order/order";
import { badgeKeys, COUNTS, countWaiting, NO_WORK } from "./counts";
import { NAV_ROWS } from "./pages";

/**
 * Builds orders that await a bKash payment unless a case says otherwise: the given fields are
 * spread last and override the defaults. Ids follow the position, from "order-0".
 */
const orders = (...stored: Record<string, unknown>[]) =>
  stored.map((fields, index) =>
    toOrder(`order-${index}`, {
      kind: "shop",
      status: "awaiting_bkash_confirmation",
      paymentMethod: "bkash",
      ...fields,
    }),
  );

// A payment needs checking when there is a report or a ready check on an unpaid bKash order. An
// approval settles it until a transaction number is reported again.
test.each([
  ["nothing reported", {}, 0],
  ["a number of a transaction", { bkashTrxId: "9AF3XYZ123" }, 1],
  ["a payment to check", { paymentCheck: { status: "ready" } }, 1],
  ["a payment that is approved", { paymentCheck: { status: "approved" } }, 0],
  ["a report on an approved payment", { paymentCheck: { status: "approved" }, bkashTrxId: "9" }, 1],
  ["an order that is paid", { status: "confirmed", bkashTrxId: "9AF3XYZ123" }, 0],
  ["cash on delivery", { paymentMethod: "cod", bkashTrxId: "9AF3XYZ123" }, 0],
])("payments to check, with %s: %#", (_, fields, count) => {
  expect(countWaiting({ ...NO_WORK, payments: orders(fields) }).payments).toBe(count);
});

test("one call settles a checkout of several orders", () => {
  const cod = { paymentMethod: "cod", checkoutGroupId: "together" };
  // The first two share a group and count as one, the third has no group and counts alone, and the
  // cancelled one is left out: 2.
  const found = orders(cod, cod, { paymentMethod: "cod" }, { ...cod, status: "cancelled" });
  expect(countWaiting({ ...NO_WORK, cod: found }).cod).toBe(2);
});

// Bid "a" is listed twice, as when both queries return it, and counts once. "b" adds one, while
// "seen" was looked at by staff at 9, after its creation at 5, so the total is 2.
test("what two queries find counts once", () => {
  const lost = { status: "lost", refundDue: true, createdAt: 5 };
  const active = { status: "active", refundDue: true, createdAt: 5 };
  const counts = countWaiting({
    ...NO_WORK,
    bids: [
      parseBidRequest("a", active),
      parseBidRequest("a", active),
      parseBidRequest("b", lost),
      parseBidRequest("seen", { ...lost, staffSeenAt: 9 }),
    ],
    inbox: ["mina", "tariq", "tariq"],
  });
  expect(counts).toMatchObject({ bids: 2, inbox: 2 });
});

test("each count stands on a page, for all who may open it", () => {
  const shown = NAV_ROWS.filter(({ badge }) => badge !== null);
  // Both sides are sorted lists, not sets, so a count missing from the navigation fails the test,
  // and so does one that stands on two pages.
  expect(shown.flatMap(({ badge }) => badgeKeys(badge)).sort()).toEqual(Object.keys(COUNTS).sort());
  // Collects pages whose members could open them but lack the right to a count shown there.
  // Comparing labels with an empty list makes a failure name those pages.
  const hidden = shown.filter(({ badge, access }) => {
    const sections = badgeKeys(badge).map((key) => COUNTS[key].section);
    // A page for members can also show counts that only owners see.
    return access !== "master" && !sections.every((has) => has === access || has === "master");
  });
  expect(hidden.map(({ label }) => label)).toEqual([]);
});
