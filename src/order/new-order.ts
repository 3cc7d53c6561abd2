import { roundHalfUp } from "../lib/money";
import { latinDigits } from "../lib/numbers";
import { commissionOn } from "./commission";
import type { OrderKind } from "./order";

/** The input for a new order; additional fields are stored unchanged. */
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
 * The stored fields of an unpaid order, without its times. `approvedAt` is when the seller was
 * approved; a proxy purchase has no seller.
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
    // Sellers and couriers dial this number, so it needs Latin digits.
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
  // The database rejects undefined values.
  return Object.fromEntries(Object.entries(order).filter(([, value]) => value !== undefined));
}
