import { sumOf } from "../lib/numbers";
import type { Order } from "./order";
import { orderMoney } from "./order-money";
import { isCodOrder } from "./payment-methods";
import { isAt, UNPAID_ORDER_STATUSES } from "./status";

export type UnpaidOrders = {
  /** Nobody may pay these yet: staff find out their customs. */
  held: Order[];
  /** To be paid now, by hand or from the wallet. */
  payable: Order[];
  /** Paid in cash at the door, once the buyer has confirmed on the phone. */
  cod: Order[];
};

/** Sorts the unpaid ones of some orders by what their buyer can do; the others are left out. */
export function splitUnpaidOrders(orders: readonly Order[]): UnpaidOrders {
  const unpaid = orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order));
  const toSend = unpaid.filter((order) => !isCodOrder(order));
  return {
    held: toSend.filter(({ customsCheck }) => customsCheck === "pending"),
    payable: toSend.filter(({ customsCheck }) => customsCheck !== "pending"),
    cod: unpaid.filter(isCodOrder),
  };
}

export const isPaymentReported = ({
  bkashTrxId,
  paymentReport,
}: Pick<Order, "bkashTrxId" | "paymentReport">): boolean =>
  Boolean(bkashTrxId || paymentReport?.trxId);

/** What a payment box asks for. */
export type AskedPayment = { orderIds: string[]; amountBdt: number; reported: boolean };

/**
 * Asks for the payable orders without a report, so that nobody pays for one twice; once all have one,
 * all of them are shown as reported.
 */
export function askForPayment(
  payable: readonly { id: string; dueBdt: number; isReported: boolean }[],
): AskedPayment {
  const open = payable.filter(({ isReported }) => !isReported);
  const shown = open.length > 0 ? open : payable;
  return {
    orderIds: shown.map(({ id }) => id),
    amountBdt: sumOf(shown, ({ dueBdt }) => dueBdt),
    reported: payable.length > 0 && open.length === 0,
  };
}

export const payReportFor = (payable: readonly Order[]): AskedPayment =>
  askForPayment(
    payable.map((order) => ({
      id: order.id,
      dueBdt: orderMoney(order).dueBdt,
      isReported: isPaymentReported(order),
    })),
  );
