/*
 * Tells what a coupon would take off a Japan basket, without writing an order. It tidies the lines
 * that the browser sent and passes them to applyJapanCoupon, as placing an order does. Here the
 * amounts are the browser's own, whereas an order prices its lines anew.
 */
import { asList, asNumber, asRecord, asText } from "../../../src/lib/records";
import type { JapanCouponLine, JapanCouponResult } from "../../../src/picks/operations";
import type { OperationContext } from "../handlers";
import { applyJapanCoupon } from "./japan-coupon";

const readCouponLine = (sent: unknown): JapanCouponLine => {
  const { key, payBdt, feeBdt, quantity } = asRecord(sent);
  // Gives whole amounts from zero up: 99.6 becomes 100, and -5 becomes 0.
  const amount = (value: unknown) => Math.max(0, Math.round(asNumber(value)));
  return {
    key: asText(key),
    payBdt: amount(payBdt),
    feeBdt: amount(feeBdt),
    quantity: amount(quantity),
  };
};

/** The discount that a coupon would give on an order from Japan. */
export function previewJapanCoupon(
  { code, lines }: { code: string; lines: JapanCouponLine[] },
  { caller, address, store, now }: OperationContext,
): JapanCouponResult {
  const basket = asList(lines).map(readCouponLine);
  // Visitors who haven't signed in are identified by their address.
  const redeemed = applyJapanCoupon(store, code, basket, caller.uid ?? address, now);
  if (!redeemed.ok) return redeemed;
  const { coupon, discountBdt } = redeemed.data;
  return { ok: true, code: coupon.code, ...(coupon.title && { title: coupon.title }), discountBdt };
}
