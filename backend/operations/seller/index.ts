/*
 * Joins the operations that write or delete payout records with the figures that only read them,
 * as one table typed by `SellerOperations`.
 */
import type { SellerOperations } from "../../../src/seller/operations";
import type { Handlers } from "../handlers";
import { sellerFigures } from "./figures";
import { recordCodFee } from "./record-cod-fee";
import { recordPayout } from "./record-payout";
import { undoPayout } from "./undo-payout";

export const sellerOperations: Handlers<SellerOperations> = {
  createV4Payout: recordPayout,
  undoV4Payout: undoPayout,
  recordV4CodFeeCollection: recordCodFee,
  ...sellerFigures,
};
