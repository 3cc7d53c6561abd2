/*
 * Compares the sample content with itself and with the picture files on disk, which it looks up
 * relative to the working directory.
 */
import { existsSync, statSync } from "node:fs";
import { join } from "node:path";
import { expect, it } from "vitest";
import { SAMPLE_LOTS, SAMPLE_SHOP_PRODUCTS } from "../shop/demo-records";
import {
  HOME_HERO_IMAGES,
  HOME_SAMPLE_AUCTION_ITEMS,
  HOME_SAMPLE_PROXY_ITEMS,
  HOME_SAMPLE_SHOP_ITEMS,
  SUPPORTED_STORES,
} from "./marketing-samples";

const showcases = [HOME_SAMPLE_SHOP_ITEMS, HOME_SAMPLE_PROXY_ITEMS, HOME_SAMPLE_AUCTION_ITEMS];

it("numbers the pictures as the examples", () => {
  // A Set drops repeated ids, so a duplicate among ten items would give 9.
  expect(showcases.map((items) => new Set(items.map(({ id }) => id)).size)).toEqual([10, 10, 10]);
  expect(HOME_SAMPLE_SHOP_ITEMS.find(({ id }) => id === "s7")?.image).toMatch(/\/shop-07\.webp$/);
  // Index 9 holds the tenth item, whose two-digit number needs no padding.
  expect(HOME_SAMPLE_AUCTION_ITEMS[9]?.image).toMatch(/\/auction-10\.webp$/);
});

it("names only pictures that are there and light", () => {
  const pictures = [
    ...showcases.flat().map(({ image }) => image),
    ...SAMPLE_SHOP_PRODUCTS.flatMap(({ image }) => image ?? []),
    ...SAMPLE_LOTS.map(({ image }) => image),
    ...Object.values(HOME_HERO_IMAGES).map(({ src }) => src),
    ...SUPPORTED_STORES.map(({ logo }) => logo),
  ];
  const faulty = pictures.filter((picture) => {
    const file = join("public", picture);
    // The existence check comes first because statSync throws for a missing file. Exactly 60,000
    // bytes still passes.
    return !existsSync(file) || statSync(file).size > 60_000;
  });
  expect(faulty).toEqual([]);
});
