import { asText } from "../../src/lib/records";
import { findItem, readItem } from "../japan/find-item";
import { toProduct } from "../japan/to-product";
import type { Endpoint } from "./endpoint";

export const japanPageEndpoints: Record<string, Endpoint> = {
  "POST /product-from-link": ({ text }, { now }) => ({
    body: toProduct(readItem(asText(text), now)),
  }),

  /** The picture by which a page introduces itself. */
  "GET /og-image"({ url }, { now }) {
    const item = findItem(asText(url), now);
    if (!item) return { body: { found: false } };
    const { title, images } = toProduct(item);
    const [imageUrl] = images;
    return { body: { found: imageUrl !== undefined, imageUrl, title } };
  },
};
