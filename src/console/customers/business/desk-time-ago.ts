import { HOUR_MS } from "../../../lib/time";

/** "just now", "5h ago", "3d ago"; empty without a time. */
export function deskTimeAgo(then: number, now: number): string {
  if (!then) return "";
  const hours = Math.round((now - then) / HOUR_MS);
  if (hours < 1) return "just now";
  return hours < 24 ? `${hours}h ago` : `${Math.round(hours / 24)}d ago`;
}
