import type { FeePaymentMethod } from "./payout";
import type { Settling } from "./settling";

export type CodFeePayment = Settling & { method: FeePaymentMethod; trxId: string };

export type SellerOperations = {
  /** An owner has sent a seller the balance. */
  createV4Payout: (payout: Settling) => { ok: true };
  /** An owner has seen the money that a seller owed. */
  recordV4CodFeeCollection: (payment: CodFeePayment) => { ok: true };
};
