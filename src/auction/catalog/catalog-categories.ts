import type { AuctionListing } from "../auction-listing";

export type CatalogCategory = { name: string; count: number };

/**
 * The categories offered by staff, then others that open lots still have, each with its number of
 * lots.
 */
export function catalogCategories(
  offered: readonly string[],
  lots: readonly AuctionListing[],
): CatalogCategory[] {
  const counts = new Map(offered.map((name) => [name, 0]));
  for (const { category } of lots) {
    if (category) counts.set(category, (counts.get(category) ?? 0) + 1);
  }
  return [...counts].map(([name, count]) => ({ name, count }));
}
