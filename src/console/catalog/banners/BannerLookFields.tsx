/*
 * Edits how a banner looks: picture fit, text colour, the part kept in view and the shade behind
 * the words. It holds no state; the controls show the draft's values and send back just the field
 * they change, which the parent merges into the form.
 */
import { BANNER_FOCUSES, type HeroBanner } from "../../../banners/hero-banner";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { Field } from "../../../widgets/Field";
import { Select } from "../../../widgets/Select";
import { type BannerFieldsProps, Choice, EditorSection } from "./editor-parts";

/**
 * The keys are the values stored in `fit`. `as const` keeps them as exact types, so a misspelt key
 * fails to compile where it is passed to `onChange`.
 */
const FITS = [
  {
    key: "whole",
    label: "Show the whole picture",
    hint: "For designed banners with words or logos in the image — nothing is ever cut off.",
  },
  {
    key: "fill",
    label: "Fill the banner (crop edges)",
    hint: "For plain photos with the headline typed below — the edges may be trimmed.",
  },
] as const;

const TONES = [
  { key: "light", label: "White text" },
  { key: "dark", label: "Dark text" },
] as const;

/**
 * The `Record` type demands a label for every possible focus, so adding a focus without one fails
 * to compile. The order in the menu comes from `BANNER_FOCUSES`, not from here.
 */
const FOCUS_LABELS: Record<HeroBanner["focus"], string> = {
  center: "Centre",
  left: "Left side",
  right: "Right side",
  top: "Top",
  bottom: "Bottom",
};

export const BannerLookFields = ({ draft, onChange }: BannerFieldsProps) => {
  // `overlay` is a fraction that the slider limits to 0–0.7 in steps of 0.05. The label rounds it
  // because 0.55 * 100 gives 55.00000000000001 in floating point. The focus stays editable with
  // "whole", so it can be set before switching to "fill".
  const { fit, tone, focus, overlay } = draft;
  return (
    <EditorSection title="Look">
      <p className="font-semibold text-sm">How the picture fits</p>
      <Choice
        label="How the picture fits"
        value={fit}
        onChange={(next) => onChange({ fit: next })}
        options={FITS}
      />
      <p className="font-semibold text-sm">Text colour</p>
      <SegmentedTabs
        label="Text colour"
        value={tone}
        onChange={(next) => onChange({ tone: next })}
        options={TONES}
      />
      <Select
        label={`Keep in view${fit === "whole" ? " (only used with “Fill”)" : " when cropping"}`}
        value={focus}
        onChange={(chosen) => onChange({ focus: chosen })}
        options={BANNER_FOCUSES.map((key) => [key, FOCUS_LABELS[key]] as const)}
      />
      <Field label={`Shade behind the words: ${Math.round(overlay * 100)}%`}>
        {(ties) => (
          <input
            {...ties}
            type="range"
            min={0}
            max={0.7}
            step={0.05}
            value={overlay}
            onChange={({ target }) => onChange({ overlay: Number(target.value) })}
            className="h-9 w-full accent-console"
          />
        )}
      </Field>
    </EditorSection>
  );
};
