import { roundHalfUp } from "../lib/money";

/** How money that has come compares with what was due. */
export type PaymentVerdict = "exact" | "short" | "over";

/** People round: so much more or less is the right sum. */
export const ROUNDED_BDT = 1;

export function comparePayment(receivedBdt: number, dueBdt: number): PaymentVerdict {
  const difference = roundHalfUp(receivedBdt) - roundHalfUp(dueBdt);
  if (Math.abs(difference) <= ROUNDED_BDT) return "exact";
  return difference > 0 ? "over" : "short";
}
