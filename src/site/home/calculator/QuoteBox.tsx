/*
 * Shows a quote as rows for item, fee, delivery and total, or a hint to enter something when there
 * is no quote. It calculates no amounts itself: they come ready from the quote and are only
 * formatted here.
 */
import { useLang } from "../../../base/lang";
import { formatTakaRounded, formatYenRounded } from "../../../lib/money";
import { type InstantQuoteLine, instantDeliveryLabel } from "../../../proxy/instant-quote";

/**
 * Price and rate serve just to explain the item row, so they go unused while the quote is null.
 */
type QuoteBoxProps = { quote: InstantQuoteLine | null; priceJpy: number; rate: number };

/** A price estimate, line by line. */
export function QuoteBox({ quote, priceJpy, rate }: QuoteBoxProps) {
  const { t, say } = useLang();
  // The loose comparison covers a null quote as well as a null or undefined delivery cost. A
  // delivery cost of 0 still counts as known, so that quote is labelled as the full total.
  const isComplete = quote?.deliveryBdt != null;
  // The live region stays mounted while its content switches between quote and hint, so screen
  // readers can announce the change. The rate is rounded to three decimals and loses trailing
  // zeros: 0.8 becomes "0.800" and is shown as 0.8.
  return (
    <div aria-live="polite" className="mt-4 rounded-card bg-proxy-tint p-4 text-sm">
      {quote ? (
        <>
          <dl className="wrap-break-word grid gap-2 tabular-nums">
            <Line
              name={`${t("Item", "জিনিস")} (${formatYenRounded(priceJpy)} × ${Number(rate.toFixed(3))})`}
              amount={formatTakaRounded(quote.itemBdt)}
            />
            <Line
              name={`${t("Zemora fee", "Zemora ফি")} (${quote.feePct}%)`}
              amount={formatTakaRounded(quote.feeBdt)}
            />
            <Line
              name={t("Delivery to Bangladesh", "বাংলাদেশে ডেলিভারি")}
              amount={say(instantDeliveryLabel(quote))}
            />
            <div className="flex items-baseline justify-between gap-4 border-proxy-line border-t pt-2.5 font-bold">
              <dt>
                {isComplete
                  ? t("Total in Bangladesh", "বাংলাদেশে মোট")
                  : t("Total before delivery", "ডেলিভারি ছাড়া মোট")}
              </dt>
              <dd className="font-display text-accent text-xl">
                {formatTakaRounded(quote.totalBdt)}
              </dd>
            </div>
          </dl>
          {quote.customsMayApply && (
            <p className="mt-2 text-muted">
              {t(
                "Bangladesh customs may apply — confirmed before you pay.",
                "বাংলাদেশ কাস্টমস লাগতে পারে — পে করার আগেই জানানো হবে।",
              )}
            </p>
          )}
        </>
      ) : (
        <p className="text-muted">
          {t("Paste a link or type the price in yen.", "লিংক দিন বা ইয়েনে দাম লিখুন।")}
        </p>
      )}
    </div>
  );
}

/**
 * A div around each name and amount is valid inside a dl, and lets the pair sit at opposite ends
 * of the row.
 */
const Line = ({ name, amount }: { name: string; amount: string }) => (
  <div className="flex justify-between gap-4">
    <dt className="text-muted">{name}</dt>
    <dd className="text-right">{amount}</dd>
  </div>
);
