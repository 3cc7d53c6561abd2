import { pointsFor } from "../../../src/account/wallet-rules";
import { roundHalfUp } from "../../../src/lib/money";
import { untranslated } from "../../../src/lib/sentence";
import { accountOf } from "../../../src/order/buyer";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { DELIVERED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { isSamePerson } from "../../same-person";
import type { Batch, Store, StoredChange } from "../../store";
import { hasArrived, storedOrder, updateOrder } from "../order/stored-orders";
import { moveWalletMoney, storedWallet, walletPath } from "./wallet";

/** The amount that earns points: money paid and not refunded, without Zem Lite. */
function earningAmount(order: Order): number {
  if (!isAt(DELIVERED_ORDER_STATUSES, order)) return 0;
  return Math.max(0, orderMoney(order).paidBdt - order.walletLiteBdt - order.refundedBdt);
}

/** The share of the points that belongs to the refunded amount. */
const pointsToTakeBack = (given: { liteBdt: number; purchaseBdt: number }, lessBdt: number) =>
  roundHalfUp((given.liteBdt * lessBdt) / given.purchaseBdt);

function storePoints(batch: Batch, order: Order, given: NonNullable<Order["points"]>): void {
  const { buyerId } = order;
  const now = Date.now();
  const wallet = storedWallet(batch, buyerId);
  const purchaseBdt = earningAmount(order);
  const more = purchaseBdt - given.purchaseBdt;
  const points =
    more >= 0 ? pointsFor(more, wallet.lifetimePurchaseBdt) : -pointsToTakeBack(given, -more);
  // Points that are already spent are taken off later ones.
  const due = points - wallet.pointsOwedBdt;
  const lite = Math.max(due, -wallet.liteBdt);
  const type = lite >= 0 ? "purchase_points" : "points_taken_back";
  moveWalletMoney(batch, buyerId, { lite, type, note: untranslated(order.itemTitle), now });
  batch.update(walletPath(buyerId), {
    lifetimePurchaseBdt: Math.max(0, wallet.lifetimePurchaseBdt + more),
    pointsOwedBdt: lite - due,
  });
  updateOrder(batch, order.id, { points: { purchaseBdt, liteBdt: given.liteBdt + points } });
}

/** Gives points when an order arrives, and corrects them after later payments or refunds. */
export function updatePoints(change: StoredChange, store: Store): void {
  // Read the order again: another trigger of the same change may have settled its points.
  const order = storedOrder(store, change.id);
  if (!order) return;
  const { kind, points, buyerId, sellerId } = order;
  const hasWallet = accountOf(order) !== "" && kind !== "deposit";
  // People earn no points by buying from themselves, even from a second account.
  const isDue = points
    ? points.purchaseBdt !== earningAmount(order)
    : hasArrived(change) && !isSamePerson(store, sellerId, buyerId);
  if (!hasWallet || !isDue) return;
  store.write((batch) => storePoints(batch, order, points ?? { purchaseBdt: 0, liteBdt: 0 }));
}
