import {
  matchesLeadSearch,
  QUOTE_LEAD_STATUS_LABELS,
  QUOTE_LEAD_STATUSES,
  type QuoteLead,
  type QuoteLeadStatus,
} from "../../../proxy/quote-lead";

export type LeadTab = QuoteLeadStatus | "all";

const ORDERS = {
  newest: { label: "Newest first", compare: () => 0 },
  oldest: {
    label: "Oldest first",
    compare: (a: QuoteLead, b: QuoteLead) => a.createdAtMs - b.createdAtMs,
  },
  biggest: {
    label: "Biggest ৳ first",
    compare: (a: QuoteLead, b: QuoteLead) => b.totalBdt - a.totalBdt,
  },
};

export type LeadOrder = keyof typeof ORDERS;

export const LEAD_ORDERS = Object.entries(ORDERS).map(([key, { label }]) => ({
  key: key as LeadOrder,
  label,
}));

export const countLeads = (leads: readonly QuoteLead[], tab: LeadTab): number =>
  tab === "all" ? leads.length : leads.filter(({ status }) => status === tab).length;

export const leadTabs = (leads: readonly QuoteLead[]) => [
  ...QUOTE_LEAD_STATUSES.map((key) => ({
    key: key as LeadTab,
    label: QUOTE_LEAD_STATUS_LABELS[key],
    count: countLeads(leads, key),
  })),
  { key: "all" as LeadTab, label: "All", count: leads.length },
];

type Choice = { tab: LeadTab; order: LeadOrder; search: string };

/** What is shown of the leads, which come with the newest first. "All" leaves out what was removed. */
export const shownLeads = (
  leads: readonly QuoteLead[],
  { tab, order, search }: Choice,
): QuoteLead[] =>
  leads
    .filter(({ status }) => (tab === "all" ? status !== "archived" : status === tab))
    .filter((lead) => matchesLeadSearch(lead, search))
    .sort(ORDERS[order].compare);
