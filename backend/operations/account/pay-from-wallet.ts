import { heldMoneyText, withoutHeldMoney } from "../../../src/account/held-money";
import type { Wallet } from "../../../src/account/wallet";
import { payFromPockets, sumOfParts, type WalletPart } from "../../../src/account/wallet-payment";
import { asTexts } from "../../../src/lib/records";
import type { Order } from "../../../src/order/order";
import { dueOf, orderMoney } from "../../../src/order/order-money";
import { customerRef } from "../../../src/order/order-ref";
import { canPayFromWallet, splitUnpaidOrders } from "../../../src/order/payable-orders";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import type { OperationContext } from "../handlers";
import { moveOrder, storedOrder, updateOrder } from "../order/stored-orders";
import { ordersByPhone } from "../order/tracking-keys";
import { moveWalletMoney, storedWallet, walletOwner } from "./wallet";

/** The caller's orders with these ids. Throws if the wallet can't pay for one of them. */
function findReportedOrders(ids: string[], uid: string, store: Pick<Store, "get">): Order[] {
  const orders = ids.map((id) => storedOrder(store, id)).filter((order) => order?.buyerId === uid);
  const own = orders.filter((order) => order !== null);
  if (own.length === 0 || own.length !== ids.length) {
    reject("not-found", {
      en: "These orders are not in your account.",
      bn: "অর্ডারগুলো আপনার অ্যাকাউন্টে নেই।",
    });
  }
  if (splitUnpaidOrders(own).payable.length !== own.length) {
    reject("failed-precondition", {
      en: "These orders are not waiting for a payment.",
      bn: "অর্ডারগুলো এখন পেমেন্টের অপেক্ষায় নেই।",
    });
  }
  if (!own.every(canPayFromWallet)) {
    reject("failed-precondition", {
      en: "You have already reported a payment for this order. Zemora is checking it.",
      bn: "এই অর্ডারের পেমেন্টের তথ্য আগেই দিয়েছেন। Zemora মিলিয়ে দেখছে।",
    });
  }
  return own;
}

/**
 * Pays part of an order from the buyer's wallet. An order that is then paid in full is confirmed.
 */
export function payOrder(batch: Batch, order: Order, part: WalletPart, now: number): void {
  const changes = {
    walletAppliedBdt: order.walletAppliedBdt + part.total,
    // Stored separately, so that a cancelled order returns each part to its own balance.
    walletLiteBdt: order.walletLiteBdt + part.lite,
    walletWelcomeBdt: order.walletWelcomeBdt + part.welcome,
  };
  if (part.total === orderMoney(order).dueBdt) {
    const isWhollyFromWallet = !order.paidBdt && order.payments.length === 0;
    moveOrder(batch, order, "confirmed", {
      by: "system",
      now,
      changes: {
        ...changes,
        paymentConfirmedAt: new Time(now),
        // Without this field, a paid order counts as paid by transfer.
        ...(isWhollyFromWallet && { paymentMethod: "wallet", paidBdt: 0 }),
      },
    });
  } else if (part.total > 0) {
    updateOrder(batch, order.id, { ...changes, updatedAt: new Time(now) });
  }
}

/**
 * The wallet with what can be spent on these orders now. Of several accounts with one phone number,
 * the first to use a welcome credit counts as the new customer.
 */
export function spendableWallet(
  store: Store,
  wallet: Wallet,
  orders: readonly Order[],
  now: number,
): Wallet {
  const spendable = withoutHeldMoney(wallet, now);
  const { liteBdt, welcomeBdt } = wallet;
  const isKnown =
    welcomeBdt > 0 &&
    orders.some(({ buyerId, buyerPhone }) =>
      ordersByPhone(store, buyerPhone).some(
        (other) => other.buyerId !== buyerId && other.walletWelcomeBdt > 0,
      ),
    );
  return isKnown ? { ...spendable, liteBdt: liteBdt - welcomeBdt, welcomeBdt: 0 } : spendable;
}

/** Pays the caller's orders as far as the wallet's balance allows, using Zem Lite first. */
export function payFromWallet(
  { orderIds }: { orderIds: string[] },
  { caller, store, now }: OperationContext,
): { usedLite: number; usedMoney: number; paidFull: boolean } {
  const uid = walletOwner(caller);
  return store.write((batch) => {
    const orders = findReportedOrders([...new Set(asTexts(orderIds))], uid, batch);
    const wallet = storedWallet(batch, uid);
    const spendable = spendableWallet(store, wallet, orders, now);
    const parts = payFromPockets(spendable, orders);
    const { lite, welcome, money, total } = sumOfParts(parts);
    if (total === 0) {
      const isEmpty =
        spendable.welcomeBdt < wallet.welcomeBdt
          ? {
              en: "Somebody has already used a welcome credit with this phone number.",
              bn: "এই ফোন নম্বর দিয়ে আগেই একটি ওয়েলকাম ক্রেডিট ব্যবহার হয়েছে।",
            }
          : {
              en: "There is no money in your Zem Wallet.",
              bn: "আপনার Zem Wallet-এ কোনো টাকা নেই।",
            };
      reject("failed-precondition", heldMoneyText(wallet, now) || isEmpty);
    }
    for (const [at, order] of orders.entries())
      payOrder(batch, order, parts[at] as WalletPart, now);
    const ref = orders.map(customerRef)[0];
    moveWalletMoney(batch, uid, {
      lite: -lite,
      welcome: -welcome,
      money: -money,
      type: "order_paid",
      note: { en: `Order #${ref}`, bn: `অর্ডার #${ref}` },
      now,
    });
    return { usedLite: lite, usedMoney: money, paidFull: total === dueOf(orders) };
  });
}
