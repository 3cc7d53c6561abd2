/*
 * Checks how bids become one row per lot, and how the lot's status and leader decide the bidder's
 * position.
 */
import { expect, test } from "vitest";
import { toAuctionListing } from "./auction-listing";
import { toActivity } from "./bidder-activity";

const bid = (listingId: string, amountBdt: number, createdAt: number) => ({
  listingId,
  amountBdt,
  createdAt,
  bidderId: "mina",
});

// The lamp has the higher bid, but the pen comes first because its bid at 3 is later than the
// lamp's last at 2.
test("a bidder's lots come by their latest own bid, each with the highest", () => {
  const rows = toActivity(
    [bid("lamp", 500, 1), bid("pen", 90, 3), bid("lamp", 700, 2)],
    () => null,
  );
  expect(rows.map((row) => [row.listingId, row.yourBidBdt, row.yourBidCount])).toEqual([
    ["pen", 90, 1],
    ["lamp", 700, 2],
  ]);
});

// Leading doesn't matter on a cancelled lot: the position is unknown unless the lot is open or
// sold.
test.each([
  ["sold", "mina", "won"],
  ["sold", "rafi", "lost"],
  ["open", "mina", "leading"],
  ["open", "rafi", "outbid"],
  ["cancelled", "mina", "unknown"],
  ["expired_unsold", null, "unknown"],
])("on a lot that is %s and led by %s, Mina's bid is %s", (status, currentBidderId, position) => {
  const lot = toAuctionListing("lamp", { status, currentBidderId });
  expect(toActivity([bid("lamp", 500, 1)], () => lot)[0]?.position).toBe(position);
});
