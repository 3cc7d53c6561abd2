import type { MasterPricingConfig } from "../pricing/master-pricing";
import { type MultiItemSaving, multiItemSaving } from "../pricing/proxy-basket";
import type { PickOffer } from "./pick-offer";

/**
 * Divides a whole amount by weights into whole shares that add up to it; what rounding leaves goes
 * to the largest.
 */
export function splitProportionally(weights: readonly number[], amount: number): number[] {
  const all = weights.reduce((sum, weight) => sum + weight, 0);
  if (!(amount > 0 && all > 0)) return weights.map(() => 0);
  const shares = weights.map((weight) => Math.floor((amount * weight) / all));
  const rest = amount - shares.reduce((sum, share) => sum + share, 0);
  const largest = weights.indexOf(Math.max(...weights));
  return shares.map((share, at) => (at === largest ? share + rest : share));
}

/** What items from Japan cost when they are ordered together: one amount for each offer. */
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
