import { ownValue } from "../../lib/records";
import type { Order } from "../../order/order";
import { isCodOrder } from "../../order/payment-methods";
import type { OrderStatus } from "../../order/status";
import type { SellerChipTone } from "./SellerChip";

type StatusLook = {
  tone: SellerChipTone;
  /** The label on the order's page. */
  page: string;
  /** The label in the list; `page` by default. */
  list?: string;
  /** The label of the row's link; "View" by default. */
  action?: string;
};

const LOOKS: Record<OrderStatus, StatusLook> = {
  awaiting_bkash_confirmation: { tone: "amber", page: "Waiting for payment" },
  awaiting_shurjopay: { tone: "amber", page: "Waiting for payment" },
  confirmed: {
    tone: "yellow",
    page: "Paid — ready to pack",
    list: "Paid — pack it",
    action: "Start packing",
  },
  processing: { tone: "yellow", page: "Packing", action: "Finish packing" },
  ready_to_ship: {
    tone: "violet",
    page: "Packed — hand to courier",
    list: "Packed — ship it",
    action: "Ship now",
  },
  shipped: { tone: "blue", page: "Shipped", action: "Track" },
  in_transit: { tone: "blue", page: "In transit", action: "Track" },
  delivered: { tone: "green", page: "Delivered" },
  completed: { tone: "green", page: "Completed" },
  cancelled: { tone: "red", page: "Cancelled" },
  refunded: { tone: "red", page: "Refunded" },
};

/** Cash on Delivery orders are confirmed by phone first. */
const CASH_LOOKS: Partial<Record<OrderStatus, Partial<StatusLook>>> = {
  awaiting_bkash_confirmation: { page: "Confirming by phone" },
  confirmed: { page: "Confirmed — ready to pack", list: "Confirmed — pack it" },
};

const lookOf = (status: string): StatusLook =>
  ownValue<StatusLook>(LOOKS, status) ?? {
    tone: status.startsWith("awaiting") ? "amber" : "blue",
    page: status,
  };

/** The seller's label for a status, whatever the payment method. */
export const sellerStatusLabel = (status: string): string => lookOf(status).page;

/** The seller's label and colour for an order's status. */
export function sellerStatusLook(
  order: Pick<Order, "status" | "paymentMethod" | "payChoice">,
): Required<StatusLook> {
  const look = { ...lookOf(order.status), ...(isCodOrder(order) && CASH_LOOKS[order.status]) };
  return { list: look.page, action: "View", ...look };
}
