import { formatTaka, formatYen } from "../lib/money";
import { DEFAULT_FX_RATE } from "../pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS } from "../pricing/master-pricing";
import { summarizeProxyBasket } from "../pricing/proxy-basket";
import { type ProxyLineInput, priceProxyLine } from "../pricing/proxy-pricing";

type ExampleItem = Omit<ProxyLineInput, "priceJpy" | "quantity"> & {
  priceJpy: number;
  quantity?: number;
};

/** The exchange rate of the examples in landing pages and articles. */
export const EXAMPLE_YEN_RATE = formatTaka(DEFAULT_FX_RATE.effectiveRate);

/**
 * Calculates the price of items from Japan that are ordered together, formatted for use in a
 * text.
 */
export function exampleOrder(...items: ExampleItem[]) {
  const lines = items.map((item) =>
    priceProxyLine(
      MASTER_PRICING_DEFAULTS,
      { quantity: 1, ...item },
      DEFAULT_FX_RATE.effectiveRate,
    ),
  );
  const sums = summarizeProxyBasket(MASTER_PRICING_DEFAULTS, lines);
  if (sums.pendingDelivery > 0) throw new Error("An example needs a price that is known at once.");
  const yen = items.reduce((sum, { priceJpy, quantity = 1 }) => sum + priceJpy * quantity, 0);
  return {
    yen: formatYen(yen),
    items: formatTaka(sums.itemsBdt),
    delivery: formatTaka(sums.deliveryBdt),
    fee: formatTaka(sums.feeBdt),
    saving: formatTaka(sums.discountBdt),
    total: formatTaka(sums.totalBdt),
  };
}
