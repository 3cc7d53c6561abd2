import { ownValue } from "../../lib/records";
import type { Order } from "../../order/order";
import { orderMoney } from "../../order/order-money";
import { isHeldForCustoms } from "../../order/payable-orders";
import type { OrderStatus } from "../../order/status";
import { AMBER, BLUE, GREEN, GREY, INDIGO, RED } from "./pill-colors";

export type PillStyle = { label: string; bg: string; color: string };

export const ORDER_STATUS_STYLES: Record<OrderStatus, PillStyle> = {
  awaiting_bkash_confirmation: { label: "Payment pending", ...AMBER },
  awaiting_shurjopay: { label: "Payment pending", ...AMBER },
  confirmed: { label: "Paid", ...BLUE },
  processing: { label: "Processing", ...BLUE },
  ready_to_ship: { label: "Ready to ship", ...BLUE },
  shipped: { label: "Shipped", ...INDIGO },
  in_transit: { label: "In transit", ...INDIGO },
  delivered: { label: "Delivered", ...GREEN },
  completed: { label: "Completed", ...GREEN },
  cancelled: { label: "Cancelled", ...GREY },
  refunded: { label: "Refunded", ...GREY },
};

/** Label and colours of a status: `<Pill {...orderStatusStyle(order.status)} />` */
export const orderStatusStyle = (status: string): PillStyle =>
  ownValue<PillStyle>(ORDER_STATUS_STYLES, status) ?? {
    label: status,
    ...(status.startsWith("awaiting") ? AMBER : BLUE),
  };

/**
 * Like `orderStatusStyle`, but also shows an order that can't be paid until staff confirm the
 * customs costs, and doesn't call an order paid while money is due.
 */
export function orderStyle(order: Order): PillStyle {
  if (isHeldForCustoms(order)) return { label: "Customs to confirm", ...AMBER };
  const isDue = order.status === "confirmed" && orderMoney(order).dueBdt > 0;
  return isDue ? { label: "Confirmed", ...BLUE } : orderStatusStyle(order.status);
}

/** For orders with a return request. */
export const RETURN_STYLE = RED;
