/*
 * An input for a link's tag with one-tap suggestions below it. Typing and tapping both report
 * through `onChange`, and the parent holds the value. A suggestion is marked as pressed by
 * comparing it with the normalized tag, so it can match a text typed in another form.
 */
import type { Sentence } from "../lib/sentence";
import { TextField } from "../widgets/TextField";
import { normalizeTag } from "./referral-click";

/** The most common places to post links. */
const SHARE_PLACES = ["facebook", "whatsapp", "youtube", "instagram", "tiktok"] as const;

/**
 * Derived from the list, so a place added there joins this type and the suggestions at once.
 */
export type SharePlace = (typeof SHARE_PLACES)[number];

/**
 * Compares exactly, without normalizing: "facebook" is a share place, "Facebook" is not.
 */
export const isSharePlace = (tag: string): boolean => SHARE_PLACES.some((place) => place === tag);

type TagFieldProps = {
  label: string;
  placeholder: string;
  /** Shown when the text isn't a valid tag. */
  error: Sentence | false;
  value: string;
  /**
   * Receives the text as typed, not normalized.
   */
  onChange: (text: string) => void;
};

/** The input for a link's tag, with suggestions. */
export const TagField = ({ label, placeholder, error, value, onChange }: TagFieldProps) => (
  <div className="grid gap-2">
    <TextField
      label={label}
      placeholder={placeholder}
      maxLength={30}
      autoCapitalize="none"
      value={value}
      onChange={onChange}
      error={error}
    />
    <div className="flex flex-wrap gap-1.5">
      {SHARE_PLACES.map((suggestion) => (
        <button
          key={suggestion}
          type="button"
          aria-pressed={normalizeTag(value) === suggestion}
          onClick={() => onChange(suggestion)}
          className="min-h-9 rounded-full border border-line-strong px-3 text-sm hover:bg-alt aria-pressed:border-ink aria-pressed:bg-ink aria-pressed:text-white pointer-coarse:min-h-11"
        >
          {suggestion}
        </button>
      ))}
    </div>
  </div>
);
