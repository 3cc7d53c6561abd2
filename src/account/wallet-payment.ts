import { sumOf } from "../lib/numbers";
import type { Order } from "../order/order";
import { orderMoney } from "../order/order-money";
import type { Wallet } from "./wallet";
import { splitWalletPayment } from "./wallet-rules";

/** What leaves each pocket; the welcome credit is a part of Zem Lite. */
export type WalletPart = { lite: number; welcome: number; money: number; total: number };

/**
 * What a wallet pays of each order, as far as it goes: Zem Lite before Zem Money. A welcome credit pays
 * half of an order at most: made-up accounts would turn it into goods for nothing.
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

/** All parts together. */
export const sumOfParts = (parts: readonly WalletPart[]): WalletPart => ({
  lite: sumOf(parts, ({ lite }) => lite),
  welcome: sumOf(parts, ({ welcome }) => welcome),
  money: sumOf(parts, ({ money }) => money),
  total: sumOf(parts, ({ total }) => total),
});
