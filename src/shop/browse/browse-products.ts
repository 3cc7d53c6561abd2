import { containsWord } from "../../lib/goods-in-bengali";
import { memoize } from "../../lib/memoize";
import { firstThose } from "../../lib/sort";
import { correctSpelling, toBengaliLetters, vocabularyOf } from "../../lib/spelling";
import { newestFirst } from "../../lib/time";
import { comparable, wordsOf } from "../../lib/words";
import { isSaleActive, salePrice } from "../../pricing/sale";
import { departmentLabel, departmentSlugOf } from "../category-counts";
import { namesBesideTitle, plain, traitsOf } from "../product-traits";
import { isPurchasable, type ShopProduct } from "../shop-product";
import { type BrowseFilters, type BrowseSort, PRICE_BANDS, type PriceBand } from "./browse-filters";

/**
 * The words in the products' names, for correcting misspelt searches. Shared brands and
 * categories are read only once.
 */
const wordsInNames = memoize((products: readonly ShopProduct[]) => {
  const titles = products.map(({ title }) => title);
  const names = new Set(products.flatMap(namesBesideTitle));
  return vocabularyOf(comparable([...titles, ...names].join(" ")));
});

/** Converts the search text into the words to search for, and suggests a corrected spelling. */
function readWords(q: string, products: readonly ShopProduct[]) {
  const vocabulary = () => wordsInNames(products);
  const isKnown = (word: string) =>
    products.some((product) => containsWord(traitsOf(product).text, word));
  const searched = toBengaliLetters(q, isKnown, vocabulary);
  return { searched, meant: correctSpelling(searched, isKnown, vocabulary) };
}

const isOnSaleNow = ({ sale }: ShopProduct, now: number): boolean => isSaleActive(sale, now);

/** The current price of the product itself, without its options. */
const browsePrice = ({ priceBdt, sale }: ShopProduct, now: number): number =>
  isSaleActive(sale, now) ? salePrice(priceBdt, sale.percentOff) : priceBdt;

/** "cat" combines the department and its subcategory. */
type BrowseChoice = "cat" | "brand" | "cond" | "price" | "stock" | "deal";

type Condition = (product: ShopProduct) => boolean;

/** The conditions of the filters that are set. */
function conditionsOf(filters: BrowseFilters, now: number): [BrowseChoice, Condition][] {
  const { cat, min, max, inStock, onSale } = filters;
  const sub = plain(filters.sub);
  const brands = filters.brands.map(plain);
  const conditions = filters.conditions.map(plain);
  const all: [BrowseChoice, isSet: boolean, Condition][] = [
    [
      "cat",
      cat !== "" || sub !== "",
      (product) => {
        const { department, subcategory } = traitsOf(product);
        return (!cat || cat === department) && (!sub || sub === subcategory);
      },
    ],
    ["brand", brands.length > 0, (product) => brands.includes(traitsOf(product).brand)],
    ["cond", conditions.length > 0, (product) => conditions.includes(traitsOf(product).condition)],
    [
      "price",
      min !== null || max !== null,
      (product) => {
        const price = browsePrice(product, now);
        return price >= (min ?? 0) && price <= (max ?? Infinity);
      },
    ],
    ["stock", inStock, isPurchasable],
    ["deal", onSale, (product) => isOnSaleNow(product, now)],
  ];
  return all.flatMap(([choice, isSet, condition]) => (isSet ? [[choice, condition]] : []));
}

type Order = (a: ShopProduct, b: ShopProduct) => number;

const moreSold: Order = (a, b) => b.soldCount - a.soldCount;

/** Products whose name contains all words that were searched for come first. */
function namedFirst(q: string): Order {
  const words = wordsOf(comparable(q));
  return firstThose((product) => words.every((word) => containsWord(traitsOf(product).name, word)));
}

/** The order of the products. Those that can't be bought are always last. */
function orderOf({ sort, q }: Pick<BrowseFilters, "sort" | "q">, now: number): Order {
  const discounted = (product: ShopProduct) => Number(isOnSaleNow(product, now));
  const cheaper: Order = (a, b) => browsePrice(a, now) - browsePrice(b, now);
  const named = namedFirst(q);
  const orders: Record<BrowseSort, Order> = {
    featured: (a, b) => named(a, b) || discounted(b) - discounted(a) || moreSold(a, b),
    best: moreSold,
    new: () => 0,
    "price-asc": cheaper,
    "price-desc": (a, b) => cheaper(b, a),
  };
  const order = orders[sort];
  return (a, b) =>
    Number(isPurchasable(b)) - Number(isPurchasable(a)) || order(a, b) || newestFirst(a, b);
}

