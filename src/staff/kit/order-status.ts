import { ownValue } from "../../lib/records";

const WAITING = { bg: "#FEF3C7", color: "#92400E" };
const WORKING = { bg: "#DBEAFE", color: "#1E40AF" };
const MOVING = { bg: "#E0E7FF", color: "#3730A3" };
const DONE = { bg: "#DCFCE7", color: "#166534" };
const ENDED = { bg: "#F3F4F6", color: "#4B5563" };

export type PillStyle = { label: string; bg: string; color: string };

export const ORDER_STATUS_STYLES: Record<string, PillStyle> = {
  awaiting_bkash_confirmation: { label: "Payment pending", ...WAITING },
  awaiting_shurjopay: { label: "Payment pending", ...WAITING },
  confirmed: { label: "Paid", ...WORKING },
  processing: { label: "Processing", ...WORKING },
  ready_to_ship: { label: "Ready to ship", ...WORKING },
  shipped: { label: "Shipped", ...MOVING },
  in_transit: { label: "In transit", ...MOVING },
  delivered: { label: "Delivered", ...DONE },
  completed: { label: "Completed", ...DONE },
  cancelled: { label: "Cancelled", ...ENDED },
  refunded: { label: "Refunded", ...ENDED },
};

/** How staff see an order's status: `<Pill {...orderStatusStyle(order.status)} />` */
export const orderStatusStyle = (status: string): PillStyle =>
  ownValue(ORDER_STATUS_STYLES, status) ?? {
    label: status,
    ...(status.startsWith("awaiting") ? WAITING : WORKING),
  };

/** Of an order that its buyer wants to send back. */
export const RETURN_STYLE = { bg: "#FEE2E2", color: "#991B1B" };
