/*
 * Decides which drafts the queue shows and in what order. findDrafts filters by readiness, then by
 * search text, then sorts; isReady is the test that the cards use too.
 */
import { newestFirst, oldestFirst } from "../../../lib/time";
import type { ChatOrderDraft } from "../../../order/chat-order-draft";
import { queueSearch } from "../../../staff/kit/queue-search";

export const DRAFT_FILTERS = ["all", "ready", "fix"] as const;

export type DraftFilter = (typeof DRAFT_FILTERS)[number];

/**
 * The keys form DraftSort, so a new entry won't compile until ORDERS has a comparison for it.
 */
export const DRAFT_SORTS = [
  { key: "old", label: "Waiting longest" },
  { key: "new", label: "Newest first" },
  { key: "value", label: "Biggest ৳ first" },
] as const;

type DraftSort = (typeof DRAFT_SORTS)[number]["key"];

/** True if nothing is missing for approval. */
export const isReady = ({ problems }: ChatOrderDraft): boolean => problems.length === 0;

/**
 * A draft without a total counts as 0, which puts it behind those with a positive total when
 * sorting by value.
 */
const totalOf = ({ totalBdt }: ChatOrderDraft): number => totalBdt ?? 0;

const ORDERS: Record<DraftSort, (a: ChatOrderDraft, b: ChatOrderDraft) => number> = {
  old: oldestFirst,
  new: newestFirst,
  value: (a, b) => totalOf(b) - totalOf(a),
};

/**
 * Any filter other than "all" or "ready" keeps the drafts with problems, which is how "fix" works.
 */
export const filterDrafts = (drafts: readonly ChatOrderDraft[], filter: DraftFilter) =>
  drafts.filter((draft) => filter === "all" || isReady(draft) === (filter === "ready"));

const draftSearch = queueSearch<ChatOrderDraft>(({ customer, items }) => ({
  texts: [customer.name, ...items.map(({ title, url }) => title || url)],
  numbers: [customer.phoneKey],
}));

/**
 * Sorting in place is harmless here, because filter has already made a new array.
 */
export const findDrafts = (
  drafts: readonly ChatOrderDraft[],
  { filter, sort, search }: { filter: DraftFilter; sort: DraftSort; search: string },
): ChatOrderDraft[] =>
  filterDrafts(drafts, filter).filter(draftSearch.matcher(search)).sort(ORDERS[sort]);
