/*
 * Checks how a product page from Japan becomes a listing draft, how the draft reaches the editor's
 * form through the history state, and which photos are kept. One sample product serves the draft
 * tests, with and without suggested texts. The photo test replaces fetch with a queue of prepared
 * answers.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { ProductFromLink } from "../proxy/product-from-link";
import {
  downloadListingPhotos,
  draftToProductForm,
  importedListingFromState,
  listingDraftFromProduct,
} from "./imported-listing";

const product: ProductFromLink = {
  url: "https://jp.mercari.com/item/m1",
  title: "【送料無料】ペン",
  priceJpy: 900,
  description: "万年筆です。",
  images: Array(12).fill("a.jpg"),
  brand: "パイロット",
  condition: "Used",
  conditionText: "良い",
  categoryPath: [],
  source: "mercari",
  sourceLabel: "Mercari",
  itemId: "m1",
};

afterEach(() => vi.unstubAllGlobals());

test("a page in Japan becomes the beginning of a listing", () => {
  // Without suggestions the Japanese description is dropped, but the Japanese brand stays because
  // there is no Latin one to prefer.
  const alone = listingDraftFromProduct(product);
  expect(alone.draft).toMatchObject({
    title: "ペン",
    description: "",
    brand: "パイロット",
    sellerReference: "Mercari m1",
    categorySummary: "",
  });
  expect(alone.photoUrls).toHaveLength(10);

  const helped = listingDraftFromProduct(product, {
    titleEn: "Fountain Pen",
    brand: "Pilot",
    highlights: ["Gold nib", " ", "Boxed"],
    category: "Health & Beauty",
    subcategory: "Pens",
  });
  // The blank highlight is skipped. "Pens" isn't a subcategory of the given department, so only
  // the department is kept.
  expect(helped.draft).toMatchObject({
    title: "Fountain Pen",
    brand: "Pilot",
    description: "• Gold nib\n• Boxed",
    categorySummary: "Health & Beauty",
    subcategory: "",
  });
  expect(listingDraftFromProduct(product, { category: "Other" }).draft.categorySummary).toBe("");

  // Only filled draft texts replace the form's values; stock isn't part of the draft and stays.
  expect(draftToProductForm({ title: "", model: "", stock: "1" }, helped)).toMatchObject({
    title: "Fountain Pen",
    model: "",
    stock: "1",
  });
  expect(importedListingFromState({ importedListing: helped })).toBe(helped);
  expect(importedListingFromState({ importedListing: { draft: {} } })).toBeNull();
});

test("photos are taken as they are there, in their order", async () => {
  const photo = (size: number, type: string, redirected = false) => ({
    ok: true,
    redirected,
    blob: async () => new Blob([new Uint8Array(size)], { type }),
  });
  // In turn: kept, under 2,000 bytes, redirected, kept as JPEG, and not an image. The sixth
  // request finds the queue empty and fails.
  const answers = [
    photo(3_000, "image/png"),
    photo(1_500, "image/png"),
    photo(3_000, "image/png", true),
    photo(3_000, "image/gif"),
    photo(3_000, "text/html"),
  ];
  vi.stubGlobal(
    "fetch",
    vi.fn(async () => answers.shift() ?? Promise.reject(new Error())),
  );
  const files = await downloadListingPhotos(["a", "b", "c", "d", "e", "f"]);
  // The numbers come from the places in the address list, so the gaps left by failed photos
  // remain.
  expect(files.map(({ name, type }) => [name, type])).toEqual([
    ["photo-1.png", "image/png"],
    ["photo-4.jpg", "image/jpeg"],
  ]);
});
