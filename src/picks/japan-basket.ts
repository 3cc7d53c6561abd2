import type { MasterPricingConfig } from "../pricing/master-pricing";
import { type MultiItemSaving, multiItemSaving } from "../pricing/proxy-basket";
import type { PickOffer } from "./pick-offer";

/**
 * Splits a whole amount in proportion to the weights, into whole parts with the same total. The
 * largest part gets the rounding difference.
 */
export function splitProportionally(weights: readonly number[], amount: number): number[] {
  const all = weights.reduce((sum, weight) => sum + weight, 0);
  if (!(amount > 0 && all > 0)) return weights.map(() => 0);
  const shares = weights.map((weight) => Math.floor((amount * weight) / all));
  const rest = amount - shares.reduce((sum, share) => sum + share, 0);
  const largest = weights.indexOf(Math.max(...weights));
  return shares.map((share, at) => (at === largest ? share + rest : share));
}

/** The price of each item when several items from Japan are ordered together. */
export function priceJapanBasket(
  pricing: MasterPricingConfig,
  offers: readonly PickOffer[],
): {
  saving: MultiItemSaving;
  payBdt: number[];
} {
  const saving = multiItemSaving(
    pricing,
    offers.map(({ line }) => line),
  );
  const prices = offers.map(({ priceBdt }) => priceBdt);
  const shares = splitProportionally(prices, saving.amountBdt);
  return { saving, payBdt: prices.map((price, at) => price - (shares[at] ?? 0)) };
}
