/*
 * Shows one refund that has to be sent, and lets an owner open the form that records it. Opening
 * and closing the form also tells the list which order is being worked on. Failures of the order's
 * actions appear on the card itself, while a success goes up to the list, because the card may be
 * gone by then. News of money that colleagues recorded appears here too.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatDayMonth } from "../../../lib/dhaka-dates";
import { useNow } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { refundDueBdt, refundDueSince, refundPromisedBy } from "../../../order/refunds-due";
import { ENDED_ORDER_STATUSES, isAt } from "../../../order/status";
import { Button } from "../../../staff/kit/Button";
import type { Report } from "../../../staff/kit/DeskNotice";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { Pill } from "../../../staff/kit/Pill";
import { TimerBadge } from "../board/TimerBadge";
import { RefundForm } from "../order-page/RefundForm";
import { type StaffOrderActions, useOrderActions } from "../order-page/use-order-actions";
import { useColleaguesMoney } from "../rules/use-colleagues-money";

type RefundDueProps = {
  order: Order;
  /**
   * Decides whether the refund button and the form exist at all; others can only read the card.
   */
  isMaster: boolean;
  report: Report;
  /** Gets the order's id while its form is open, and then an empty text. */
  onHold: (id: string) => void;
};

/** A refund that has to be sent, with the date that the buyer was promised. */
export function RefundDue({ order, isMaster, report, onHold }: RefundDueProps) {
  const [isOpen, setIsOpen] = useState(false);
  const own = useOrderActions(order.id);
  const news = useColleaguesMoney(order);
  // Changes the card's own state and the parent's hold together. If the parent were not told, the
  // card could vanish with its open form once the order is no longer due.
  const open = (next: boolean) => {
    setIsOpen(next);
    onHold(next ? order.id : "");
  };
  // The card disappears after the refund, so the list shows the result.
  const actions: StaffOrderActions = {
    ...own,
    // Replaces only `act`; the other actions come unchanged from `own`. RefundForm gets this
    // version, so each of its saved actions is reported with the order's reference in front.
    act: (key, request, text, onSaved) =>
      own.act(key, request, text, () => {
        // The caller's callback runs first, then the list gets the message. Neither runs from here
        // unless own.act calls back.
        onSaved?.();
        report({ ok: true, text: `${orderShortRef(order.id)}: ${text}` });
      }),
  };
  // An order that has not ended is still going on, so its refund is explained as money paid beyond
  // the cost.
  const isOver = isAt(ENDED_ORDER_STATUSES, order);
  const promisedBy = refundPromisedBy(refundDueSince(order));
  // The moment of the promise itself is not late yet, only what comes after it. The hook stands in
  // a plain expression, so it runs on each render.
  const isLate = promisedBy < useNow();
  return (
    <div className="grid grid-cols-1 gap-2 rounded-[9px] border border-line bg-white p-3">
      <div className="flex flex-wrap items-start justify-between gap-2">
        <p className="wrap-anywhere min-w-0">
          <b className="text-base text-console-heading tabular-nums">{taka(refundDueBdt(order))}</b>{" "}
          to {order.buyerName || "Guest"} {order.buyerPhone}
          <span className="block text-console-muted">
            <Link to={consolePaths.order(order.id)} className="underline">
              {orderShortRef(order.id)}
            </Link>{" "}
            {order.itemTitle} · {!isOver && "more was paid than it costs · "}promised by{" "}
            {formatDayMonth(promisedBy)}
          </span>
        </p>
        <span className="flex items-center gap-2">
          {isLate && <TimerBadge timer={{ level: "late", text: "Late" }} />}
          <Pill {...orderStatusStyle(order.status)} />
        </span>
      </div>
      {news && <p role="status">{news}</p>}
      {own.banner && !own.banner.ok && (
        <p role="alert" className="text-live">
          {own.banner.text}
        </p>
      )}
      {isMaster && !isOpen && (
        <div>
          <Button onClick={() => open(true)}>Refund</Button>
        </div>
      )}
      {isMaster && isOpen && (
        <RefundForm order={order} actions={actions} onClose={() => open(false)} />
      )}
    </div>
  );
}
