/*
 * Turns pasted text into a `ReadLot`, the form in which the other bid operations take an auction,
 * by joining the lot's own data with the product details from the same page.
 */
import type { AuctionLotPreview } from "../../../src/japan-bids/operations";
import { nextMinimumBid } from "../../../src/pricing/bid-pricing";
import { reject } from "../../errors";
import { readItem } from "../../japan/pages";
import { toProduct } from "../../japan/to-product";

/** A lot as its auction site shows it, without bids by customers here. */
export type ReadLot = AuctionLotPreview & {
  lotId: string;
  /**
   * Null if the lot has no buy-now price.
   */
  buyNowJpy: number | null;
  /** The seller restricts who may bid. */
  bidderRestricted: boolean;
};

export function readLot(text: string, now: number): ReadLot {
  const item = readItem(text, now);
  const { lot } = item;
  // `reject` throws, so everything below can rely on `lot`.
  if (!lot) {
    reject("failed-precondition", {
      en: "This is sold at a fixed price, not in an auction. Buy it with Zem Proxy.",
      bn: "এটি নিলামে নয়, নির্দিষ্ট দামে বিক্রি হচ্ছে। Zem Proxy দিয়ে কিনুন।",
    });
  }
  const { url, title, images, conditionText, categoryPath } = toProduct(item);
  // A series that doesn't mention shipping or bidder limits counts as having neither.
  const { source, sellerRating, winnerPaysShipping = false, limitsBidders = false } = lot.series;
  // The same price and bid count go into the result and into the minimum, so the two always agree.
  const price = { currentPriceJpy: lot.priceJpy, bids: lot.bidCount };
  return {
    lotId: lot.id,
    url,
    title,
    images,
    source,
    conditionText,
    categoryPath,
    ...price,
    ...(sellerRating && { sellerRating }),
    open: lot.open,
    endsAtMs: lot.endsAtMs,
    minMaxBidJpy: nextMinimumBid(price),
    winnerPaysShipping,
    buyNowJpy: lot.series.buyNowJpy ?? null,
    bidderRestricted: limitsBidders,
  };
}
