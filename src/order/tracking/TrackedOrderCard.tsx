/*
 * Renders the full view of an order that was opened with its order number. Each block appears only
 * when its data is there: the sums need `totalBdt`, the courier box needs `courier`, and the
 * vertical steps need an order that passes through the stages. Where private data is absent, a
 * phone form can take its place; submitting it calls `onRefresh`, the parent loads the order
 * again, and the card renders with whatever came back. The helpers below draw the facts line, the
 * courier box and the sums from the same order.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { formatRecentDate } from "../../lib/dhaka-dates";
import { safeHttpUrl } from "../../lib/links";
import { formatTakaRounded } from "../../lib/money";
import { ownValue } from "../../lib/records";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import type { TrackedOrder } from "../operations";
import { OrderPhoneForm } from "./OrderPhoneForm";
import { ParcelPlace } from "./ParcelPlace";
import { TrackedOrderKind } from "./TrackedOrderKind";
import { TrackedOrderPayment } from "./TrackedOrderPayment";
import { TrackedOrderSteps } from "./TrackedOrderSteps";
import { hasStages } from "./TrackingProgress";
import { TRACK_CHANNEL_LABELS, trackHeadline } from "./texts";

type TrackedOrderCardProps = {
  order: TrackedOrder;
  /** The phone number entered to open the order; may be empty. */
  phone: string;
  busy: boolean;
  /**
   * Receives the number typed into either phone form; the parent adds the order number itself.
   */
  onRefresh: (phone: string) => void;
};

/** An order found by its number. */
export function TrackedOrderCard({ order, phone, busy, onRefresh }: TrackedOrderCardProps) {
  const { t, say } = useLang();
  // An order without a quantity counts as 1, and the "×" part appears from 2 upwards.
  const { ref, kind, title, quantity = 1, courier, totalBdt } = order;
  // The label table has no entry for the channel "other"; without a label the header leaves out
  // the "ordered via" phrase.
  const channel = ownValue(TRACK_CHANNEL_LABELS, order.channel);
  // Requests never have a total, even with the right phone number.
  const isRefused = phone !== "" && totalBdt === undefined && kind !== "request";
  // The blocks are decided independently. For example, a shop order with `hasCourier` but no
  // `courier` and no total shows the courier phone form. With an empty `phone` there is no alert,
  // because nothing was tried yet; once a number was entered and the total is still undefined, the
  // alert appears above the same form.
  return (
    <article className="grid gap-5 rounded-card border border-line p-4 sm:p-6">
      <header>
        <p className="text-muted text-sm leading-7">
          <TrackedOrderKind kind={kind} /> <b className="ml-1 text-ink">#{ref}</b>
          <ParcelPlace order={order} />
          {channel && (
            <span className="ml-2 inline-block">
              {t(`ordered via ${channel.en}`, `${channel.bn} থেকে অর্ডার`)}
            </span>
          )}
        </p>
        <h2 className="mt-3 text-xl">{say(trackHeadline(order))}</h2>
        {title && (
          <p className="mt-1">
            {title}
            {quantity > 1 && ` ×\u00a0${quantity}`}
          </p>
        )}
        <OrderFacts order={order} />
      </header>
      {hasStages(order) && <TrackedOrderSteps order={order} />}
      {courier && <Courier {...courier} />}
      {totalBdt !== undefined && <Sums order={order} />}
      {order.state === "quoted" && (
        <Link to={accountPaths.quotes} className={`justify-self-start ${buttonClass("proxy")}`}>
          {t("See the price in your account", "অ্যাকাউন্টে দাম দেখুন")}
        </Link>
      )}
      {isRefused && (
        <p role="alert" className="font-medium text-live text-sm">
          {t("That phone number isn't the one on this order.", "এই অর্ডারে ওই ফোন নম্বরটি দেওয়া নেই।")}
        </p>
      )}
      {order.hasCourier && !courier && (
        <OrderPhoneForm
          title={t("Where is it exactly?", "ঠিক কোথায় আছে?")}
          label={t(
            "Type the phone number you ordered with to see the courier and the tracking number.",
            "কুরিয়ার ও ট্র্যাকিং নম্বর দেখতে, যে ফোন নম্বর দিয়ে অর্ডার করেছেন সেটি লিখুন।",
          )}
          busy={busy}
          onSubmit={onRefresh}
        />
      )}
      {(order.state === "payment_due" || order.hasExtra) && (
        <TrackedOrderPayment order={order} busy={busy} onRefresh={onRefresh} />
      )}
    </article>
  );
}

