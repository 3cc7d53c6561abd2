/*
 * Places a shop checkout: turns the wanted items into one order per line, lowers the stock, counts
 * the coupons as used and empties those lines from the cart. placeOrder checks the sign-in and the
 * request id, then runs checkOut through runOnce with a batch. checkOut goes through its refusals
 * first and hands the batch to writeOrders and removeFromCart only after the last of them, so a
 * refused checkout leaves no order behind. The cart's lastOrder links tabs: removeFromCart writes
 * it, and orderOfAnotherTab reads it to answer a second tab with the order already placed. Orders
 * with a total of zero are confirmed in a later write.
 */
import { formatTaka } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import { asList, asRecord, asText } from "../../../src/lib/records";
import { refuse } from "../../../src/lib/result";
import { inBengali, inEnglish } from "../../../src/lib/sentence";
import { MINUTE_MS, toMillis, toMillisOrNull } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import { isPaidFor } from "../../../src/order/order-money";
import { SHOP_PAYMENT_OPTIONS } from "../../../src/order/payment-methods";
import { takeStockPatch } from "../../../src/order/restore-stock";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import {
  divideCheckout,
  type OrderableLine,
  type OrderSums,
} from "../../../src/shop/checkout-orders";
import { codPhoneProblem, unpaidItemsProblem } from "../../../src/shop/checkout-totals";
import { type CouponUse, chooseCoupons } from "../../../src/shop/coupon-rules";
import type {
  CheckoutItem,
  ShopCheckoutRequest,
  ShopCheckoutResult,
} from "../../../src/shop/operations";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import { storedPricing } from "../../stored-pricing";
import type { OperationContext } from "../handlers";
import { newPurchaseIds } from "../order/purchase-ids";
import { PAYMENT_MISSED } from "../order/schedules";
import { findOrders, moveOrder, orderPath, storedOrder } from "../order/stored-orders";
import { isRequestId, runOnce } from "../run-once";
import { priceCartItems, readItems, toCouponLines } from "./cart";
import { couponContext, readCodes, storedCoupons } from "./coupons";
import { type CheckoutFacts, shopOrderFields } from "./shop-order";

const MAX_NOTE_LENGTH = 500;

/**
 * What writeOrders needs, without the checkoutGroupId, which only exists once newPurchaseIds has
 * run. The entries of lines and sums belong together by position, and so do the shares of a used
 * coupon: index 1 is the same line in all three. Sorting or filtering one of them alone would put
 * wrong sums on an order.
 */
type Checkout = Omit<CheckoutFacts, "checkoutGroupId"> & {
  lines: OrderableLine[];
  used: CouponUse[];
  sums: OrderSums[];
};

/** Creates one order per line and reduces the stock. */
function writeOrders(batch: Batch, { lines, used, sums, ...facts }: Checkout): string[] {
  const { checkoutGroupId, orderIds } = newPurchaseIds(lines.length);
  const checkout = { ...facts, checkoutGroupId };
  for (const [at, id] of orderIds.entries()) {
    const line = lines[at] as OrderableLine;
    // An order lists only the coupons that gave its line a share. With shares of [50, 0], the
    // coupon is stored on the first order and not on the second.
    const coupons = used.filter(({ shares }) => shares[at]).map(({ coupon }) => coupon);
    batch.set(orderPath(id), shopOrderFields(id, line, sums[at] as OrderSums, coupons, checkout));
    const path = `v4SellerProducts/${line.productId}`;
    // Two lines may be variants of the same product, so the stock is read again for each line
    // instead of once before the loop.
    const stock = takeStockPatch(batch.get(path) ?? {}, line);
    batch.update(path, { ...stock, updatedAt: new Time(facts.now) });
  }
  for (const { coupon, discountBdt } of used) {
    // A coupon without any discount isn't used up.
    if (discountBdt === 0) continue;
    // Counts one use per checkout, not per order: a coupon spread over three orders goes from 4 to
    // 5. returnCoupons likewise takes back a single use, once the whole group is cancelled.
    batch.update(`v4Coupons/${coupon.id}`, { usedCount: coupon.usedCount + 1 });
  }
  return orderIds;
}

/**
 * The buyer's id is part of the key, so equal request ids from two buyers lead to different
 * records.
 */
const requestPath = (buyerId: string, { requestId }: ShopCheckoutRequest): string =>
  `checkoutRequests/${buyerId}_${requestId}`;

/**
 * Compares product and variant but not the quantity. An item without a variant counts as variant
 * "", so it doesn't match a cart line that names one.
 */
const isSameLine = (line: unknown, { productId, variantId = "" }: CheckoutItem): boolean => {
  const stored = asRecord(line);
  return stored.productId === productId && asText(stored.variantId) === variantId;
};

/**
 * Removes the ordered lines from the account's cart, in the same commit as the orders, so that no
 * other tab can order them again.
 */
