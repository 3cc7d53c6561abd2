import { Check, MessageCircle } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { IN_SELLER_CENTER } from "../../base/history-state";
import { accountPaths, withQuery } from "../../base/paths";
import { formatShortDate } from "../../lib/dhaka-dates";
import { formatDateTime } from "../../lib/time-text";
import type { Order } from "../../order/order";
import { orderShortRef } from "../../order/order-ref";
import { isCodOrder } from "../../order/payment-methods";
import { ENDED_ORDER_STATUSES, isAt } from "../../order/status";
import { buttonClass } from "../../widgets/button-class";
import {
  FULFILMENT_STEPS,
  fulfilmentStepIndex,
  isBuyerShown,
  shipByCountdown,
  shipByDeadline,
} from "./fulfilment";
import { SellerChip, ShipByChip } from "./SellerChip";
import { sellerStatusLook } from "./status-words";

type OrderHeadProps = { order: Order; now: number; printButton: ReactNode };

/** The order's number, status and shipping deadline. */
export function OrderHead({ order, now, printButton }: OrderHeadProps) {
  const { id, kind, buyerId, createdAt } = order;
  const look = sellerStatusLook(order);
  const countdown = shipByCountdown(order, now);
  return (
    <header className="grid grid-cols-1 gap-3">
      <div className="flex flex-wrap items-center gap-x-3 gap-y-2">
        <h1 className="text-lg md:text-xl">Order {orderShortRef(id)}</h1>
        <SellerChip tone={look.tone}>{look.page}</SellerChip>
        {isCodOrder(order) && <SellerChip tone="dark">Cash on Delivery</SellerChip>}
        {countdown && <ShipByChip countdown={countdown} />}
      </div>
      <p className="text-muted text-sm">
        {kind === "auction" ? "Zem Auction" : "Zem Shop"} order · placed {formatDateTime(createdAt)}
        {countdown && (
          <>
            {" · ship by "}
            <b className="text-ink">{formatShortDate(shipByDeadline(order))}</b>
          </>
        )}
      </p>
      <div className="flex flex-wrap gap-2 empty:hidden">
        {isBuyerShown(order) && printButton}
        {buyerId && (
          <Link
            to={withQuery(accountPaths.messages, { to: buyerId, order: id })}
            state={IN_SELLER_CENTER}
            className={buttonClass("plain", "small")}
          >
            <MessageCircle size={16} aria-hidden="true" />
            Message buyer
          </Link>
        )}
      </div>
      {!isAt(ENDED_ORDER_STATUSES, order) && <FulfilmentProgress order={order} />}
    </header>
  );
}

function FulfilmentProgress({ order }: { order: Order }) {
  const at = fulfilmentStepIndex(order);
  const names = isCodOrder(order) ? { label: "Order confirmed", short: "Confirmed" } : {};
  return (
    <ol aria-label="Fulfilment progress" className="grid grid-cols-5 gap-1 sm:gap-2">
      {FULFILMENT_STEPS.map((step, place) => {
        const { label, short } = place === 0 ? { ...step, ...names } : step;
        const isDone = place < at;
        const isCurrent = place === at;
        return (
          <li key={step.key} aria-current={isCurrent ? "step" : undefined} className="min-w-0">
            <span
              className={`block h-1.5 rounded-full ${isDone ? "bg-success" : isCurrent ? "bg-shop" : "bg-line"}`}
            />
            <span
              className={`mt-1.5 flex items-start gap-1 text-xs sm:text-sm ${isDone ? "text-success" : isCurrent ? "font-bold" : "text-muted"}`}
            >
              {isDone && (
                <>
                  <Check size={14} aria-hidden="true" className="mt-0.5 shrink-0 max-md:hidden" />
                  <span className="sr-only">Done: </span>
                </>
              )}
              <span className="max-md:hidden">{label}</span>
              <span className="md:hidden">{short}</span>
            </span>
          </li>
        );
      })}
    </ol>
  );
}
