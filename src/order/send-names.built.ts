import { SEND_NAMES } from "./payment-methods";

/** For pages that need nothing else of the payment methods. */
export const SEND_NAMES_LISTED = SEND_NAMES.join(", ");
