/*
 * Draws the steps of an order as a numbered row, or a notice in their place when it was cancelled.
 * The position of the status in the list of steps decides the look: steps before it are ticked,
 * the one at it is highlighted and later ones are plain.
 */
import { Check } from "lucide-react";
import { Notice } from "../../../widgets/Notice";
import { PICKS_ORDER_STEPS, PICKS_STEP_LABELS } from "../picks-order";

/** Shows the progress of an order. */
export function PicksOrderTimeline({ status }: { status: string }) {
  if (status === "cancelled") return <Notice tone="problem">❌ This order was cancelled.</Notice>;
  // A status that is not in the list gives -1, so no step counts as reached.
  const current = (PICKS_ORDER_STEPS as readonly string[]).indexOf(status);
  return (
    <ol className="isolate grid grid-cols-5">
      {PICKS_ORDER_STEPS.map((step, at) => (
        <li
          key={step}
          aria-current={at === current ? "step" : undefined}
          className={`relative flex flex-col items-center gap-2 text-center text-xs ${at <= current ? "font-semibold" : "text-muted"}`}
        >
          {at > 0 && (
            <span
              aria-hidden="true"
              className={`absolute top-3.5 right-1/2 h-0.5 w-full ${at <= current ? "bg-success" : "bg-line"}`}
            />
          )}
          <span
            className={`relative z-10 flex size-7 items-center justify-center rounded-full ${lookOf(at, current)}`}
          >
            {at < current ? <Check size={16} aria-label="Done" /> : at + 1}
          </span>
          <span className="wrap-break-word w-full px-0.5">{PICKS_STEP_LABELS[step]}</span>
        </li>
      ))}
    </ol>
  );
}

/**
 * With current at 2, steps 0 and 1 look done, step 2 looks active and step 3 is plain.
 */
function lookOf(at: number, current: number): string {
  if (at < current) return "bg-success text-white";
  return at === current ? "bg-action text-action-on" : "bg-image-surface";
}
