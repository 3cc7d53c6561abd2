import type { Bilingual } from "../lib/sentence";
import { TRANSFER_METHOD_NAMES } from "./payment-methods";

/** For pages that need nothing else from the payment methods. */
export const TRANSFER_METHOD_LIST: Bilingual = {
  en: TRANSFER_METHOD_NAMES.en.join(", "),
  bn: TRANSFER_METHOD_NAMES.bn.join(", "),
};
