import type { ChatOrderLink } from "../operations";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../status";

type LinkOrder = ChatOrderLink["orders"][number];

export type LinkPayment = {
  /** What the payment box asks for: orders without a report, or all of them once each has one. */
  box: { orderIds: string[]; amountBdt: number; reported: boolean } | null;
  /** Orders that nobody may pay yet. */
  held: number;
  /** Nothing is left to pay, and something still comes. */
  isReceived: boolean;
};

/** What the holder of a chat-order link has to pay. */
export function linkPayment(orders: readonly LinkOrder[]): LinkPayment {
  const unpaid = orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order));
  const payable = unpaid.filter(({ customsPending }) => !customsPending);
  const unreported = payable.filter(({ paymentReported }) => !paymentReported);
  const asked = unreported.length > 0 ? unreported : payable;
  return {
    box:
      asked.length > 0
        ? {
            orderIds: asked.map(({ id }) => id),
            amountBdt: asked.reduce((sum, { dueBdt }) => sum + dueBdt, 0),
            reported: unreported.length === 0,
          }
        : null,
    held: unpaid.length - payable.length,
    isReceived: unpaid.length === 0 && orders.some((order) => !isAt(ENDED_ORDER_STATUSES, order)),
  };
}
