/*
 * Tells the winner of a lot how far the deal has come and links to the order's page. The order and
 * its review are reduced to one step, and that step chooses both the sentence and the look of the
 * button. Two cases override the plain step text: a payment that is being checked, and a
 * cancellation because the deadline passed.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { formatBstDateTime } from "../../lib/dhaka-dates";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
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
import { type AuctionDealStep, auctionDealStep } from "../deal-step";

const NEXT: Record<AuctionDealStep, Sentence> = {
  details: { en: "Next: enter your delivery details", bn: "এবার ডেলিভারি ঠিকানা দিন" },
  payment: { en: "Next: complete payment", bn: "এবার পেমেন্ট করুন" },
  shipping: {
    en: "Paid — the seller is preparing your item",
    bn: "পেমেন্ট হয়েছে — বিক্রেতা প্যাক করছেন",
  },
  receive: { en: "Shipped — confirm when you receive it", bn: "পাঠানো হয়েছে — হাতে পেলে জানান" },
  rate: { en: "Received — rate the seller", bn: "পণ্য পেয়েছেন — বিক্রেতাকে রেটিং দিন" },
  done: { en: "Deal complete", bn: "কেনা সম্পন্ন" },
  cancelled: { en: "Cancelled", bn: "বাতিল" },
};

/**
 * Takes the place of the general cancelled text when the cancel reason is payment_overdue. The
 * step itself stays "cancelled".
 */
const OVERDUE: Sentence = {
  en: "Cancelled — payment deadline passed",
  bn: "বাতিল — পেমেন্টের সময় শেষ",
};

/** The steps in which the winner has to act. */
const WAITS_FOR_WINNER: AuctionDealStep[] = ["details", "payment", "receive", "rate"];

/** The progress of a won lot, with a link to the next step. */
export function WinProgressCard({ order }: { order: Order }) {
  const { bn, t, say } = useLang();
  const { value: review } = useV4Review(order.id);
  // The address check comes first, so a paid order that lacks an address asks for delivery
  // details, whatever its status would otherwise give. In other cases the status, the delivery
  // details and the presence of a review decide.
  const step = isPaidWithoutAddress(order)
    ? "details"
    : auctionDealStep(order.status, hasDeliveryDetails(order), review !== null);
  const isUnpaid = isAt(UNPAID_ORDER_STATUSES, order);
  // Limited to unpaid orders, so the checking text can't cover a later step such as shipping.
  const isChecking = isUnpaid && isPaymentBeingChecked(order);
  // A winner whose payment is being checked sees no deadline, and neither does one whose order is
  // no longer unpaid. Null leaves the "pay by" part out.
  const dueAt = isUnpaid && !isChecking ? auctionPaymentDueAt(order) : null;
  const isOverdue = step === "cancelled" && order.cancelReason === "payment_overdue";
  // In the "payment" step the button reads "Continue" in the auction style, but once a payment is
  // being checked it turns into a plain "View details". Both lead to the same page.
  const isWaiting = WAITS_FOR_WINNER.includes(step) && !isChecking;
  return (
    <div className="mt-4 flex flex-wrap items-center justify-between gap-3 rounded-card bg-alt p-3 text-sm">
      <p className="min-w-0 flex-1 basis-64">
        <b>{isChecking ? say(CHECKING_PAYMENT) : say(isOverdue ? OVERDUE : NEXT[step])}</b> —{" "}
        {t("order", "অর্ডার")} {orderShortRef(order.id)}, {formatTaka(order.totalBdt)}
        {dueAt !== null &&
          t(
            ` · pay by ${formatBstDateTime(dueAt)}`,
            ` · পেমেন্টের শেষ সময় ${formatBstDateTime(dueAt, bn)}`,
          )}
      </p>
      <Link
        to={accountPaths.deal(order.id)}
        className={buttonClass(isWaiting ? "auction" : "plain", "small")}
      >
        {isWaiting ? t("Continue", "এগিয়ে যান") : t("View details", "বিস্তারিত দেখুন")}
      </Link>
    </div>
  );
}
