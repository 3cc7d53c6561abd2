import type { Order } from "./order";
import { isAt, SHIPPED_ORDER_STATUSES } from "./status";

type Parcel = Pick<Order, "status" | "japanSale">;

/** What a seller in Japan sends goes to the office there, which checks it and sends it on. */
export const isOnWayToOffice = ({ status, japanSale }: Parcel): boolean =>
  japanSale !== null && status === "shipped";

/** Whether the parcel may have come to its buyer. */
export const canBeReceived = (order: Parcel): boolean =>
  isAt(SHIPPED_ORDER_STATUSES, order) && !isOnWayToOffice(order);
