import { digitsOf, localDigits } from "../../lib/phone";
import { comparable } from "../../lib/words";
import type { CodCheckout, CodStage } from "./cod-checkout";

type Compare = (a: CodCheckout, b: CodCheckout) => number;

const longestWaiting: Compare = (a, b) => a.createdAt - b.createdAt;
const lastTouched: Compare = (a, b) =>
  (b.lastCallMs ?? b.createdAt) - (a.lastCallMs ?? a.createdAt);

const ORDERS: Record<CodStage, Compare> = {
  to_call: longestWaiting,
  retry: (a, b) => (a.nextTryMs ?? 0) - (b.nextTryMs ?? 0),
  give_up: longestWaiting,
  confirmed: lastTouched,
  cancelled: lastTouched,
};

/** Fewer digits are too few to search phone numbers. */
const LEAST_DIGITS = 4;

function matcher(search: string): (checkout: CodCheckout) => boolean {
  const wanted = comparable(search.trim()).replace(/^#/, "");
  if (!wanted) return () => true;
  const digits = localDigits(wanted);
  return ({ buyerName, buyerPhone, orders }) =>
    comparable(buyerName).includes(wanted) ||
    (digits.length >= LEAST_DIGITS && digitsOf(buyerPhone).includes(digits)) ||
    orders.some(
      ({ id, itemTitle }) =>
        id.toLowerCase().startsWith(wanted) || comparable(itemTitle).includes(wanted),
    );
}

/**
 * The checkouts that match the search at a stage, most urgent first. `held` ones stay in the list
 * after a colleague moves them on, because somebody is calling their buyer.
 */
export const filterCodCheckouts = (
  checkouts: readonly CodCheckout[],
  stage: CodStage,
  search = "",
  held?: ReadonlySet<string>,
): CodCheckout[] => {
  const isFound = matcher(search);
  return checkouts
    .filter(
      (checkout) => (checkout.stage === stage || held?.has(checkout.key)) && isFound(checkout),
    )
    .sort(ORDERS[stage]);
};
