/*
 * Condenses open orders, daily sales and queue totals into labelled figures that are already
 * formatted for display. `keyNumbers` cuts its periods from the end of `sales`, so the array must
 * run from oldest to newest with today last. The service filter narrows the sales and the unpaid
 * orders, while the waiting work is passed through as counted elsewhere. Helpers supply the notes
 * that depend on a comparison or on loading.
 */
import { counted } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { dueOf } from "../../../order/order-money";
import { isCodOrder } from "../../../order/payment-methods";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import type { SalesDay } from "../../../staff/orders/daily-sales";
import { ORDERED_SERVICES, shownServices, totalSales } from "./daily-trend";
import type { WaitingQueues } from "./queue-tiles";
import type { MoneyFormat, RangeDays, ServiceFilter } from "./view-choices";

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
  /** Those that aren't finished. */
  orders: readonly Order[];
  /** At least twice as many days as shown, to compare them with those before. */
  sales: readonly SalesDay[];
  service: ServiceFilter;
  days: RangeDays;
  money: MoneyFormat;
  waiting: WaitingQueues;
};

/**
 * The returned fields are spread over the blank note of the sales figure. Without earlier sales
 * there is no base for a percentage, so the note makes no comparison.
 */
function salesNote(sales: number, before: number, period: string): Partial<KeyNumber> {
  if (before === 0) return { note: "Paid orders" };
  // 1200 after 1000 gives 20 and "▲ 20%"; 750 after 1000 gives -25, shown as "▼ 25%" because the
  // arrow replaces the minus sign. A change that rounds to zero takes the upward form.
  const change = Math.round(((sales - before) / before) * 100);
  return change >= 0
    ? { note: `▲ ${change}% vs the ${period} before`, noteColor: "#86EFAC" }
    : { note: `▼ ${-change}% vs the ${period} before`, noteColor: "#FCA5A5" };
}

/**
 * Work already found is reported even while counting goes on. "All clear" needs both no filled
 * queue and a finished count.
 */
function waitingNote({ queues, isCounting }: WaitingQueues): string {
  if (queues > 0) return `in ${counted(queues, "queue")}`;
  return isCounting ? "Not counted yet" : "All clear";
}

/** Five key figures of the business. */
export function keyNumbers(source: KeyNumberSource): KeyNumber[] {
  const { service, days, money, waiting } = source;
  const period = `${days} days`;
  const services = shownServices(service);
  const today = source.sales.slice(-1);
  // With all services chosen, today's orders are counted over `ORDERED_SERVICES`, whereas the
  // amounts below use what `shownServices` returns.
  const countedToday = service === "all" ? ORDERED_SERVICES : services;
  const paidToday = totalSales(today, services, "paidBdt");

  const recent = source.sales.slice(-days);
  const sales = totalSales(recent, services, "paidBdt");
  // Also the divisor of the average order, which shows a dash when this is zero.
  const paidOrders = totalSales(recent, services, "paidOrders");
  // The period just before the recent one: for 7 days this is `slice(-14, -7)`. With fewer entries
  // than twice the days, the earlier period is cut short and the comparison loses its meaning.
  const salesBefore = totalSales(source.sales.slice(-2 * days, -days), services, "paidBdt");
  const unpaid = source.orders.filter(
    (order) => isUnpaid(order) && (service === "all" || order.kind === service),
  );

  return [
    {
      label: "Orders today",
      value: String(totalSales(today, countedToday, "orders")),
      note:
        paidToday > 0
          ? `${money(paidToday)} paid today`
          : `${totalSales(recent, services, "orders")} in ${period}`,
    },
    {
      label: `Sales · ${period}`,
      value: money(sales),
      note: "",
      ...salesNote(sales, salesBefore, period),
    },
    {
      label: `Avg. order · ${period}`,
      value: paidOrders > 0 ? money(sales / paidOrders) : "—",
      note: counted(paidOrders, "paid order"),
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
