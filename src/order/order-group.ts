import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";
import { DAY_MS, dhakaDayKey } from "../lib/time";
import { comparable } from "../lib/words";
import type { Order } from "./order";
import { dueOf, endedUnpaid, orderMoney } from "./order-money";
import { orderShortRef } from "./order-ref";
import { isPaymentBeingChecked } from "./payable-orders";
import { isCodOrder, orderPaymentLabel } from "./payment-methods";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  UNPAID_ORDER_STATUSES,
} from "./status";

/** One checkout: orders placed together, from one seller or several. */
export type ShopOrderGroup = {
  /** The orders' shared id; for a single order its own id. */
  key: string;
  /** "#AB12CD34" */
  ref: string;
  /** Oldest first. */
  orders: Order[];
  /** 0 until the server's time is known. */
  placedAtMs: number;
  /** The item, delivery and discount sums include ended orders. */
  itemsBdt: number;
  deliveryBdt: number;
  /** Below 0 for a surcharge. */
  discountBdt: number;
  /** The price of the orders that haven't ended, or of all of them when every one has. */
  totalBdt: number;
  /** Paid so far, including from the wallet. */
  paidBdt: number;
  /** Still due by transfer or from the wallet, without Cash on Delivery. */
  dueBdt: number;
  /** The part of it that the buyer has to pay now; the rest is being checked. */
  toPayBdt: number;
  refundedBdt: number;
  unpaid: Order[];
  cod: boolean;
  shipTo: { name: string; phone: string; address: string };
  /** The payment method. */
  payment: Sentence;
};

/** Orders that were neither cancelled nor refunded. */
export const activeOrders = ({ orders }: Pick<ShopOrderGroup, "orders">): Order[] =>
  orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order));

/** The total discount; below 0 for a surcharge. */
export const discountOf = (orders: readonly Order[]): number =>
  sumOf(orders, (order) => order.subtotalBdt + order.deliveryFeeBdt - order.totalBdt);

function toGroup(key: string, placed: [Order, ...Order[]]): ShopOrderGroup {
  const orders = placed.sort((a, b) => a.createdAt - b.createdAt || a.id.localeCompare(b.id));
  const live = activeOrders({ orders });
  const counted = live.length > 0 ? live : orders;
  const [oldest] = orders;
  const toSend = live.filter((order) => !isCodOrder(order));
  return {
    key,
    ref: orderShortRef(key),
    orders,
    placedAtMs: orders.find(({ createdAt }) => createdAt > 0)?.createdAt ?? 0,
    itemsBdt: sumOf(orders, ({ subtotalBdt }) => subtotalBdt),
    deliveryBdt: sumOf(orders, ({ deliveryFeeBdt }) => deliveryFeeBdt),
    discountBdt: discountOf(orders),
    totalBdt: sumOf(counted, ({ totalBdt }) => totalBdt),
    paidBdt: sumOf(counted, (order) => orderMoney(order).paidBdt),
    dueBdt: dueOf(toSend),
    toPayBdt: dueOf(toSend.filter((order) => !isPaymentBeingChecked(order))),
    refundedBdt: sumOf(orders, ({ refundedBdt }) => refundedBdt),
    unpaid: orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order)),
    cod: orders.some(isCodOrder),
    shipTo: { name: oldest.buyerName, phone: oldest.buyerPhone, address: oldest.buyerAddress },
    payment: orderPaymentLabel(oldest),
  };
}

/** Groups a buyer's shop orders by checkout, newest first. */
export function groupShopOrders(orders: readonly Order[]): ShopOrderGroup[] {
  return [...groupBy(orders, ({ id, checkoutGroupId }) => checkoutGroupId || id)]
    .map(([key, placed]) => toGroup(key, placed))
    .sort((a, b) => b.placedAtMs - a.placedAtMs);
}

export const findOrderGroup = (
  orders: readonly Order[],
  orderId: string,
): ShopOrderGroup | undefined =>
  groupShopOrders(orders).find((group) => group.orders.some(({ id }) => id === orderId));

/** The payment state of a checkout, as shown on its page. */
export type GroupPayment = "to_pay" | "cash" | "checking" | "paid" | "cancelled" | "refunded";

export function groupPayment(group: ShopOrderGroup): GroupPayment {
  const live = activeOrders(group);
  if (live.length === 0) {
    return group.orders.some((order) => order.status === "refunded" && !endedUnpaid(order))
      ? "refunded"
      : "cancelled";
  }
  if (group.toPayBdt > 0) return "to_pay";
  if (group.cod && live.some((order) => !isAt(DELIVERED_ORDER_STATUSES, order))) return "cash";
  const isOpen = group.dueBdt > 0 || live.some((order) => isAt(UNPAID_ORDER_STATUSES, order));
  return isOpen ? "checking" : "paid";
}

export type OrderTab = "unpaid" | "active" | "delivered" | "cancelled";

export function orderGroupTab(group: ShopOrderGroup): OrderTab {
  if (!group.unpaid.every(isPaymentBeingChecked)) return "unpaid";
  const live = activeOrders(group);
  if (live.some((order) => !isAt(DELIVERED_ORDER_STATUSES, order))) return "active";
  return live.length > 0 ? "delivered" : "cancelled";
}

/** Whether a checkout matches a search by number, item or order id. */
export function matchesOrderSearch({ ref, orders }: ShopOrderGroup, text: string): boolean {
  const wanted = comparable(text.trim()).replace(/^#/, "");
  return (
    ref.toLowerCase().includes(wanted) ||
    orders.some(
      ({ id, itemTitle }) =>
        comparable(itemTitle).includes(wanted) || id.toLowerCase().startsWith(wanted),
    )
  );
}

export const ORDER_PERIOD_LABELS = {
  "30d": { en: "Last 30 days", bn: "গত ৩০ দিন" },
  "3m": { en: "Past 3 months", bn: "গত ৩ মাস" },
  year: { en: "This year", bn: "এ বছর" },
  all: { en: "All orders", bn: "সব অর্ডার" },
};

export type OrderPeriod = keyof typeof ORDER_PERIOD_LABELS;

/** The year in Bangladesh, as in the order's date. */
const yearOf = (ms: number): string => dhakaDayKey(ms).slice(0, 4);

export function orderInPeriod(
  { placedAtMs }: Pick<ShopOrderGroup, "placedAtMs">,
  period: OrderPeriod,
  now: number,
): boolean {
  if (period === "all" || placedAtMs === 0) return true;
  if (period === "year") return yearOf(placedAtMs) === yearOf(now);
  return now - placedAtMs <= (period === "30d" ? 30 : 92) * DAY_MS;
}
