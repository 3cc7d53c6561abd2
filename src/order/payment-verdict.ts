import { roundHalfUp } from "../lib/money";

/** How the received money compares with the sum due. */
export type PaymentVerdict = "exact" | "short" | "over";

/** A difference up to this counts as exact, because people round the sum. */
export const PAYMENT_TOLERANCE_BDT = 1;

export function comparePayment(receivedBdt: number, dueBdt: number): PaymentVerdict {
  const difference = roundHalfUp(receivedBdt) - roundHalfUp(dueBdt);
  if (Math.abs(difference) <= PAYMENT_TOLERANCE_BDT) return "exact";
  return difference > 0 ? "over" : "short";
}
