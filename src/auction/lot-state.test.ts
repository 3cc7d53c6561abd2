/*
 * Pins down the edges of a lot's timing and status: where the countdown changes units, the exact
 * moment bidding stops, and which time counts as the end.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../lib/sentence";
import { DAY_MS, HOUR_MS, MINUTE_MS, SECOND_MS } from "../lib/time";
import { toAuctionListing } from "./auction-listing";
import { isOpenForBidding, lotEndsAt, lotStatusText, lotTimeLeft } from "./lot-state";

// Each pair sits on or just under a unit's limit. Smaller units are cut off, not rounded: 2 days,
// 3 hours and 59 minutes read "2d 3h".
test.each([
  [2 * DAY_MS + 3 * HOUR_MS + 59 * MINUTE_MS, "2d 3h"],
  [DAY_MS - 1, "23h 59m"],
  [HOUR_MS, "1h 0m"],
  [HOUR_MS - 1, "59m"],
  [MINUTE_MS, "1m"],
  [MINUTE_MS - 1, "59s"],
  [SECOND_MS - 1, "0s"],
])("with %i ms left the lot's page says %s", (left, text) => {
  expect(lotTimeLeft(1_000 + left, 1_000)).toBe(text);
});

test("the time left has whole words in Bengali", () => {
  expect(lotTimeLeft(2 * DAY_MS + 3 * HOUR_MS, 0, true)).toBe("2 দিন 3 ঘণ্টা");
  expect(lotTimeLeft(48 * SECOND_MS, 0, true)).toBe("48 সেকেন্ড");
});

test.each([
  ["open", null, "Ended — closing now"],
  ["sold", "buy_now", "Ended — sold"],
  ["cancelled", null, "Cancelled"],
  ["expired_unsold", "reserve_not_met", "Ended — reserve not met"],
  ["expired_unsold", "no_bids", "Ended — no bids"],
  ["draft", null, "Draft"],
  ["pending_review", null, "Waiting for approval"],
])("a lot that is %s (%s) reads %s", (status, endedReason, text) => {
  const lot = toAuctionListing("lamp", { status, endedReason, closesAt: 1_000 });
  expect(inEnglish(lotStatusText(lot))).toBe(text);
  // The closing moment itself is already too late, because `closesAt` must be greater than `now`;
  // 1 ms earlier, an open lot still takes bids.
  expect(isOpenForBidding(lot, 1_000)).toBe(false);
  expect(isOpenForBidding(lot, 999)).toBe(status === "open");
});

// The earlier time wins: a sale recorded at 9,100 still ends the lot at 9,000, while one at 4,000
// ends it early.
test.each([
  [{}, 9_000],
  [{ soldAt: 4_000 }, 4_000],
  [{ soldAt: 9_100 }, 9_000],
  [{ cancelledAt: 5_000 }, 5_000],
])("a lot that should close at 9,000 and has %j ends at %i", (stored, end) => {
  expect(lotEndsAt(toAuctionListing("lamp", { closesAt: 9_000, ...stored }))).toBe(end);
});
