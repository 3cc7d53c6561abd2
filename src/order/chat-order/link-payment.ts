import type { ChatOrderLink } from "../operations";
import { type AskedPayment, askForPayments } from "../payable-orders";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../status";

type LinkOrder = ChatOrderLink["orders"][number];

export type LinkPayment = {
  /** Payments due now, and payments being checked. */
  asked: AskedPayment[];
  /** The number of orders that can't be paid yet. */
  held: number;
  /** True when everything is paid and something is still to be delivered. */
  isReceived: boolean;
};

/** The orders still to be delivered, or all of them when there are none. */
export function undeliveredOrders<Item extends { status: LinkOrder["status"] }>(
  orders: readonly Item[],
): readonly Item[] {
  const coming = orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
  return coming.length > 0 ? coming : orders;
}

/** What is to be paid through a chat-order link. */
export function linkPayment(orders: readonly LinkOrder[]): LinkPayment {
  const unpaid = orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order));
  const payable = unpaid.filter(({ customsPending }) => !customsPending);
  const begun = orders.filter((order) => !unpaid.includes(order) && order.payment.dueBdt > 0);
  const asked = [payable, begun].flatMap((some) =>
    askForPayments(some.map(({ payment }) => payment)),
  );
  const isAllPaid = unpaid.length === 0 && asked.length === 0;
  return {
    asked,
    held: unpaid.length - payable.length,
    isReceived: isAllPaid && orders.some((order) => !isAt(ENDED_ORDER_STATUSES, order)),
  };
}
