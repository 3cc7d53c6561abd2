/*
 * Shows the time left as text and gives it the live colour during the last six hours.
 */
import { Clock } from "lucide-react";
import { useLang } from "../base/lang";
import { useNow } from "../lib/hooks";
import { HOUR_MS, SECOND_MS } from "../lib/time";
import { bidTimeLeft } from "./time-left";

/** The time until a lot ends, updated more often near the end. */
export function BidCountdown({ endsAtMs }: { endsAtMs: number }) {
  const { say } = useLang();
  // Reads the clock directly, because the interval must be known before useNow can return a time:
  // 59 minutes left gives 5 seconds, 61 minutes gives 30.
  const isNear = endsAtMs - Date.now() < HOUR_MS;
  const now = useNow((isNear ? 5 : 30) * SECOND_MS);
  const isUrgent = endsAtMs - now < 6 * HOUR_MS;
  return (
    <span
      className={`inline-flex items-center gap-1 font-semibold tabular-nums ${isUrgent ? "text-live" : "text-ink"}`}
    >
      <Clock size={14} aria-hidden="true" className="shrink-0" />
      {say(bidTimeLeft(endsAtMs, now))}
    </span>
  );
}
