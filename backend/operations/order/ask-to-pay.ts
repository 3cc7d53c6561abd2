/*
 * Builds the notice that asks a customer to pay for a new order, in English and Bangla, and
 * returns it without sending it. The store is read for the orders that belong together and for the
 * payment instructions. The sum and the rows cover all those orders, while the reference, the
 * deadline and the way to pay come from the one order passed in.
 */
import { formatDayMonthClock } from "../../../src/lib/dhaka-dates";
import { formatTakaRounded } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import { itemWithOption } from "../../../src/order/item-with-option";
import type { Order } from "../../../src/order/order";
import { dueOf } from "../../../src/order/order-money";
import { customerRef } from "../../../src/order/order-ref";
import type { Store } from "../../store";
import type { StoredNotice } from "../account/notifications";
import { howToPay } from "./how-to-pay";
import { movedTogether } from "./order-name-in-notices";
import { payableUntil } from "./schedules";

/** The items of a shop order with their sums. Names of other items may be typed by a stranger. */
export function itemRows(orders: readonly Order[]): { name: string; value: string }[] {
  // One order of another kind is enough to leave out all rows.
  if (orders.some(({ kind }) => kind !== "shop")) return [];
  // Orders show their full totals, and the wallet's share follows as one negative row: 50 and 150
  // applied to two orders become a single row of 200.
  const walletBdt = sumOf(orders, ({ walletAppliedBdt }) => walletAppliedBdt);
  return [
    ...orders.map((order) => ({
      name: `${itemWithOption(order)} × ${order.quantity}`,
      value: formatTakaRounded(order.totalBdt),
    })),
    ...(walletBdt > 0 ? [{ name: "Zem Wallet", value: `−${formatTakaRounded(walletBdt)}` }] : []),
  ];
}

/** The notice of a new order that its customer has to pay now. */
export function askToPay(
  order: Order,
  store: Store,
): Pick<StoredNotice, "type" | "title" | "body" | "rows" | "button"> {
  const orders = movedTogether(order, store);
  const [ref, sum] = [customerRef(order), formatTakaRounded(dueOf(orders))];
  const until = payableUntil(order);
  const [by, byBn] = [formatDayMonthClock(until), formatDayMonthClock(until, true)];
  const how = howToPay(store, order.payChoice === "bank");
  return {
    type: "shop_order_created",
    title: {
      en: `Order placed: pay ${sum} by ${by}`,
      bn: `অর্ডার করা হয়েছে: ${byBn}-এর মধ্যে ${sum} পেমেন্ট করুন`,
    },
    body: {
      en: `Order #${ref}: please pay ${sum} by ${by}, or it is cancelled. ${how.en}`,
      bn: `অর্ডার #${ref}: ${byBn}-এর মধ্যে ${sum} পেমেন্ট করুন, নইলে অর্ডার বাতিল হবে। ${how.bn}`,
    },
    rows: itemRows(orders),
    button: { en: `PAY ${sum}`, bn: `${sum} পেমেন্ট করুন` },
  };
}
