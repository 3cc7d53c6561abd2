import { list, number, type ReadBy, record, text, texts, time, word } from "../lib/record-table";
import type { ReportMethod } from "../order/payment-methods";

/** How a seller may send what Zemora is owed. */
export const FEE_PAYMENT_METHODS = {
  bkash: "bKash",
  nagad: "Nagad",
  bank: "bank transfer",
} as const satisfies Record<ReportMethod, string>;

export type FeePaymentMethod = keyof typeof FEE_PAYMENT_METHODS;

export const MIN_FEE_TRX_LENGTH = 6;

/** Money that was settled between Zemora and a seller, `v4Payouts/{id}`. It never changes. */
export const PAYOUT = record({
  sellerId: text(),
  /** Below 0 when the seller has paid. */
  amountBdt: number(),
  orderIds: texts,
  /** What of the amount is for each of them, in the same order; older payouts don't tell. */
  orderBdt: list(number()),
  note: text(),
  createdAt: time,
  /** Tells how the seller has paid; the others were sent by the owners. */
  kind: word<"cod_fee_collection" | "">(),
  method: word<FeePaymentMethod | "">(),
  trxId: text(),
});

export type SellerPayout = ReadBy<typeof PAYOUT> & { id: string };

/** The seller has paid the fees of cash orders, and not Zemora the seller. */
export const isCodFeeCollection = ({
  kind,
  amountBdt,
}: Pick<SellerPayout, "kind" | "amountBdt">): boolean =>
  kind === "cod_fee_collection" || amountBdt < 0;
