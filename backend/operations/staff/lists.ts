/*
 * Answers the staff's questions about orders, customers, cash on delivery and sales. Handlers load
 * the stored orders afresh for a call and leave the filtering and summing to functions from src.
 * ordersFor joins the permission check to the loading, so handlers that use it can't skip the
 * check; orderChart asks for another permission and loads the orders itself. Lists for pages are
 * cut to the wanted count, while the CSV versions use the same filters without that cut.
 */
import { asText } from "../../../src/lib/records";
import { DAY_MS, toMillis } from "../../../src/lib/time";
import { codBuyerFlags, otherOrdersFinder } from "../../../src/order/cod/cod-buyer-flags";
import { COD_CALLS, COD_CALLS_COLLECTION } from "../../../src/order/cod/cod-calls";
import {
  countCodStages,
  groupCodCheckouts,
  isOpenCodCheckout,
  OPEN_COD_STAGES,
} from "../../../src/order/cod/cod-checkout";
import { filterCodCheckouts } from "../../../src/order/cod/cod-list";
import type { Order } from "../../../src/order/order";
import {
  countCustomers,
  customerSearch,
  customersToShow,
} from "../../../src/staff/customers/customer-list";
import { summarizeCustomers } from "../../../src/staff/customers/customer-summary";
import { customersCsv } from "../../../src/staff/customers/customers-csv";
import { customerKey, findWinbackCustomers } from "../../../src/staff/customers/winback";
import type { StaffListOperations } from "../../../src/staff/list-operations";
import { dailySales } from "../../../src/staff/orders/daily-sales";
import { isOnBoard } from "../../../src/staff/orders/on-board";
import { chartBuckets } from "../../../src/staff/orders/order-chart";
import { type Filters, ordersToShow } from "../../../src/staff/orders/order-filters";
import { boardOrders, stageSummary } from "../../../src/staff/orders/order-list";
import { ordersToCsv } from "../../../src/staff/orders/orders-csv";
import { lastDays, PERIODS } from "../../../src/staff/orders/period";
import { buildSalesReport } from "../../../src/staff/orders/sales-report";
import type { Handlers, OperationContext } from "../handlers";
import { allOrders } from "../order/stored-orders";
import { requireViewer } from "../staff-call";

/** For more finished checkouts, staff search. */
const MOST_CHECKOUTS = 100;

/**
 * Checks before it loads. A handler that calls allOrders directly has to make its own check, as
 * orderChart does.
 */
function ordersFor({ caller, store }: OperationContext): Order[] {
  requireViewer(caller, "marketplace", "see orders");
  return allOrders(store);
}

/**
 * Shared by the page and the CSV file, so both find the same orders for the same filters.
 */
const listOrders = (filters: Filters, context: OperationContext) =>
  ordersToShow(ordersFor(context), { ...filters, q: asText(filters.q) }, context.now);

type Board = Parameters<StaffListOperations["listBoardAsCsv"]>[0];

/**
 * Returns the whole board next to the matches, because the summary needs orders that the filters
 * leave out.
 */
function listBoard({ stage, q, service }: Board, context: OperationContext) {
  const onBoard = ordersFor(context).filter(isOnBoard);
  return { onBoard, found: boardOrders(onBoard, stage, asText(q), service) };
}

/** When each customer last received a message to win them back. */
const winbackMarks = ({ store }: OperationContext): Map<string, number> =>
  new Map(
    store.find({ collection: "winbackMarks" }).map(({ id, data }) => [id, toMillis(data.at)]),
  );

