import { asNumber } from "../lib/records";
import { ORDER } from "./order";

/** The unit price of an older product can contain half a Taka. */
const SUMS = Object.keys(ORDER.fields).filter(
  (name) => name.endsWith("Bdt") && name !== "unitPriceBdt",
);

const isWhole = (sum: unknown): boolean =>
  sum === undefined || sum === null || Number.isSafeInteger(sum);

export const hasSameSums = (a: Record<string, unknown>, b: Record<string, unknown>): boolean =>
  SUMS.every((name) => Object.is(a[name], b[name]));

/** Checks that all sums of a stored order are whole Taka and add up to its total. */
export function sumsAddUp(order: Record<string, unknown>): boolean {
  if (!SUMS.every((name) => isWhole(order[name]))) return false;
  if (order.subtotalBdt === undefined) return true;
  const [price = 0, discount = 0, ...more] = [
    ...["subtotalBdt", "discountBdt"],
    ...["deliveryFeeBdt", "customsBdt", "adminAdjustmentBdt"],
  ].map((name) => asNumber(order[name]));
  return order.totalBdt === more.reduce((sum, part) => sum + part, price - discount);
}
