/*
 * Radio buttons in bordered boxes, each with a label and perhaps a note. The parent holds the
 * chosen value; a click only reports the value of its box.
 */
import { useId } from "react";

type RadioChoiceProps<Value extends string> = {
  legend: string;
  /**
   * The values also serve as React keys, so each may appear only once.
   */
  choices: readonly { value: Value; label: string; note?: string }[];
  /**
   * If it matches none of the choices, no button is checked.
   */
  value: Value;
  onChange: (value: Value) => void;
};

/** A few choices that are all in view. */
export function RadioChoice<Value extends string>({
  legend,
  choices,
  value: chosen,
  onChange,
}: RadioChoiceProps<Value>) {
  // The browser allows one checked button per name. An id for each instance keeps two groups on
  // the same page from unchecking each other.
  const name = useId();
  return (
    <fieldset>
      <legend className="mb-1.5 font-semibold text-sm">{legend}</legend>
      <div className="flex flex-wrap gap-2">
        {choices.map(({ value, label, note }) => (
          <label
            key={value}
            className="flex min-h-11 grow cursor-pointer items-center gap-3 rounded-card border border-line-strong px-3 py-2 text-sm hover:bg-alt has-checked:border-action has-checked:ring-1 has-checked:ring-action"
          >
            <input
              type="radio"
              name={name}
              checked={value === chosen}
              onChange={() => onChange(value)}
              className="size-5 shrink-0 accent-action"
            />
            {note ? (
              <span className="min-w-0 flex-1">
                <span className="block font-semibold">{label}</span>
                <span className="text-muted">{note}</span>
              </span>
            ) : (
              label
            )}
          </label>
        ))}
      </div>
    </fieldset>
  );
}
