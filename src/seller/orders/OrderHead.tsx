/*
 * Draws the top of a seller's order page: status, shipping deadline, actions and a progress bar.
 * Everything is worked out from the order and the time passed in, with no state of its own. The
 * wording and tones come from the shared status and fulfilment helpers, and an order that has
 * ended loses the progress bar.
 */
import { Check, MessageCircle } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { IN_SELLER_CENTER } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { accountPaths, withQuery } from "../../base/paths";
import {
  formatDayMonthClock,
  formatShortBengaliDate,
  formatShortDate,
} from "../../lib/dhaka-dates";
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

/**
 * The caller supplies the time, so the countdown advances only when it renders with a newer `now`.
 * It also supplies the print button, which appears only while isBuyerShown allows the buyer's
 * details.
 */
type OrderHeadProps = { order: Order; now: number; printButton: ReactNode };

/** The order's number, status and shipping deadline. */
export function OrderHead({ order, now, printButton }: OrderHeadProps) {
  const { id, kind, buyerId, createdAt } = order;
  const { bn, t, say } = useLang();
  const look = sellerStatusLook(order);
  // Any kind but "auction" is labelled as a shop order.
  const service = kind === "auction" ? "Zem Auction" : "Zem Shop";
  const placed = formatDayMonthClock(createdAt, bn);
  const shipBy = shipByDeadline(order);
  // Decides on both the chip and the date: without a countdown, the deadline worked out above
  // isn't shown either.
  const countdown = shipByCountdown(order, now);
  return (
    <header className="grid grid-cols-1 gap-3">
      <div className="flex flex-wrap items-center gap-x-3 gap-y-2">
        <h1 className="text-lg md:text-xl">
          {t("Order", "অর্ডার")} {orderShortRef(id)}
        </h1>
        <SellerChip tone={look.tone}>{say(look.page)}</SellerChip>
        {isCodOrder(order) && (
          <SellerChip tone="dark">{t("Cash on Delivery", "ক্যাশ অন ডেলিভারি")}</SellerChip>
        )}
        {countdown && <ShipByChip countdown={countdown} />}
      </div>
      <p className="text-muted text-sm">
        {t(`${service} order · placed ${placed}`, `${service}-এর অর্ডার · ${placed}`)}
        {countdown && (
          <>
            {t(" · ship by ", " · পাঠানোর শেষ দিন ")}
            <b className="text-ink">
              {bn ? formatShortBengaliDate(shipBy) : formatShortDate(shipBy)}
            </b>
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
            {t("Message buyer", "ক্রেতাকে মেসেজ দিন")}
          </Link>
        )}
      </div>
      {!isAt(ENDED_ORDER_STATUSES, order) && <FulfilmentProgress order={order} />}
    </header>
  );
}

/**
 * Rendered only for orders that haven't ended. Each step is done, current or still to come, judged
 * by its place against the order's own.
 */
function FulfilmentProgress({ order }: { order: Order }) {
  const at = fulfilmentStepIndex(order);
  const { t, say } = useLang();
  // A cash on delivery order hasn't been paid when it starts, so its first step speaks of
  // confirmation. Other orders keep the step's own words.
  const names = isCodOrder(order)
    ? {
        label: { en: "Order confirmed", bn: "অর্ডার কনফার্ম" },
        short: { en: "Confirmed", bn: "কনফার্ম" },
      }
    : {};
  // The grid has five columns, so FULFILMENT_STEPS needs five entries to fill exactly one row.
  return (
    <ol
      aria-label={t("Fulfilment progress", "অর্ডারের অগ্রগতি")}
      className="grid grid-cols-5 gap-1 sm:gap-2"
    >
      {FULFILMENT_STEPS.map((step, place) => {
        // The replacement words are spread last so that they win over the step's own, and only in
        // the first place.
        const { label, short } = place === 0 ? { ...step, ...names } : step;
        // With `at` 2, places 0 and 1 are done, 2 is current, and 3 and 4 are still grey. An index
        // past the last place would mark them all as done.
        const isDone = place < at;
        const isCurrent = place === at;
        // Colour alone tells a screen reader nothing, so the current step is marked with
        // aria-current and finished ones carry a hidden "Done: ". Small screens drop the tick and
        // use the short label.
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
                  <span className="sr-only">{t("Done: ", "হয়ে গেছে: ")}</span>
                </>
              )}
              <span className="max-md:hidden">{say(label)}</span>
              <span className="md:hidden">{say(short)}</span>
            </span>
          </li>
        );
      })}
    </ol>
  );
}
