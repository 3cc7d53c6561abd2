/*
 * Lets staff close, remove or restore a quotation lead or a customer's request, or close all those
 * that have waited too long. KINDS holds what differs between the two kinds, and quoteCleanup runs
 * the same steps for both. The changes to a record, the customer's notice and the count of staff
 * work go into one batch. Nothing is deleted: removal archives the record and remembers its
 * status, so that it can be restored.
 */
import { proxyPaths } from "../../../src/base/paths";
import { asNumber, asText } from "../../../src/lib/records";
import { type Refusal, refuse } from "../../../src/lib/result";
import { inBengali, inEnglish, joinSentences, type Sentence } from "../../../src/lib/sentence";
import { DAY_MS, toMillis } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import type { QuoteCleanup } from "../../../src/proxy/operations";
import { OPEN_LEAD_STATUSES } from "../../../src/quotation/quote-lead";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import { countStaffWork } from "../../staff-work";
import type { Batch } from "../../store";
import { notify } from "../account/notifications";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";

/**
 * What quoteCleanup must know about one kind of record. A kind without notifyOfReason is closed
 * silently.
 */
type Kind = {
  collection: string;
  /** Statuses in which staff may close the record. */
  open: readonly string[];
  /** Statuses in which the customer must act. */
  waiting: readonly string[];
  /**
   * Returns only the fields that change. The caller adds the time and, for leads, who did it.
   */
  close: (data: Plain, reason: Sentence) => Plain;
  /** Notifies the customer, if they can see the record on the site. */
  notifyOfReason?: (batch: Batch, id: string, data: Plain, reason: Sentence) => void;
};

/**
 * Sent when old requests are closed together, where staff type no reason.
 */
const NO_ANSWER = {
  en: "Nobody answered our price in time. Send it again whenever you like.",
  bn: "সময়মতো আমাদের দামের উত্তর পাইনি। চাইলে যেকোনো সময় আবার রিকোয়েস্ট পাঠান।",
};

/**
 * Takes the place of the reason in the notice when staff gave none.
 */
const ASK_US = {
  en: "Write to us if you still want it.",
  bn: "এখনো চাইলে আমাদের লিখুন।",
};

const notifyCustomer = (batch: Batch, id: string, data: Plain, reason: Sentence): void =>
  notify(batch, {
    userId: asText(data.buyerId),
    type: "proxy_request_unavailable",
    title: { en: "Zemora has closed your request", bn: "Zemora আপনার রিকোয়েস্ট বন্ধ করেছে" },
    body: joinSentences(`"${asText(data.productTitle)}":`, reason || ASK_US),
    link: proxyPaths.requestReceived(id),
  });

const KINDS: Record<QuoteCleanup["kind"], Kind> = {
  request: {
    collection: "v4ProxyRequests",
    open: ["pending_review", "clarification_requested", "quoted"],
    waiting: ["quoted"],
    // Both languages are stored, because the customer can read the request.
    close: (_request, reason) => ({
      status: "declined",
      declineReason: inEnglish(reason),
      declineReasonBn: inBengali(reason),
    }),
    notifyOfReason: notifyCustomer,
  },
  lead: {
    collection: "proxyQuoteLeads",
    open: OPEN_LEAD_STATUSES,
    waiting: OPEN_LEAD_STATUSES,
    // Adds the reason to the staff note: "Called" and "Too dear" become "Called — Too dear". Empty
    // parts are dropped, so no dash is left over, and the result is limited to 500 characters.
    close: ({ adminNote }, reason) => ({
      status: "lost",
      adminNote: cutText([asText(adminNote), inEnglish(reason)].filter(Boolean).join(" — "), 500),
    }),
  },
};

const MAX_REASON = 200;

/** Closes quotes that nobody will buy: a single one, or all that are too old. */
export function quoteCleanup(
  cleanup: QuoteCleanup,
  { caller, store, now }: OperationContext,
): { ok: true; closed?: number } | Refusal {
  requireManager(caller, "marketplace", "close this");
  const kind = KINDS[cleanup.kind] ?? reject("invalid-argument", "Nothing to close was named.");
  const { collection, open, waiting, close, notifyOfReason } = kind;
  // The new updatedAt also restarts the age that closeOld measures, so a lead restored today isn't
  // closed as too old tomorrow.
  const traces = {
    updatedAt: new Time(now),
    // Not for requests, because their customers can read them.
    ...(cleanup.kind === "lead" && { handledBy: caller.email || caller.uid }),
  };

  if (cleanup.action === "closeOld") {
    // At least one day, so that 0 or a negative number can't close quotes sent a moment ago.
    const before = now - Math.max(1, asNumber(cleanup.days)) * DAY_MS;
    // Uses `waiting`, not `open`: a request in "pending_review" waits for staff, and its customer
    // must not lose it for that.
    const where = [{ field: "status", op: "in" as const, value: [...waiting] }];
    return store.write((batch) => {
      // Age counts from the last update, or from creation if there was none. Records with an order
      // are left out whatever their status says.
      const old = store
        .find({ collection, where })
        .filter(
          ({ data }) => !data.orderLink && toMillis(data.updatedAt ?? data.createdAt) < before,
        );
      for (const { id, path, data } of old) {
        // Leads get no reason here, so their staff note gains no text.
        const reason = notifyOfReason ? NO_ANSWER : "";
        batch.update(path, { ...close(data, reason), ...traces });
        notifyOfReason?.(batch, id, data, reason);
      }
      // One run counts as one piece of staff work, however many records it closes, and a run that
      // finds none isn't counted.
      if (old.length > 0) countStaffWork(batch, caller.uid, "closed_quotation", now);
      return { ok: true, closed: old.length };
    });
  }

  return store.write((batch) => {
    const path = `${collection}/${asText(cleanup.id)}`;
    // An empty id would give a path without a document, so it is treated like a record that
    // doesn't exist.
    const data = cleanup.id ? batch.get(path) : null;
    if (!data) return refuse("This is no longer there.");
    const status = asText(data.status);
    const change = (changes: Plain) => {
      batch.update(path, { ...changes, ...traces });
      return { ok: true } as const;
    };
    if (cleanup.action === "close") {
      // The status alone isn't enough, because a lead with an order can still have an open one.
      if (!open.includes(status) || data.orderLink) return refuse("This is not open any more.");
      countStaffWork(batch, caller.uid, "closed_quotation", now);
      // A missing reason is allowed. The notice then uses ASK_US instead.
      const reason = cutText(asText(cleanup.reason).trim(), MAX_REASON);
      notifyOfReason?.(batch, cleanup.id, data, reason);
      return change(close(data, reason));
    }
    const isRemoved = status === "archived";
    if (cleanup.action === "remove") {
      // A repeated removal succeeds without a write. Writing again would replace statusBefore with
      // "archived" and lose the status to restore.
      return isRemoved ? { ok: true } : change({ status: "archived", statusBefore: status });
    }
    // What remains is restoring. It does nothing to a record that isn't archived, and falls back
    // to "new" if no earlier status was kept.
    return isRemoved ? change({ status: asText(data.statusBefore) || "new" }) : { ok: true };
  });
}
