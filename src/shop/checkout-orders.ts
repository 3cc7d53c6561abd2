import { sumOf } from "../lib/numbers";
import { commissionOn } from "../order/commission";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import { shopDeliveryZone } from "../pricing/shop-delivery";
import { type CheckoutTotals, checkoutTotals, groupLinesBySeller } from "./checkout-totals";
import type { CouponUse } from "./coupon-rules";
import { cartSubtotal, type PricedCartLine } from "./price-cart-line";
import type { ShopProduct } from "./shop-product";

/** A cart line that can be ordered. */
export type OrderableLine = PricedCartLine & { product: ShopProduct };

/** The stored sums of an order. */
export type OrderSums = {
  unitPriceBdt: number;
  subtotalBdt: number;
  discountBdt: number;
  sellerDiscountBdt: number;
  zemoraDiscountBdt: number;
  deliveryFeeBdt: number;
  deliveryZone: string;
  totalBdt: number;
  zemoraFeeBdt: number;
  sellerFeeRatePct: number;
  commissionWaived?: true;
  sellerPayoutBdt: number;
};

export type CheckoutOrders = { totals: CheckoutTotals; orders: OrderSums[] };

type CheckoutPlace = {
  district: string;
  pricing: Pick<MasterPricingConfig, "shop">;
  /** When a seller was approved. */
  approvedAt: (sellerId: string) => number | null;
  now: number;
};

/**
 * Splits a checkout into one order per line; their sums add up to the checkout's totals. The
 * first order of each seller includes the delivery of the seller's parcel. The commission is only
 * charged on the goods, and Zemora pays for its own coupons.
 */
export function divideCheckout(
  lines: readonly OrderableLine[],
  used: readonly CouponUse[],
  { district, pricing, approvedAt, now }: CheckoutPlace,
): CheckoutOrders {
  const parcels = groupLinesBySeller(
    lines.map((line) => ({ line, sellerId: line.product.sellerId })),
  );
  const firstOfParcel = new Set(parcels.map((parcel) => parcel.lines[0]?.line));
  const sharesOf = (at: number, service: boolean) =>
    sumOf(
      used.filter(({ coupon }) => (coupon.sellerId === null) === service),
      ({ shares }) => shares[at] ?? 0,
    );
  const items = cartSubtotal(lines);
  const discount = sumOf(used, ({ discountBdt }) => discountBdt);
  const totals = checkoutTotals(items, discount, parcels.length, district, pricing);

  const orders = lines.map((line, at): OrderSums => {
    const { lineSubtotalBdt: subtotalBdt, unitPriceBdt, product } = line;
    const sellerDiscountBdt = sharesOf(at, false);
    const zemoraDiscountBdt = sharesOf(at, true);
    const discountBdt = sellerDiscountBdt + zemoraDiscountBdt;
    const deliveryFeeBdt = firstOfParcel.has(line) ? totals.deliveryPerParcelBdt : 0;
    const commissionableBdt = subtotalBdt - sellerDiscountBdt;
    const commission = commissionOn(
      commissionableBdt,
      product.categorySummary,
      approvedAt(product.sellerId),
      now,
    );
    return {
      unitPriceBdt,
      subtotalBdt,
      discountBdt,
      sellerDiscountBdt,
      zemoraDiscountBdt,
      deliveryFeeBdt,
      deliveryZone: shopDeliveryZone(district),
      totalBdt: subtotalBdt - discountBdt + deliveryFeeBdt,
      ...commission,
      sellerPayoutBdt: commissionableBdt - commission.zemoraFeeBdt + deliveryFeeBdt,
    };
  });
  return { totals, orders };
}
