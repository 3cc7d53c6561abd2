/*
 * Turns a typed yen price and a chosen category into a price breakdown, recalculated on each
 * render with no button to press. The inputs are the only state; the quote, the rows and the label
 * of the total all follow from them and from the rate. Where there is no quote the layout stays,
 * with dashes for the amounts.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../../pricing/categories";
import { feeRate, PROXY_FEE_RANGE } from "../../pricing/fee-rate";
import { parseWholeYen } from "../../pricing/quick-estimate";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { AmountField } from "../../widgets/AmountField";
import { Select } from "../../widgets/Select";
import { instantDeliveryLabel, instantProxyQuote } from "../instant-quote";

/** Calculates the price of any item without a link. */
export function PriceCalculator({ rate, isReady }: { rate: number; isReady: boolean }) {
  const { pricing } = useMasterPricing();
  const { t, say, named } = useLang();
  // Kept as text so that the field can be empty or half typed. The starting value gives visitors a
  // worked example straight away.
  const [yen, setYen] = useState("10000");
  const [category, setCategory] = useState<string>("default");
  const priceJpy = parseWholeYen(yen);
  // Null until the rate is ready, and also when the price is missing or zero, since the quote
  // function returns null for both.
  const quote = isReady
    ? instantProxyQuote(pricing, { priceJpy, quantity: 1, category, rate })
    : null;
  // Without a quote this is true, so the label over the dash stays "Estimated total". With a
  // quote, only the mode "instant" counts as complete; in the other modes the label reads "Before
  // delivery".
  const isComplete = !quote || quote.deliveryMode === "instant";
  // Each amount is null without a quote and becomes a dash below. The delivery row can hold words
  // instead of an amount, such as a price per kilogram after weighing. The fee's name shows the
  // quote's own rate, or the general range as long as there is no quote.
  const rows = [
    [t("Item at today’s rate", "পণ্য, আজকের রেটে"), quote && formatTaka(quote.itemBdt)],
    [t("Delivery to Bangladesh", "বাংলাদেশে ডেলিভারি"), quote && say(instantDeliveryLabel(quote))],
    [
      `${t("Zemora fee", "Zemora ফি")} (${quote ? say(feeRate(quote)) : PROXY_FEE_RANGE})`,
      quote && formatTaka(quote.feeBdt),
    ],
  ];
  return (
    <div className="rounded-card border border-line bg-white p-4 md:p-6">
      <div className="grid gap-4 sm:grid-cols-2">
        <AmountField
          currency="yen"
          label={t("Item price in Japan (¥)", "জাপানে পণ্যের দাম (¥)")}
          value={yen}
          onChange={setYen}
        />
        <Select
          label={t("Kind of item", "পণ্যের ধরন")}
          value={category}
          onChange={setCategory}
          options={PRICING_CATEGORIES.map(
            (key) => [key, named(pricingCategoryLabel(key))] as const,
          )}
        />
      </div>
      <dl aria-live="polite" className="mt-4 grid gap-2 text-sm tabular-nums">
        {rows.map(([name, amount]) => (
          <div key={name} className="flex justify-between gap-4">
            <dt className="text-muted">{name}</dt>
            <dd className="text-right">{amount ?? "—"}</dd>
          </div>
        ))}
        <div className="flex items-baseline justify-between gap-4 border-line border-t pt-3 font-bold">
          <dt className="text-base">
            {isComplete ? t("Estimated total", "আনুমানিক মোট") : t("Before delivery", "ডেলিভারি বাদে")}
          </dt>
          <dd className="font-display text-xl">{quote ? formatTaka(quote.totalBdt) : "—"}</dd>
        </div>
      </dl>
      <p className="mt-3 text-muted text-sm">
        {quote?.deliveryMode === "contact" &&
          t(
            "Delivery for this kind of item is confirmed by the Zemora team. ",
            "এমন পণ্যের ডেলিভারি খরচ Zemora টিম জানাবে। ",
          )}
        {quote?.customsMayApply
          ? t(
              "Bangladesh customs may add a charge for this kind of item; Zemora confirms it in your quote.",
              "এমন পণ্যে কাস্টমস চার্জ লাগতে পারে। কত লাগবে, কোটেশনে Zemora জানাবে।",
            )
          : t(
              "Zemora confirms the final price before you pay.",
              "পেমেন্টের আগেই Zemora চূড়ান্ত দাম জানাবে।",
            )}
      </p>
    </div>
  );
}
