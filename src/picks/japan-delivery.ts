import { formatDayMonth } from "../lib/dhaka-dates";
import { DAY_MS } from "../lib/time";

export const JAPAN_DELIVERY_DAYS = "25–30 days";
export const JAPAN_DELIVERY_DAYS_BN = "২৫–৩০ দিন";

/** Between which days something arrives that is ordered in Japan at this time: "5 Mar". */
export const deliveryWindow = (start: number): { from: string; to: string } => ({
  from: formatDayMonth(start + 25 * DAY_MS),
  to: formatDayMonth(start + 30 * DAY_MS),
});

/** What Zemora asks the seller in Japan before the customer pays. */
export const BEFORE_YOU_PAY_CHECKS = [
  "It is still available",
  "Today’s price — you see any change before paying",
  "The seller’s own conditions",
];
