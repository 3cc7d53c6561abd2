/** The details of a product that affiliates can share. */
export type SharedProduct = {
  /** Such as "shop:" followed by the product's id. */
  productKey: string;
  title: string;
  /** The price that the commission is calculated on; null without a price. */
  baseBdt: number | null;
  imageUrl: string | null;
};

/** The file name of a product's QR code. */
export const codeFileName = (...parts: string[]): string =>
  `${["zemora", ...parts].join("-").replace(/[^\w-]/g, "-")}.png`;
