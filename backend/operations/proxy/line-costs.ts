import { splitByWeights } from "../../../src/lib/split-by-weights";
import type { MultiItemSaving } from "../../../src/pricing/proxy-basket";
import type { PricedProxyLine } from "../../../src/pricing/proxy-pricing";

/** The costs of one line, as its request and its order store them. */
export type LineCosts = {
  productCostBdt: number;
  feeBdt: number;
  shippingBdt: number;
  subtotalBdt: number;
};

type Line = Pick<PricedProxyLine, "itemBdt" | "feeBdt" | "deliveryBdt">;

/** The costs of each line, after the discount for several items. */
export function lineCosts(
  lines: readonly Line[],
  saving: Pick<MultiItemSaving, "amountBdt"> & { kind: string },
): LineCosts[] {
  const deliveries = lines.map(({ deliveryBdt }) => deliveryBdt ?? 0);
  const fees = lines.map(({ feeBdt }) => feeBdt);
  const off = (kind: MultiItemSaving["kind"], amounts: number[]) =>
    splitByWeights(saving.kind === kind ? saving.amountBdt : 0, amounts);
  const offDeliveries = off("delivery", deliveries);
  const offFees = off("fee", fees);
  return lines.map(({ itemBdt: productCostBdt }, at) => {
    const shippingBdt = (deliveries[at] ?? 0) - (offDeliveries[at] ?? 0);
    const feeBdt = (fees[at] ?? 0) - (offFees[at] ?? 0);
    const subtotalBdt = productCostBdt + feeBdt + shippingBdt;
    return { productCostBdt, feeBdt, shippingBdt, subtotalBdt };
  });
}

/** Distributes an extra charge, or a discount if negative, over all lines by their price. */
export function spreadByPrice(sums: readonly LineCosts[], amountBdt: number): LineCosts[] {
  if (amountBdt >= 0) {
    const shares = splitByWeights(
      amountBdt,
      sums.map(({ subtotalBdt }) => subtotalBdt || 1),
    );
    return sums.map((sum, at) => ({
      ...sum,
      shippingBdt: sum.shippingBdt + (shares[at] ?? 0),
      subtotalBdt: sum.subtotalBdt + (shares[at] ?? 0),
    }));
  }
  const shares = splitByWeights(
    -amountBdt,
    sums.map(({ subtotalBdt }) => subtotalBdt),
  );
  return sums.map((sum, at) => deduct(sum, shares[at] ?? 0));
}

/** Deducts from the fee first, then from the delivery, then from the goods. */
function deduct({ productCostBdt, feeBdt, shippingBdt, subtotalBdt }: LineCosts, off: number) {
  const offFee = Math.min(feeBdt, off);
  const offShipping = Math.min(shippingBdt, off - offFee);
  return {
    productCostBdt: productCostBdt - (off - offFee - offShipping),
    feeBdt: feeBdt - offFee,
    shippingBdt: shippingBdt - offShipping,
    subtotalBdt: subtotalBdt - off,
  };
}
