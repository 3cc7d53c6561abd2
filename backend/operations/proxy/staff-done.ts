import { formatTaka } from "../../../src/lib/money";
import { asText, ownValue } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import { type ProxyRequest, toProxyRequest } from "../../../src/proxy/request";
import type { ActivityAction } from "../../../src/staff/activity";
import { reject } from "../../errors";
import { logActivity } from "../../staff-activity";
import { countStaffWork } from "../../staff-work";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";

type Answer = { action: ActivityAction; summaryOf: (request: ProxyRequest) => string };

/** Possible answers to a request, with their texts for the activity log. */
const ANSWERS: Record<string, Answer> = {
  quoted: {
    action: "quotation.sent",
    summaryOf: ({ productTitle, subtotalBdt }) =>
      `Quoted ${formatTaka(subtotalBdt ?? 0)} for "${productTitle}"`,
  },
  unavailable: {
    action: "item.marked_sold",
    summaryOf: ({ productTitle }) => `Told the customer that "${productTitle}" can't be bought`,
  },
};

/**
 * Whether the current answer is already in the log, after a repeated request or a colleague's.
 */
const isLogged = ({ find }: Store, { id, updatedAt }: ProxyRequest, action: ActivityAction) =>
  find({
    collection: "adminActivityLog",
    where: [{ field: "entityId", op: "==", value: id }],
  }).some(({ data }) => data.action === action && toMillis(data.timestamp) >= updatedAt);

/** Name of the staff member who quoted the price; empty if it was automatic. */
function whoQuoted({ find }: Store, id: string): string {
  const where = [{ field: "entityId", op: "==" as const, value: id }];
  const [last] = find({ collection: "adminActivityLog", where })
    .filter(({ data }) => data.action === ANSWERS.quoted?.action)
    .sort((a, b) => toMillis(b.data.timestamp) - toMillis(a.data.timestamp));
  return asText(last?.data.adminName);
}

/**
 * Logs who answered a customer's request, or returns who did. The request itself doesn't store
 * the name, because customers can read it.
 */
export function staffDone(
  work: { kind: "proxy_quote" | "who_quoted"; id: string },
  { caller, store, now }: OperationContext,
): { ok: true; by?: string } {
  requireManager(caller, "marketplace", "answer requests");
  const id = asText(work.id);
  if (work.kind === "who_quoted") return { ok: true, by: whoQuoted(store, id) };
  const stored = work.kind === "proxy_quote" && id ? store.get(`v4ProxyRequests/${id}`) : null;
  const request = stored && toProxyRequest({ id, data: () => stored });
  const answer = request && ownValue(ANSWERS, request.status);
  if (!answer) reject("failed-precondition", "This request has not been answered.");
  if (isLogged(store, request, answer.action)) return { ok: true };
  store.write((batch) => {
    countStaffWork(batch, caller.uid, "proxy_reply", now);
    logActivity(batch, caller, {
      action: answer.action,
      entityType: "proxy_request",
      entityId: id,
      summary: answer.summaryOf(request),
      now,
    });
  });
  return { ok: true };
}
