import type { ORDER_STATUSES_ON_THE_WAY, OrderStatus, TableOf } from "../../order/status";

export const COURIERS = [
  "Steadfast",
  "Pathao Courier",
  "RedX",
  "Sundarban Courier",
  "SA Paribahan",
  "eCourier",
  "Paperfly",
  "Hand delivery (Dhaka)",
  "Other",
] as const;

type FulfilmentStep = { target: OrderStatus; label: string };

const NEXT_STEPS: TableOf<typeof ORDER_STATUSES_ON_THE_WAY, FulfilmentStep> = {
  confirmed: { target: "processing", label: "Start packing" },
  processing: { target: "ready_to_ship", label: "Packed — ready to ship" },
  ready_to_ship: { target: "shipped", label: "Mark shipped" },
  shipped: { target: "delivered", label: "Mark delivered" },
  in_transit: { target: "delivered", label: "Mark delivered" },
};

/** What the seller does next with an order that is paid. */
export const nextFulfilmentStep = (status: OrderStatus): FulfilmentStep | undefined =>
  NEXT_STEPS[status];
