import type { ReactNode } from "react";
import type { Order } from "../../../order/order";
import type { ParcelSiblings } from "../parcel";
import type { OrderMoves } from "../use-order-moves";

export type StepProps = {
  order: Order;
  moves: OrderMoves;
  siblings: ParcelSiblings;
  /** The button that opens the packing slip. */
  printButton: ReactNode;
};
