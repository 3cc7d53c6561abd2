/*
 * Filters, searches, sorts and ranks product requests that are already loaded, without changing
 * the list it is given. Search and ranking both compare texts through `plainTerm`, so a term
 * picked from the ranking finds the requests that were counted under it. `mostAsked` relies on
 * getting the newest request first, since it takes the wording of the first one in each group.
 */
import { groupBy } from "../../../lib/group-by";
import { newestFirst, oldestFirst } from "../../../lib/time";
import { comparable } from "../../../lib/words";
import type { ProductRequest } from "../../../picks/product-request";

/** "email" and "link" are subsets of "new". */
export const PRODUCT_REQUEST_FILTERS = ["new", "email", "link", "done", "all"] as const;

export type ProductRequestFilter = (typeof PRODUCT_REQUEST_FILTERS)[number];

export const PRODUCT_REQUEST_SORTS = [
  { key: "new", label: "Newest first" },
  { key: "old", label: "Oldest first" },
] as const;

/** Groups different spellings of the same search. */
const plainTerm = (text: string): string => comparable(text.trim()).replace(/\s+/g, " ");

/**
 * One rule for each filter. Because of the `Record` type, a filter added to the list above doesn't
 * compile until it has a rule here.
 */
const HOLDS: Record<ProductRequestFilter, (request: ProductRequest) => boolean> = {
  new: ({ status }) => status === "new",
  email: ({ status, email }) => status === "new" && Boolean(email),
  link: ({ status, link }) => status === "new" && Boolean(link),
  done: ({ status }) => status === "done",
  all: () => true,
};

export const filterProductRequests = (
  requests: readonly ProductRequest[],
  filter: ProductRequestFilter,
): ProductRequest[] => requests.filter(HOLDS[filter]);

type Choices = {
  filter: ProductRequestFilter;
  sort: (typeof PRODUCT_REQUEST_SORTS)[number]["key"];
  search: string;
};

export function findProductRequests(
  requests: readonly ProductRequest[],
  { filter, sort, search }: Choices,
): ProductRequest[] {
  // The search is treated like the texts it is compared with. An empty one becomes "", which every
  // text includes, so nothing is filtered out.
  const wanted = plainTerm(search);
  // Filtering makes a new array, so sorting in place leaves the caller's list in its order.
  return filterProductRequests(requests, filter)
    .filter(({ searchTerm, email, link }) =>
      [searchTerm, email ?? "", link ?? ""].some((text) => plainTerm(text).includes(wanted)),
    )
    .sort(sort === "old" ? oldestFirst : newestFirst);
}

/**
 * Applied after sorting by count, so it is the rarest searches that are left out.
 */
const MOST_ASKED = 8;

/** The most frequent searches, in their latest wording. */
export const mostAsked = (newest: readonly ProductRequest[]): { term: string; count: number }[] =>
  [...groupBy(newest, ({ searchTerm }) => plainTerm(searchTerm))]
    .filter(([term]) => term)
    .map(([, asked]) => ({ term: asked[0].searchTerm.trim(), count: asked.length }))
    .sort((a, b) => b.count - a.count)
    .slice(0, MOST_ASKED);
