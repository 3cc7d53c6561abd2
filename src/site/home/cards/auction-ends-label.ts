import { MINUTE_MS } from "../../../lib/time";
import { timeLeftLabel } from "../../../pricing/sale";

const twoDigits = (count: number): string => String(count).padStart(2, "0");

/**
 * "Ends 3d 04h", "Ends 02h 59m" on the last day, or "Ended". In Bengali: "3 দিন 4 ঘণ্টা বাকি".
 */
export function auctionEndsLabel(ms: number, bn = false): string {
  if (bn) return ms > 0 ? `${timeLeftLabel(ms, true)} বাকি` : "শেষ";
  if (ms <= 0) return "Ended";
  const minutes = Math.floor(ms / MINUTE_MS);
  const days = Math.floor(minutes / 1_440);
  const hours = twoDigits(Math.floor((minutes % 1_440) / 60));
  return days > 0 ? `Ends ${days}d ${hours}h` : `Ends ${hours}h ${twoDigits(minutes % 60)}m`;
}
