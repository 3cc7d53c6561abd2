import { DAY_MS } from "../lib/time";
import type { ShopProduct } from "./shop-product";

/** How long a product may wait for its review. */
const REVIEW_MS = 2 * DAY_MS;

type Stocked = Pick<ShopProduct, "status" | "stock" | "lowStockThreshold">;

export const isOutOfStock = ({ status, stock }: Stocked): boolean =>
  status === "sold_out" || (status === "active" && stock <= 0);

/** The last piece always counts as low stock, whatever the seller's threshold is. */
export const isNearlyOut = ({ status, stock, lowStockThreshold }: Stocked): boolean =>
  status === "active" && stock > 0 && stock <= Math.max(1, lowStockThreshold);

export type CatalogProblems = Record<"outOfStock" | "lowStock" | "stuckReview", ShopProduct[]>;

/** Finds products that can't be sold, or soon won't be. */
export const findCatalogProblems = (
  products: readonly ShopProduct[],
  now: number,
): CatalogProblems => ({
  outOfStock: products.filter(isOutOfStock),
  lowStock: products.filter(isNearlyOut).sort((a, b) => a.stock - b.stock),
  stuckReview: products
    .filter(
      ({ status, updatedAt, createdAt }) =>
        status === "pending_review" && now - (updatedAt || createdAt) > REVIEW_MS,
    )
    .sort((a, b) => a.updatedAt - b.updatedAt),
});

/** What staff read of a product with a problem. */
export type ListedProduct = Pick<
  ShopProduct,
  "id" | "title" | "sellerId" | "soldCount" | "stock" | "updatedAt" | "createdAt"
>;

export type ListedProblems = Record<
  keyof CatalogProblems,
  { found: number; products: ListedProduct[] }
>;

const MOST_LISTED = 50;

const listed = (products: readonly ShopProduct[]): ListedProblems[keyof ListedProblems] => ({
  found: products.length,
  products: products
    .slice(0, MOST_LISTED)
    .map(({ id, title, sellerId, soldCount, stock, updatedAt, createdAt }) => ({
      id,
      title,
      sellerId,
      soldCount,
      stock,
      updatedAt,
      createdAt,
    })),
});

/** The first problems of each kind, and the number of all. */
export const listProblems = ({
  outOfStock,
  lowStock,
  stuckReview,
}: CatalogProblems): ListedProblems => ({
  outOfStock: listed(outOfStock),
  lowStock: listed(lowStock),
  stuckReview: listed(stuckReview),
});
