import { roundHalfUp } from "../lib/money";

const whole = (amount: number): number => Math.max(0, roundHalfUp(amount) || 0);

/** Which pockets pay for an amount: Zem Lite first, then Zem Money, each as far as it goes. */
export function splitWalletPayment(
  amountBdt: number,
  liteBdt: number,
  moneyBdt: number,
): { lite: number; money: number; total: number } {
  const due = whole(amountBdt);
  const lite = Math.min(due, whole(liteBdt));
  const money = Math.min(due - lite, whole(moneyBdt));
  return { lite, money, total: lite + money };
}
