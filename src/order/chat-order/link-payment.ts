import type { ChatOrderLink } from "../operations";
import { type AskedPayment, askForPayments } from "../payable-orders";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../status";

type LinkOrder = ChatOrderLink["orders"][number];

export type LinkPayment = {
  /** Payments to make now, and those that are being checked. */
  asked: AskedPayment[];
  /** Orders that nobody may pay yet. */
  held: number;
  /** Nothing is left to pay, and something still comes. */
  isReceived: boolean;
};

/** The orders that still come; all of them when none does any more. */
export function comingOrders<Item extends { status: LinkOrder["status"] }>(
  orders: readonly Item[],
): readonly Item[] {
  const coming = orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
  return coming.length > 0 ? coming : orders;
}

/** What the holder of a chat-order link has to pay. */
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
