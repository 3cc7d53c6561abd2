/*
 * Draws an order's progress as a row of six steps and colours those up to the one reached.
 */
import { type OrderPhase, type OrderStatus, phaseOf } from "../../../order/status";

/** Steps after the payment. */
const STEP_AT: Partial<Record<OrderPhase, string>> = {
  pack: "Packing",
  ship: "Ready",
  transit: "Shipped",
  delivered: "Delivered",
  done: "Done",
};

const PAID = "Paid";

/**
 * Follows the order in which STEP_AT is written. The grid has six columns for these six labels, so
 * a new step needs both changed.
 */
const STEPS = [PAID, ...Object.values(STEP_AT)];

/** Renders nothing for an order that has ended. */
export function OrderProgress({ status }: { status: OrderStatus }) {
  const phase = phaseOf({ status });
  if (!phase || phase === "closed") return null;
  // "confirmed" gives 0, whatever its phase; phase "ship" gives 2. A phase without a label gives
  // -1, which colours no step.
  const reached = STEPS.indexOf((status === "confirmed" ? PAID : STEP_AT[phase]) ?? "");
  return (
    <ol aria-label="Order progress" className="grid grid-cols-6 gap-1 text-center text-[11px]">
      {STEPS.map((label, at) => (
        <li
          key={label}
          aria-current={at === reached ? "step" : undefined}
          className={`border-t-4 pt-1 ${at <= reached ? "border-success font-semibold text-success" : "border-line text-console-muted"}`}
        >
          {label}
        </li>
      ))}
    </ol>
  );
}
