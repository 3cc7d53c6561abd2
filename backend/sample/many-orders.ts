import { groupBy } from "../../src/lib/group-by";
import { sumOf } from "../../src/lib/numbers";
import { asNumber } from "../../src/lib/records";
import { DAY_MS } from "../../src/lib/time";
import { ORDER_STATUSES, type OrderStatus } from "../../src/order/status";
import { type Plain, Time } from "../platform/values";
import { lived, SHOP_PACE, sampleId } from "./order-life";
import { orderDocuments } from "./orders";

const PER_DAY = 25;
/** By then an order has come to its end. */
const LONGEST_DAYS = 12;

const ENDS: OrderStatus[] = [...Array(17).fill("completed"), "cancelled", "cancelled", "refunded"];

const NAMES = ["Mitu Das", "Arif Chowdhury", "Sabrina Haque", "Tariq Aziz", "Lamia Karim"];

type Document = [path: string, data: Plain];

/** The newest stand in every status. */
function ordersOf(count: number): Document[] {
  const models = Object.entries(orderDocuments)
    .filter(([path, { kind }]) => path.startsWith("v4Orders/") && kind === "shop")
    .map(([, order]) => order);
  return Array.from({ length: count }, (_, index) => {
    const id = sampleId(`one of many ${index}`);
    const days = index / PER_DAY;
    const statuses = days < LONGEST_DAYS ? ORDER_STATUSES : ENDS;
    const buyer = index % 700;
    const order = {
      ...models[index % models.length],
      ...{ id, checkoutGroupId: "", buyerId: sampleId(`buyer ${buyer}`) },
      ...{ buyerName: NAMES[buyer % NAMES.length], returnStatus: null },
      status: "awaiting_bkash_confirmation",
      createdAt: new Time(Date.now() - days * DAY_MS),
    };
    return [
      `v4Orders/${id}`,
      lived(order, statuses[index % statuses.length] ?? "completed", SHOP_PACE),
    ];
  });
}

/** Each seller is paid for what ended more than two weeks ago. */
function payoutsFor(orders: readonly Plain[]): Document[] {
  const settled = groupBy(orders.slice(14 * PER_DAY), ({ sellerId }) => String(sellerId));
  return [...settled].map(([sellerId, own]) => {
    const id = sampleId(`paid for many ${sellerId}`);
    const amountBdt = sumOf(own, ({ sellerPayoutBdt }) => asNumber(sellerPayoutBdt));
    const orderIds = own.map((order) => order.id);
    const createdAt = new Time(Date.now() - 14 * DAY_MS);
    return [`v4Payouts/${id}`, { id, sellerId, orderIds, amountBdt, note: "", createdAt }];
  });
}

/** More orders, as a business of some size has them, and what their sellers got for them. */
export function manyOrders(count: number): Document[] {
  const orders = ordersOf(count);
  return [...orders, ...payoutsFor(orders.map(([, order]) => order))];
}
