import type { ProductFromLink } from "./product-from-link";

export type ProxyOperations = {
  /** Reads the first link in a text. */
  readJapanLink: (request: { text: string }) => ProductFromLink;
};
