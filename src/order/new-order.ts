import { roundHalfUp } from "../lib/money";
import { latinDigits } from "../lib/numbers";
import { commissionOn } from "./commission";
import type { OrderKind } from "./order";

/** What the maker of an order knows of it; further fields are stored as they are. */
export type OrderInput = {
  kind: OrderKind;
  itemId: string;
  itemTitle: string;
  category: string;
  sellerId: string;
  buyerId: string;
  buyerName: string;
  buyerPhone: string;
  buyerAddress?: string;
  buyerNote?: string;
  variantId?: string | null;
  variantLabel?: string;
  quantity: number;
  unitPriceBdt: number;
  subtotalBdt: number;
  discountBdt?: number;
  walletAppliedBdt?: number;
  couponCode?: string;
  [field: string]: unknown;
};

/**
 * An unpaid order as it is stored, but for its times. `approvedAt` is when the seller was approved;
 * a proxy purchase is wholly the service's own.
 */
export function newOrderFields(
  input: OrderInput,
  id: string,
  approvedAt: number | null | undefined,
  now: number,
): Record<string, unknown> {
  const { couponCode, ...fields } = input;
  const discountBdt = input.discountBdt ?? 0;
  const totalBdt = Math.max(0, roundHalfUp(input.subtotalBdt - discountBdt));
  const commission =
    input.kind === "proxy"
      ? { zemoraFeeBdt: totalBdt, sellerFeeRatePct: 100 }
      : commissionOn(totalBdt, input.category, approvedAt, now);
  const order = {
    ...fields,
    ...(couponCode && { couponCode }),
    // Sellers and couriers dial it.
    buyerPhone: latinDigits(input.buyerPhone),
    buyerAddress: input.buyerAddress ?? "",
    buyerNote: input.buyerNote ?? "",
    walletAppliedBdt: input.walletAppliedBdt ?? 0,
    id,
    discountBdt,
    totalBdt,
    ...commission,
    sellerPayoutBdt: totalBdt - commission.zemoraFeeBdt,
    status: "awaiting_bkash_confirmation",
    paymentMethod: "bkash_manual",
  };
  // The database refuses what is undefined.
  return Object.fromEntries(Object.entries(order).filter(([, value]) => value !== undefined));
}
