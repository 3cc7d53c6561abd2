/*
 * Splits a basket into product, fee and delivery per line, with the saving taken from the part it
 * applies to.
 */
import { shareOut } from "../../../src/lib/share-out";
import type { MultiItemSaving } from "../../../src/pricing/proxy-basket";
import type { PricedProxyLine } from "../../../src/pricing/proxy-pricing";

/** What each line costs, the saving on several already taken off. */
export function lineSums(lines: readonly PricedProxyLine[], saving: MultiItemSaving) {
  const deliveries = lines.map(({ deliveryBdt }) => deliveryBdt ?? 0);
  const fees = lines.map(({ feeBdt }) => feeBdt);
  // The other part shares out 0 and stays as it was. A line of 1,000 with fee 200, delivery 300
  // and a fee share of 50 comes to 1,450.
  const off = (kind: typeof saving.kind, amounts: number[]) =>
    shareOut(saving.kind === kind ? saving.amountBdt : 0, amounts);
  const offDeliveries = off("delivery", deliveries);
  const offFees = off("fee", fees);
  return lines.map(({ itemBdt: productCostBdt }, at) => {
    const shippingBdt = (deliveries[at] ?? 0) - (offDeliveries[at] ?? 0);
    const feeBdt = (fees[at] ?? 0) - (offFees[at] ?? 0);
    const subtotalBdt = productCostBdt + feeBdt + shippingBdt;
    return { productCostBdt, feeBdt, shippingBdt, subtotalBdt };
  });
}
