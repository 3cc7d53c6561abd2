import type { ProductStatus, ShopProductFields } from "../../../src/shop/shop-product";

export type Option = { color?: string; size?: string; priceBdt?: number; stock: number };

/** What a sample seller says about a product, without what most products have in common. */
export type Goods = Pick<
  ShopProductFields,
  "title" | "categorySummary" | "subcategory" | "description"
> & {
  /** Names of the photos, the main one first. */
  photos: string[];
  priceBdt: number;
  /** Pieces, or the colours and sizes that there are. */
  stock: number | Option[];
  brand?: string;
  model?: string;
  condition?: "New" | "Used";
  handling?: ShopProductFields["handling"];
  weight?: string;
  length?: string;
  width?: string;
  height?: string;
  district?: string;
  deliveryNotes?: string;
  /** On YouTube. */
  videoUrl?: string;
  /** Further words by which people look for it. */
  keywords?: string[];
  status?: ProductStatus;
  /** What staff said when they turned it down. */
  rejectionNote?: string;
  soldCount?: number;
  /** Days from now; without a start the sale is running. */
  sale?: { percentOff: number; startsIn?: number; endsIn: number };
};

/** One option for each size, with its stock. */
export const inSizes = (stocks: Record<string, number>, color = ""): Option[] =>
  Object.entries(stocks).map(([size, stock]) => ({ color, size, stock }));

/** One option for each colour, with its stock. */
export const inColors = (stocks: Record<string, number>): Option[] =>
  Object.entries(stocks).map(([color, stock]) => ({ color, stock }));
