import type { CarrierDetails } from "../../../order/staff-actions";
import type { OrderStatus } from "../../../order/status";

export type DrawerWork = {
  busy: boolean;
  /** Target status of the running step, or "offer". */
  running: string;
  move: (target: OrderStatus, tracking?: CarrierDetails) => Promise<void>;
  /** Offers the lot to the next bidder. */
  offer: () => Promise<void>;
};
