/*
 * Tells staff in a sentence or two what placing a payment on an order would do, without doing it.
 * The checks run from the strongest: a problem that forbids placing, then an ended order, then
 * money of which nothing is due, and at last the normal split into shares, shortfall and surplus.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { isEnoughToBegin } from "../../../order/payments";
import { type Placement, placementOf, placingProblem } from "../../../order/place-payment";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";

const ON_REFUNDS = "goes on “Refunds due”, and the customer reads that it comes back";

function paidText({ shares, missingBdt }: Placement): string {
  const what = shares.length > 1 ? `all ${shares.length} parcels of the checkout` : "the order";
  if (missingBdt === 0) return `Pays ${what} in full`;
  return `Pays a part of ${what}: ${taka(missingBdt)} stays due`;
}

/** What the press would do, so that nobody has to try it. */
export function placementText(order: Order, others: readonly Order[], amountBdt: number): string {
  const problem = placingProblem(order);
  if (problem) return problem;
  if (isAt(ENDED_ORDER_STATUSES, order)) {
    return `This order is ${order.status}: the money ${ON_REFUNDS}.`;
  }
  const placement = placementOf(order, others, amountBdt);
  const { shares, isExtra, missingBdt, backBdt } = placement;
  // The whole amount would come back, so no share is worth describing.
  if (backBdt === amountBdt) return `Nothing is due on this order: the money ${ON_REFUNDS}.`;
  // The first share alone decides whether the order begins. With missingBdt 0 and backBdt 2000,
  // the text says paid in full, then that ৳2,000 is too much.
  const [first = 0] = shares.map(([, shareBdt]) => shareBdt);
  const begins = isAt(UNPAID_ORDER_STATUSES, order) && isEnoughToBegin(order, first);
  return [
    isExtra ? `Pays for the real weight${missingBdt ? ` in part` : ""}` : paidText(placement),
    begins ? ", and begins it. The customer is told." : ".",
    backBdt > 0 ? ` ${taka(backBdt)} is too much: it ${ON_REFUNDS}.` : "",
  ].join("");
}
