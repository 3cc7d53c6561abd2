import type { Sentence } from "../lib/sentence";
import { TextField } from "../widgets/TextField";
import { normalizeTag } from "./referral-click";

/** The most common places to post links. */
const TAG_SUGGESTIONS = ["facebook", "whatsapp", "youtube", "instagram", "tiktok"];

type TagFieldProps = {
  label: string;
  placeholder: string;
  /** Shown when the text isn't a valid tag. */
  error: Sentence | false;
  value: string;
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
      {TAG_SUGGESTIONS.map((suggestion) => (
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