/** The first items in this order. Sorting all of them would take a phone much longer. */
function firstOf<Item>(items: readonly Item[], order: (a: Item, b: Item) => number, count: number) {
  let first: Item[] = [];
  let last: Item | undefined;
  for (const item of items) {
    if (last !== undefined && order(item, last) >= 0) continue;
    first.push(item);
    if (first.length < 2 * count) continue;
    first = first.sort(order).slice(0, count);
    last = first.at(-1);
  }
  return first.sort(order).slice(0, count);
}

export type FacetOption = { value: string; label: string; count: number };

export type BrowseFacets = {
  categories: FacetOption[];
  /** Empty until a department is selected. */
  subcategories: FacetOption[];
  brands: FacetOption[];
  conditions: FacetOption[];
  prices: (PriceBand & { count: number })[];
  inStock: number;
  onSale: number;
};

let names: Intl.Collator | undefined;

function alphabetical(a: string, b: string): number {
  // Not created when the page starts: that would hold up a slow phone.
  names ??= new Intl.Collator();
  return names.compare(a, b);
}

/** Counts the values, ignoring upper and lower case. The most frequent ones come first. */
export function groupFacetValues(
  values: readonly string[],
  labelOf = (value: string) => value,
): FacetOption[] {
  const counts = new Map<string, number>();
  for (const value of values) counts.set(value, (counts.get(value) ?? 0) + 1);
  const options = new Map<string, FacetOption>();
  for (const [value, count] of counts) {
    const name = value.trim();
    const option = options.get(name.toLowerCase());
    if (option) option.count += count;
    else if (name) options.set(name.toLowerCase(), { value: name, label: labelOf(name), count });
  }
  return [...options.values()].sort((a, b) => b.count - a.count || alphabetical(a.label, b.label));
}

/** The products that match all filters and, for each filter, those that match all others. */
function siftProducts(products: readonly ShopProduct[], filters: BrowseFilters, now: number) {
  const words = wordsOf(comparable(filters.q));
  const conditions = conditionsOf(filters, now);
  const isAll = words.length === 0 && conditions.length === 0;
  const found: ShopProduct[] = isAll ? [...products] : [];
  const without: Record<BrowseChoice, ShopProduct[]> = {
    cat: found,
    brand: found,
    cond: found,
    price: found,
    stock: found,
    deal: found,
  };
  if (isAll) return { found, without };
  for (const [choice] of conditions) without[choice] = [];
  for (const product of products) {
    if (!words.every((word) => containsWord(traitsOf(product).text, word))) continue;
    const against = conditions.filter(([, isMet]) => !isMet(product));
    if (against.length > 1) continue;
    if (against.length === 0) found.push(product);
    for (const [choice] of against.length === 0 ? conditions : against) {
      without[choice].push(product);
    }
  }
  return { found, without };
}

/**
 * The number of results for each option. A filter doesn't limit its own options, but those of the
 * others.
 */
function computeBrowseFacets(
  without: Record<BrowseChoice, ShopProduct[]>,
  { cat }: BrowseFilters,
  now: number,
): BrowseFacets {
  const inDepartment = cat
    ? without.cat.filter((product) => departmentSlugOf(product) === cat)
    : [];
  const prices = without.price.map((product) => browsePrice(product, now));
  return {
    categories: groupFacetValues(without.cat.map(departmentSlugOf), departmentLabel),
    subcategories: groupFacetValues(inDepartment.map(({ subcategory }) => subcategory)),
    brands: groupFacetValues(without.brand.map(({ brand }) => brand)),
    conditions: groupFacetValues(without.cond.map(({ condition }) => condition)),
    prices: PRICE_BANDS.map((band) => ({
      ...band,
      count: prices.filter((price) => price >= (band.min ?? 0) && price < (band.max ?? Infinity))
        .length,
    })),
    inStock: without.stock.filter(isPurchasable).length,
    onSale: without.deal.filter((product) => isOnSaleNow(product, now)).length,
  };
}

/**
 * Filters the products, counts the results for each further option, and returns the first `count`
 * of them.
 */
export function browseProducts(
  products: readonly ShopProduct[],
  filters: BrowseFilters,
  now: number,
  count = Infinity,
) {
  const typed = comparable(filters.q.trim());
  const { searched, meant } = readWords(typed, products);
  const wanted = { ...filters, q: searched };
  const { found, without } = siftProducts(products, wanted, now);
  return {
    results: firstOf(found, orderOf(wanted, now), count),
    total: found.length,
    facets: computeBrowseFacets(without, filters, now),
    /**
     * The Bengali words that were searched because the visitor typed Bengali in Latin letters.
     */
    instead: searched === typed ? null : searched,
    /** A corrected spelling that has results, when the search contains an unknown word. */
    meant: meant === searched ? null : meant,
  };
}
