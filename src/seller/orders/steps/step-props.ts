import type { ReactNode } from "react";
import type { Order } from "../../../order/order";
import type { Parcel } from "../parcel";
import type { OrderMoves } from "../use-order-moves";

export type StepProps = {
  order: Order;
  /** The order and all others that are packed and sent with it. */
  parcel: Parcel;
  moves: OrderMoves;
  /** The same buyer's orders that have already left. */
  sent: readonly Order[];
  /** The button that opens the packing slip. */
  printButton: ReactNode;
};
