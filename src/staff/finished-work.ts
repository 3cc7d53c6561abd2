import { DAY_MS, dhakaDayKey } from "../lib/time";

/** What is counted for each member of the team, as the team page names it. */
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

/** The Monday on which the week of a moment began in Bangladesh, "YYYY-MM-DD". */
export function dhakaWeekKey(ms: number): string {
  const daysSinceMonday = (new Date(dhakaDayKey(ms)).getUTCDay() + 6) % 7;
  return dhakaDayKey(ms - daysSinceMonday * DAY_MS);
}
