import type { ProductStatus, ShopProductFields } from "../../../src/shop/shop-product";

export type Option = { color?: string; size?: string; priceBdt?: number; stock: number };

/** A sample product, without the fields that most products share. */
export type Goods = Pick<
  ShopProductFields,
  "title" | "categorySummary" | "subcategory" | "description"
> & {
  /** Photo names, main photo first. */
  photos: string[];
  priceBdt: number;
  /** The number of pieces, or the options with their own stock. */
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
  /** A YouTube link. */
  videoUrl?: string;
  /** More search words. */
  keywords?: string[];
  status?: ProductStatus;
  /** The reason for rejecting the product. */
  rejectionNote?: string;
  soldCount?: number;
  /** Days from now. Without a start, the sale is already running. */
  sale?: { percentOff: number; startsIn?: number; endsIn: number };
};

/** One option per size, with its stock. */
export const inSizes = (stocks: Record<string, number>, color = ""): Option[] =>
  Object.entries(stocks).map(([size, stock]) => ({ color, size, stock }));

/** One option per colour, with its stock. */
export const inColors = (stocks: Record<string, number>): Option[] =>
  Object.entries(stocks).map(([color, stock]) => ({ color, stock }));
