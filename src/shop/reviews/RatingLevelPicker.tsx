/*
 * Lets a buyer rate with one of a few levels while the value outside stays in stars. The incoming
 * stars are mapped to a level to mark the choice, and a chosen level is mapped back to its stars
 * for `onChange`. The component keeps no state of its own.
 */
import { type LucideIcon, Meh, ThumbsDown, ThumbsUp } from "lucide-react";
import { useId } from "react";
import { useLang } from "../../base/lang";
import {
  RATING_LEVEL_COLORS,
  RATING_LEVEL_LABELS,
  RATING_LEVEL_STARS,
  RATING_LEVELS,
  type RatingLevel,
  ratingLevelOf,
} from "../../order/rating-levels";

/**
 * The Record type makes the compiler demand an icon for each level, also when one is added.
 */
export const RATING_LEVEL_ICONS: Record<RatingLevel, LucideIcon> = {
  good: ThumbsUp,
  neutral: Meh,
  bad: ThumbsDown,
};

type RatingLevelPickerProps = {
  /** In stars. */
  value: number;
  onChange: (stars: number) => void;
  label?: string;
};

export function RatingLevelPicker({ value, onChange, label }: RatingLevelPickerProps) {
  // Radios with the same name form one group, so each picker needs its own; otherwise two on a
  // page would clear each other.
  const name = useId();
  const { t, say } = useLang();
  return (
    <div
      role="radiogroup"
      aria-label={label ?? t("Rating", "রেটিং")}
      className="flex flex-wrap gap-2"
    >
      {RATING_LEVELS.map((level) => {
        const Icon = RATING_LEVEL_ICONS[level];
        // Compares levels, not stars, so a value that isn't a level's own number of stars still
        // marks an option. Clicking the marked option fires no change, and the stars stay as they
        // were.
        const isChosen = ratingLevelOf(value) === level;
        const color = RATING_LEVEL_COLORS[level];
        // The chosen level is filled with its color, the others just have colored text. The radio
        // is hidden visually but still takes the keyboard focus, which the label shows as an
        // outline.
        return (
          <label
            key={level}
            className="inline-flex min-h-11 cursor-pointer items-center gap-2 rounded-full border px-4 font-semibold text-sm has-focus-visible:outline-2 has-focus-visible:outline-focus has-focus-visible:outline-offset-2"
            style={
              isChosen ? { background: color, borderColor: color, color: "#FFFFFF" } : { color }
            }
          >
            <input
              type="radio"
              name={name}
              checked={isChosen}
              onChange={() => onChange(RATING_LEVEL_STARS[level])}
              className="sr-only"
            />
            <Icon size={16} aria-hidden="true" />
            {say(RATING_LEVEL_LABELS[level])}
          </label>
        );
      })}
    </div>
  );
}
