/*
 * A button that asks the shared `moves` to advance the order to one given status, without tracking
 * details; ShipForm sends those itself.
 */
import type { ReactNode } from "react";
import { useLang } from "../../../base/lang";
import type { OrderStatus } from "../../../order/status";
import { BusyButton } from "../../../widgets/BusyButton";
import type { OrderMoves } from "../use-order-moves";

type StepButtonProps = {
  moves: OrderMoves;
  /** The status to change to. */
  to: OrderStatus;
  /**
   * For conditions of the step itself, such as unticked items; a running update is shown through
   * `moves.busy` instead.
   */
  disabled?: boolean;
  children: ReactNode;
};

/** Changes the order's status. */
export function StepButton({ moves, to, disabled = false, children }: StepButtonProps) {
  const { t } = useLang();
  // Buttons with the same `moves` turn busy together, whichever of them was pressed.
  return (
    <BusyButton
      busy={moves.busy}
      busyText={t("Updating…", "আপডেট হচ্ছে…")}
      disabled={disabled}
      onClick={() => moves.advance({ newStatus: to })}
      className="max-sm:w-full sm:justify-self-start"
    >
      {children}
    </BusyButton>
  );
}
