/*
 * Draws the bar for a selection of orders, with the number picked, one button that moves them all
 * and one that clears the selection. It holds no state: the list passes in the common step and
 * gets it back through `onMove`. Without a common step an explanation takes the button's place.
 */
import { BulkBar } from "../../../staff/kit/BulkBar";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import type { OrderStep } from "../../../staff/orders/stages";
import { BusyButton } from "../../../widgets/BusyButton";

type BoardBulkBarProps = {
  count: number;
  /** The next step that all selected orders can take. */
  step: OrderStep | null;
  /**
   * When false, the move button is still drawn but disabled; clearing stays possible.
   */
  canManage: boolean;
  /**
   * Also true while a single row is being moved, and it blocks both buttons.
   */
  busy: boolean;
  onMove: (step: OrderStep) => void;
  onClear: () => void;
};

/** Moves the selected orders to the next step. */
export const BoardBulkBar = ({
  count,
  step,
  canManage,
  busy,
  onMove,
  onClear,
}: BoardBulkBarProps) => (
  <BulkBar>
    <div className="flex flex-wrap items-center gap-3">
      <b className="text-console-heading">{count} selected</b>
      {step ? (
        <BusyButton
          busy={busy}
          busyText="Working…"
          disabled={!canManage}
          onClick={() => onMove(step)}
          look={BUTTON_PRIMARY_CLASS}
        >
          {step.label} ({count})
        </BusyButton>
      ) : (
        <span className="min-w-0 flex-1 basis-64 text-console-muted">
          Bulk update works for orders in the same stage after payment — payments and shipping are
          done one by one.
        </span>
      )}
      <Button disabled={busy} onClick={onClear}>
        Clear
      </Button>
    </div>
  </BulkBar>
);
