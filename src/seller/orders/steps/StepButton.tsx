import type { ReactNode } from "react";
import type { OrderStatus } from "../../../order/status";
import { BusyButton } from "../../../widgets/BusyButton";
import type { OrderMoves } from "../use-order-moves";

type StepButtonProps = {
  moves: OrderMoves;
  /** The status to change to. */
  to: OrderStatus;
  disabled?: boolean;
  children: ReactNode;
};

/** Changes the order's status. */
export const StepButton = ({ moves, to, disabled = false, children }: StepButtonProps) => (
  <BusyButton
    busy={moves.busy}
    busyText="Updating…"
    disabled={disabled}
    onClick={() => moves.advance({ newStatus: to })}
    className="max-sm:w-full sm:justify-self-start"
  >
    {children}
  </BusyButton>
);
