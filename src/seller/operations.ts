import type { FeePaymentMethod } from "./cod-fees";

export type CodFeePayment = {
  sellerId: string;
  /** The whole balance, as the owner has seen it. */
  amountBdt: number;
  method: FeePaymentMethod;
  trxId: string;
  note: string;
};

export type SellerOperations = {
  recordV4CodFeeCollection: (payment: CodFeePayment) => { ok: true };
};
