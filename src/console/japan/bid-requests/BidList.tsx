/*
 * Draws the rows of the bid queue and, for staff who can manage, the bar for bulk actions. Rows
 * are drawn in portions as far as useIncrementalRows allows, but at least down to the focused
 * request. Picks live in one shared object that both the cards and the bar use. Working on a card
 * reports back through one callback, which holds the request and can mark it as seen.
 */
import { memo, useCallback } from "react";
import type { BidRequest } from "../../../japan-bids/bid-request";
import { canDeleteBidRequest, mayStaffRecord } from "../../../japan-bids/bid-steps";
import { adminBidAction, deleteBidRequest } from "../../../japan-bids/change-bid-request";
import { useIncrementalRows } from "../../../lib/use-incremental-rows";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { typedBdtOf } from "../../../seller/seller-balance";
import { type BulkAction, QueueBulkBar } from "../../../staff/kit/QueueBulkBar";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { type QueuePicks, useQueuePicks } from "../../../staff/kit/use-queue";
import { BidRequestCard } from "./BidRequestCard";
import { markBidsSeen } from "./mark-bids-seen";

/**
 * A card is drawn again only when one of its props changes, so props are kept as plain values or
 * stable functions. A new now still redraws every card.
 */
const PickableBid = memo(BidRequestCard);

type BidListProps = {
  /** A new one starts at the top again. */
  view: string;
  shown: BidRequest[];
  /** Other customers who want the same lot, by request id. */
  rivals: ReadonlyMap<string, string>;
  now: number;
  canManage: boolean;
  focusId: string | null;
  /** Keeps a request in the list while staff work on it. */
  hold: (request: BidRequest) => void;
};

/** Memoized, so that typing in the search stays fast. */
export const BidList = memo(
  ({ view, shown, rivals, now, canManage, focusId, hold }: BidListProps) => {
    const picks = useQueuePicks(shown);
    const { drawn, end } = useIncrementalRows(view, shown.length);
    // Typed payments matter only to cards with a refund due, so the question is asked with null
    // when no shown request has one.
    const hasRefunds = shown.some(({ refundDue }) => refundDue);
    // Counts as an empty list until there is an answer, so the cards start without a sum from it.
    const typed = useOrderAnswer("typedPayments", hasRefunds ? {} : null).value ?? [];
    // Is -1 when the request isn't in the list, and the + 1 below then gives 0, which leaves drawn
    // as it is. At index 40 with 20 rows drawn, 41 rows are rendered, so the linked card exists to
    // be scrolled to.
    const focusAt = shown.findIndex(({ id }) => id === focusId);
    // Keeps its identity while canManage and hold stay the same; a new function on each render
    // would redraw every card.
    const use = useCallback(
      (request: BidRequest) => {
        hold(request);
        // Staff who can only look still hold the request, but they don't mark it as seen, so it
        // stays new for those who handle it.
        if (canManage) markBidsSeen([request]);
      },
      [canManage, hold],
    );
    return (
      <>
        {canManage && <BidBulkBar picks={picks} />}
        <QueueRows>
          {shown.slice(0, Math.max(drawn, focusAt + 1)).map((request) => (
            <PickableBid
              key={request.id}
              request={request}
              rivals={rivals.get(request.id) ?? ""}
              typedBdt={request.refundDue ? typedBdtOf(typed, [{ id: request.depositOrderId }]) : 0}
              now={now}
              canManage={canManage}
              isFocused={request.id === focusId}
              isPicked={picks.isPicked(request)}
              onPick={picks.pick}
              onUse={use}
            />
          ))}
        </QueueRows>
        <div ref={end} />
      </>
    );
  },
);

const ACTIONS: BulkAction<BidRequest>[] = [
  {
    label: "Cancel",
    // Tested for each request separately, since picks can have different statuses.
    appliesTo: (request) => mayStaffRecord("cancel", request),
    placeholder: "Note to the customers (optional)",
    confirm: (count) => `Cancel ${count}`,
    run: ({ id }, note) => adminBidAction({ id, action: "cancel", ...(note && { note }) }),
    done: (count) => `${count} cancelled.`,
  },
  {
    label: "Delete",
    hint: "Only lost, cancelled or expired requests with no refund due",
    appliesTo: canDeleteBidRequest,
    question: (count) =>
      `Delete ${count} finished request${count === 1 ? "" : "s"} for good? This can’t be undone.`,
    confirm: (count) => `Delete ${count}`,
    run: ({ id }) => deleteBidRequest(id),
    done: (count) => `${count} deleted.`,
  },
];

/**
 * Declared below BidList, which works because the name is read only when BidList renders, after
 * the whole module has run.
 */
const BidBulkBar = ({ picks }: { picks: QueuePicks<BidRequest> }) => (
  <QueueBulkBar
    picks={picks}
    onSeen={markBidsSeen}
    actions={ACTIONS}
    nameOf={({ title, buyerName }) => `${title} (${buyerName || "Customer"})`}
  />
);
