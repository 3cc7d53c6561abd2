/*
 * Edits when a banner is shown, for how long, and whether it is switched on. Values come from the
 * draft and go back through `onChange`, with times converted between numbers and input text on the
 * way.
 */
import { fromDhakaInputValue, toDhakaInputValue } from "../../../lib/time-text";
import { Checkbox } from "../../../widgets/Checkbox";
import { NumberField } from "../../../widgets/NumberField";
import { TextField } from "../../../widgets/TextField";
import { type BannerFieldsProps, EditorSection } from "./editor-parts";

/**
 * `value` and `onChange` use numbers; the text form exists just inside the input.
 */
type TimeFieldProps = { label: string; value: number; onChange: (ms: number) => void };

const TimeField = ({ label, value, onChange }: TimeFieldProps) => (
  <TextField
    label={label}
    type="datetime-local"
    value={toDhakaInputValue(value)}
    onChange={(text) => onChange(fromDhakaInputValue(text))}
  />
);

/**
 * The seconds are kept within 3–30 before they reach the draft: 45 becomes 30 and 1 becomes 3. An
 * empty or zero value turns into 7 first, because `seconds || 7` is applied before the limits.
 */
export const BannerTimeFields = ({ draft, onChange }: BannerFieldsProps) => (
  <EditorSection title="When">
    <div className="grid gap-3 sm:grid-cols-2">
      <TimeField
        label="Show from"
        value={draft.startAt}
        onChange={(startAt) => onChange({ startAt })}
      />
      <TimeField label="Until" value={draft.endAt} onChange={(endAt) => onChange({ endAt })} />
    </div>
    <NumberField
      label="Seconds on screen"
      value={draft.durationSec}
      onChange={(seconds) => onChange({ durationSec: Math.min(30, Math.max(3, seconds || 7)) })}
    />
    <Checkbox checked={draft.active} onChange={(active) => onChange({ active })}>
      Show this banner (untick to keep it as a draft)
    </Checkbox>
  </EditorSection>
);
