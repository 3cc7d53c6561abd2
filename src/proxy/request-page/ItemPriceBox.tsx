/*
 * Shows one item's price in parts, and says plainly when delivery or customs is not in the total.
 * Everything depends on the quote's delivery mode: with "instant" the total is complete, otherwise
 * its label changes, the delivery row stands out and a sentence explains how delivery will be set.
 * The amounts are taken from the quote as they are; the two functions at the end only choose the
 * wording.
 */
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { toBengaliDigits } from "../../lib/numbers";
import type { Sentence } from "../../lib/sentence";
import { feeRate } from "../../pricing/fee-rate";
import { type InstantQuoteLine, instantDeliveryLabel } from "../instant-quote";

/** An item's price including delivery, and what it doesn't include. */
export function ItemPriceBox({ quote }: { quote: InstantQuoteLine }) {
  // `t` takes the two texts directly, while `say` takes a sentence that another function has
  // already put together.
  const { t, say } = useLang();
  const { quantity, itemBdt, deliveryMode, feeBdt, totalBdt, bigItem } = quote;
  // Any mode but "instant" counts as incomplete, so a new mode would show the total as being
  // without delivery.
  const isComplete = deliveryMode === "instant";
  const item = t("Item", "পণ্য");
  return (
    <div className="rounded-card bg-proxy-tint p-3 sm:p-4">
      <dl className="never-covered grid gap-1.5 text-sm">
        <PriceRow name={quantity > 1 ? `${item} × ${quantity}` : item}>
          {formatTaka(itemBdt)}
        </PriceRow>
        <PriceRow name={t("Delivery to Bangladesh", "বাংলাদেশে ডেলিভারি")} isMissing={!isComplete}>
          {!isComplete && bigItem
            ? t("Not included yet — big item", "এখনো যোগ হয়নি — বড় পণ্য")
            : say(instantDeliveryLabel(quote))}
        </PriceRow>
        <PriceRow name={`${t("Zemora fee", "Zemora ফি")} (${say(feeRate(quote))})`}>
          {formatTaka(feeBdt)}
        </PriceRow>
        <div className="mt-1 flex items-baseline justify-between gap-4 border-proxy-line border-t pt-2.5">
          <dt className="font-semibold">
            {isComplete
              ? t("Estimated total", "আনুমানিক মোট")
              : t("Total before delivery", "ডেলিভারি ছাড়া মোট")}
          </dt>
          <dd className="whitespace-nowrap font-bold font-display text-lg tabular-nums">
            {formatTaka(totalBdt)}
          </dd>
        </div>
      </dl>
      {!isComplete && (
        <p className="mt-2 font-medium text-live text-sm">{say(missingDelivery(quote))}</p>
      )}
      {quote.customsMayApply && (
        <p className="mt-2 text-muted text-sm">{say(customsNote(quote))}</p>
      )}
    </div>
  );
}

type PriceRowProps = { name: string; isMissing?: boolean; children: ReactNode };

/**
 * `isMissing` only changes the look of the amount; the caller passes the words that say what is
 * missing.
 */
const PriceRow = ({ name, isMissing = false, children }: PriceRowProps) => (
  <div className="flex justify-between gap-4">
    <dt className="text-muted">{name}</dt>
    <dd className={`text-right tabular-nums ${isMissing ? "font-medium text-live" : ""}`}>
      {children}
    </dd>
  </div>
);

/**
 * Called only when delivery is not in the total. The big item comes first, whatever the mode,
 * because its price depends on the measured box as well as the weight.
 */
function missingDelivery({ bigItem, deliveryMode, perKgBdt }: InstantQuoteLine): Sentence {
  const perKg = formatTaka(perKgBdt);
  const perKgBn = toBengaliDigits(perKg);
  if (bigItem) {
    return {
      en: `Delivery is NOT in this total. This looks like a big or long item — Zemora measures the box and charges ${perKg} per kg (size counts too). You see the full price before you pay.`,
      bn: `এই মোটে ডেলিভারি যোগ হয়নি। পণ্যটি বড় বা লম্বা মনে হচ্ছে — Zemora বাক্স মেপে প্রতি কেজি ${perKgBn} নেবে (আকারও ধরা হয়)। পেমেন্টের আগে পুরো দাম দেখতে পাবেন।`,
    };
  }
  // "contact" names no price per kilo, as Zemora has to check the item first. Any other mode falls
  // to the last text, which promises a rate, so a new mode without one needs its own case.
  return deliveryMode === "contact"
    ? {
        en: "Delivery is NOT in this total. Zemora checks this item and tells you the delivery before you pay.",
        bn: "এই মোটে ডেলিভারি যোগ হয়নি। পণ্যটি দেখে পেমেন্টের আগে Zemora ডেলিভারি চার্জ জানাবে।",
      }
    : {
        en: `Delivery is NOT in this total. It is ${perKg} per kg once Zemora weighs it.`,
        bn: `এই মোটে ডেলিভারি যোগ হয়নি। Zemora ওজন করার পর প্রতি কেজি ${perKgBn}।`,
      };
}

/**
 * Called only when customs may apply.
 */
function customsNote({ line: { customsEstimateBdt } }: InstantQuoteLine): Sentence {
  // Null means that there is no estimate, so no sum is named. The comparison is strict: an
  // estimate of 0 would be shown as a sum.
  if (customsEstimateBdt === null) {
    return {
      en: "Bangladesh customs may add a charge for this kind of item — Zemora confirms it in your quote.",
      bn: "এ ধরনের পণ্যে বাংলাদেশ কাস্টমস শুল্ক নিতে পারে — কোটেশনে Zemora তা জানাবে।",
    };
  }
  const sum = formatTaka(customsEstimateBdt);
  return {
    en: `Bangladesh customs for this kind of item is usually about ${sum} — not in this total; Zemora confirms it before you pay.`,
    bn: `এ ধরনের পণ্যে বাংলাদেশ কাস্টমসের শুল্ক সাধারণত প্রায় ${sum} — এই মোটে নেই; পেমেন্টের আগে Zemora জানাবে।`,
  };
}
