/*
 * Puts into words what placementOf works out for a payment, and saves nothing. Reasons that rule
 * out a normal placement are answered first, each with a single sentence; otherwise the text is
 * built from the parts that apply.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { isEnoughToBegin } from "../../../order/payments";
import { type Placement, placementOf, placingProblem } from "../../../order/place-payment";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";

const ON_REFUNDS = "goes on “Refunds due”, and the customer reads that it comes back";

function paidText({ shares, isExtra, missingBdt }: Placement): string {
  const all = shares.length > 1 ? `all ${shares.length} parcels of the checkout` : "the order";
  const what = isExtra ? "what the real weight costs more" : all;
  return missingBdt === 0 ? `Pays ${what} in full` : `Pays a part of ${what}`;
}

/** Says what assigning the payment would do, before staff click. */
export function allocationPreview(
  order: Order,
  others: readonly Order[],
  amountBdt: number,
): string {
  const problem = placingProblem(order);
  if (problem) return problem;
  // Asked before placementOf, since the whole sum goes back whatever the order still owes.
  if (isAt(ENDED_ORDER_STATUSES, order)) {
    return `This order is ${order.status}: the money ${ON_REFUNDS}.`;
  }
  const placement = placementOf(order, others, amountBdt);
  const { shares, missingBdt, backBdt } = placement;
  // All of it comes back, so no share took any money.
  if (backBdt === amountBdt) return `Nothing is due on this order: the money ${ON_REFUNDS}.`;
  // Only the first share counts towards beginning this order. With ৳1000 to pay, ৳600 begins it
  // and ৳300 doesn't.
  const [first = 0] = shares.map(([, shareBdt]) => shareBdt);
  const begins = isAt(UNPAID_ORDER_STATUSES, order) && isEnoughToBegin(order, first);
  return [
    `${paidText(placement)}${begins ? ", and begins it" : ""}.`,
    missingBdt > 0 && `${taka(missingBdt)} stays due.`,
    begins && "The customer is told.",
    backBdt > 0 && `${taka(backBdt)} is too much: it ${ON_REFUNDS}.`,
  ]
    .filter(Boolean)
    .join(" ");
}
