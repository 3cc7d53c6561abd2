import { useCartLines, useCartStatus } from "./cart";
import { useLiveShopProducts } from "./live-products";
import { type PricedCartLine, priceCartLine } from "./price-cart-line";
import { useSaleClock } from "./sale-clock";

/** The cart with its products and prices, live. */
export function usePricedCartLines(): { lines: PricedCartLine[]; loading: boolean } {
  const cart = useCartLines();
  const status = useCartStatus();
  const products = useLiveShopProducts(
    cart.map(({ productId }) => productId),
    "[v4 cart] priced-line subscription failed:",
  );
  const now = useSaleClock(products.values());
  const lines = cart.map((line) => priceCartLine(line, products.get(line.productId), now));
  return { lines, loading: status === "loading" || lines.some(({ loaded }) => !loaded) };
}

export const cartSubtotal = (lines: readonly PricedCartLine[]): number =>
  lines.reduce((sum, { lineSubtotalBdt }) => sum + lineSubtotalBdt, 0);
