/*
 * Runs browseProducts over six small products at a fixed time, checking which are found, in what
 * order, and what each facet counts. Expected orders depend on the stock, sales, prices and
 * creation times in PRODUCTS, so changing one product can affect many rows.
 */
import { expect, test } from "vitest";
import { toShopProduct } from "../shop-product";
import { parseBrowseFilters } from "./browse-filters";
import { browseProducts, groupFacetValues } from "./browse-products";

const now = 1_000_000;

const product = (id: string, data: Record<string, unknown> = {}) =>
  toShopProduct(id, {
    title: id,
    status: "active",
    stock: 1,
    priceBdt: 500,
    condition: "New",
    categorySummary: "Home & Living",
    ...data,
  });

/**
 * A sale is already over at the moment it ends: with `now` as the end it is inactive, with `now +
 * 1` it is still active.
 */
const sale = (endsAt: number) => ({ percentOff: 50, startsAt: 1, endsAt });

/**
 * At `now` Radio costs 1,000, half of 2,000, and so ties with Cup. Old radio stays at 6,000
 * because its sale has ended. Best cup has sold the most but is out of stock, so it comes last in
 * every order.
 */
const PRODUCTS = [
  product("Cup", { brand: "SONY", priceBdt: 1_000, soldCount: 5, createdAt: 40 }),
  product("Radio", { brand: "Sony", priceBdt: 2_000, sale: sale(now + 1), createdAt: 30 }),
  product("Old radio", { condition: "Used", priceBdt: 6_000, sale: sale(now), createdAt: 20 }),
  product("Best cup", { soldCount: 900, stock: 0, createdAt: 10, brand: "canon" }),
  product("Watch strap", { categorySummary: "Watches", subcategory: "Straps", createdAt: 5 }),
  product("Mystery", { categorySummary: "Moon dust", priceBdt: 30_000, createdAt: 1 }),
];

const browse = (query: string, at = now) => browseProducts(PRODUCTS, parseBrowseFilters(query), at);
const found = (query: string, at?: number) => browse(query, at).results.map(({ id }) => id);

// Equal products fall back to newest first: by price, Cup (40) precedes Radio (30) at 1,000 each.
// The default order puts Radio first for its running sale.
test.each([
  ["sort=new", ["Cup", "Radio", "Old radio", "Watch strap", "Mystery", "Best cup"]],
  ["", ["Radio", "Cup", "Old radio", "Watch strap", "Mystery", "Best cup"]],
  ["sort=best", ["Cup", "Radio", "Old radio", "Watch strap", "Mystery", "Best cup"]],
  ["sort=price-asc", ["Watch strap", "Cup", "Radio", "Old radio", "Mystery", "Best cup"]],
  ["sort=price-desc&max=6000", ["Old radio", "Cup", "Radio", "Watch strap", "Best cup"]],
  ["brand=sony", ["Radio", "Cup"]],
  ["cond=used", ["Old radio"]],
  ["cat=watches-jewelry&sub=straps", ["Watch strap"]],
  ["cat=other", ["Mystery"]],
  ["q=cup&stock=1", ["Cup"]],
  ["deal=1", ["Radio"]],
  // Both limits are inclusive.
  ["max=1000&min=1000", ["Radio", "Cup"]],
  ["q=radio old", ["Old radio"]],
  ["q=bicycle", []],
])("“%s” finds its products in order", (query, ids) => {
  expect(found(query)).toEqual(ids);
});

test("a sale that ends takes its price and its place with it", () => {
  expect(found("deal=1", now + 1)).toEqual([]);
  // Without its sale Radio costs 2,000 again, which is above the limit.
  expect(found("max=1000&brand=sony", now + 1)).toEqual(["Cup"]);
});

test("a facet leaves its own filter aside and heeds the others", () => {
  // Best cup fails only the brand filter, so it still counts under brands as canon. Old radio
  // fails brand, condition and price, and a product that fails more than one filter counts
  // nowhere.
  const { facets } = browse("cat=home-living&brand=sony&cond=New&max=1000");
  expect(facets).toMatchObject({
    categories: [{ value: "home-living", label: "Home & Living", count: 2 }],
    subcategories: [],
    brands: [
      { value: "SONY", count: 2 },
      { value: "canon", count: 1 },
    ],
    conditions: [{ value: "New", count: 2 }],
    inStock: 2,
    onSale: 1,
  });
  // A price band excludes its upper limit.
  expect(facets.prices.map(({ count }) => count)).toEqual([0, 2, 0, 0, 0]);
  expect(browse("cat=watches-jewelry").facets.subcategories).toEqual([
    { value: "Straps", label: "Straps", count: 1 },
  ]);
});

test("a misspelt word is searched as it is, and the right one offered", () => {
  expect(browse("q=Radio")).toMatchObject({ instead: null, meant: null });
  // The correction is only offered: the search itself still runs with “raido” and finds nothing.
  expect(browse("q=raido")).toMatchObject({ results: [], instead: null, meant: "radio" });
});

test("values are grouped whatever their capitals, the most frequent first", () => {
  // “A” and “ a ” merge under the spelling met first, the empty value is dropped, and the tie
  // between b and C is settled alphabetically, regardless of case.
  expect(groupFacetValues(["b", "A", " a ", "", "C"])).toEqual([
    { value: "A", label: "A", count: 2 },
    { value: "b", label: "b", count: 1 },
    { value: "C", label: "C", count: 1 },
  ]);
});
