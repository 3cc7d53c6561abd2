/*
 * Gives money that was paid from a wallet back to the buyer and lowers the order's own record of
 * it in the same batch. The handler for order changes works out the amount from the stored order
 * and passes it to `refundToWallet`, which splits it into Lite and money. `refundToWallet` leaves
 * `walletAppliedBdt` alone, so its caller has to lower that.
 */
import type { LedgerType } from "../../../src/account/wallet-ledger";
import { untranslated } from "../../../src/lib/sentence";
import type { Order } from "../../../src/order/order";
import { walletPartBdt } from "../../../src/order/order-money";
import type { Batch, Store, StoredChange } from "../../store";
import { orderPath, storedOrder, updateOrder } from "../order/stored-orders";
import { moveWalletMoney } from "./wallet";

/**
 * Returns an order's money to the buyer's wallet. The part that was Zem Lite becomes Zem Lite
 * again.
 */
export function refundToWallet(
  batch: Batch,
  { id, buyerId, itemTitle, walletLiteBdt, walletWelcomeBdt }: Order,
  amountBdt: number,
  { type, now }: { type: LedgerType; now: number },
): void {
  if (amountBdt <= 0) return;
  // Lite goes back first: of 500 on an order with 300 Lite, 300 returns as Lite and 200 as money.
  const lite = Math.min(amountBdt, walletLiteBdt);
  const money = amountBdt - lite;
  const welcome = Math.min(lite, walletWelcomeBdt);
  moveWalletMoney(batch, buyerId, {
    lite,
    welcome,
    money,
    type,
    note: untranslated(itemTitle),
    now,
  });
  // The remainders cap the next refund of this order, so the same Lite can't be returned twice.
  batch.update(orderPath(id), {
    walletLiteBdt: walletLiteBdt - lite,
    walletWelcomeBdt: walletWelcomeBdt - welcome,
  });
}

/** Returns the wallet's part when an order is cancelled, whoever cancels it. */
export function refundWalletPart({ id, before }: StoredChange, store: Store): void {
  const order = storedOrder(store, id);
  // Only the step into "cancelled" counts. The update below changes the order again, but `before`
  // is cancelled by then, so nothing is refunded twice.
  if (order?.status !== "cancelled" || before?.status === "cancelled" || !order.buyerId) return;
  const amountBdt = walletPartBdt(order);
  if (amountBdt <= 0) return;
  store.write((batch) => {
    refundToWallet(batch, order, amountBdt, { type: "order_cancel_return", now: Date.now() });
    updateOrder(batch, id, { walletAppliedBdt: order.walletAppliedBdt - amountBdt });
  });
}
