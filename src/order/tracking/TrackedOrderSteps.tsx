/*
 * Draws the stages from top to bottom, each with a circle, a label and a line down to the next
 * stage. The entries of `steps` decide what is ticked, while `stage` is the index of the one
 * marked "Now". A time appears only under a step that is done and has an `at` above 0.
 */
import { Check } from "lucide-react";
import { useLang } from "../../base/lang";
import { formatRecentDate } from "../../lib/dhaka-dates";
import type { TrackedOrder } from "../operations";
import { trackStageLabel } from "./texts";

/** The stages of an order as a vertical list, with their times. */
export function TrackedOrderSteps({ order }: { order: TrackedOrder }) {
  const { bn, t, say } = useLang();
  // Without `steps` the list is rendered empty.
  const { steps = [], stage, state } = order;
  const isDelivered = state === "delivered";
  const marked = isDelivered ? "border-accent bg-accent" : "border-ink bg-ink";
  // The line under a step takes its colour from the step it leads to. With the steps done, done
  // and not done, the first line is dark and the second is grey, so the coloured track ends at the
  // last circle reached.
  const lineTo = (next: { done: boolean }) => {
    if (!next.done) return "bg-line";
    return isDelivered ? "bg-accent" : "bg-ink";
  };
  return (
    <ol>
      {steps.map(({ key, done, at }, index) => {
        // Undefined for the last step, which therefore draws no line below itself.
        const next = steps[index + 1];
        // `stage` counts from 0, so 2 marks the third step. A delivered order has no current step:
        // it is finished, and its ticks turn to the accent colour instead.
        const isNow = index === stage && !isDelivered;
        return (
          <li
            key={key}
            aria-current={isNow ? "step" : undefined}
            className="relative flex min-h-12 gap-3 last:min-h-0"
          >
            {next && (
              <span
                aria-hidden="true"
                className={`absolute top-6 bottom-0 left-[11px] w-0.5 ${lineTo(next)}`}
              />
            )}
            <span
              aria-hidden="true"
              className={`flex size-6 shrink-0 items-center justify-center rounded-full border-2 text-white ${done ? marked : "border-line-strong bg-white"}`}
            >
              {done && <Check size={14} strokeWidth={3} />}
            </span>
            <span className="flex flex-1 flex-wrap items-baseline gap-x-2 pb-3">
              <span className={done ? "font-semibold" : "text-muted"}>
                {say(trackStageLabel(key, order))}
              </span>
              {isNow && (
                <span className="rounded-full bg-accent-surface px-2 py-0.5 font-semibold text-accent text-xs">
                  {t("Now", "এখন")}
                </span>
              )}
              {done && at > 0 && (
                <span className="w-full text-muted text-sm tabular-nums">
                  {formatRecentDate(at, bn, true)}
                </span>
              )}
            </span>
          </li>
        );
      })}
    </ol>
  );
}
