import type { SellerOperations } from "../../../src/seller/operations";
import type { Handlers } from "../handlers";
import { sellerFigures } from "./figures";
import { recordCodFee } from "./record-cod-fee";
import { recordPayout } from "./record-payout";

export const sellerOperations: Handlers<SellerOperations> = {
  createV4Payout: recordPayout,
  recordV4CodFeeCollection: recordCodFee,
  ...sellerFigures,
};
