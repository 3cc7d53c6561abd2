import { Star } from "lucide-react";
import { useLang } from "../base/lang";

export const STAR_COLOR = "text-amber-600";

const FIVE = [1, 2, 3, 4, 5];

/** Returns how much of a star is filled, in percent, in steps of half a star. */
const filledPart = (star: number, value: number): number => {
  const toHalf = Math.round(value * 2) / 2;
  return Math.min(1, Math.max(0, toHalf - star + 1)) * 100;
};

type StarsProps = {
  value: number;
  /** The rating as read by screen readers. */
  text?: string;
  /** Replaces the whole text for screen readers. */
  name?: string;
  size?: number;
};

/** Shows a rating of up to five stars, rounded to half a star. */
export function Stars({ value, text = String(value), name, size = 16 }: StarsProps) {
  const { t } = useLang();
  return (
    <span
      role="img"
      aria-label={name ?? t(`${text} out of 5 stars`, `৫ তারার মধ্যে ${text}`)}
      className="inline-flex align-[-0.15em]"
    >
      {FIVE.map((star) => (
        <span key={star} className="relative text-line-strong">
          <Star size={size} fill="currentColor" strokeWidth={0} aria-hidden="true" />
          <span
            className={`absolute inset-y-0 left-0 overflow-hidden ${STAR_COLOR}`}
            style={{ width: `${filledPart(star, value)}%` }}
          >
            <Star size={size} fill="currentColor" strokeWidth={0} aria-hidden="true" />
          </span>
        </span>
      ))}
    </span>
  );
}
