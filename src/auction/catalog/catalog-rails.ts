/*
 * Builds the catalogue's rails from lots sorted in three orders. Filtering keeps the order, so the
 * buy-now and category rails also run in "ending" order.
 */
import type { Bilingual } from "../../lib/sentence";
import type { AuctionListing } from "../auction-listing";
import { sortAuctionLots } from "../lot-order";
import type { CatalogCategory } from "./catalog-categories";

const RAIL_SIZE = 6;

type Rail = {
  title: Bilingual;
  /**
   * Address parameters that open the full list behind the rail.
   */
  query: Record<string, string>;
  lots: AuctionListing[];
};

/** The catalogue's sections that have lots, each with its first ones. */
export function catalogRails(
  lots: readonly AuctionListing[],
  categories: readonly CatalogCategory[],
  named: (category: string) => string,
): Rail[] {
  // The names must stay in the order of the variables on the left; the cast hides a mismatch from
  // the type checker.
  const [soonest, newest, busiest] = ["ending", "newest", "bids"].map((order) =>
    sortAuctionLots(lots, order),
  ) as [AuctionListing[], AuctionListing[], AuctionListing[]];
  const rails: Rail[] = [
    {
      title: { en: "Ending soon", bn: "শিগগির শেষ হচ্ছে" },
      query: { sort: "ending" },
      lots: soonest,
    },
    { title: { en: "New arrivals", bn: "নতুন এসেছে" }, query: { sort: "newest" }, lots: newest },
    {
      title: { en: "Most bids", bn: "সবচেয়ে বেশি বিড" },
      query: { sort: "bids" },
      lots: busiest.filter(({ bidCount }) => bidCount > 0),
    },
    {
      title: { en: "Buy it now available", bn: "এখনই কেনা যাবে" },
      query: { buynow: "1" },
      lots: soonest.filter(({ buyNowPriceBdt }) => buyNowPriceBdt !== null),
    },
    ...categories.map(({ name }) => ({
      title: { en: name, bn: named(name) },
      query: { category: name },
      lots: soonest.filter(({ category }) => category === name),
    })),
  ];
  // The cut comes last, so a category whose first lot is tenth in the sorted list still gets its
  // rail.
  return rails
    .filter((rail) => rail.lots.length > 0)
    .map((rail) => ({ ...rail, lots: rail.lots.slice(0, RAIL_SIZE) }));
}
