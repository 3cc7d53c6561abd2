import { Link } from "react-router";
import { accountPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import {
  auctionPaymentDueAt,
  hasDeliveryDetails,
  isPaidWithoutAddress,
} from "../../order/delivery-details";
import { useV4Review } from "../../order/live-reviews";
import type { Order } from "../../order/order";
import { orderShortRef } from "../../order/order-ref";
import { CHECKING_PAYMENT, isPaymentBeingChecked } from "../../order/payable-orders";
import { isAt, UNPAID_ORDER_STATUSES } from "../../order/status";
import { buttonClass } from "../../widgets/button-class";
import { formatBstDateTime } from "../auction-schedule";
import { type AuctionDealStep, auctionDealStep } from "../deal-step";

const NEXT: Record<AuctionDealStep, string> = {
  details: "Next: enter your delivery details",
  payment: "Next: complete payment",
  shipping: "Paid — the seller is preparing your item",
  receive: "Shipped — confirm when you receive it",
  rate: "Received — rate the seller",
  done: "Deal complete",
  cancelled: "Cancelled",
};

const OVERDUE = "Cancelled — payment deadline passed";

/** Here the winner has something to do. */
const WAITS_FOR_WINNER: AuctionDealStep[] = ["details", "payment", "receive", "rate"];

/** How far a won lot has come, and the way to its next step. */
export function WinProgressCard({ order }: { order: Order }) {
  const { value: review } = useV4Review(order.id);
  const step = isPaidWithoutAddress(order)
    ? "details"
    : auctionDealStep(order.status, hasDeliveryDetails(order), review !== null);
  const isUnpaid = isAt(UNPAID_ORDER_STATUSES, order);
  const isChecking = isUnpaid && isPaymentBeingChecked(order);
  const dueAt = isUnpaid && !isChecking ? auctionPaymentDueAt(order) : null;
  const isOverdue = step === "cancelled" && order.cancelReason === "payment_overdue";
  const isWaiting = WAITS_FOR_WINNER.includes(step) && !isChecking;
  return (
    <div className="mt-4 flex flex-wrap items-center justify-between gap-3 rounded-card bg-alt p-3 text-sm">
      <p className="min-w-0">
        <b>{isChecking ? CHECKING_PAYMENT[0] : isOverdue ? OVERDUE : NEXT[step]}</b> — order{" "}
        {orderShortRef(order.id)}, {formatTaka(order.totalBdt)}
        {dueAt !== null && ` · pay by ${formatBstDateTime(dueAt)}`}
      </p>
      <Link
        to={accountPaths.deal(order.id)}
        className={buttonClass(isWaiting ? "auction" : "plain", "small")}
      >
        {isWaiting ? "Continue" : "View details"}
      </Link>
    </div>
  );
}
