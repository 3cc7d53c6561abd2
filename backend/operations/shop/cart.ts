/*
 * Turns the cart that a browser sent into priced lines and reasons why items can't be ordered.
 * `readItems` checks the form of the data, and `priceCartItems` merges equal items, looks up the
 * products and sorts each into `lines` or `issues`. `toCouponLines` then reshapes the priced lines
 * for the coupon rules. Prices come from the stored products, never from the browser.
 */
import { presentCategory } from "../../../src/base/departments";
import { asList, asRecord, asText } from "../../../src/lib/records";
import type { Sentence } from "../../../src/lib/sentence";
import { MAX_CHECKOUT_LINES } from "../../../src/shop/checkout-links";
import type { OrderableLine } from "../../../src/shop/checkout-orders";
import type { CouponLine } from "../../../src/shop/coupon-rules";
import type { CheckoutItem } from "../../../src/shop/operations";
import { priceCartLine } from "../../../src/shop/price-cart-line";
import {
  hasPrice,
  NOT_ON_SALE,
  type ShopProduct,
  toShopProduct,
  unavailableReason,
} from "../../../src/shop/shop-product";
import { availableStock, hasVariants, variantById } from "../../../src/shop/variants";
import { otherAccountsOf } from "../../same-person";
import type { Store } from "../../store";
import { maySell } from "./sellers";

/**
 * Has no slash, so a product ID can't point to a different place when it is put into a store path.
 */
const ID = /^[\w-]{1,128}$/;

/**
 * Refuses text, fractions, `NaN` and zero, so quantities can be added up without further checks.
 */
const isPieces = (quantity: unknown): quantity is number =>
  Number.isSafeInteger(quantity) && (quantity as number) >= 1;

/** The cart's items as the browser sent them, or null if they are invalid. */
export function readItems(sent: unknown): CheckoutItem[] | null {
  const items: CheckoutItem[] = [];
  for (const { productId, variantId, quantity } of asList(sent).map(asRecord)) {
    const id = asText(productId);
    const option = asText(variantId);
    // One invalid item refuses the whole cart, rather than dropping the item unnoticed.
    if (!ID.test(id) || !isPieces(quantity)) return null;
    items.push({ productId: id, ...(option && { variantId: option }), quantity });
  }
  // The limit counts the lines as sent, before equal ones are merged.
  return items.length > 0 && items.length <= MAX_CHECKOUT_LINES ? items : null;
}

type FoundItem = { item: CheckoutItem; product: ShopProduct | null };

/** Finds the products, and merges equal items. A product without options counts as one choice. */
function findProducts({ get }: Pick<Store, "get">, items: readonly CheckoutItem[]): FoundItem[] {
  const found = new Map<string, FoundItem>();
  for (const { productId, variantId, quantity } of items) {
    const stored = get(`v4SellerProducts/${productId}`);
    const product = stored && toShopProduct(productId, stored);
    // Is falsy if the product is missing or has no options; a variant ID sent for such a product
    // is then ignored.
    const option = product && hasVariants(product) && variantId;
    const key = `${productId}/${option || ""}`;
    // Adding up before the stock check matters: lines of 2 and 3 become one item of 5, which a
    // stock of 4 can't fill, though each line alone would pass.
    const pieces = quantity + (found.get(key)?.item.quantity ?? 0);
    const item = { productId, ...(option && { variantId: option }), quantity: pieces };
    found.set(key, { item, product });
  }
  return [...found.values()];
}

/** Why the item can't be ordered, or null if it can. */
function issueWith(item: CheckoutItem, product: ShopProduct | null): Sentence | null {
  if (!product) return { en: "It was removed by the seller.", bn: "বিক্রেতা পণ্যটি সরিয়ে নিয়েছেন।" };
  const reason = unavailableReason(product);
  if (reason) return reason;
  // A product without options stands in for its own option, so one price check serves both kinds.
  const option = hasVariants(product) ? variantById(product, item.variantId) : product;
  if (!option || !hasPrice(option)) {
    return { en: "This option is not available any more.", bn: "এই অপশনটি আর পাওয়া যাচ্ছে না।" };
  }
  const stock = availableStock(product, item.variantId);
  if (stock <= 0) return { en: "This option is sold out.", bn: "এই অপশনের স্টক শেষ।" };
  return stock < item.quantity
    ? { en: `Only ${stock} left in stock.`, bn: `স্টকে আর মাত্র ${stock}টি আছে।` }
    : null;
}

type PricedItems = {
  lines: OrderableLine[];
  issues: { productId: string; reason: Sentence }[];
};

/** Finds the items and prices those that can be ordered, in the same way as the shop's pages. */
export function priceCartItems(
  store: Pick<Store, "get">,
  items: readonly CheckoutItem[],
  now: number,
): PricedItems {
  const lines: OrderableLine[] = [];
  const issues: PricedItems["issues"] = [];
  for (const { item, product } of findProducts(store, items)) {
    // A missing product passes this test, so that `issueWith` can say that it was removed.
    const isSelling = !product || maySell(store, product.sellerId);
    const reason = isSelling ? issueWith(item, product) : NOT_ON_SALE;
    if (!product || reason) {
      // `issueWith` gives a reason for every missing product, so the empty text only satisfies the
      // types.
      issues.push({ productId: item.productId, reason: reason ?? "" });
      continue;
    }
    lines.push({ ...priceCartLine(item, product, now), product });
  }
  return { lines, issues };
}

export function toCouponLines(
  store: Pick<Store, "get" | "find">,
  lines: readonly OrderableLine[],
  buyerId: string,
): CouponLine[] {
  // Prepared once for the whole cart, then asked about the seller of each line.
  const isBuyer = otherAccountsOf(store, buyerId);
  return lines.map(({ product, quantity, lineSubtotalBdt }) => ({
    sellerId: product.sellerId,
    isOwn: isBuyer(product.sellerId),
    category: presentCategory(product.categorySummary),
    quantity,
    subtotalBdt: lineSubtotalBdt,
  }));
}
