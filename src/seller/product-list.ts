/*
 * Turns stored product statuses into the statuses a seller sees, and matches, sorts and counts
 * list rows by them. Rows have to carry the shown status already: productStatusLabel makes it, and
 * the matching and counting compare nothing else. The filters build on the same list of statuses,
 * so the list, its translations and its counts share one set of keys.
 */
import { sellerPaths, withQuery } from "../base/paths";
import type { Bilingual } from "../lib/sentence";
import { comparable } from "../lib/words";

export const UNTITLED_PRODUCT: Bilingual = { en: "Untitled product", bn: "নাম ছাড়া পণ্য" };

/** The statuses of products, as shown in the list. */
const PRODUCT_DISPLAY_STATUSES = [
  "Draft",
  "Submitted for Review",
  "Available",
  "Unavailable",
  "Archived",
] as const;

export type ProductDisplayStatus = (typeof PRODUCT_DISPLAY_STATUSES)[number];

/**
 * Keys are stored statuses. Several stored statuses may share a label, but one without an entry
 * here falls through to "Archived".
 */
const STATUS_LABELS = new Map<string, ProductDisplayStatus>([
  ["draft", "Draft"],
  ["pending_review", "Submitted for Review"],
  ["active", "Available"],
  ["sold_out", "Unavailable"],
]);

/**
 * "delisted" has no entry, so it becomes "Archived", as does a status this code doesn't know.
 */
export const productStatusLabel = (status: string): ProductDisplayStatus =>
  STATUS_LABELS.get(status) ?? "Archived";

export const PRODUCT_STATUS_FILTERS = ["all", ...PRODUCT_DISPLAY_STATUSES] as const;

export type ProductStatusFilter = (typeof PRODUCT_STATUS_FILTERS)[number];

/**
 * The Record type makes a missing translation a compile error when a status is added. The Bengali
 * texts are also searched by matchesProductSearch, so changing one changes what a search finds.
 */
export const PRODUCT_STATUS_FILTER_LABELS: Record<ProductStatusFilter, Bilingual> = {
  all: { en: "All products", bn: "সব পণ্য" },
  Draft: { en: "Draft", bn: "ড্রাফট" },
  "Submitted for Review": { en: "Submitted for Review", bn: "Zemora দেখছে" },
  Available: { en: "Available", bn: "বিক্রি চলছে" },
  Unavailable: { en: "Unavailable", bn: "স্টক শেষ" },
  Archived: { en: "Archived", bn: "বিক্রি বন্ধ" },
};

export const PRODUCT_SORT_LABELS = {
  "title-asc": { en: "Product title A–Z", bn: "নাম A–Z" },
  "title-desc": { en: "Product title Z–A", bn: "নাম Z–A" },
};

export type ProductSortKey = keyof typeof PRODUCT_SORT_LABELS;

/**
 * Object.keys is typed as string[], hence the cast. The keys keep the order in which the labels
 * are written.
 */
export const PRODUCT_SORT_KEYS = Object.keys(PRODUCT_SORT_LABELS) as ProductSortKey[];

/** The list filtered by drafts. */
export const SELLER_DRAFTS = withQuery(sellerPaths.products, {
  status: "Draft" satisfies ProductStatusFilter,
});

/** The history state set by the list's links. The editor then returns to the list as it was. */
export const FROM_LIST = { isFromList: true };

export type ProductListRow = { key: string; title: string; status: ProductDisplayStatus };

export const matchesProductStatus = (
  { status }: Pick<ProductListRow, "status">,
  filter: ProductStatusFilter,
): boolean => filter === "all" || filter === status;

/** Searches titles and statuses, so that "draft" finds drafts. */
export const matchesProductSearch = (
  { title, status }: Pick<ProductListRow, "title" | "status">,
  search: string,
): boolean =>
  comparable(`${title} ${status} ${PRODUCT_STATUS_FILTER_LABELS[status].bn}`).includes(
    comparable(search.trim()),
  );

/**
 * Generic over the row, so callers get back their own extra fields and not just the title.
 */
export const sortProductRows = <Row extends Pick<ProductListRow, "title">>(
  rows: readonly Row[],
  sort: ProductSortKey,
): Row[] => {
  // Flips the comparison instead of reversing the sorted array. Equal titles still compare as
  // zero, and the stable sort leaves them in their given order.
  const direction = sort === "title-desc" ? -1 : 1;
  // sort works in place, so a copy protects the caller's readonly rows.
  return [...rows].sort((a, b) => direction * a.title.localeCompare(b.title));
};

/**
 * Every filter gets a key, with 0 where no row matches. A row counts twice, once under "all" and
 * once under its status.
 */
export const countProductsByStatus = (
  rows: readonly Pick<ProductListRow, "status">[],
): Record<ProductStatusFilter, number> =>
  Object.fromEntries(
    PRODUCT_STATUS_FILTERS.map((filter) => [
      filter,
      rows.filter((row) => matchesProductStatus(row, filter)).length,
    ]),
  ) as Record<ProductStatusFilter, number>;
