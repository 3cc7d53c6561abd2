import { list, number, type ReadBy, record, text, texts, time, word } from "../lib/record-table";
import { DAY_MS } from "../lib/time";
import type { ReportMethod } from "../order/payment-methods";

/** The latest time for sending a payout, after the earnings are ready for it. */
export const PAYOUT_WORKING_DAYS = 3;

/** How sellers can pay Zemora. */
export const FEE_PAYMENT_METHODS = {
  bkash: "bKash",
  nagad: "Nagad",
  bank: "bank transfer",
} as const satisfies Record<ReportMethod, string>;

export type FeePaymentMethod = keyof typeof FEE_PAYMENT_METHODS;

export const MIN_FEE_TRX_LENGTH = 6;

/**
 * A payment between Zemora and a seller, `v4Payouts/{id}`. It is never changed, but deleted when it
 * was recorded by mistake.
 */
export const PAYOUT = record({
  sellerId: text(),
  /** Below 0 for a payment by the seller. */
  amountBdt: number(),
  orderIds: texts,
  /** The sum for each order, in the same sequence; missing in older payouts. */
  orderBdt: list(number()),
  note: text(),
  createdAt: time,
  /** "cod_fee_collection" for a payment by the seller; empty for a payment by Zemora. */
  kind: word<"cod_fee_collection" | "">(),
  method: word<FeePaymentMethod | "">(),
  trxId: text(),
});

export type SellerPayout = ReadBy<typeof PAYOUT> & { id: string };

/** Owners can undo a payout for a day. */
export const mayUndoPayout = (
  payout: Pick<SellerPayout, "kind" | "amountBdt" | "createdAt">,
  now: number,
): boolean => !isCodFeeCollection(payout) && now - payout.createdAt < DAY_MS;

/** True when the seller paid the fees of Cash on Delivery orders. */
export const isCodFeeCollection = ({
  kind,
  amountBdt,
}: Pick<SellerPayout, "kind" | "amountBdt">): boolean =>
  kind === "cod_fee_collection" || amountBdt < 0;
