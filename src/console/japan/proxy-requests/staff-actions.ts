import type { Sentence } from "../../../lib/sentence";
import { callOperation } from "../../../platform/operations";
import { markV4ProxyRequestsSeen } from "../../../proxy/change-request";
import { runQuoteCleanup } from "../../../proxy/quote-cleanup";
import { isUnseenProxyRequest, type ProxyRequest } from "../../../proxy/request";

/** What customers read unless staff write something else. */
export const SOLD_OUT = {
  en: "The item is sold out in Japan.",
  bn: "জাপানে পণ্যটি বিক্রি হয়ে গেছে।",
};

export const soldOutNote = (typed: string): Sentence =>
  typed && typed !== SOLD_OUT.en ? typed : SOLD_OUT;

/** Takes requests off the menu's count of new ones. Another look at them brings another try. */
export function markRequestsSeen(requests: readonly ProxyRequest[]): void {
  const ids = requests.filter(isUnseenProxyRequest).map(({ id }) => id);
  if (ids.length > 0) markV4ProxyRequestsSeen(ids).catch(() => {});
}

/** Lets the team's log know of an answer; nobody waits for it. */
export const reportStaffDone = (id: string) =>
  callOperation("staffDone", { kind: "proxy_quote", id }, { fallback: "" });

/** Who of the team has sent the price that a request has; empty when nobody knows. */
export async function whoQuoted(id: string): Promise<string> {
  const answer = await callOperation("staffDone", { kind: "who_quoted", id }, { fallback: "" });
  return (answer.ok && answer.data.by) || "";
}

export const closeProxyRequest = (id: string, reason: string) =>
  runQuoteCleanup({ kind: "request", action: "close", id, ...(reason && { reason }) });
