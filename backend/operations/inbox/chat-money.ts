/*
 * Stores a summary of a customer's orders, and the order numbers to search by, on that customer's
 * inbox conversations. Three paths lead to storeMoney: a backfill by staff, a change to a buyer's
 * orders or payments, and a conversation that gets a new customer. It recalculates from the orders
 * each time instead of adding to the old totals, so repeating it does no harm.
 */
import { type ChatMoneySummary, INBOX_THREADS } from "../../../src/chat/inbox/inbox-thread";
import type { ChatOperations } from "../../../src/chat/operations";
import { sumOf } from "../../../src/lib/numbers";
import { newestFirst } from "../../../src/lib/time";
import { type Order, toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { customerRef, orderRef } from "../../../src/order/order-ref";
import { isCodOrder } from "../../../src/order/payment-methods";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import type { Store, StoredChange, StoredRow } from "../../store";
import type { OperationContext } from "../handlers";
import { customerPhoneKey, findPerson, ordersOfPerson, personKey } from "../staff/customers/people";
import { requireViewer } from "../staff-call";

/** The total ordered, paid and still owed, without cancelled and refunded orders. */
function moneyOf(orders: readonly Order[]): ChatMoneySummary {
  const held = orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
  // What is still owed counts either as due or as cash on delivery. A prepaid order of 1,000 with
  // 900 paid and an unpaid cash order of 500 give ordered 1,500, paid 900, due 100 and cash 500.
  const dueOf = (order: Order) => orderMoney(order).dueBdt;
  return {
    orders: held.length,
    orderedBdt: sumOf(held, ({ totalBdt }) => totalBdt),
    paidBdt: sumOf(held, (order) => orderMoney(order).paidBdt),
    dueBdt: sumOf(
      held.filter((order) => !isCodOrder(order)),
      dueOf,
    ),
    codBdt: sumOf(held.filter(isCodOrder), dueOf),
  };
}

/**
 * Each order adds two numbers, so the list reaches back at least 20 orders.
 */
const MOST_NUMBERS = 40;

/** Order numbers by which staff search, newest first. */
function numbersOf(orders: readonly Order[]): string[] {
  // Cancelled and refunded orders stay in this list, though the totals leave them out.
  const newest = orders.toSorted(newestFirst);
  const numbers = newest.flatMap((order) => [customerRef(order), orderRef(order.id)]);
  // Duplicates go before the cut, so they take no places from older orders.
  return [...new Set(numbers)].slice(0, MOST_NUMBERS);
}

/** Updates the order totals in these conversations. Returns how many customers have orders. */
function storeMoney(store: Store, threads: readonly StoredRow[]): number {
  const customers = new Set<string>();
  store.write((batch) => {
    for (const { path, data } of threads) {
      const key = personKey(store, { uid: data.uid, phone: data.phoneKey });
      // Without a key there are no orders, and the totals are stored as zero.
      const found = key ? ordersOfPerson(store, findPerson(store, key)) : [];
      const orders = found.map((order) => toOrder(order.id, order.data));
      const money = moneyOf(orders);
      const orderNumbers = numbersOf(orders);
      if (money.orders > 0) customers.add(key);
      // Avoids needless writes. The comparison depends on the order of the fields; a different
      // order costs one more write but gives the same totals.
      const isSame =
        JSON.stringify([data.money, data.orderNumbers]) === JSON.stringify([money, orderNumbers]);
      if (!isSame) batch.update(path, { money, orderNumbers });
    }
  });
  return customers.size;
}

export function backfillChatMoney(
  _nothing: Parameters<ChatOperations["backfillChatMoney"]>[0],
  { caller, store }: OperationContext,
): ReturnType<ChatOperations["backfillChatMoney"]> {
  requireViewer(caller, "messenger", "see the inbox");
  const threads = store
    .find({ collection: INBOX_THREADS })
    .filter(({ data }) => data.phoneKey || data.uid);
  return { customers: storeMoney(store, threads) };
}

/** Buyers whose orders have changed since the last update. */
const changedBuyers = new WeakMap<Store, { uids: Set<unknown>; phones: Set<unknown> }>();

/**
 * Updates the totals in a buyer's conversations after an order or payment. Changes that happen
 * together, such as the orders of a checkout, cause one update.
 */
export async function updateChatMoneyOfBuyer({ data }: StoredChange, store: Store): Promise<void> {
  // The first call creates the shared sets and does the update. Later calls in the same run of
  // code find the sets, add their buyer and return.
  const before = changedBuyers.get(store);
  const buyers = before ?? { uids: new Set(), phones: new Set() };
  buyers.uids.add(data.buyerId);
  buyers.phones.add(customerPhoneKey(data.buyerPhone));
  if (before) return;
  changedBuyers.set(store, buyers);
  await Promise.resolve();
  // Removed before the search, so a change that comes later starts a new round instead of joining
  // one that has already read its buyers.
  changedBuyers.delete(store);
  const threadsWith = (field: string, values: Set<unknown>) =>
    [...values]
      .filter(Boolean)
      .flatMap((value) =>
        store.find({ collection: INBOX_THREADS, where: [{ field, op: "==", value }] }),
      );
  const found = [...threadsWith("uid", buyers.uids), ...threadsWith("phoneKey", buyers.phones)];
  if (found.length > 0) storeMoney(store, found);
}

/** Updates the totals when a conversation is linked to a customer. */
export function updateChatMoney({ id, path, before, data }: StoredChange, store: Store): void {
  // Storing totals changes neither field, so storeMoney's own write doesn't cause another
  // calculation.
  const isNew = data.uid !== before?.uid || data.phoneKey !== before?.phoneKey;
  if (isNew && (data.uid || data.phoneKey)) storeMoney(store, [{ id, path, data }]);
}
