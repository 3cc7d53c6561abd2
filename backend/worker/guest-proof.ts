import { digitsOf } from "../../src/lib/phone";
import { asText } from "../../src/lib/records";
import { createGuessRateLimit } from "../rate-limits";
import type { WorkerContext } from "./endpoint";

const guesses = createGuessRateLimit();

/**
 * The one of the orders with a number that a guest opens with the last four digits of its phone
 * number. An order that doesn't exist and digits that don't fit get the same answer: null.
 */
export function openAsGuest<Order>(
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
