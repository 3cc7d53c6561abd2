import { DAY_MS, DHAKA_OFFSET_MS, HOUR_MS } from "../lib/time";
import { counted } from "../lib/words";

export const AUCTION_DURATION_OPTIONS = [1, 2, 3, 4, 5, 6, 7];
export const AUCTION_END_HOUR_OPTIONS = Array.from({ length: 24 }, (_, hour) => hour);

export const DEFAULT_AUCTION_DURATION_DAYS = 5;
/** 10 pm in Bangladesh. */
export const DEFAULT_AUCTION_END_HOUR_BST = 22;

/**
 * If the seller chose extensions, a bid within this many minutes of the end extends the auction
 * by as many.
 */
export const AUCTION_EXTENSION_MINUTES = 5;

export const isValidAuctionDuration = (days: unknown): days is number =>
  AUCTION_DURATION_OPTIONS.includes(days as number);

export const isValidAuctionEndHour = (hour: unknown): hour is number =>
  AUCTION_END_HOUR_OPTIONS.includes(hour as number);

/**
 * When a lot that opens at `startMs` closes: at the first full `endHour` in Bangladesh after the
 * given number of days.
 */
export function auctionClosesAt(startMs: number, durationDays: unknown, endHourBst: unknown) {
  const days = isValidAuctionDuration(durationDays) ? durationDays : DEFAULT_AUCTION_DURATION_DAYS;
  const hour = isValidAuctionEndHour(endHourBst) ? endHourBst : DEFAULT_AUCTION_END_HOUR_BST;
  const earliest = startMs + days * DAY_MS + DHAKA_OFFSET_MS;
  const sameDay = Math.floor(earliest / DAY_MS) * DAY_MS + hour * HOUR_MS;
  return (sameDay < earliest ? sameDay + DAY_MS : sameDay) - DHAKA_OFFSET_MS;
}

/** When a lot that is approved now closes. Older lots have no schedule and use the default. */
export const closesAtOnApproval = (
  { durationDays, endHourBst }: { durationDays: unknown; endHourBst: unknown },
  now: number,
): number =>
  isValidAuctionDuration(durationDays) && isValidAuctionEndHour(endHourBst)
    ? auctionClosesAt(now, durationDays, endHourBst)
    : now + DEFAULT_AUCTION_DURATION_DAYS * DAY_MS;

/** Such as "10:00 PM". */
export function formatHourBst(hour: number): string {
  const onClock = ((hour % 24) + 24) % 24;
  return `${onClock % 12 || 12}:00 ${onClock < 12 ? "AM" : "PM"}`;
}

export const auctionScheduleText = (durationDays: number, endHourBst: number): string =>
  `${counted(durationDays, "day")}, ending at ${formatHourBst(endHourBst)} Bangladesh time — counted from the moment Zemora approves the listing`;
