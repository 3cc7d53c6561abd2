/*
 * Folds orders into one summary for each customer. `summarizeCustomers` finds or starts the
 * summary by `customerKey`, and `count` adds the order to it in place. Segments are chosen after
 * the loop, because they depend on the final totals.
 */
import type { ServiceKind } from "../../base/services";
import type { Order } from "../../order/order";
import { isAt, PAID_ORDER_STATUSES, UNPAID_ORDER_STATUSES } from "../../order/status";
import { serviceOf } from "../orders/on-board";
import { customerKey } from "./winback";

export type CustomerSegment = "new" | "repeat" | "vip" | "risky";

/** A customer's orders, summed up. */
export type CustomerSummary = {
  /** See `customerKey`. */
  key: string;
  buyerId: string;
  /** From the newest order. */
  name: string;
  phone: string;
  /** Counts orders in every status. */
  orders: number;
  paidOrders: number;
  /**
   * The full totals of paid orders. A return takes nothing off while the order's status is a paid
   * one.
   */
  spendBdt: number;
  cancelled: number;
  returns: number;
  unpaidNow: number;
  firstOrderMs: number;
  lastOrderMs: number;
  /**
   * Without repeats, in the order in which they were first met.
   */
  kinds: ServiceKind[];
  segment: CustomerSegment;
};

const VIP = { paidOrders: 5, spendBdt: 50_000 };

function segmentOf({ cancelled, paidOrders, spendBdt }: CustomerSummary): CustomerSegment {
  // Comes before the VIP check: 3 cancelled and 3 paid orders are "risky" whatever was spent, but
  // with a 4th paid order they no longer are.
  if (cancelled >= 2 && cancelled >= paidOrders) return "risky";
  // Either limit is enough: a single paid order of 50,000 Taka makes a VIP.
  if (paidOrders >= VIP.paidOrders || spendBdt >= VIP.spendBdt) return "vip";
  // "new" also covers customers who haven't paid for any order.
  return paidOrders >= 2 ? "repeat" : "new";
}

/**
 * The counters start at 0 because `count` adds this first order too. The segment is a placeholder
 * until all orders are counted.
 */
const startWith = (key: string, order: Order): CustomerSummary => ({
  key,
  buyerId: order.buyerId,
  name: order.buyerName,
  phone: order.buyerPhone,
  orders: 0,
  paidOrders: 0,
  spendBdt: 0,
  cancelled: 0,
  returns: 0,
  unpaidNow: 0,
  firstOrderMs: order.createdAt,
  lastOrderMs: order.createdAt,
  kinds: [],
  segment: "new",
});

function count(customer: CustomerSummary, order: Order): void {
  const kind = serviceOf(order);
  customer.orders++;
  if (isAt(PAID_ORDER_STATUSES, order)) {
    customer.paidOrders++;
    customer.spendBdt += order.totalBdt;
  }
  if (order.status === "cancelled") customer.cancelled++;
  if (isAt(UNPAID_ORDER_STATUSES, order)) customer.unpaidNow++;
  if (order.returnStatus) customer.returns++;
  if (!customer.kinds.includes(kind)) customer.kinds.push(kind);
  customer.firstOrderMs = Math.min(customer.firstOrderMs, order.createdAt);
  // A new auction win has no name or phone yet: take them from an older order.
  const isNewest = order.createdAt >= customer.lastOrderMs;
  // An order that isn't the newest only fills a gap, and an empty name never replaces a known one.
  if (isNewest || !customer.name) customer.name = order.buyerName || customer.name;
  if (isNewest || !customer.phone) customer.phone = order.buyerPhone || customer.phone;
  customer.lastOrderMs = Math.max(customer.lastOrderMs, order.createdAt);
}

/** All customers, highest spending first. */
export function summarizeCustomers(orders: readonly Order[]): CustomerSummary[] {
  const customers = new Map<string, CustomerSummary>();
  for (const order of orders) {
    const key = customerKey(order);
    const customer = customers.get(key) ?? startWith(key, order);
    customers.set(key, customer);
    count(customer, order);
  }
  // Customers who spent the same are sorted by their last order, latest first.
  return [...customers.values()]
    .map((customer) => ({ ...customer, segment: segmentOf(customer) }))
    .sort((a, b) => b.spendBdt - a.spendBdt || b.lastOrderMs - a.lastOrderMs);
}
