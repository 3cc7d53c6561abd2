export const UNPAID_ORDER_STATUSES = ["awaiting_bkash_confirmation", "awaiting_shurjopay"] as const;

/** Paid for and not delivered yet. */
export const ORDER_STATUSES_ON_THE_WAY = [
  "confirmed",
  "processing",
  "ready_to_ship",
  "shipped",
  "in_transit",
] as const;

export const PAID_ORDER_STATUSES = [
  ...ORDER_STATUSES_ON_THE_WAY,
  "delivered",
  "completed",
] as const;

export const ORDER_STATUSES = [
  ...UNPAID_ORDER_STATUSES,
  ...PAID_ORDER_STATUSES,
  "cancelled",
  "refunded",
] as const;

export type OrderStatus = (typeof ORDER_STATUSES)[number];

/** Whether the order stands at one of these points: `isAt(UNPAID_ORDER_STATUSES, order)`. */
export const isAt = (
  statuses: readonly OrderStatus[],
  { status }: { status: OrderStatus },
): boolean => statuses.includes(status);
