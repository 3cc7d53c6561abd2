/*
 * Checks the finished sample documents rather than the table they come from, so mistakes in the
 * merging show up as well. The listings are picked out by path and read with the app's own
 * toAuctionListing.
 */
import { expect, it } from "vitest";
import { AUCTION_LOT_STATUSES, toAuctionListing } from "../../../src/auction/auction-listing";
import { HOUR_MS } from "../../../src/lib/time";
import { lotReviewReasons } from "../../operations/auction/lot-check";
import { auctionDocuments } from ".";

const lots = Object.entries(auctionDocuments)
  .filter(([path]) => path.startsWith("v4AuctionListings/"))
  .map(([path, data]) => toAuctionListing(path, data));

it("includes 30 lots in every status, some of which end soon", () => {
  expect(lots.length).toBeGreaterThanOrEqual(30);
  // Comparing sets works both ways: a status without a lot fails, and so does a status that isn't
  // in the list.
  expect(new Set(lots.map(({ status }) => status))).toEqual(new Set(AUCTION_LOT_STATUSES));
  // Four open lots close within 40 minutes of the import, and the check needs three.
  const endingSoon = lots.filter(
    ({ status, closesAt }) => status === "open" && closesAt - Date.now() < HOUR_MS,
  );
  expect(endingSoon.length).toBeGreaterThan(2);
});

it("contains valid lots, and leaves to staff those that need a review", () => {
  for (const lot of lots) {
    // Neither part of the category may be empty once the listing has been read.
    expect([lot.category, lot.subcategory], lot.title).not.toContain("");
    expect(lot.shipping ?? lot.japan, lot.title).not.toBeNull();
    // Also works both ways: a pending lot needs a reason for review, and a lot with any other
    // status must have none.
    expect(lotReviewReasons(lot).length > 0, lot.title).toBe(lot.status === "pending_review");
  }
});
