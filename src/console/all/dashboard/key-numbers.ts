import { sumOf } from "../../../lib/numbers";
import { DAY_MS, startOfDay } from "../../../lib/time";
import { counted } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { dueOf } from "../../../order/order-money";
import { isCodOrder } from "../../../order/payment-methods";
import { isAt, PAID_ORDER_STATUSES, UNPAID_ORDER_STATUSES } from "../../../order/status";
import type { WaitingQueues } from "./queue-tiles";
import type { MoneyFormat, RangeDays, ServiceFilter } from "./view-choices";

const total = (orders: readonly Order[]): number => sumOf(orders, ({ totalBdt }) => totalBdt);

export const isPaid = (order: Order): boolean => isAt(PAID_ORDER_STATUSES, order);

/** True if the customer still has to pay. Excludes cash on delivery. */
export const isUnpaid = (order: Order): boolean =>
  isAt(UNPAID_ORDER_STATUSES, order) && !isCodOrder(order);

export type KeyNumber = {
  label: string;
  value: string;
  note: string;
  noteColor?: string;
  valueColor?: string;
};

type KeyNumberSource = {
  orders: readonly Order[];
  service: ServiceFilter;
  days: RangeDays;
  money: MoneyFormat;
  now: number;
  /** Number of orders in the chart's range. */
  charted: number;
  waiting: WaitingQueues;
};

function salesNote(sales: number, before: number, period: string): Partial<KeyNumber> {
  if (before === 0) return { note: "Paid orders" };
  const change = Math.round(((sales - before) / before) * 100);
  return change >= 0
    ? { note: `▲ ${change}% vs the ${period} before`, noteColor: "#86EFAC" }
    : { note: `▼ ${-change}% vs the ${period} before`, noteColor: "#FCA5A5" };
}

function waitingNote({ queues, isCounting }: WaitingQueues): string {
  if (queues > 0) return `in ${counted(queues, "queue")}`;
  return isCounting ? "Not counted yet" : "All clear";
}

/** Five key figures of the business. */
export function keyNumbers(source: KeyNumberSource): KeyNumber[] {
  const { service, days, money, now, charted, waiting } = source;
  const period = `${days} days`;
  const scoped =
    service === "all" ? source.orders : source.orders.filter(({ kind }) => kind === service);
  const paid = scoped.filter(isPaid);
  const paidSince = (start: number, end = Number.POSITIVE_INFINITY) =>
    paid.filter(({ createdAt }) => createdAt >= start && createdAt < end);

  const dayStart = startOfDay(now);
  const today = scoped.filter(
    ({ createdAt, status, kind }) =>
      createdAt >= dayStart &&
      status !== "cancelled" &&
      (service === "deposit" || kind !== "deposit"),
  );
  const paidToday = total(paidSince(dayStart));

  const rangeStart = startOfDay(now, 1 - days);
  const recent = paidSince(rangeStart);
  const sales = total(recent);
  const unpaid = scoped.filter(isUnpaid);

  return [
    {
      label: "Orders today",
      value: String(today.length),
      note: paidToday > 0 ? `${money(paidToday)} paid today` : `${charted} in ${period}`,
    },
    {
      label: `Sales · ${period}`,
      value: money(sales),
      note: "",
      ...salesNote(sales, total(paidSince(rangeStart - days * DAY_MS, rangeStart)), period),
    },
    {
      label: `Avg. order · ${period}`,
      value: recent.length > 0 ? money(sales / recent.length) : "—",
      note: counted(recent.length, "paid order"),
    },
    {
      label: "Waiting for payment",
      value: money(dueOf(unpaid)),
      note: `${counted(unpaid.length, "order")} · not COD`,
      valueColor: unpaid.length > 0 ? "#FCD34D" : undefined,
    },
    {
      label: "Work waiting",
      value: String(waiting.items),
      note: waitingNote(waiting),
    },
  ];
}