function removeFromCart(
  batch: Batch,
  buyerId: string,
  items: readonly CheckoutItem[],
  request: { path: string; now: number },
): void {
  const path = `v4Carts/${buyerId}`;
  const cart = batch.get(path);
  if (!cart) return;
  const at = new Time(request.now);
  // Filters the cart as it is now instead of clearing it, so lines that weren't part of this order
  // stay. The path in lastOrder lets orderOfAnotherTab find the result of this checkout.
  batch.update(path, {
    lines: asList(cart.lines).filter((line) => !items.some((item) => isSameLine(line, item))),
    updatedAt: at,
    lastOrder: { request: request.path, at },
  });
}

/** The time that another tab may take to show the changed cart. */
const CART_DELAY_MS = MINUTE_MS;

/** The order that another tab has just placed with the same lines of the cart. */
function orderOfAnotherTab(
  store: Store,
  buyerId: string,
  request: ShopCheckoutRequest,
  now: number,
): ShopCheckoutResult | null {
  const { lines, lastOrder } = store.get(`v4Carts/${buyerId}`) ?? {};
  const { request: path, at } = asRecord(lastOrder);
  // Applies only to a checkout from the cart, with an order on record that is at most one minute
  // old. The path is tested before the time is read, because a cart without an earlier order has
  // no time to convert.
  if (request.fromCart !== true || !path || now - toMillis(at) > CART_DELAY_MS) return null;
  const placed = store.get(asText(path))?.result as ShopCheckoutResult | undefined;
  // An item counts as ordered only if it was in the earlier order and is gone from the cart. If
  // the buyer has put it back since, they want it again, and a new order is right.
  const isOrdered = (item: CheckoutItem) =>
    placed?.ok === true &&
    placed.items.some((other) => isSameLine(other, item)) &&
    !asList(lines).some((line) => isSameLine(line, item));
  // A single item that fails the test leads to a normal checkout. Unreadable items also give null
  // here, and checkOut then refuses them.
  return placed?.ok && readItems(request.items)?.every(isOrdered)
    ? { ...placed, isEarlier: true }
    : null;
}

/** Refuses more unpaid items than one buyer can reserve. */
function refuseTooManyUnpaid(
  store: Store,
  buyerId: string,
  lines: readonly OrderableLine[],
): ShopCheckoutResult | null {
  // Loads all orders of the buyer, because the payment history counts beyond the waiting ones.
  // Only unpaid shop orders add to waitingItems, and they add units, not orders: two orders with
  // quantities 1 and 3 make 4.
  const own = findOrders(store, { field: "buyerId", op: "==", value: buyerId });
  const waiting = own.filter(
    (order) => order.kind === "shop" && isAt(UNPAID_ORDER_STATUSES, order),
  );
  const newItems = sumOf(lines, ({ quantity }) => quantity);
  const waitingItems = sumOf(waiting, ({ quantity }) => quantity);
  const reason = unpaidItemsProblem(newItems, {
    hasPaid: own.some(isPaidFor),
    hasMissedPayment: own.some(({ cancelReason }) => cancelReason === PAYMENT_MISSED),
    waitingItems,
  });
  return reason ? { ok: false, reason, hasUnpaidOrders: waitingItems > 0 } : null;
}

