import type { Order } from "./order";
import { isAt, SHIPPED_ORDER_STATUSES } from "./status";

type Parcel = Pick<Order, "status" | "japanSale">;

/** Parcels from sellers in Japan first go to the Japan office, which checks and forwards them. */
export const isOnWayToOffice = ({ status, japanSale }: Parcel): boolean =>
  japanSale !== null && status === "shipped";

/** Whether the buyer may already have the parcel. */
export const canBeReceived = (order: Parcel): boolean =>
  isAt(SHIPPED_ORDER_STATUSES, order) && !isOnWayToOffice(order);
