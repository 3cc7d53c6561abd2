/*
 * Holds the rules for narrowing, ordering and counting the quotation list, apart from any
 * component. The filters and tabs grow out of the status list and the sort choices out of one
 * table, so the page's controls follow those two sources.
 */
import {
  matchesLeadSearch,
  QUOTE_LEAD_STATUS_LABELS,
  QUOTE_LEAD_STATUSES,
  type QuoteLead,
  type QuoteLeadStatus,
} from "../../../quotation/quote-lead";

export type LeadFilter = QuoteLeadStatus | "all";

export const LEAD_FILTERS: readonly LeadFilter[] = [...QUOTE_LEAD_STATUSES, "all"];

/**
 * "Newest" calls all pairs equal, and since sorting is stable the rows keep the order they came
 * in. The caller must therefore pass them newest first.
 */
const SORTS = {
  newest: { label: "Newest first", compare: () => 0 },
  oldest: {
    label: "Oldest first",
    compare: (a: QuoteLead, b: QuoteLead) => a.createdAtMs - b.createdAtMs,
  },
  biggest: {
    label: "Biggest ৳ first",
    // For totals of 500 and 9000 this gives 8500, a positive number, so the 9000 goes first.
    compare: (a: QuoteLead, b: QuoteLead) => b.totalBdt - a.totalBdt,
  },
};

export type LeadSort = keyof typeof SORTS;

/**
 * Object.entries types its keys as plain strings, hence the cast. The table's order is the order
 * of the choices on screen.
 */
export const LEAD_SORTS = Object.entries(SORTS).map(([key, { label }]) => ({
  key: key as LeadSort,
  label,
}));

export const countLeads = (leads: readonly QuoteLead[], filter: LeadFilter): number =>
  filter === "all" ? leads.length : leads.filter(({ status }) => status === filter).length;

export const leadTabs = (leads: readonly QuoteLead[]) => [
  ...QUOTE_LEAD_STATUSES.map((key) => ({
    key: key as LeadFilter,
    label: QUOTE_LEAD_STATUS_LABELS[key],
    count: countLeads(leads, key),
  })),
  { key: "all" as LeadFilter, label: "All", count: leads.length },
];

/**
 * The sort in findLeads works in place, but on the fresh array the filters return, so the caller's
 * rows keep their order.
 */
type Choice = { filter: LeadFilter; sort: LeadSort; search: string };

/** Filters and sorts the quotations. "All" leaves out hidden ones. */
export const findLeads = (
  leads: readonly QuoteLead[],
  { filter, sort, search }: Choice,
): QuoteLead[] =>
  leads
    .filter(({ status }) => (filter === "all" ? status !== "archived" : status === filter))
    .filter((lead) => matchesLeadSearch(lead, search))
    .sort(SORTS[sort].compare);
