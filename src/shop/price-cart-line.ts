import { roundHalfUp } from "../lib/money";
import { effectivePrice } from "../pricing/sale";
import type { CartLine } from "./cart";
import { isPurchasable, type ShopProduct } from "./shop-product";
import { availableStock, hasVariants, variantById, variantOptionLabel } from "./variants";

export type PricedCartLine = CartLine & {
  /** "Red / M", or empty. */
  optionLabel: string;
  /** What a piece costs now; 0 while the product isn't loaded and when it is gone. */
  unitPriceBdt: number;
  originalUnitPriceBdt: number;
  /** Null when the product is gone, absent while it isn't loaded. */
  product?: ShopProduct | null;
  loaded: boolean;
  /** The line can't be bought now. */
  unavailable: boolean;
  /** Whole Taka, so that every sum of lines is the same wherever it is made. */
  lineSubtotalBdt: number;
};

/** Joins a line with its product, if that has been loaded, at the prices of a moment. */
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
    // Older products may have prices with a decimal part.
    lineSubtotalBdt: unavailable ? 0 : roundHalfUp(price * line.quantity),
  };
}

export const cartSubtotal = (lines: readonly PricedCartLine[]): number =>
  lines.reduce((sum, { lineSubtotalBdt }) => sum + lineSubtotalBdt, 0);
