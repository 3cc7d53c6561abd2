import { memoize } from "../../lib/memoize";
import { inOwnLetters, respell, vocabularyOf } from "../../lib/spelling";
import { comparable, wordsOf } from "../../lib/words";
import { isSaleActive, salePrice } from "../../pricing/sale";
import { departmentLabel, departmentSlugOf } from "../product-places";
import { isPurchasable, type ShopProduct } from "../shop-product";
import { type BrowseFilters, type BrowseSort, PRICE_BANDS, type PriceBand } from "./browse-filters";

const plain = (text: string): string => text.trim().toLowerCase();

/** What a change of filter asks of every product. */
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

/** Whether the product belongs to the chosen department and subcategory. */
export function isInPlace(product: ShopProduct, filters: BrowseFilters): boolean {
  const { cat } = filters;
  const { sub } = wishesOf(filters);
  return (
    (!cat || cat === departmentSlugOf(product)) && (!sub || sub === traitsOf(product).subcategory)
  );
}

/** Each word may stand anywhere in the product's texts. */
const browseTextMatch = (product: ShopProduct, words: readonly string[]): boolean =>
  words.every((word) => traitsOf(product).text.includes(word));

/** Many products share a brand or a category, so each of those is read once. */
const wordsInNames = memoize((products: readonly ShopProduct[]) => {
  const titles = products.map(({ title }) => title);
  const names = new Set(products.flatMap(namesBesideTitle));
  return vocabularyOf(comparable([...titles, ...names].join(" ")));
});

/** The `comparable` words as they are searched, and as they were most likely meant. */
function readWords(q: string, products: readonly ShopProduct[]) {
  // Read before anybody types, so that the first misspelt word has no longer to wait than others.
  const vocabulary = wordsInNames(products);
  const isKnown = (word: string) => products.some((product) => browseTextMatch(product, [word]));
  const searched = inOwnLetters(q, isKnown, () => vocabulary);
  return { searched, meant: respell(searched, isKnown, () => vocabulary) };
}

const isOnSaleNow = ({ sale }: ShopProduct, now: number): boolean => isSaleActive(sale, now);

/** The price now, whatever the options cost. */
const browsePrice = ({ priceBdt, sale }: ShopProduct, now: number): number =>
  isSaleActive(sale, now) ? salePrice(priceBdt, sale.percentOff) : priceBdt;

/** "cat" is the department together with its subcategory. */
type BrowseChoice = "cat" | "brand" | "cond" | "price" | "stock" | "deal";

/** Which of the shopper's choices keep a product out; null when the words already do. */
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
  if (!isInPlace(product, filters)) against.push("cat");
  if (brands.length > 0 && !brands.includes(brand)) against.push("brand");
  if (conditions.length > 0 && !conditions.includes(condition)) against.push("cond");
  if ((min !== null && price < min) || (max !== null && price > max)) against.push("price");
  if (inStock && !isPurchasable(product)) against.push("stock");
  if (onSale && !isOnSaleNow(product, now)) against.push("deal");
  return against;
}

const newer = (a: ShopProduct, b: ShopProduct): number => b.createdAt - a.createdAt;
const moreSold = (a: ShopProduct, b: ShopProduct): number => b.soldCount - a.soldCount;

/** What can't be bought comes last, whatever the order. */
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
  /** Empty until a department is chosen. */
  subcategories: FacetOption[];
  brands: FacetOption[];
  conditions: FacetOption[];
  prices: (PriceBand & { count: number })[];
  inStock: number;
  onSale: number;
};

const alphabetical = new Intl.Collator().compare;

/** Counts values that differ in capitals only together; the most frequent ones come first. */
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

/** The products that pass, and for each choice those that pass all others. */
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

/** What each further choice would find: a facet leaves its own filter aside, and heeds the others. */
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

/** What the filters find, in order, and what each further choice would find. */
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
    /** What was searched instead of Bengali in Latin letters. */
    instead: searched === typed ? null : searched,
    /** A search that finds something, where this one has a word that no product has. */
    meant: meant === searched ? null : meant,
  };
}
