import { memoize } from "../../lib/memoize";
import { correctSpelling, toBengaliLetters, vocabularyOf } from "../../lib/spelling";
import { comparable, wordsOf } from "../../lib/words";
import { isSaleActive, salePrice } from "../../pricing/sale";
import { departmentLabel, departmentSlugOf } from "../category-counts";
import { isPurchasable, type ShopProduct } from "../shop-product";
import { type BrowseFilters, type BrowseSort, PRICE_BANDS, type PriceBand } from "./browse-filters";

const plain = (text: string): string => text.trim().toLowerCase();

/** The product's values that filters compare, prepared once. */
const traitsOf = memoize((product: ShopProduct) => ({
  text: comparable(
    [product.title, ...namesBesideTitle(product), product.description, product.id].join(" "),
  ),
  subcategory: plain(product.subcategory),
  brand: plain(product.brand),
  condition: plain(product.condition),
}));

const namesBesideTitle = ({
  brand,
  model,
  categorySummary,
  subcategory,
  keywords,
}: ShopProduct) => [brand, model, categorySummary, subcategory, ...keywords];

const wishesOf = memoize((filters: BrowseFilters) => ({
  words: wordsOf(comparable(filters.q)),
  sub: plain(filters.sub),
  brands: filters.brands.map(plain),
  conditions: filters.conditions.map(plain),
}));

export function isInCategory(product: ShopProduct, filters: BrowseFilters): boolean {
  const { cat } = filters;
  const { sub } = wishesOf(filters);
  return (
    (!cat || cat === departmentSlugOf(product)) && (!sub || sub === traitsOf(product).subcategory)
  );
}

/** Every word must occur somewhere in the product's texts. */
const browseTextMatch = (product: ShopProduct, words: readonly string[]): boolean =>
  words.every((word) => traitsOf(product).text.includes(word));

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
  // Built before the first search, so that the first misspelt word isn't slower than others.
  const vocabulary = wordsInNames(products);
  const isKnown = (word: string) => products.some((product) => browseTextMatch(product, [word]));
  const searched = toBengaliLetters(q, isKnown, () => vocabulary);
  return { searched, meant: correctSpelling(searched, isKnown, () => vocabulary) };
}

const isOnSaleNow = ({ sale }: ShopProduct, now: number): boolean => isSaleActive(sale, now);

/** The current price of the product itself, without its options. */
const browsePrice = ({ priceBdt, sale }: ShopProduct, now: number): number =>
  isSaleActive(sale, now) ? salePrice(priceBdt, sale.percentOff) : priceBdt;

/** "cat" combines the department and its subcategory. */
type BrowseChoice = "cat" | "brand" | "cond" | "price" | "stock" | "deal";

/** The filters that exclude a product; null when the search text already does. */
function choicesAgainst(
  product: ShopProduct,
  filters: BrowseFilters,
  now: number,
): BrowseChoice[] | null {
  const { min, max, inStock, onSale } = filters;
  const { words, brands, conditions } = wishesOf(filters);
  if (!browseTextMatch(product, words)) return null;

  const { brand, condition } = traitsOf(product);
  const price = browsePrice(product, now);
  const against: BrowseChoice[] = [];
  if (!isInCategory(product, filters)) against.push("cat");
  if (brands.length > 0 && !brands.includes(brand)) against.push("brand");
  if (conditions.length > 0 && !conditions.includes(condition)) against.push("cond");
  if ((min !== null && price < min) || (max !== null && price > max)) against.push("price");
  if (inStock && !isPurchasable(product)) against.push("stock");
  if (onSale && !isOnSaleNow(product, now)) against.push("deal");
  return against;
}

const newer = (a: ShopProduct, b: ShopProduct): number => b.createdAt - a.createdAt;
const moreSold = (a: ShopProduct, b: ShopProduct): number => b.soldCount - a.soldCount;

/** Sorts the products. Those that can't be bought are always last. */
function sortBrowseProducts(
  products: readonly ShopProduct[],
  sort: BrowseSort,
  now: number,
): ShopProduct[] {
  const discounted = (product: ShopProduct) => Number(isOnSaleNow(product, now));
  const cheaper = (a: ShopProduct, b: ShopProduct) => browsePrice(a, now) - browsePrice(b, now);
  const orders: Record<BrowseSort, (a: ShopProduct, b: ShopProduct) => number> = {
    featured: (a, b) => discounted(b) - discounted(a) || moreSold(a, b) || newer(a, b),
    best: (a, b) => moreSold(a, b) || newer(a, b),
    new: newer,
    "price-asc": (a, b) => cheaper(a, b) || newer(a, b),
    "price-desc": (a, b) => cheaper(b, a) || newer(a, b),
  };
  const sorted = [...products].sort(orders[sort]);
  return [...sorted.filter(isPurchasable), ...sorted.filter((product) => !isPurchasable(product))];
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

const alphabetical = new Intl.Collator().compare;

/** Counts the values, ignoring upper and lower case. The most frequent ones come first. */
export function groupFacetValues(
  values: readonly string[],
  labelOf = (value: string) => value,
): FacetOption[] {
  const options = new Map<string, FacetOption>();
  for (const value of values) {
    const name = value.trim();
    const option = options.get(name.toLowerCase());
    if (option) option.count++;
    else if (name) options.set(name.toLowerCase(), { value: name, label: labelOf(name), count: 1 });
  }
  return [...options.values()].sort((a, b) => b.count - a.count || alphabetical(a.label, b.label));
}

/** The products that match all filters and, for each filter, those that match all others. */
function siftProducts(products: readonly ShopProduct[], filters: BrowseFilters, now: number) {
  const found: ShopProduct[] = [];
  const without: Record<BrowseChoice, ShopProduct[]> = {
    cat: [],
    brand: [],
    cond: [],
    price: [],
    stock: [],
    deal: [],
  };
  const choices = Object.keys(without) as BrowseChoice[];
  for (const product of products) {
    const against = choicesAgainst(product, filters, now);
    if (!against || against.length > 1) continue;
    if (against.length === 0) found.push(product);
    for (const choice of against.length === 0 ? choices : against) without[choice].push(product);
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

/** Filters and sorts the products, and counts the results for each further option. */
export function browseProducts(
  products: readonly ShopProduct[],
  filters: BrowseFilters,
  now: number,
) {
  const typed = comparable(filters.q.trim());
  const { searched, meant } = readWords(typed, products);
  const { found, without } = siftProducts(products, { ...filters, q: searched }, now);
  return {
    results: sortBrowseProducts(found, filters.sort, now),
    facets: computeBrowseFacets(without, filters, now),
    /**
     * The Bengali words that were searched because the visitor typed Bengali in Latin letters.
     */
    instead: searched === typed ? null : searched,
    /** A corrected spelling that has results, when the search contains an unknown word. */
    meant: meant === searched ? null : meant,
  };
}
