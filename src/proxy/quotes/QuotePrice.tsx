import type { ReactNode } from "react";
import { formatTaka } from "../../lib/money";
import type { ProxyQuotePrice } from "../request";

type PriceLineProps = { name: string; children: ReactNode };

export const PriceLine = ({ name, children }: PriceLineProps) => (
  <div className="flex justify-between gap-4">
    <dt className="text-muted">{name}</dt>
    <dd className="whitespace-nowrap">{children}</dd>
  </div>
);

/** The lines of a quote and their sum. */
export const QuotePrice = ({
  price,
  children,
}: {
  price: ProxyQuotePrice;
  children?: ReactNode;
}) => (
  <dl className="grid gap-1.5 text-sm tabular-nums">
    {children}
    <PriceLine name="Product cost">{formatTaka(price.productCostBdt)}</PriceLine>
    <PriceLine name="Proxy fee">{formatTaka(price.feeBdt)}</PriceLine>
    {price.shippingBdt !== null && (
      <PriceLine name="Shipping">{formatTaka(price.shippingBdt)}</PriceLine>
    )}
    <div className="mt-1 flex items-baseline justify-between gap-4 border-line border-t pt-2.5 font-bold">
      <dt>Sourcing subtotal</dt>
      <dd className="whitespace-nowrap font-display text-lg">{formatTaka(price.subtotalBdt)}</dd>
    </div>
  </dl>
);
