/*
 * Times a shopper's searches and filters over 10,000 generated products in memory. Raw records
 * from `manyProducts` pass through `toShopProduct`, and one browse without a query comes before
 * the timed ones. Each query is then timed three times, and the slowest of the best times is the
 * one figure returned.
 */
import { SHOP_DEPARTMENT_NAMES, subcategoriesOf } from "../src/base/category-tree";
import { DAY_MS, MINUTE_MS } from "../src/lib/time";
import { BROWSE_PAGE_SIZE, parseBrowseFilters } from "../src/shop/browse/browse-filters";
import { browseProducts } from "../src/shop/browse/browse-products";
import { type ShopProduct, toShopProduct } from "../src/shop/shop-product";
import { type Measure, pick } from "./measure";

const PRODUCTS = 10_000;

const ADJECTIVES =
  "Wireless Compact Leather Automatic Quiet Handmade Waterproof Folding Ceramic Solar Organic Vintage".split(
    " ",
  );
/**
 * Split at commas, because names such as Rice Cooker contain spaces.
 */
const THINGS =
  "Headphones,Camera,Backpack,Wristwatch,Rice Cooker,Sunscreen,Fountain Pen,Sneakers,Teapot,Kitchen Knife,Keyboard,Microphone,Telescope,হেডফোন,হাতঘড়ি,ক্যামেরার ব্যাগ,মুখ ধোয়ার সাবান".split(
    ",",
  );
/**
 * The space at the end keeps the sentences apart when the text is repeated two to four times.
 */
const DESCRIPTION =
  "Made in Japan and checked by the seller. Comes in its retail box with an English manual, a one-year shop warranty and a spare part that wears out first. ";

/** Many products, each with a different title. */
const manyProducts = (count: number, now: number): Record<string, unknown>[] =>
  Array.from({ length: count }, (_, at) => {
    // The subcategory below must come from this department's own list. Its index, `at >> 4`, moves
    // on once in 16 products: 0 to 15 give 0, 16 to 31 give 1.
    const categorySummary = pick(SHOP_DEPARTMENT_NAMES, at);
    // The numbers follow from the index. Product 8 costs 150 + 63,352 % 60,000 = 3,502, is used,
    // has a stock of 8 and no sale. Every sixth product has a sale that began a day ago and ends
    // in a day.
    return {
      title: `${pick(ADJECTIVES, at * 7)} ${pick(THINGS, at * 5)} K${at}`,
      description: DESCRIPTION.repeat(2 + (at % 3)),
      brand: `Maker ${(at * 31) % 400}`,
      categorySummary,
      subcategory: pick(["", ...subcategoriesOf(categorySummary)], at >> 4),
      condition: at % 4 ? "New" : "Used",
      priceBdt: 150 + ((at * 7_919) % 60_000),
      stock: at % 9,
      soldCount: (at * 13) % 500,
      status: "active",
      createdAt: now - at * MINUTE_MS,
      sale: at % 6 ? null : { percentOff: 15, startsAt: now - DAY_MS, endsAt: now + DAY_MS },
    };
  });

/** A shopper's steps: types a misspelt word letter by letter, then sets filters. */
const QUERIES = [
  ...["h", "he", "hed", "hedp", "hedph", "hedphones", "wirless hedphones", "হাতঘরি"].map(
    (q) => `q=${q}`,
  ),
  "cat=home-living",
  "cat=home-living&stock=1",
  "brand=Maker 7,Maker 31&min=1000&max=20000",
  "deal=1&sort=price-asc",
  "q=camra&stock=1&cond=New&sort=price-desc",
];

export function benchCatalogue(): Measure[] {
  const now = Date.now();
  const products: ShopProduct[] = manyProducts(PRODUCTS, now).map((data, at) =>
    toShopProduct(String(at), data),
  );
  // Build the search index first, as the page does before anybody can search.
  browseProducts(products, parseBrowseFilters(""), now);
  // A page sorts only the products that it shows.
  const timeOf = (query: string): number => {
    // The clock also covers parsing the query, not just the search itself.
    const start = performance.now();
    browseProducts(products, parseBrowseFilters(query), now, BROWSE_PAGE_SIZE);
    return performance.now() - start;
  };
  // Take the best of three: other programs may slow one down.
  const times = QUERIES.map((query) => Math.min(timeOf(query), timeOf(query), timeOf(query)));
  return [
    {
      name: `slowest of ${QUERIES.length} searches and filters over 10,000 products`,
      value: Math.max(...times),
      limit: 50,
      unit: "ms",
    },
  ];
}
