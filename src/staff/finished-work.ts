import { DAY_MS, dhakaDayKey } from "../lib/time";

/** Kinds of work that are counted for each member, with their labels on the team page. */
export const FINISHED_WORK = {
  payment: "Payments",
  step: "Order steps",
  weigh_in: "Weigh-ins",
  photo: "Photos",
  japan_buy: "Japan buying",
  bid: "Zem Bids",
  quotation: "Quotations",
  closed_quotation: "Closed quotations",
  chat_order: "Chat orders",
  proxy_reply: "Zem Proxy replies",
  affiliate: "Affiliate approvals",
} as const;

export type FinishedWork = keyof typeof FINISHED_WORK;

/** The Monday of the week in Bangladesh, "YYYY-MM-DD". */
export function dhakaWeekKey(ms: number): string {
  const daysSinceMonday = (new Date(dhakaDayKey(ms)).getUTCDay() + 6) % 7;
  return dhakaDayKey(ms - daysSinceMonday * DAY_MS);
}
