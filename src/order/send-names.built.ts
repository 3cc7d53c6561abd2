import type { Bilingual } from "../lib/sentence";
import { SEND_NAMES } from "./payment-methods";

/** For pages that need nothing else from the payment methods. */
export const SEND_NAMES_LISTED: Bilingual = {
  en: SEND_NAMES.en.join(", "),
  bn: SEND_NAMES.bn.join(", "),
};
