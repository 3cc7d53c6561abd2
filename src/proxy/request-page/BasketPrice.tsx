/*
 * Shows the customer what the whole list costs and which parts are still open. The amounts come
 * ready from the basket summary and are only formatted here. Rows for items, delivery and fee
 * appear once at least one item has a price; until then the total is a dash, so that it isn't read
 * as zero. The notes below name the deliveries and prices that are still missing.
 */
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { counted } from "../../lib/words";
import type { InstantQuoteSummary } from "../instant-quote";

/** The total of the list, and what it doesn't include yet. */
export function BasketPrice({ basket }: { basket: InstantQuoteSummary }) {
  const { t } = useLang();
  // The first three are numbers of items, and the names ending in Bdt are amounts in taka. The
  // discount brings its own English texts while the Bengali ones are fixed below, so a new wording
  // there has to fit these as well.
  const { priced, unpriced, pendingDelivery, deliveryBdt, discount, discountBdt } = basket;
  // With 3 priced items and 3 pending, the delivery row says "To confirm" instead of an amount.
  // With 1 pending it shows the sum so far, and the note below tells that one item is not in it.
  const isDeliveryUnknown = pendingDelivery > 0 && pendingDelivery === priced;
  // Only the total is a live region, so screen readers announce the new sum after a change without
  // repeating each row.
  return (
    <>
      <dl className="grid gap-1.5 text-sm tabular-nums">
        {priced > 0 && (
          <>
            <div className="flex justify-between gap-4">
              <dt>{t("Items", "পণ্য")}</dt>
              <dd>{formatTaka(basket.itemsBdt)}</dd>
            </div>
            <div className="flex justify-between gap-4">
              <dt>{t("Delivery to Bangladesh", "বাংলাদেশে ডেলিভারি")}</dt>
              <dd>{isDeliveryUnknown ? t("To confirm", "কনফার্ম হবে") : formatTaka(deliveryBdt)}</dd>
            </div>
            <div className="flex justify-between gap-4">
              <dt>{t("Zemora fee", "Zemora ফি")}</dt>
              <dd>{formatTaka(basket.feeBdt)}</dd>
            </div>
            {discountBdt > 0 && (
              <div className="flex justify-between gap-4 font-medium text-success">
                <dt>{t(discount.label, "একসাথে বেশি পণ্য নেওয়ায় সাশ্রয়")}</dt>
                <dd className="whitespace-nowrap">−{formatTaka(discountBdt)}</dd>
              </div>
            )}
          </>
        )}
        <div className="mt-1 flex items-baseline justify-between gap-4 border-line border-t pt-3">
          <dt className="font-semibold text-base">{t("Estimated total", "আনুমানিক মোট")}</dt>
          <dd aria-live="polite" className="font-bold font-display text-xl">
            {priced > 0 ? formatTaka(basket.totalBdt) : "—"}
          </dd>
        </div>
      </dl>
      <div className="mt-3 grid gap-2 text-sm">
        {pendingDelivery > 0 && (
          <p className="font-medium text-live">
            {t(
              `Delivery for ${pendingDelivery} item${pendingDelivery === 1 ? " is" : "s are"} NOT in this total yet — Zemora confirms it before you pay.`,
              `${pendingDelivery}টি পণ্যের ডেলিভারি খরচ এখনো এতে যোগ হয়নি। পেমেন্টের আগে Zemora জানাবে।`,
            )}
          </p>
        )}
        {discount.nextHint && (
          <p className="font-medium text-success">
            {t(discount.nextHint, "আরও পণ্য যোগ করলে ডেলিভারিতে সাশ্রয় হবে।")}
          </p>
        )}
        {unpriced > 0 && (
          <p className="font-medium">
            {t(
              `${counted(unpriced, "item")} still need a price.`,
              `${unpriced}টি পণ্যের দাম এখনো লেখা হয়নি।`,
            )}
          </p>
        )}
        <p className="text-muted">
          {t(
            "Delivery to your door and the Zemora fee are included. Bangladesh customs, if any, is confirmed in your quote. Nothing is charged now.",
            "আপনার ঠিকানায় ডেলিভারি আর Zemora ফি এতে আছে। বাংলাদেশ কাস্টমসের শুল্ক থাকলে কোটেশনে জানানো হবে। এখন কোনো টাকা নেওয়া হবে না।",
          )}
        </p>
      </div>
    </>
  );
}
