/*
 * Judges a typed amount against the sum due and words the result for staff. Null, zero, negative
 * and non-finite amounts become "unknown" before comparePayment is asked.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import { comparePayment, type PaymentVerdict } from "../../../order/payment-verdict";

/** Compares the typed amount with the amount due; "unknown" while the field is empty. */
export const paymentVerdict = (
  dueBdt: number,
  receivedBdt: number | null,
): PaymentVerdict | "unknown" =>
  receivedBdt !== null && Number.isFinite(receivedBdt) && receivedBdt > 0
    ? comparePayment(receivedBdt, dueBdt)
    : "unknown";

export function paymentVerdictText(dueBdt: number, receivedBdt: number | null): string {
  // The 0 never shows: a null amount ends in "unknown", whose text leaves it out.
  const received = receivedBdt ?? 0;
  switch (paymentVerdict(dueBdt, receivedBdt)) {
    case "exact":
      return `${taka(received)} received — matches the ${taka(dueBdt)} due`;
    // The difference is taken so that it is positive: 1,500 received for 1,200 due reads "300
    // more".
    case "over":
      return `${taka(received)} received — ${taka(received - dueBdt)} more than the ${taka(dueBdt)} due`;
    case "short":
      return `${taka(received)} received — ${taka(dueBdt - received)} SHORT of the ${taka(dueBdt)} due`;
    case "unknown":
      return `Amount not seen yet — check the account for ${taka(dueBdt)}`;
  }
}
