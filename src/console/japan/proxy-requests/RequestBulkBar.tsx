/*
 * Defines what staff can do to several picked requests at once: close, mark sold out or delete.
 * Each action states which requests it fits and how to handle one request, and the shared bar
 * receives these along with the picks.
 */
import { deleteV4ProxyRequest, markV4ProxyRequestUnavailable } from "../../../proxy/change-request";
import type { ProxyRequest } from "../../../proxy/request";
import { isClosedRequest, isOpenRequest } from "../../../proxy/request-desk";
import { type BulkAction, QueueBulkBar } from "../../../staff/kit/QueueBulkBar";
import type { QueuePicks } from "../../../staff/kit/use-queue";
import {
  closeProxyRequest,
  markRequestsSeen,
  reportStaffDone,
  SOLD_OUT,
  soldOutNote,
} from "./staff-actions";

/**
 * `appliesTo` has to agree with the rules on the single card, or the bar would offer what the card
 * refuses.
 */
const ACTIONS: BulkAction<ProxyRequest>[] = [
  {
    label: "Not buying — close",
    appliesTo: isOpenRequest,
    placeholder: "Why? The customers read it",
    confirm: (count) => `Close ${count}`,
    // The note typed in the bar goes along with each request as its closing reason.
    run: ({ id }, note) => closeProxyRequest(id, note),
    done: (count) => `${count} closed.`,
  },
  {
    label: "Sold out",
    appliesTo: ({ status }) => !["accepted", "unavailable"].includes(status),
    placeholder: `Note to the customers (${SOLD_OUT.en})`,
    confirm: (count) => `Mark ${count} sold out`,
    async run(request, note) {
      // Returns the result itself, so that a refusal reaches the bar. The request is reported as
      // done only after the change succeeded.
      const marked = await markV4ProxyRequestUnavailable(request.id, soldOutNote(note), request);
      if (marked.ok) reportStaffDone(request.id);
      return marked;
    },
    done: (count) => `${count} marked sold out — each customer was told.`,
  },
  {
    label: "Delete",
    hint: "Only sold-out or closed requests can be deleted",
    appliesTo: isClosedRequest,
    // Follows the count: 1 gives "1 sold-out / closed request", 2 gives "2 sold-out / closed
    // requests".
    question: (count) =>
      `Delete ${count} sold-out / closed request${count === 1 ? "" : "s"} for good? This can’t be undone.`,
    confirm: (count) => `Delete ${count}`,
    run: ({ id }) => deleteV4ProxyRequest(id),
    done: (count) => `${count} deleted.`,
  },
];

export const RequestBulkBar = ({ picks }: { picks: QueuePicks<ProxyRequest> }) => (
  <QueueBulkBar
    picks={picks}
    onSeen={markRequestsSeen}
    actions={ACTIONS}
    nameOf={({ productTitle }) => productTitle}
    backText="Cancel"
  />
);
