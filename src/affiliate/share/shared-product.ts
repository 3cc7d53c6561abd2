/** A product as its page shows it to affiliates. */
export type SharedProduct = {
  /** "shop:" and the product's id, for example. */
  productKey: string;
  title: string;
  /** What the commission is taken from; null while there is no price. */
  baseBdt: number | null;
  imageUrl: string | null;
};

/** Name of the picture in which somebody keeps a product's code. */
export const codeFileName = (...parts: string[]): string =>
  `${["zemora", ...parts].join("-").replace(/[^\w-]/g, "-")}.png`;
