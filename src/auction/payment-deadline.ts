/*
 * Works out when an auction payment is due, whether that moment has passed, and how to say the
 * time left in English or Bangla.
 */
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../lib/time";
import { counted } from "../lib/words";
import { AUCTION_PAYMENT_WINDOW_MS } from "../order/delivery-details";

export const auctionPaymentDueFrom = (ms: number): number => ms + AUCTION_PAYMENT_WINDOW_MS;

/**
 * Null and 0 both mean that there is no deadline, so neither can have passed.
 */
export const isDeadlinePassed = (deadline: number | null, now: number): boolean =>
  deadline !== null && deadline > 0 && now > deadline;

/**
 * Such as "2 days 3 hours left", "3 hours 5 min left" or "5 min left"; "Overdue" after the
 * deadline.
 */
export function timeLeftUntil(deadline: number, now: number, bn = false): string {
  const left = deadline - now;
  if (left <= 0) return bn ? "সময় শেষ" : "Overdue";
  // Each remainder drops the larger unit: 1 day, 2 hours and 5 minutes gives 1, 2 and 5. With days
  // present the minutes are left out.
  const days = Math.floor(left / DAY_MS);
  const hours = Math.floor((left % DAY_MS) / HOUR_MS);
  const minutes = Math.floor((left % HOUR_MS) / MINUTE_MS);
  if (bn) {
    if (days > 0) return `${days} দিন ${hours} ঘণ্টা বাকি`;
    const minutesLeft = `${hours > 0 ? minutes : Math.max(1, minutes)} মিনিট বাকি`;
    return hours > 0 ? `${hours} ঘণ্টা ${minutesLeft}` : minutesLeft;
  }
  if (days > 0) return `${counted(days, "day")} ${counted(hours, "hour")} left`;
  if (hours > 0) return `${counted(hours, "hour")} ${minutes} min left`;
  // With 30 seconds left the minutes round down to 0, so 1 is shown instead.
  return `${Math.max(1, minutes)} min left`;
}
