import { latinDigits } from "../../../lib/numbers";

/** What of a typed sum can belong to whole Taka. */
export const wholeDigits = (typed: string): string =>
  latinDigits(typed).replace(/\D/g, "").slice(0, 9);