/**
 * Builds one line from up to three facts. The order date is listed in every case, while the
 * initial and the update time drop out when they are empty.
 */
function OrderFacts({ order: { placedAt, updatedAt, firstInitial } }: { order: TrackedOrder }) {
  const { bn, t } = useLang();
  const placed = formatRecentDate(placedAt, bn);
  const updated = formatRecentDate(updatedAt ?? 0, bn, true);
  const facts = [
    t(`Ordered ${placed}`, `অর্ডারের তারিখ: ${placed}`),
    firstInitial && t(`for ${firstInitial}•••`, `${firstInitial}••• এর জন্য`),
    updated && t(`updated ${updated}`, `আপডেট: ${updated}`),
  ];
  // Empty facts must go before the join, or the line would show a separator with nothing beside
  // it. With the initial R and no update text it reads "Ordered … · for R•••".
  return <p className="mt-1 text-muted text-sm">{facts.filter(Boolean).join(" · ")}</p>;
}

/**
 * Gets its props by spreading `order.courier`, so it renders only for an order that has one. An
 * empty name falls back to the word "Tracking", and a url that `safeHttpUrl` turns down leaves the
 * number without a link.
 */
function Courier({ name, number, url }: NonNullable<TrackedOrder["courier"]>) {
  const { t } = useLang();
  return (
    <div className="rounded-card bg-alt px-4 py-3 text-sm">
      <p>
        {name || t("Tracking", "ট্র্যাকিং")} <b className="tabular-nums">{number}</b>
      </p>
      {safeHttpUrl(url) && (
        <ExternalLink
          href={url}
          className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
        >
          {t("Open courier tracking", "কুরিয়ারের ট্র্যাকিং খুলুন")}
        </ExternalLink>
      )}
    </div>
  );
}

/**
 * The card renders this only when `totalBdt` is defined, so the 0 default for the total just
 * satisfies the type. A missing `dueBdt` does count as nothing left to pay.
 */
function Sums({ order }: { order: TrackedOrder }) {
  const { t } = useLang();
  const { cod, paymentReported, totalBdt = 0, dueBdt = 0 } = order;
  // Both parts matter: with 500 due, a `cod` order reads "Pay on delivery" in the normal colour,
  // and an order that is neither `cod` nor reported as paid reads "Left to pay" in the warning
  // colour. With 0 due, a `cod` order also reads "Left to pay", in the success colour unless a
  // payment is reported.
  const isCashDue = cod && dueBdt > 0;
  // No warning colour for customers whose payment is being checked.
  const color = isCashDue || paymentReported ? "" : dueBdt > 0 ? "text-live" : "text-success";
  return (
    <dl className="grid grid-cols-2 gap-3">
      <div className="rounded-card border border-line px-4 py-3">
        <dt className="text-muted text-sm">{t("Order total", "সর্বমোট")}</dt>
        <dd className="font-bold text-lg tabular-nums">{formatTakaRounded(totalBdt)}</dd>
      </div>
      <div className="rounded-card border border-line px-4 py-3">
        <dt className="text-muted text-sm">
          {isCashDue ? t("Pay on delivery", "ডেলিভারির সময় দেবেন") : t("Left to pay", "বাকি আছে")}
        </dt>
        <dd className={`font-bold text-lg tabular-nums ${color}`}>{formatTakaRounded(dueBdt)}</dd>
      </div>
    </dl>
  );
}
