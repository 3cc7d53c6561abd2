/*
 * Draws a rating as five radio buttons, each a label around a visually hidden input and a star
 * icon. The chosen rating belongs to the parent, which receives it through onChange and passes it
 * back as value; the component itself remembers only which star the mouse is on.
 */
import { Star } from "lucide-react";
import { useId, useState } from "react";
import { useLang } from "../base/lang";
import { counted } from "../lib/words";
import { STAR_COLOR } from "./Stars";

type StarPickerProps = { label: string; value: number; onChange: (stars: number) => void };

/** A field for a rating of one to five stars. Pointing at a star previews the rating. */
export function StarPicker({ label, value, onChange }: StarPickerProps) {
  // Gives the five inputs one shared name, so that they form a single group, and keeps two pickers
  // on a page apart.
  const name = useId();
  const { t } = useLang();
  // 0 means that no star is pointed at, so the fill falls back to value.
  const [pointedAt, setPointedAt] = useState(0);
  return (
    <div
      role="radiogroup"
      aria-label={label}
      onMouseLeave={() => setPointedAt(0)}
      className="-ml-2 flex w-fit"
    >
      {[1, 2, 3, 4, 5].map((stars) => (
        <label
          key={stars}
          onMouseEnter={() => setPointedAt(stars)}
          className="flex size-11 cursor-pointer items-center justify-center rounded-card has-focus-visible:outline-2 has-focus-visible:outline-focus"
        >
          <input
            type="radio"
            name={name}
            checked={value === stars}
            onChange={() => onChange(stars)}
            aria-label={t(counted(stars, "star"), `${stars}টি তারা`)}
            className="sr-only"
          />
          <Star
            size={28}
            aria-hidden="true"
            strokeWidth={1.5}
            fill={stars <= (pointedAt || value) ? "currentColor" : "none"}
            className={stars <= (pointedAt || value) ? STAR_COLOR : "text-muted"}
          />
        </label>
      ))}
    </div>
  );
}
