/*
 * Draws the small count pill used across the console's navigation.
 */
import { formatBadgeCount, isUrgentBadge, type PageBadge } from "../counts";

/**
 * Without a badge, null goes to isUrgentBadge, as for desk totals that mix several kinds of work.
 */
type NavBadgeProps = { count: number; badge?: PageBadge };

/** Number of open tasks; red if urgent. Renders nothing for 0. */
export function NavBadge({ count, badge = null }: NavBadgeProps) {
  if (count === 0) return null;
  return (
    <span
      className={`shrink-0 whitespace-nowrap rounded-full px-1.5 font-bold text-xs tabular-nums ${isUrgentBadge(badge) ? "bg-auction text-white" : "bg-shop text-shop-on"}`}
    >
      {formatBadgeCount(count)}
      <span className="sr-only"> waiting</span>
    </span>
  );
}
