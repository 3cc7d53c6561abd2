import type { SellerOperations } from "../../../src/seller/operations";
import type { Handlers } from "../handlers";
import { recordCodFee } from "./record-cod-fee";

export const sellerOperations: Handlers<SellerOperations> = {
  recordV4CodFeeCollection: recordCodFee,
};
