import type { Bilingual } from "../lib/sentence";

/**
 * The statuses of each phase, in their usual sequence. Add new statuses here. Tables that only
 * depend on the phase have a row for each phase.
 */
const PHASES = {
  verify: ["awaiting_bkash_confirmation", "awaiting_shurjopay"],
  pack: ["confirmed", "processing"],
  ship: ["ready_to_ship"],
  transit: ["shipped", "in_transit"],
  delivered: ["delivered"],
  done: ["completed"],
  closed: ["cancelled", "refunded"],
} as const;

export type OrderPhase = keyof typeof PHASES;

export const ORDER_PHASES = Object.keys(PHASES) as OrderPhase[];

export const UNPAID_ORDER_STATUSES = PHASES.verify;

/** Paid; the seller has to pack and send it. */
export const ORDER_STATUSES_TO_SHIP = [...PHASES.pack, ...PHASES.ship] as const;

export const WITH_COURIER_STATUSES = PHASES.transit;

/** Paid and not delivered yet. */
export const ORDER_STATUSES_ON_THE_WAY = [
  ...ORDER_STATUSES_TO_SHIP,
  ...WITH_COURIER_STATUSES,
] as const;

export const DELIVERED_ORDER_STATUSES = [...PHASES.delivered, ...PHASES.done] as const;

export const PAID_ORDER_STATUSES = [
  ...ORDER_STATUSES_ON_THE_WAY,
  ...DELIVERED_ORDER_STATUSES,
] as const;

/** The buyer can confirm the delivery. */
export const SHIPPED_ORDER_STATUSES = [...WITH_COURIER_STATUSES, ...PHASES.delivered] as const;

/** The statuses that a seller or staff set while they ship an order, in sequence. */
export const FULFILLMENT_STATUSES = [
  "processing",
  ...PHASES.ship,
  ...SHIPPED_ORDER_STATUSES,
] as const;

export const ENDED_ORDER_STATUSES = PHASES.closed;

export const ORDER_STATUSES = [
  ...UNPAID_ORDER_STATUSES,
  ...PAID_ORDER_STATUSES,
  ...ENDED_ORDER_STATUSES,
] as const;

export type OrderStatus = (typeof ORDER_STATUSES)[number];

/**
 * Requires a row for each status of a group, as in `StatusTable<typeof PAID_ORDER_STATUSES, string>`.
 */
export type StatusTable<Group extends readonly OrderStatus[], Row> = Record<Group[number], Row> &
  Partial<Record<OrderStatus, Row>>;

/** Whether the order has one of these statuses: `isAt(UNPAID_ORDER_STATUSES, order)`. */
export const isAt = (
  statuses: readonly OrderStatus[],
  { status }: { status: OrderStatus },
): boolean => statuses.includes(status);

/** The phase of an order; undefined for an unknown stored status. */
export const phaseOf = (order: { status: OrderStatus }): OrderPhase | undefined =>
  ORDER_PHASES.find((phase) => isAt(PHASES[phase], order));

export const V4_ORDER_STATUS_LABELS: Record<OrderStatus, Bilingual> = {
  awaiting_bkash_confirmation: { en: "Payment required", bn: "পেমেন্ট বাকি" },
  awaiting_shurjopay: { en: "Payment required", bn: "পেমেন্ট বাকি" },
  confirmed: { en: "Order confirmed", bn: "অর্ডার কনফার্ম হয়েছে" },
  processing: { en: "Seller processing", bn: "বিক্রেতা প্যাক করছেন" },
  ready_to_ship: { en: "Ready to ship", bn: "পাঠানোর জন্য তৈরি" },
  shipped: { en: "Shipped", bn: "পাঠানো হয়েছে" },
  in_transit: { en: "In transit", bn: "আপনার কাছে আসছে" },
  delivered: { en: "Delivered", bn: "ডেলিভারি হয়েছে" },
  completed: { en: "Completed", bn: "সম্পন্ন" },
  cancelled: { en: "Cancelled", bn: "বাতিল" },
  refunded: { en: "Refunded", bn: "টাকা ফেরত দেওয়া হয়েছে" },
};

/** The allowed next statuses. Normally an order moves to the last one that doesn't end it. */
export const V4_ORDER_STATUS_TRANSITIONS: Record<OrderStatus, readonly OrderStatus[]> = {
  awaiting_bkash_confirmation: ["confirmed", "cancelled"],
  awaiting_shurjopay: ["confirmed", "cancelled"],
  confirmed: ["processing", "cancelled", "refunded"],
  processing: ["ready_to_ship", "cancelled", "refunded"],
  ready_to_ship: ["shipped", "cancelled", "refunded"],
  shipped: ["in_transit", "delivered", "refunded"],
  in_transit: ["delivered", "refunded"],
  delivered: ["completed", "refunded"],
  completed: [],
  cancelled: [],
  refunded: [],
};

export const mayMove = (from: OrderStatus, to: OrderStatus): boolean =>
  V4_ORDER_STATUS_TRANSITIONS[from].includes(to);
