import type { Both } from "../lib/sentence";
import { SEND_NAMES } from "./payment-methods";

/** For pages that need nothing else of the payment methods. */
export const SEND_NAMES_LISTED: Both = [SEND_NAMES.en.join(", "), SEND_NAMES.bn.join(", ")];