/** Looks up all prices again: the browser decides what to order, but not what it costs. */
function checkOut(
  batch: Batch,
  store: Store,
  buyerId: string,
  request: ShopCheckoutRequest,
  now: number,
): ShopCheckoutResult {
  const items = readItems(request.items);
  if (!items)
    return refuse({
      en: "Nothing here can be ordered right now.",
      bn: "এখন এখানে অর্ডার করার মতো কিছু নেই।",
    });
  const address = store.get(`v4Addresses/${asText(request.addressId)}`);
  // The address id comes from the browser, so the owner is compared too. A missing address fails
  // the same test, since buyerId is never empty here.
  if (address?.userId !== buyerId)
    return refuse({ en: "Choose a delivery address first.", bn: "আগে ডেলিভারি ঠিকানা বেছে নিন।" });
  const { paymentMethod } = request;
  // The type of paymentMethod isn't enforced on a request at run time, so the value must be found
  // among the offered options.
  if (!SHOP_PAYMENT_OPTIONS.some(({ id }) => id === paymentMethod)) {
    return refuse({ en: "Choose how you want to pay.", bn: "কীভাবে পেমেন্ট করবেন, বেছে নিন।" });
  }

  const { lines, issues } = priceCartItems(store, items, now);
  // One changed item stops the whole checkout. The issues go back with the reason, so the buyer
  // can see which items are meant.
  if (issues.length > 0) {
    const reason = {
      en: "Something in your order has changed. Check these items and try again:",
      bn: "আপনার অর্ডারে কিছু বদলে গেছে। এই পণ্যগুলো দেখে আবার চেষ্টা করুন:",
    };
    return { ok: false, reason, itemIssues: issues };
  }
  const tooMany = refuseTooManyUnpaid(store, buyerId, lines);
  if (tooMany) return tooMany;

  const coupons = storedCoupons(store);
  const { used, rejected } = chooseCoupons(
    readCodes(request.couponCodes, coupons, buyerId, now),
    coupons,
    toCouponLines(store, lines, buyerId),
    couponContext(store, buyerId, now, asText(address.phone)),
  );
  // A rejected code stops the order, as the buyer would otherwise pay without the discount they
  // expected. Only the first rejected code is named, so a second one shows up on the next try.
  if (rejected[0]) {
    const { code, reason } = rejected[0];
    return refuse({
      en: `${code}: ${inEnglish(reason)} Remove the coupon and try again.`,
      bn: `${code}: ${inBengali(reason)} কুপনটি সরিয়ে আবার চেষ্টা করুন।`,
    });
  }

  const divided = divideCheckout(lines, used, {
    district: asText(address.district),
    pricing: storedPricing(store),
    approvedAt: (sellerId) => toMillisOrNull(store.get(`v4Users/${sellerId}`)?.sellerApprovedAt),
    now,
  });
  // Cash on delivery has conditions of its own: the divided totals can block it, and the phone
  // number of the address must pass. A block from the totals is reported first.
  if (paymentMethod === "cod") {
    const problem = divided.totals.codBlocked || codPhoneProblem(asText(address.phone));
    if (problem) return refuse(problem);
  }

  const grandTotalBdt = divided.totals.totalBdt;
  // Only a rise needs the buyer's consent. If they saw 1000 and the total is now 1050, nothing is
  // ordered; at 950 the order goes through. Without a seen total, the new one is compared with
  // itself and passes.
  if (grandTotalBdt > Number(request.seenTotalBdt ?? grandTotalBdt)) {
    const reason = {
      en: `The total is ${formatTaka(grandTotalBdt)} now. Nothing is ordered yet: place the order again if that is right.`,
      bn: `এখন সর্বমোট ${formatTaka(grandTotalBdt)}। এখনো অর্ডার হয়নি: রাজি থাকলে আবার “অর্ডার করুন” চাপুন।`,
    };
    return { ok: false, reason, grandTotalBdt };
  }

  const orderIds = writeOrders(batch, {
    buyerId,
    lines,
    used,
    sums: divided.orders,
    address,
    buyerNote: cutText(asText(request.buyerNote).trim(), MAX_NOTE_LENGTH),
    paymentMethod,
    now,
  });
  if (request.fromCart === true) {
    removeFromCart(batch, buyerId, items, { path: requestPath(buyerId, request), now });
  }
  // The items are part of the result because orderOfAnotherTab compares them with what a second
  // tab sends.
  return { ok: true, orderIds, grandTotalBdt, paymentMethod, items };
}

/** Coupons may cover a whole checkout. Its orders then need no payment. */
function confirmFreeOrders(store: Store, orderIds: readonly string[], now: number): void {
  const changes = { paymentConfirmedAt: new Time(now), paidBdt: 0 };
  store.write((batch) => {
    for (const order of orderIds.map((id) => storedOrder(store, id))) {
      // Skips orders that are no longer waiting for payment. When the same request is repeated,
      // its confirmed orders are therefore not moved a second time.
      if (order?.status !== "awaiting_bkash_confirmation") continue;
      moveOrder(batch, order, "confirmed", { by: "system", now, changes });
    }
  });
}

/** Orders the items of a cart. */
export function placeOrder(
  request: ShopCheckoutRequest,
  { caller, store, now }: OperationContext,
): ShopCheckoutResult {
  const buyerId = caller.uid;
  if (!buyerId)
    return refuse({ en: "Please sign in to check out.", bn: "চেকআউট করতে সাইন ইন করুন।" });
  // The seen total is left out of wanted, so a second try after a price rise still describes the
  // same order.
  const { requestId: sentId, seenTotalBdt: _, ...wanted } = request;
  const requestId = asText(sentId);
  if (!isRequestId(requestId))
    return refuse({
      en: "Open the checkout again and try once more.",
      bn: "চেকআউট আবার খুলে চেষ্টা করুন।",
    });

  return store.together(() => {
    const path = requestPath(buyerId, request);
    // A request that already has a record goes straight to runOnce. After an order from the cart,
    // lastOrder points to that same request, so without this test a mere repeat would be reported
    // as an order from another tab.
    const elsewhere = !store.get(path) && orderOfAnotherTab(store, buyerId, request, now);
    if (elsewhere) return elsewhere;
    const placed = runOnce(path, { store, buyerId, now, wanted }, (batch) =>
      checkOut(batch, store, buyerId, request, now),
    );
    // Runs after runOnce, because confirmFreeOrders looks the new orders up in the store. Cash on
    // delivery orders are left as they are, even at a total of zero.
    if (placed.ok && placed.grandTotalBdt === 0 && placed.paymentMethod !== "cod") {
      confirmFreeOrders(store, placed.orderIds, now);
    }
    return placed;
  });
}
