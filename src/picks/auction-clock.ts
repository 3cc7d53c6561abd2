import { SECOND_MS } from "../lib/time";

const twoDigits = (number: number): string => String(number).padStart(2, "0");

/** "2d 3h 5m", "3h 05m 09s" or "5m 09s" until an auction ends. */
export function formatAuctionCountdown(left: number): string {
  if (left <= 0) return "Ended";
  const seconds = Math.floor(left / SECOND_MS);
  const days = Math.floor(seconds / 86_400);
  const hours = Math.floor((seconds % 86_400) / 3_600);
  const minutes = Math.floor((seconds % 3_600) / 60);
  if (days > 0) return `${days}d ${hours}h ${minutes}m`;
  const rest = `${twoDigits(seconds % 60)}s`;
  return hours > 0 ? `${hours}h ${twoDigits(minutes)}m ${rest}` : `${minutes}m ${rest}`;
}

/** How long ago somebody looked: "9s ago", "12 min ago", "2h ago". */
export function formatSecondsAgo(age: number): string {
  const seconds = Math.max(0, Math.round(age / SECOND_MS));
  if (seconds < 60) return `${seconds}s ago`;
  if (seconds < 3_600) return `${Math.round(seconds / 60)} min ago`;
  return `${Math.round(seconds / 3_600)}h ago`;
}
