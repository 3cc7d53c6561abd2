import type { CarrierDetails } from "../../../order/staff-actions";
import type { OrderStatus } from "../../../order/status";

/** What the drawer can do with its order, one thing at a time. */
export type DrawerWork = {
  busy: boolean;
  /** The target of the move that runs, or "offer". */
  running: string;
  move: (target: OrderStatus, tracking?: CarrierDetails) => Promise<void>;
  /** Passes the lot on to the next bidder. */
  offer: () => Promise<void>;
};
