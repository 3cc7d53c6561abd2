/*
 * Joins the cart's lines with live products and the sale clock, so that prices follow changes in
 * any of them, and reports the combined state of these sources.
 */
import { combineStates, type LiveList } from "../platform/live";
import { useSaleClock } from "../pricing/sale-clock";
import { useCartLines } from "./cart";
import { useLiveShopProducts } from "./live-products";
import { type PricedCartLine, priceCartLine } from "./price-cart-line";

export function usePricedCartLines(): LiveList<PricedCartLine> {
  const cart = useCartLines();
  const ids = cart.rows.map(({ productId }) => productId);
  const productOf = useLiveShopProducts(ids, "[v4 cart] priced-line subscription failed:");
  const products = ids.map(productOf);
  const now = useSaleClock(products.map(({ value }) => value));
  const rows = cart.rows.map((line) => {
    // While a product loads, the line is priced without it, not with an outdated value.
    const { value, loading } = productOf(line.productId);
    return priceCartLine(line, loading ? undefined : value, now);
  });
  return { rows, ...combineStates(cart, ...products) };
}
