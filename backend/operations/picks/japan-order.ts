/*
 * Writes the orders of a checkout from Japan into the caller's batch. Each line gives a request
 * and an order under the same id, and the order is built from the request plus the fields that
 * only it needs. Prices are not computed here: the offers, the amounts to pay and the coupon's
 * shares come in ready. They are matched to the lines by position, so all must have the same
 * order.
 */
import { newOrderFields } from "../../../src/order/new-order";
import { proxyOrderInput } from "../../../src/order/proxy-order";
import type { FxRate } from "../../../src/pricing/customer-rate";
import type { CouponUse } from "../../../src/shop/coupon-rules";
import { type Plain, Time } from "../../platform/values";
import type { Batch } from "../../store";
import { newPurchaseIds } from "../order/purchase-ids";
import { orderPath } from "../order/stored-orders";
import type { JapanLine } from "./japan-lines";

export type JapanCheckout = {
  buyerId: string;
  buyer: { buyerName: string; buyerPhone: string; buyerAddress: string; buyerEmail: string };
  lines: readonly JapanLine[];
  /** The price of each line, after the coupon. */
  payBdt: readonly number[];
  coupon: CouponUse | null;
  rate: FxRate;
  now: number;
};

/**
 * Creates an order for each line, and the accepted request that staff need to buy it. If customs
 * may apply, the customer can't pay until staff know the amount.
 */
export function writeJapanOrders(batch: Batch, checkout: JapanCheckout): string[] {
  const { buyerId, buyer, lines, payBdt, coupon, rate, now } = checkout;
  const { checkoutGroupId, orderIds } = newPurchaseIds(lines.length);
  const times = { createdAt: new Time(now), updatedAt: new Time(now) };
  for (const [at, { line, pick, offer }] of lines.entries()) {
    const id = orderIds[at] ?? "";
    const { itemBdt, feeBdt, deliveryBdt } = offer.line;
    // The request keeps the regular price. What the coupon takes off appears in the order only.
    const request: Plain = {
      id,
      buyerId,
      ...buyer,
      productId: pick.id,
      productUrl: pick.link,
      productTitle: pick.name,
      imageUrl: pick.images[0] ?? "",
      marketplace: pick.marketplace,
      note: line.note ?? "",
      quantity: line.quantity,
      jpyPrice: pick.priceJPY,
      productCostBdt: itemBdt,
      feeBdt,
      shippingBdt: deliveryBdt ?? 0,
      subtotalBdt: offer.regularBdt,
      status: "accepted",
      orderId: id,
      ...times,
    };
    // The discount is what separates the regular price from the amount to pay: 10,325 − 10,125 =
    // 200. A coupon is recorded only on lines that got a share of it.
    const order = {
      ...proxyOrderInput(id, request),
      discountBdt: offer.regularBdt - (payBdt[at] ?? 0),
      variantLabel: line.note ?? "",
      checkoutGroupId,
      jpyPrice: pick.priceJPY,
      productCostBdt: itemBdt,
      handlingFeeBdt: feeBdt,
      shippingBdt: deliveryBdt ?? 0,
      fxRate: rate.effectiveRate,
      ...(pick.needsCustoms && { customsCheck: "pending" }),
      ...(coupon?.shares[at] && {
        couponCodes: [coupon.coupon.code],
        couponIds: [coupon.coupon.id],
      }),
    };
    batch.set(`v4ProxyRequests/${id}`, request);
    batch.set(orderPath(id), { ...newOrderFields(order, id, null, now), ...times });
  }
  // Counts one use for the checkout, however many lines the coupon reduced.
  if (coupon) {
    const { id, usedCount } = coupon.coupon;
    batch.update(`v4Coupons/${id}`, { usedCount: usedCount + 1 });
  }
  return orderIds;
}
