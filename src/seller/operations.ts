import type { FeePaymentMethod } from "./payout";
import type { Settling } from "./settling";

export type CodFeePayment = Settling & { method: FeePaymentMethod; trxId: string };

export type SellerOperations = {
  /** Records that an owner paid a seller's balance. */
  createV4Payout: (payout: Settling) => { ok: true };
  /** Records that an owner received the money that a seller owed. */
  recordV4CodFeeCollection: (payment: CodFeePayment) => { ok: true };
};
