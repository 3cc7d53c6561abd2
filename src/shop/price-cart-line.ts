import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import { effectivePrice } from "../pricing/sale";
import type { CartLine } from "./cart";
import { isPurchasable, type ShopProduct } from "./shop-product";
import { availableStock, hasVariants, variantById, variantOptionLabel } from "./variants";

export type PricedCartLine = CartLine & {
  /** Such as "Red / M"; may be empty. */
  optionLabel: string;
  /** The current price; 0 while the product loads, and when it no longer exists. */
  unitPriceBdt: number;
  originalUnitPriceBdt: number;
  /** Null when the product no longer exists; undefined while it loads. */
  product?: ShopProduct | null;
  loaded: boolean;
  /** True when the line can't be bought now. */
  unavailable: boolean;
  /** In whole Taka, so that sums are the same everywhere. */
  lineSubtotalBdt: number;
};

/** Combines a line with its product, if it has loaded, at the prices of the given time. */
export function priceCartLine(
  line: CartLine,
  product: ShopProduct | null | undefined,
  now: number,
): PricedCartLine {
  if (!product) {
    const loaded = product === null;
    return {
      ...line,
      optionLabel: "",
      unitPriceBdt: 0,
      originalUnitPriceBdt: 0,
      ...(loaded && { product }),
      loaded,
      unavailable: loaded,
      lineSubtotalBdt: 0,
    };
  }
  const variant = hasVariants(product) ? variantById(product, line.variantId) : null;
  const { price, original } = effectivePrice(product, variant?.priceBdt ?? product.priceBdt, now);
  const unavailable = !isPurchasable(product) || availableStock(product, line.variantId) <= 0;
  return {
    ...line,
    optionLabel: variant ? variantOptionLabel(variant) : "",
    unitPriceBdt: price,
    originalUnitPriceBdt: original,
    product,
    loaded: true,
    unavailable,
    // Older products can have fractional prices.
    lineSubtotalBdt: unavailable ? 0 : roundHalfUp(price * line.quantity),
  };
}

export const cartSubtotal = (lines: readonly PricedCartLine[]): number =>
  sumOf(lines, ({ lineSubtotalBdt }) => lineSubtotalBdt);
