/*
 * Gives the bar for picked bid requests its two bulk actions, cancel and delete. Each action
 * brings its own test for the requests it applies to, its wording and the call that is run for a
 * request.
 */
import type { BidRequest } from "../../../japan-bids/bid-request";
import { canDeleteBidRequest, mayStaffRecord } from "../../../japan-bids/bid-steps";
import { adminBidAction, deleteBidRequest } from "../../../japan-bids/change-bid-request";
import { type BulkAction, QueueBulkBar } from "../../../staff/kit/QueueBulkBar";
import type { QueuePicks } from "../../../staff/kit/use-queue";
import { markSeen } from "./mark-seen";

const ACTIONS: BulkAction<BidRequest>[] = [
  {
    label: "Cancel",
    // The same rule as for the Cancel button on a single card, so the bar and the card agree.
    appliesTo: (request) => mayStaffRecord("cancel", request),
    placeholder: "Note to the customers (optional)",
    confirm: (count) => `Cancel ${count}`,
    // An empty note is left out of the event instead of being sent as an empty text.
    run: ({ id }, note) => adminBidAction({ id, action: "cancel", ...(note && { note }) }),
    done: (count) => `${count} cancelled.`,
  },
  {
    label: "Delete",
    hint: "Only lost, cancelled or expired requests with no refund due",
    appliesTo: canDeleteBidRequest,
    // One request reads "Delete 1 finished request", two read "Delete 2 finished requests".
    question: (count) =>
      `Delete ${count} finished request${count === 1 ? "" : "s"} for good? This can’t be undone.`,
    confirm: (count) => `Delete ${count}`,
    run: ({ id }) => deleteBidRequest(id),
    done: (count) => `${count} deleted.`,
  },
];

export const BidBulkBar = ({ picks }: { picks: QueuePicks<BidRequest> }) => (
  <QueueBulkBar
    picks={picks}
    onSeen={markSeen}
    actions={ACTIONS}
    nameOf={({ title, buyerName }) => `${title} (${buyerName || "Customer"})`}
  />
);
