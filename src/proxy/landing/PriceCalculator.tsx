import { useState } from "react";
import { formatTaka } from "../../lib/money";
import { inEnglish } from "../../lib/sentence";
import { PRICING_CATEGORIES } from "../../pricing/categories";
import { feeRate, PROXY_FEE_RANGE } from "../../pricing/fee-rate";
import { parseWholeYen } from "../../pricing/quick-estimate";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { Field, fieldClass } from "../../widgets/Field";
import { FigureField } from "../../widgets/FigureField";
import { instantDeliveryLabel, instantProxyQuote, pricingCategoryLabel } from "../instant-quote";

/** What any one thing would cost, without a link. */
export function PriceCalculator({ rate, isReady }: { rate: number; isReady: boolean }) {
  const { pricing } = useMasterPricing();
  const [yen, setYen] = useState("10000");
  const [category, setCategory] = useState<string>("default");
  const priceJpy = parseWholeYen(yen);
  const quote = isReady
    ? instantProxyQuote(pricing, { priceJpy, quantity: 1, category, rate })
    : null;
  const isComplete = !quote || quote.deliveryMode === "instant";
  const rows = [
    ["Item at today’s rate", quote && formatTaka(quote.itemBdt)],
    ["Delivery to Bangladesh", quote && inEnglish(instantDeliveryLabel(quote))],
    [
      `Zemora fee (${quote ? inEnglish(feeRate(quote)) : `${PROXY_FEE_RANGE}`})`,
      quote && formatTaka(quote.feeBdt),
    ],
  ];
  return (
    <div className="rounded-card border border-line bg-white p-4 md:p-6">
      <div className="grid gap-4 sm:grid-cols-2">
        <FigureField label="Item price in Japan (¥)" value={yen} onChange={setYen} />
        <Field label="Kind of item">
          {(ties) => (
            <select
              {...ties}
              value={category}
              onChange={({ target }) => setCategory(target.value)}
              className={fieldClass}
            >
              {PRICING_CATEGORIES.map((key) => (
                <option key={key} value={key}>
                  {pricingCategoryLabel(key)}
                </option>
              ))}
            </select>
          )}
        </Field>
      </div>
      <dl aria-live="polite" className="mt-4 grid gap-2 text-sm tabular-nums">
        {rows.map(([name, amount]) => (
          <div key={name} className="flex justify-between gap-4">
            <dt className="text-muted">{name}</dt>
            <dd className="text-right">{amount ?? "—"}</dd>
          </div>
        ))}
        <div className="flex items-baseline justify-between gap-4 border-line border-t pt-3 font-bold">
          <dt className="text-base">{isComplete ? "Estimated total" : "Before delivery"}</dt>
          <dd className="font-display text-xl">{quote ? formatTaka(quote.totalBdt) : "—"}</dd>
        </div>
      </dl>
      <p className="mt-3 text-muted text-sm">
        {quote?.deliveryMode === "contact" &&
          "Delivery for this kind of item is confirmed by the Zemora team. "}
        {quote?.customsMayApply
          ? "Bangladesh customs may add a charge for this kind of item; Zemora confirms it in your quote."
          : "Zemora confirms the final price before you pay."}
      </p>
    </div>
  );
}
