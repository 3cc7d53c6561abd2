import type { Both } from "../lib/sentence";
import { SEND_NAMES, SEND_NAMES_BN } from "./payment-methods";

/** For pages that need nothing else of the payment methods. */
export const SEND_NAMES_LISTED: Both = [SEND_NAMES.join(", "), SEND_NAMES_BN.join(", ")];
