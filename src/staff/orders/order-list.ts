import { firstThose } from "../../lib/sort";
import { oldestFirst } from "../../lib/time";
import { normalizeOrderChannel, type OrderChannel } from "../../order/channels";
import type { Order } from "../../order/order";
import { orderRef } from "../../order/order-ref";
import { isAt, ORDER_STATUSES_TO_SHIP, type OrderPhase } from "../../order/status";
import { queueSearch } from "../kit/queue-search";
import { isPaymentToCheck, serviceOf } from "./on-board";
import { OLDEST_FIRST_STAGES, ORDER_STAGES, orderStageOf } from "./stages";
import { orderTimer } from "./timer";

const GROUP_LABELS = {
  all: "All",
  unpaid: "Payment pending",
  to_ship: "To ship",
  on_the_way: "On the way",
  delivered: "Delivered",
  cancelled: "Cancelled / refunded",
  returns: "Returns",
};

export type OrderGroupKey = keyof typeof GROUP_LABELS;

export const ORDER_GROUPS = Object.keys(GROUP_LABELS) as OrderGroupKey[];

const GROUP_OF: Record<OrderPhase, OrderGroupKey> = {
  verify: "unpaid",
  pack: "to_ship",
  ship: "to_ship",
  transit: "on_the_way",
  delivered: "delivered",
  done: "delivered",
  closed: "cancelled",
};

/** Paid deposits appear only under "all": there is no parcel to send. */
const groupOf = ({ kind, status }: Order): OrderGroupKey =>
  kind === "deposit" && isAt(ORDER_STATUSES_TO_SHIP, { status })
    ? "all"
    : GROUP_OF[orderStageOf(status)];

function isIn(group: OrderGroupKey, order: Order): boolean {
  if (group === "all") return true;
  if (group === "returns") return order.returnStatus !== null;
  return groupOf(order) === group;
}

export type OrderGroup = { key: OrderGroupKey; label: string; count: number };

/** Tabs of the order list, with counts. */
export function countGroups(orders: readonly Order[]): OrderGroup[] {
  const counts = new Map<OrderGroupKey, number>();
  const count = (key: OrderGroupKey) => counts.set(key, (counts.get(key) ?? 0) + 1);
  for (const order of orders) {
    count(groupOf(order));
    if (order.returnStatus !== null) count("returns");
  }
  counts.set("all", orders.length);
  return ORDER_GROUPS.map((key) => ({
    key,
    label: GROUP_LABELS[key],
    count: counts.get(key) ?? 0,
  }));
}

export type BoardFilter = {
  q?: string;
  group?: OrderGroupKey;
  kind?: string;
  channel?: string;
  /** Inclusive; `toMs` is exclusive. */
  fromMs?: number;
  toMs?: number;
};

export const orderSearch = queueSearch<Order>(
  ({ id, itemTitle, buyerName, buyerPhone, reportedTrxIds, payments }) => ({
    texts: [
      id,
      orderRef(id),
      itemTitle,
      buyerName,
      ...reportedTrxIds,
      ...payments.map(({ ref }) => ref),
    ],
    numbers: [buyerPhone],
  }),
);

function searchMatcher(q: string): (order: Order) => boolean {
  const wanted = q.trim().toLowerCase().replace(/^#/, "");
  const isFound = orderSearch.matcher(wanted);
  return (order) =>
    isFound(order) ||
    order.sellerId.toLowerCase() === wanted ||
    order.couponCodes.some((code) => code.toLowerCase() === wanted);
}

/** Orders from the website have no stored channel. */
export const channelOf = ({ channel }: Pick<Order, "channel">): OrderChannel =>
  normalizeOrderChannel(channel || "website");

/** Keeps the order of the list, newest first. */
export function filterOrders(orders: readonly Order[], filter: BoardFilter): Order[] {
  const { q = "", group = "all", kind = "all", channel = "all", fromMs = 0, toMs = 0 } = filter;
  const isFound = searchMatcher(q);
  return orders.filter(
    (order) =>
      (kind === "all" || serviceOf(order) === kind) &&
      (channel === "all" || channelOf(order) === channel) &&
      isIn(group, order) &&
      order.createdAt >= fromMs &&
      (toMs === 0 || order.createdAt < toMs) &&
      isFound(order),
  );
}

/** True for unpaid orders whose customer has to act next, not the team. */
export const awaitsCustomer = (order: Order): boolean =>
  orderStageOf(order.status) === "verify" && !isPaymentToCheck(order);

/** The orders of a stage, sorted and filtered. Those that wait for their customer come last. */
export function boardOrders(
  orders: readonly Order[],
  stage: OrderPhase | "all",
  q: string,
  kind: string,
): Order[] {
  const found = filterOrders(orders, { q, kind });
  if (stage === "all") return found;
  const staged = found.filter(({ status }) => orderStageOf(status) === stage);
  return OLDEST_FIRST_STAGES.includes(stage)
    ? staged.sort(oldestFirst).sort(firstThose((order) => !awaitsCustomer(order)))
    : staged;
}

/**
 * The next order of a queue, or the first one after the last. The finished order may already have
 * left the queue.
 */
export function nextInQueue(
  order: Order,
  queue: readonly Order[],
  stage: OrderPhase | "all",
): { order: Order; waiting: number } | null {
  if (stage === "all" || !OLDEST_FIRST_STAGES.includes(stage)) return null;
  const toCheck = queue.filter((other) => other.id === order.id || !awaitsCustomer(other));
  const line = toCheck.some(({ id }) => id !== order.id) ? toCheck : queue;
  const others = line.filter(({ id }) => id !== order.id);
  const at = line.findIndex(({ id }) => id === order.id);
  const place = at < 0 ? others.findIndex(({ createdAt }) => createdAt >= order.createdAt) : at;
  const next = others[place] ?? others[0];
  return next ? { order: next, waiting: others.length } : null;
}

export type StageSum = {
  /** Orders that need the team. Unpaid ones count once their payment has to be checked. */
  count: number;
  valueBdt: number;
  late: number;
  /** Orders that wait for their customer. */
  waiting: number;
};

/** The orders of each stage in numbers. */
export function stageSummary(orders: readonly Order[], now: number): Record<OrderPhase, StageSum> {
  const sums = Object.fromEntries(
    ORDER_STAGES.map(({ key }) => [key, { count: 0, valueBdt: 0, late: 0, waiting: 0 }]),
  ) as Record<OrderPhase, StageSum>;
  for (const order of orders) {
    const sum = sums[orderStageOf(order.status)];
    if (awaitsCustomer(order)) {
      sum.waiting++;
      continue;
    }
    sum.count++;
    sum.valueBdt += order.totalBdt;
    if (orderTimer(order, now)?.level === "late") sum.late++;
  }
  return sums;
}
