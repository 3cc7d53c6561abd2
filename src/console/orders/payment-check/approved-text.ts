import type { OrderActionAnswer } from "../../../order/staff-actions";

/** The result of an approval, for staff. */
export function approvedText({ already, count = 1 }: OrderActionAnswer): string {
  const many = count > 1 ? ` for ${count} orders` : "";
  return already
    ? "Already approved by someone else."
    : `Payment approved${many}. The customer is told and it moves to buying.`;
}
