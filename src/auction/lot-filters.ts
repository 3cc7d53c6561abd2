import { startOfDay } from "../lib/time";
import { comparable, matchesAllWords } from "../lib/words";
import type { AuctionListing } from "./auction-listing";
import { auctionConditionLabel } from "./lot-condition";

/** Whether every search word occurs somewhere in the lot's details. */
function lotMatchesQuery(lot: AuctionListing, query: string): boolean {
  const { title, brand, model, category, description } = lot;
  const text = [title, brand, model, category, description].join(" ");
  return matchesAllWords(comparable(text), comparable(query));
}

type Surroundings = {
  now: number;
  /** The ids of the lots that the visitor watches. */
  watched?: ReadonlySet<string>;
};

type Test = (lot: AuctionListing, value: string, around: Surroundings) => boolean;

/** The filters by their URL parameter. */
const TESTS = {
  q: lotMatchesQuery,
  category: (lot, name) => lot.category === name,
  sub: (lot, name) => lot.subcategory === name,
  min: (lot, taka) => lot.currentBidBdt >= Number(taka),
  max: (lot, taka) => lot.currentBidBdt <= Number(taka),
  cond: (lot, grade) => auctionConditionLabel(lot.condition) === grade,
  buynow: (lot) => lot.buyNowPriceBdt !== null,
  free: (lot) => lot.shipping?.payer === "seller",
  nobids: (lot) => lot.bidCount === 0,
  today: (lot, _, { now }) => lot.closesAt <= startOfDay(now, 1),
  loc: (lot, place) => lot.location === (place === "bd" ? "Bangladesh" : "Japan"),
  watch: (lot, _, { watched }) => watched?.has(lot.id) === true,
} satisfies Record<string, Test>;

export type LotFilter = keyof typeof TESTS;

const LOT_FILTERS = Object.keys(TESTS) as LotFilter[];

/** The filters available on a seller's page. */
export const SELLER_FILTERS: readonly LotFilter[] = [
  "q",
  "category",
  "min",
  "max",
  "cond",
  "buynow",
];

const SWITCHES: readonly LotFilter[] = ["buynow", "free", "nobids", "today", "watch"];
const BOUNDS: readonly LotFilter[] = ["min", "max"];

/** The value of a URL parameter; empty when it is invalid. */
function filterValue(address: URLSearchParams, filter: LotFilter): string {
  const value = (address.get(filter) ?? "").trim();
  if (SWITCHES.includes(filter)) return value === "1" ? value : "";
  if (BOUNDS.includes(filter)) return Number(value) ? value : "";
  return value;
}

/** The lots that match all filters in the URL. */
export function filterLots(
  lots: readonly AuctionListing[],
  address: URLSearchParams,
  around: Surroundings,
  filters: readonly LotFilter[] = LOT_FILTERS,
): AuctionListing[] {
  const asked = filters
    .map((filter) => ({ test: TESTS[filter] as Test, value: filterValue(address, filter) }))
    .filter(({ value }) => value);
  return lots.filter((lot) => asked.every(({ test, value }) => test(lot, value, around)));
}

/** Whether the URL has any filters or a sort order. */
export const isSearch = (address: URLSearchParams): boolean =>
  Boolean(address.get("sort")) || LOT_FILTERS.some((filter) => filterValue(address, filter));
