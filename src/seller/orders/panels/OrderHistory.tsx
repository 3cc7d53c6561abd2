/*
 * Draws the steps of an order as a timeline with their times and who took them. `entriesOf` brings
 * the order's own times and its fulfilment history into one shape, and each entry becomes a list
 * item. Nothing is sorted here, so the history has to be stored oldest first.
 */
import { useLang } from "../../../base/lang";
import { formatDayMonthClock } from "../../../lib/dhaka-dates";
import { ownValue } from "../../../lib/records";
import { type Bilingual, type Sentence, untranslated } from "../../../lib/sentence";
import type { Order } from "../../../order/order";
import { isCodOrder } from "../../../order/payment-methods";
import { sellerStatusLabel } from "../status-words";
import { OrderPanel } from "./OrderPanel";

/** Any other role is the seller. */
const ACTORS: Record<string, Bilingual> = {
  admin: { en: " · by Zemora", bn: " · Zemora" },
  buyer: { en: " · by the buyer", bn: " · ক্রেতা" },
  system: untranslated(""),
};
const SELLER = { en: " · by you", bn: " · আপনি" };

/**
 * A missing role and an unlisted one differ: undefined adds no words, "buyer" adds " · by the
 * buyer", and "seller", which is no key of `ACTORS`, ends at " · by you".
 */
const byWhom = (actorRole: string | undefined): Sentence =>
  actorRole ? (ownValue(ACTORS, actorRole) ?? SELLER) : "";

/**
 * The entries for placing and confirming have no `actorRole`, so they name nobody there. `isQuiet`
 * gives the pale dot in place of the green one.
 */
type Entry = { label: Bilingual; atMs: number; actorRole?: string; isQuiet?: boolean };

/** All steps of an order, oldest first. */
function entriesOf(order: Order): Entry[] {
  const { createdAt, paymentConfirmedAt, fulfillmentHistory } = order;
  // A cash order is confirmed before any cash is collected, so its label speaks of a phone call
  // and not of a payment.
  const confirmed = isCodOrder(order)
    ? {
        en: "Confirmed by Zemora by phone (Cash on Delivery)",
        bn: "Zemora ফোনে কনফার্ম করেছে (ক্যাশ অন ডেলিভারি)",
      }
    : { en: "Payment confirmed by Zemora", bn: "Zemora পেমেন্ট কনফার্ম করেছে" };
  // The "confirmed" step of the history is left out, because `paymentConfirmedAt` already gives an
  // entry for it and the step would appear twice. While that time is unset, its entry is missing.
  return [
    { label: { en: "Order placed", bn: "অর্ডার হয়েছে" }, atMs: createdAt, isQuiet: true },
    ...(paymentConfirmedAt ? [{ label: confirmed, atMs: paymentConfirmedAt }] : []),
    ...fulfillmentHistory
      .filter(({ newStatus }) => newStatus !== "confirmed")
      .map(({ newStatus, at, actorRole }) => ({
        label: sellerStatusLabel(newStatus),
        atMs: at,
        actorRole,
      })),
  ];
}

export function OrderHistory({ order }: { order: Order }) {
  const { t } = useLang();
  // Entries have no id, so the key joins label and time; a status that occurs twice keeps two keys
  // as long as the times differ.
  return (
    <OrderPanel title={t("Order history", "অর্ডারে যা যা হয়েছে")}>
      <ol className="ml-1.5 grid gap-3 border-line border-l-2 text-sm">
        {entriesOf(order).map((entry) => (
          <OrderTimelineEntry key={`${entry.label.en} ${entry.atMs}`} {...entry} />
        ))}
      </ol>
    </OrderPanel>
  );
}

function OrderTimelineEntry({ label, atMs, actorRole, isQuiet = false }: Entry) {
  const { bn, say } = useLang();
  return (
    <li className="relative pl-5">
      <span
        aria-hidden="true"
        className={`absolute top-1 -left-[7px] size-3 rounded-full ring-4 ring-white ${isQuiet ? "bg-line-strong" : "bg-success"}`}
      />
      <b>{say(label)}</b> · {formatDayMonthClock(atMs, bn)}
      {say(byWhom(actorRole))}
    </li>
  );
}
