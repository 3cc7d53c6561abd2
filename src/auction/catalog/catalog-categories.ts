import type { AuctionListing } from "../auction-listing";

export type CatalogCategory = { name: string; count: number };

/** The categories that staff offer, then others that lots still have; each with its open lots. */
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
