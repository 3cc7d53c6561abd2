import { digitsOf } from "../../src/lib/phone";
import { asText } from "../../src/lib/records";
import { createGuessRateLimit } from "../rate-limits";
import type { WorkerContext } from "./endpoint";

const guesses = createGuessRateLimit();

/**
 * Finds a guest's order among those with the same number, by the last four digits of its phone
 * number. Returns null both for unknown orders and for wrong digits, so that the answer reveals
 * nothing.
 */
export function findGuestOrder<Order>(
  orders: readonly Order[],
  phoneOf: (order: Order) => string,
  { orderNumber, phone }: { orderNumber: string; phone: unknown },
  { address, now }: Pick<WorkerContext, "address" | "now">,
): Order | null {
  const counted = [`order ${orderNumber}`, `caller ${address}`];
  guesses.check(counted, now);
  const digits = digitsOf(asText(phone));
  const isOpened = (order: Order) =>
    digits.length === 4 && digitsOf(phoneOf(order)).endsWith(digits);
  const opened = orders.find(isOpened);
  if (!opened) guesses.countWrong(counted, now);
  return opened ?? null;
}
