import type { Sentence } from "../../../lib/sentence";
import { callOperation } from "../../../platform/operations";
import { markV4ProxyRequestsSeen } from "../../../proxy/change-request";
import { runQuoteCleanup } from "../../../proxy/quote-cleanup";
import { isUnseenProxyRequest, type ProxyRequest } from "../../../proxy/request";

/** The default message to the customer. */
export const SOLD_OUT = {
  en: "The item is sold out in Japan.",
  bn: "জাপানে পণ্যটি বিক্রি হয়ে গেছে।",
};

export const soldOutNote = (typed: string): Sentence =>
  typed && typed !== SOLD_OUT.en ? typed : SOLD_OUT;

/**
 * Removes requests from the menu's count of new ones. If it fails, the next visit tries again.
 */
export function markRequestsSeen(requests: readonly ProxyRequest[]): void {
  const ids = requests.filter(isUnseenProxyRequest).map(({ id }) => id);
  if (ids.length > 0) markV4ProxyRequestsSeen(ids).catch(() => {});
}

/** Reports an answered request to the activity log, in the background. */
export const reportStaffDone = (id: string) =>
  callOperation("staffDone", { kind: "proxy_quote", id }, { fallback: "" });

/** Name of the member who has sent the current price; empty if unknown. */
export async function findQuoteAuthor(id: string): Promise<string> {
  const answer = await callOperation("staffDone", { kind: "who_quoted", id }, { fallback: "" });
  return (answer.ok && answer.data.by) || "";
}

export const closeProxyRequest = (id: string, reason: string) =>
  runQuoteCleanup({ kind: "request", action: "close", id, ...(reason && { reason }) });
