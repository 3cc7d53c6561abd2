/*
 * Brings a single requested product and the cart into the same shape of priced lines, then splits
 * them into those that can be ordered and those left out.
 */
import type { LiveList } from "../../platform/live";
import { useSaleClock } from "../../pricing/sale-clock";
import type { BuyNowRequest } from "../checkout-links";
import type { OrderableLine } from "../checkout-orders";
import { usePricedCartLines } from "../live-cart";
import { useV4ShopProduct } from "../live-products";
import { type PricedCartLine, priceCartLine } from "../price-cart-line";
import { availableStock, hasVariants } from "../variants";

export type CheckoutLine = OrderableLine & { sellerId: string };

/**
 * A line that is still loading fails this test and the one for leftOut, so it is in neither list.
 */
const isOrderable = (line: PricedCartLine): line is OrderableLine =>
  line.loaded && !line.unavailable && Boolean(line.product);

/** The line of a single product that is bought without the cart. */
function useBuyNowLine(request: BuyNowRequest | null, wanted: number): LiveList<PricedCartLine> {
  const { value: product, ...state } = useV4ShopProduct(request?.productId);
  const now = useSaleClock([product]);
  if (!request || state.loading) return { rows: [], ...state };

  // A requested variant is ignored if the product has no variants.
  const variantId = (product && hasVariants(product) && request.variantId) || undefined;
  const stock = product ? availableStock(product, variantId) : 0;
  // The limit is the stock, but at least 1: wanting 5 with 3 in stock gives 3, and with 0 in stock
  // gives 1, so a sold-out product still has a line.
  const line = {
    productId: request.productId,
    ...(variantId && { variantId }),
    quantity: Math.min(wanted, Math.max(1, stock)),
  };
  return { rows: [priceCartLine(line, product, now)], ...state };
}

/** The live lines of the checkout: the requested product or, without a request, the cart. */
export function useCheckoutLines(request: BuyNowRequest | null, wanted: number) {
  // Both hooks run on every render because React needs the same order of hooks each time; one
  // result is then dropped.
  const cart = usePricedCartLines();
  const buyNow = useBuyNowLine(request, wanted);
  const { rows, ...state } = request ? buyNow : cart;
  return {
    ...state,
    orderable: rows
      .filter(isOrderable)
      .map((line): CheckoutLine => ({ ...line, sellerId: line.product.sellerId })),
    leftOut: rows.filter(({ loaded, unavailable }) => loaded && unavailable),
  };
}
