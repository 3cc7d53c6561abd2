import { asText } from "../../../src/lib/records";
import type { Order } from "../../../src/order/order";
import type { StaffListOperations } from "../../../src/staff/list-operations";
import { isOnBoard } from "../../../src/staff/orders/on-board";
import { type Filters, ordersToShow } from "../../../src/staff/orders/order-filters";
import { boardOrders, stageSummary } from "../../../src/staff/orders/order-list";
import { ordersToCsv } from "../../../src/staff/orders/orders-csv";
import type { Handlers, OperationContext } from "../handlers";
import { allOrders } from "../order/stored-orders";
import { requireViewer } from "../staff-call";

function ordersFor({ caller, store }: OperationContext): Order[] {
  requireViewer(caller, "marketplace", "see orders");
  return allOrders(store);
}

const listOrders = (filters: Filters, context: OperationContext) =>
  ordersToShow(ordersFor(context), { ...filters, q: asText(filters.q) }, context.now);

type Board = Parameters<StaffListOperations["listBoardAsCsv"]>[0];

function listBoard({ stage, q, service }: Board, context: OperationContext) {
  const onBoard = ordersFor(context).filter(isOnBoard);
  return { onBoard, found: boardOrders(onBoard, stage, asText(q), service) };
}

/** Lists and sums of all records, finished ones too. Browsers get only what a page shows. */
export const staffLists: Handlers<StaffListOperations> = {
  listOrders({ count, ...filters }, context) {
    const { found, ...sums } = listOrders(filters, context);
    return { ...sums, orders: found.slice(0, count), found: found.length };
  },

  listOrdersAsCsv: (filters, context) => ordersToCsv(listOrders(filters, context).found),

  listBoard({ count, ...filters }, context) {
    const { onBoard, found } = listBoard(filters, context);
    const summary = stageSummary(onBoard, context.now);
    return { orders: found.slice(0, count), found: found.length, summary };
  },

  listBoardAsCsv: (filters, context) => ordersToCsv(listBoard(filters, context).found),
};
