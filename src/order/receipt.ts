import type { Order } from "./order";
import { dueBeforeDeliveryBdt } from "./seller-money";
import { isAt, SHIPPED_ORDER_STATUSES } from "./status";

type Parcel = Pick<Order, "status" | "japanSale">;

/** Parcels from sellers in Japan first go to the Japan office, which checks and forwards them. */
export const isOnWayToOffice = ({ status, japanSale }: Parcel): boolean =>
  japanSale !== null && status === "shipped";

/** Whether the buyer may already have the parcel, and has paid for it. */
export const canBeReceived = (order: Order): boolean =>
  isAt(SHIPPED_ORDER_STATUSES, order) &&
  !isOnWayToOffice(order) &&
  dueBeforeDeliveryBdt(order) === 0;
