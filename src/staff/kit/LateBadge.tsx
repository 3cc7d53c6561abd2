/*
 * A badge that appears after 6 hours of waiting and changes colour and title at 12.
 */
import { Clock } from "lucide-react";
import { HOUR_MS, toMillis } from "../../lib/time";

const LATE_MS = 6 * HOUR_MS;
const TOO_LATE_MS = 12 * HOUR_MS;

type LateBadgeProps = {
  /** A stored time, or milliseconds. */
  since: unknown;
  /**
   * Defaults to the time of rendering; no timer runs here, so the figure moves on only with a new
   * render.
   */
  nowMs?: number;
};

/** Shows how long a customer has been waiting, once it is too long. */
export function LateBadge({ since, nowMs = Date.now() }: LateBadgeProps) {
  const start = toMillis(since);
  // Without a usable start the wait counts as 0, so no badge appears.
  const waited = start ? nowMs - start : 0;
  if (waited < LATE_MS) return null;
  // Rounds down: 6 h 50 min shows as "6 h", and 71 hours as "2 days".
  const hours = Math.floor(waited / HOUR_MS);
  const isTooLate = waited >= TOO_LATE_MS;
  return (
    <span
      title={
        isTooLate ? "Waiting more than 12 hours — answer this first" : "Waiting more than 6 hours"
      }
      className={`inline-flex items-center gap-1 whitespace-nowrap rounded-full px-2 py-0.5 text-[11px] leading-4 ${isTooLate ? "bg-[#FEE2E2] font-extrabold text-[#991B1B]" : "bg-[#FEF3C7] font-bold text-[#92400E]"}`}
    >
      <Clock size={11} aria-hidden="true" />
      Waiting {hours < 48 ? `${hours} h` : `${Math.floor(hours / 24)} days`}
    </span>
  );
}
