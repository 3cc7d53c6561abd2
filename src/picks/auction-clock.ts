import { SECOND_MS } from "../lib/time";

const twoDigits = (number: number): string => String(number).padStart(2, "0");

/** The time until an auction ends, such as "2d 3h 5m", "3h 05m 09s" or "5m 09s". */
export function formatAuctionCountdown(left: number, bn = false): string {
  if (left <= 0) return bn ? "শেষ" : "Ended";
  const seconds = Math.floor(left / SECOND_MS);
  const days = Math.floor(seconds / 86_400);
  const hours = Math.floor((seconds % 86_400) / 3_600);
  const minutes = Math.floor((seconds % 3_600) / 60);
  if (days > 0) return bn ? `${days} দিন ${hours} ঘণ্টা` : `${days}d ${hours}h ${minutes}m`;
  if (bn) {
    const short = `${minutes} মিনিট`;
    return hours > 0 ? `${hours} ঘণ্টা ${short}` : `${short} ${twoDigits(seconds % 60)} সেকেন্ড`;
  }
  const rest = `${twoDigits(seconds % 60)}s`;
  return hours > 0 ? `${hours}h ${twoDigits(minutes)}m ${rest}` : `${minutes}m ${rest}`;
}

/** The time since the last check, such as "9s ago", "12 min ago" or "2h ago". */
export function formatSecondsAgo(age: number, bn = false): string {
  const seconds = Math.max(0, Math.round(age / SECOND_MS));
  if (seconds < 60) return bn ? (seconds ? `${seconds} সেকেন্ড আগে` : "এইমাত্র") : `${seconds}s ago`;
  const minutes = Math.round(seconds / 60);
  if (seconds < 3_600) return bn ? `${minutes} মিনিট আগে` : `${minutes} min ago`;
  const hours = Math.round(seconds / 3_600);
  return bn ? `${hours} ঘণ্টা আগে` : `${hours}h ago`;
}
