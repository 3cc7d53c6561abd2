/*
 * Renders one order in the list that a phone search returns. It shows the kind, the end of the
 * order number, a headline and a progress bar, and no item name or amount. The details button only
 * reports the click to the parent, since the full view opens with an order number that the visitor
 * has to type.
 */
import { ChevronRight } from "lucide-react";
import { useLang } from "../../base/lang";
import { formatRecentDate } from "../../lib/dhaka-dates";
import { ownValue } from "../../lib/records";
import type { TrackedOrder } from "../operations";
import { ParcelPlace } from "./ParcelPlace";
import { TrackedOrderKind } from "./TrackedOrderKind";
import { hasStages, TrackingProgress } from "./TrackingProgress";
import { TRACK_CHANNEL_LABELS, trackHeadline } from "./texts";

/**
 * `onDetails` takes no arguments: a row doesn't say which order was clicked, because the next step
 * is the same for each.
 */
type TrackedOrderRowProps = { order: TrackedOrder; onDetails: () => void };

/** An order found by phone number: its progress, without private details. */
export function TrackedOrderRow({ order, onDetails }: TrackedOrderRowProps) {
  const { bn, t, say } = useLang();
  // Leading bullets are stripped from `ref` below, since the words "Order no. ending" already say
  // that it is shortened: "••••CD34" shows as "CD34".
  const { ref, kind, state, paymentReported, customsPending, placedAt } = order;
  const channel = ownValue(TRACK_CHANNEL_LABELS, order.channel);
  const placed = formatRecentDate(placedAt, bn);
  // A reported payment or a pending customs check hides the "Pay now" label, because the headline
  // then says that something is being checked. Without these two conditions the row would ask for
  // money and say that it is checking at the same time.
  const mustBePaidNow = state === "payment_due" && !paymentReported && !customsPending;
  return (
    <li className="rounded-card border border-line p-4">
      <div className="flex flex-wrap items-center gap-2 text-muted text-sm">
        <TrackedOrderKind kind={kind} />
        <span>
          {t("Order no. ending", "অর্ডার নম্বরের শেষে")}{" "}
          <b className="text-ink">{ref.replace(/^•+/, "")}</b>
          <ParcelPlace order={order} />
        </span>
        {mustBePaidNow && (
          <span className="ml-auto rounded-full bg-shop-tint-strong px-2.5 py-1 font-semibold text-shop-ink text-xs">
            {t("Pay now", "পেমেন্ট করুন")}
          </span>
        )}
      </div>
      <h3 className="mt-2 text-lg">{say(trackHeadline(order))}</h3>
      <p className="text-muted text-sm">
        {t(`Ordered ${placed}`, `অর্ডারের তারিখ: ${placed}`)}
        {channel && ` · ${t(`via ${channel.en}`, `${channel.bn} থেকে`)}`}
      </p>
      {hasStages(order) && (
        <div className="mt-3">
          <TrackingProgress order={order} />
        </div>
      )}
      <button
        type="button"
        onClick={onDetails}
        className="-mb-2 mt-1 inline-flex min-h-11 items-center gap-1 font-semibold text-sm underline decoration-line-strong underline-offset-4 hover:decoration-ink"
      >
        {t("Details: enter the full order number", "বিস্তারিত: পুরো অর্ডার নম্বর লিখুন")}
        <ChevronRight size={16} aria-hidden="true" />
      </button>
    </li>
  );
}
