import { oncePer } from "../../lib/once-per";
import { respell, vocabularyOf } from "../../lib/spelling";
import { comparable, wordsOf } from "../../lib/words";
import { departmentLabel, departmentSlugOf } from "../product-places";
import { isSaleActive, salePrice } from "../sale";
import { isPurchasable, type ShopProduct } from "../shop-product";
import { type BrowseFilters, type BrowseSort, PRICE_BANDS, type PriceBand } from "./browse-filters";

const plain = (text: string): string => text.trim().toLowerCase();

/** What a change of filter asks of every product. */
const traitsOf = oncePer((product: ShopProduct) => ({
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

const wishesOf = oncePer((filters: BrowseFilters) => ({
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
const wordsInNames = oncePer((products: readonly ShopProduct[]) => {
  const titles = products.map(({ title }) => title);
  const names = new Set(products.flatMap(namesBesideTitle));
  return vocabularyOf(comparable([...titles, ...names].join(" ")));
});

/** The `comparable` words, with those that no product has replaced by what was most likely meant. */
const respellForProducts = (q: string, products: readonly ShopProduct[]): string =>
  respell(
    q,
    (word) => products.some((product) => browseTextMatch(product, [word])),
    () => wordsInNames(products),
  );

const isOnSaleNow = ({ sale }: ShopProduct, now: number): boolean => isSaleActive(sale, now);

/** The price now, whatever the options cost. */
const browsePrice = ({ priceBdt, sale }: ShopProduct, now: number): number =>
  isSaleActive(sale, now) ? salePrice(priceBdt, sale.percentOff) : priceBdt;

/** "cat" is the department together with its subcategory. */
export type BrowseChoice = "cat" | "brand" | "cond" | "price" | "stock" | "deal";

/** Which of the shopper's choices keep a product out; null when the words already do. */
function choicesAgainst(
  product: ShopProduct,
  filters: BrowseFilters,
  now: number,
): BrowseChoice[] | null {
  const { min, max, inStock, onSale } = filters;
  const { words, brands, conditions } = wishesOf(filters);
  const { brand, condition } = traitsOf(product);
  if (!browseTextMatch(product, words)) return null;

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

/** Whether a product passes every filter, `skip` left aside. */
export const matchesBrowseFilters = (
  product: ShopProduct,
  filters: BrowseFilters,
  now: number,
  skip?: BrowseChoice,
): boolean => choicesAgainst(product, filters, now)?.every((choice) => choice === skip) ?? false;

const newer = (a: ShopProduct, b: ShopProduct): number => b.createdAt - a.createdAt;
const moreSold = (a: ShopProduct, b: ShopProduct): number => b.soldCount - a.soldCount;

/** What can't be bought comes last, whatever the order. */
export function sortBrowseProducts(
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

/** What each further choice would find: a facet leaves its own filter aside, and heeds the others. */
export function computeBrowseFacets(
  products: readonly ShopProduct[],
  filters: BrowseFilters,
  now: number,
): BrowseFacets {
  const passing: Record<BrowseChoice, ShopProduct[]> = {
    ...{ cat: [], brand: [], cond: [], price: [], stock: [], deal: [] },
  };
  const choices = Object.keys(passing) as BrowseChoice[];
  for (const product of products) {
    const against = choicesAgainst(product, filters, now);
    if (!against || against.length > 1) continue;
    for (const choice of against.length ? against : choices) passing[choice].push(product);
  }

  const inDepartment = filters.cat
    ? passing.cat.filter((product) => departmentSlugOf(product) === filters.cat)
    : [];
  const prices = passing.price.map((product) => browsePrice(product, now));
  return {
    categories: groupFacetValues(passing.cat.map(departmentSlugOf), departmentLabel),
    subcategories: groupFacetValues(inDepartment.map(({ subcategory }) => subcategory)),
    brands: groupFacetValues(passing.brand.map(({ brand }) => brand)),
    conditions: groupFacetValues(passing.cond.map(({ condition }) => condition)),
    prices: PRICE_BANDS.map((band) => ({
      ...band,
      count: prices.filter((price) => price >= (band.min ?? 0) && price < (band.max ?? Infinity))
        .length,
    })),
    inStock: passing.stock.filter(isPurchasable).length,
    onSale: passing.deal.filter((product) => isOnSaleNow(product, now)).length,
  };
}

/** What the filters find, in order, and what each further choice would find. */
export function browseProducts(
  products: readonly ShopProduct[],
  filters: BrowseFilters,
  now: number,
) {
  const typed = comparable(filters.q.trim());
  const q = respellForProducts(typed, products);
  const wanted = { ...filters, q };
  const found = products.filter((product) => matchesBrowseFilters(product, wanted, now));
  return {
    results: sortBrowseProducts(found, filters.sort, now),
    facets: computeBrowseFacets(products, wanted, now),
    /** What was searched instead of misspelt words. */
    instead: q === typed ? null : q,
  };
}
