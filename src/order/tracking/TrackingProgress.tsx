import { useLang } from "../../base/lang";
import type { TrackedOrder } from "../operations";
import { TRACK_STAGES } from "../track-stages";
import { trackStageLabel } from "./texts";

/** False for requests and ended orders, which don't pass through the stages. */
export const hasStages = ({ stage, state }: TrackedOrder): boolean =>
  stage >= 0 && state !== "quote" && state !== "quoted";

/** A short progress bar of an order. */
export function TrackingProgress({ order }: { order: TrackedOrder }) {
  const { say } = useLang();
  const done = order.state === "delivered" ? "bg-accent" : "bg-ink";
  return (
    <div aria-hidden="true" className="flex gap-1">
      {TRACK_STAGES.map((stage, at) => (
        <span
          key={stage}
          title={say(trackStageLabel(stage, order))}
          className={`h-1.5 flex-1 rounded-full ${at <= order.stage ? done : "bg-line"}`}
        />
      ))}
    </div>
  );
}
