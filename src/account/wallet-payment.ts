import { sumOf } from "../lib/numbers";
import type { Order } from "../order/order";
import { orderMoney } from "../order/order-money";
import type { Wallet } from "./wallet";
import { splitWalletPayment } from "./wallet-rules";

/** The sum paid from each balance. `welcome` is the part of `lite` that was a welcome credit. */
export type WalletPart = { lite: number; welcome: number; money: number; total: number };

/**
 * Splits the wallet's money among orders: Zem Lite first, then Zem Money. A welcome credit pays
 * at most half of an order, because otherwise fake accounts could get goods for free.
 */
export function payFromPockets(
  { liteBdt, welcomeBdt, balanceBdt }: Pick<Wallet, "liteBdt" | "welcomeBdt" | "balanceBdt">,
  orders: readonly Order[],
): WalletPart[] {
  const left = { lite: liteBdt - welcomeBdt, welcome: welcomeBdt, money: balanceBdt };
  return orders.map((order) => {
    const { dueBdt } = orderMoney(order);
    const mostBdt = Math.floor(order.totalBdt / 2) - order.walletWelcomeBdt;
    const welcome = Math.max(0, Math.min(left.welcome, dueBdt, mostBdt));
    const { lite, money, total } = splitWalletPayment(dueBdt - welcome, left.lite, left.money);
    left.welcome -= welcome;
    left.lite -= lite;
    left.money -= money;
    return { lite: welcome + lite, welcome, money, total: welcome + total };
  });
}

export const sumOfParts = (parts: readonly WalletPart[]): WalletPart => ({
  lite: sumOf(parts, ({ lite }) => lite),
  welcome: sumOf(parts, ({ welcome }) => welcome),
  money: sumOf(parts, ({ money }) => money),
  total: sumOf(parts, ({ total }) => total),
});
