/*
 * Lays out a quote's price as a description list, with lines from the caller ahead of the costs
 * and the total below them. The subtotal is shown as given and not added up here.
 */
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import type { ProxyQuotePrice } from "../request";

type PriceLineProps = { name: string; children: ReactNode };

/**
 * Must sit inside a dl, as it yields just a dt and dd pair; ProxyRequestCard supplies one when it
 * uses this alone.
 */
export const PriceLine = ({ name, children }: PriceLineProps) => (
  <div className="flex justify-between gap-4">
    <dt className="text-muted">{name}</dt>
    <dd className="whitespace-nowrap">{children}</dd>
  </div>
);

type QuotePriceProps = { price: ProxyQuotePrice; children?: ReactNode };

/** The parts of a quote's price, and the total. */
export function QuotePrice({ price, children }: QuotePriceProps) {
  // Shipping is left out when it is null, while a shipping price of 0 still gets its line.
  const { t } = useLang();
  return (
    <dl className="grid gap-1.5 text-sm tabular-nums">
      {children}
      <PriceLine name={t("Product cost", "পণ্যের দাম")}>{formatTaka(price.productCostBdt)}</PriceLine>
      <PriceLine name={t("Proxy fee", "Zemora ফি")}>{formatTaka(price.feeBdt)}</PriceLine>
      {price.shippingBdt !== null && (
        <PriceLine name={t("Shipping", "ডেলিভারি")}>{formatTaka(price.shippingBdt)}</PriceLine>
      )}
      <div className="mt-1 flex items-baseline justify-between gap-4 border-line border-t pt-2.5 font-bold">
        <dt>{t("Sourcing subtotal", "মোট")}</dt>
        <dd className="never-covered whitespace-nowrap font-display text-lg">
          {formatTaka(price.subtotalBdt)}
        </dd>
      </div>
    </dl>
  );
}
