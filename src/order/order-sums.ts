import { asNumber } from "../lib/records";
import { ORDER } from "./order";

type Stored = Record<string, unknown>;

/** The unit price of an older product can contain half a Taka. */
const SUMS = Object.keys(ORDER.fields).filter(
  (name) => name.endsWith("Bdt") && name !== "unitPriceBdt",
);

const ADDED = ["subtotalBdt", "deliveryFeeBdt", "customsBdt", "adminAdjustmentBdt"];

const isWhole = (sum: unknown): boolean =>
  sum === undefined || sum === null || Number.isSafeInteger(sum);

/** The difference between an order's total and the parts of its price. */
function differenceBdt(order: Stored): number {
  if (order.subtotalBdt === undefined) return 0;
  const priceBdt = ADDED.reduce((sum, name) => sum + asNumber(order[name]), 0);
  return Number(order.totalBdt) - (priceBdt - asNumber(order.discountBdt));
}

/**
 * Checks that a change leaves an order's sums in whole Taka, and that they add up to its total. An
 * older order whose sums don't can still be paid, repriced and refunded.
 */
export const keepsSumsRight = (before: Stored, after: Stored): boolean =>
  SUMS.every((name) => isWhole(after[name]) || Object.is(before[name], after[name])) &&
  [0, differenceBdt(before)].includes(differenceBdt(after));
