/*
 * Turns links to Japanese items into products, finds preview pictures for them, and suggests
 * English listing details for a Japanese title. The first two read an item and pass it through
 * toProduct; the suggestions read no page and come only from the titles in GOODS and LOT_SERIES.
 */
import { parseCategoryPath } from "../../src/base/category-tree";
import { asText } from "../../src/lib/records";
import type { ListingAssist } from "../../src/proxy/product-from-link";
import { reject } from "../errors";
import { findItem, readItem } from "../japan/pages";
import { toProduct } from "../japan/to-product";
import { GOODS } from "../pretend-japan/find-item";
import { LOT_SERIES } from "../pretend-japan/lots/series";
import type { Endpoint } from "./endpoint";

/**
 * Suggests an English title, highlights, category and brand for an item with this Japanese title.
 */
function assistListing(title: string): ListingAssist {
  // The title has to match exactly, so one extra space gives no suggestion. GOODS are searched
  // first and win if both have the title.
  const known = [...Object.values(GOODS), ...LOT_SERIES].find((good) => good.title === title);
  if (!known) return {};
  const { english, place, brand } = known;
  // If the path can't be parsed, both categories stay undefined and the other suggestions are
  // still returned.
  const { category, subcategory } = parseCategoryPath(place) ?? {};
  return { titleEn: english.title, highlights: english.points, category, subcategory, brand };
}

export const japanPageEndpoints: Record<string, Endpoint> = {
  "POST /product-from-link": ({ text }, { now }) => ({
    body: toProduct(readItem(asText(text), now)),
  }),

  "POST /listing-assist"({ title }, { caller }) {
    if (!caller.uid) {
      reject("unauthenticated", {
        en: "Sign in to Zemora first.",
        bn: "আগে Zemora-এ সাইন ইন করুন।",
      });
    }
    return { body: assistListing(asText(title)) };
  },

  /** The preview picture of a web page. */
  "GET /og-image"({ url }, { now }) {
    const item = findItem(asText(url), now);
    if (!item) return { body: { found: false } };
    const { title, images } = toProduct(item);
    const [imageUrl] = images;
    // An item without pictures counts as not found, though its title is still sent.
    return { body: { found: imageUrl !== undefined, imageUrl, title } };
  },
};