/** Lists and sums of all records, finished ones too. Browsers get only what a page shows. */
export const staffLists: Handlers<StaffListOperations> = {
  // count is taken out of the filters and used only for the cut. The answer's found is the number
  // of matches before it: with 240 matches and a count of 50, the page gets 50 orders and found
  // 240.
  listOrders({ count, ...filters }, context) {
    const { found, ...sums } = listOrders(filters, context);
    return { ...sums, orders: found.slice(0, count), found: found.length };
  },

  listOrdersAsCsv: (filters, context) => ordersToCsv(listOrders(filters, context).found),

  listBoard({ count, ...filters }, context) {
    const { onBoard, found } = listBoard(filters, context);
    // Summed over the whole board, so the stage numbers stay the same while somebody searches or
    // changes the stage.
    const summary = stageSummary(onBoard, context.now);
    return { orders: found.slice(0, count), found: found.length, summary };
  },

  listBoardAsCsv: (filters, context) => ordersToCsv(listBoard(filters, context).found),

  // The counts ignore the search and the tab. The number for winback includes only customers who
  // are due, while the winback list holds the others too and isn't cut to count. That list stays
  // empty on other tabs.
  listCustomers({ tab, q, count }, context) {
    const orders = ordersFor(context);
    const customers = summarizeCustomers(orders);
    const winback = findWinbackCustomers(orders, winbackMarks(context), context.now);
    return {
      customers: customersToShow(customers, { tab, q: asText(q) }).slice(0, count),
      winback: tab === "winback" ? winback.filter(customerSearch(asText(q))) : [],
      counts: countCustomers(customers, winback.filter(({ due }) => due).length),
    };
  },

  listCustomersAsCsv: ({ tab, q }, context) =>
    customersCsv(customersToShow(summarizeCustomers(ordersFor(context)), { tab, q: asText(q) })),

  // The key has to be one made by customerKey, because it is compared with the key worked out from
  // each order.
  ordersOfCustomer: ({ key }, context) =>
    ordersFor(context).filter((order) => customerKey(order) === key),

  codHistory({ stage, q }, context) {
    // Only shop orders take part, both in the checkouts and in the other orders that the buyer
    // flags are based on.
    const orders = ordersFor(context).filter(({ kind }) => kind === "shop");
    const calls = context.store
      .find({ collection: COD_CALLS_COLLECTION })
      .map(({ id, data }) => [id, COD_CALLS(data).calls] as const);
    const all = groupCodCheckouts(orders, new Map(calls));
    // Finished checkouts are returned only when a finished stage is chosen. With no stage or an
    // open one the list is empty, but the counts and the flags of open checkouts are still sent.
    const checkouts =
      stage && !OPEN_COD_STAGES.includes(stage)
        ? filterCodCheckouts(all, stage, asText(q)).slice(0, MOST_CHECKOUTS)
        : [];
    const otherOrdersOf = otherOrdersFinder(orders);
    // Covers open checkouts and the finished ones in this answer, keyed by checkout. Flags for the
    // remaining finished ones aren't worked out, as no row here would show them.
    const flags = [...all.filter(isOpenCodCheckout), ...checkouts].map((checkout) => [
      checkout.key,
      codBuyerFlags(checkout, otherOrdersOf(checkout)),
    ]);
    return { checkouts, counts: countCodStages(all), flags: Object.fromEntries(flags) };
  },

  salesReport({ days }, context) {
    const orders = ordersFor(context);
    // An unknown number of days falls back to 30. The lookup accepts own keys only, so an
    // inherited name such as “toString” isn't taken for a period.
    const length = Object.hasOwn(PERIODS, days) ? days : 30;
    const { from, to } = lastDays(context.now, length);
    // The earlier period is as long as the reported one and ends where that begins. For 30 days it
    // runs from 60 to 30 days before the end of the report, so the two sums can be compared.
    const before = buildSalesReport(orders, from - length * DAY_MS, from);
    return { report: buildSalesReport(orders, from, to), beforeBdt: before.totals.gmvBdt };
  },

  orderChart({ view }, { caller, store, now }) {
    requireViewer(caller, "messenger", "see what the inbox has brought");
    // Anything but “week” gives the view by month.
    return chartBuckets(allOrders(store), view === "week" ? view : "month", now);
  },

  // The inner call reaches the imported function, not this property, so it doesn't call itself.
  dailySales: (_nothing, context) => dailySales(ordersFor(context), context.now, 60),
};
