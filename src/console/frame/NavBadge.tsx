import { type BadgeKey, countText, URGENT_BADGE_KEYS } from "../counts";

type NavBadgeProps = { count: number; badge?: BadgeKey | null };

/** How much waits; nothing for none. What is urgent is red. */
export function NavBadge({ count, badge }: NavBadgeProps) {
  if (count === 0) return null;
  const isUrgent = badge && URGENT_BADGE_KEYS.includes(badge);
  return (
    <span
      className={`shrink-0 whitespace-nowrap rounded-full px-1.5 font-bold text-xs tabular-nums ${isUrgent ? "bg-auction text-white" : "bg-shop text-shop-on"}`}
    >
      {countText(count)}
      <span className="sr-only"> waiting</span>
    </span>
  );
}
