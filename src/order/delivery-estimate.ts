import { formatShortBengaliDate, formatShortDate } from "../lib/dhaka-dates";
import { DAY_MS, dhakaDayKey } from "../lib/time";

/** Days in Bangladesh, each stored as noon in UTC. */
export type DeliveryEstimate = {
  ordered: number;
  /** The latest day on which the seller hands the parcel to the courier. */
  shipBy: number;
  earliest: number;
  latest: number;
};

/** Working days from the order to the door. */
export const SHOP_DELIVERY_DAYS = [2, 3] as const;

const [FRIDAY, SATURDAY] = [5, 6];

/** Fridays are days off for sellers and couriers. */
function afterWorkingDays(day: number, count: number, daysOff: readonly number[] = [FRIDAY]) {
  let next = day;
  for (let left = count; left > 0; ) {
    next += DAY_MS;
    if (!daysOff.includes(new Date(next).getUTCDay())) left--;
  }
  return next;
}

const noonOf = (ms: number): number => Date.parse(`${dhakaDayKey(ms)}T12:00:00Z`);

/** Adds a number of banking days. */
export const afterBankDays = (ms: number, count: number): number =>
  afterWorkingDays(noonOf(ms), count, [FRIDAY, SATURDAY]);

/** When goods ordered now arrive from a seller in Bangladesh. */
export function estimateDelivery(
  now: number,
  earliestDays: number = SHOP_DELIVERY_DAYS[0],
  latestDays: number = SHOP_DELIVERY_DAYS[1],
): DeliveryEstimate {
  const ordered = noonOf(now);
  return {
    ordered,
    shipBy: afterWorkingDays(ordered, 1),
    earliest: afterWorkingDays(ordered, earliestDays),
    latest: afterWorkingDays(ordered, latestDays),
  };
}

/**
 * "Sat, 20 Dec – Sun, 21 Dec" or "শনি, ২০ ডিসে – রবি, ২১ ডিসে"; a single day when both are the
 * same.
 */
export const formatDeliveryRange = (from: number, to: number, bn = false): string =>
  [...new Set([from, to].map(bn ? formatShortBengaliDate : formatShortDate))].join(" – ");
