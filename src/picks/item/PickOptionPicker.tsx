/*
 * Shows each option group as a fieldset of radio buttons and reports a click upwards as an option
 * name with its value. Nothing is remembered here: the chosen value arrives inside the groups, so
 * a click becomes visible only when the parent passes in new groups. The group adds its own name
 * to the callback, so a single value never has to know which option it belongs to.
 */
import { useId } from "react";
import { useLang } from "../../base/lang";
import type { OptionGroup, OptionValue } from "./pick-choice";

type PickOptionPickerProps = {
  groups: readonly OptionGroup[];
  onChoose: (name: string, value: string) => void;
};

/** The selectable options, such as sizes and colours, with the seller's stock. */
export const PickOptionPicker = ({ groups, onChoose }: PickOptionPickerProps) => (
  <div className="grid gap-4">
    {groups.map((group) => (
      <Group key={group.name} group={group} onChoose={(value) => onChoose(group.name, value)} />
    ))}
  </div>
);

function Group({ group, onChoose }: { group: OptionGroup; onChoose: (value: string) => void }) {
  // Browsers treat radios with the same name as one set. A generated id keeps each fieldset its
  // own set, even if two options on the page share a name.
  const radioName = useId();
  // A group with one value gets no buttons, because readOptions already counts that value as
  // chosen. With only Blue on offer, the legend reads "Colour: Blue" and nothing follows.
  const { name, values, chosen } = group;
  const { named } = useLang();
  return (
    <fieldset className="min-w-0">
      <legend className="text-sm">
        {named(name)}
        {chosen && (
          <>
            : <b>{chosen.value}</b>
          </>
        )}
      </legend>
      {values.length > 1 && (
        <div className="mt-2 flex flex-wrap gap-2">
          {values.map((option) => (
            <Value
              key={option.value}
              radioName={radioName}
              option={option}
              isChosen={option === chosen}
              onChoose={onChoose}
            />
          ))}
        </div>
      )}
    </fieldset>
  );
}

type ValueProps = {
  radioName: string;
  option: OptionValue;
  /**
   * Compared by object identity in Group, so chosen must be an element of values itself. An equal
   * copy would leave every radio unchecked.
   */
  isChosen: boolean;
  onChoose: (value: string) => void;
};

/**
 * Stock has three cases: "out" disables the radio and strikes the value through, "in" adds a tick
 * unless the value is chosen, and undefined shows no mark. A chosen value that sells out stays
 * checked but disabled.
 */
function Value({ radioName, option: { value, stock }, isChosen, onChoose }: ValueProps) {
  const { t } = useLang();
  return (
    <label
      className={`flex min-h-11 min-w-11 cursor-pointer items-center justify-center gap-1 rounded-card border px-3.5 text-sm hover:border-ink has-disabled:cursor-default has-disabled:border-line has-disabled:text-muted has-focus-visible:outline-2 has-focus-visible:outline-focus ${isChosen ? "border-ink font-semibold ring-1 ring-ink" : "border-line-strong"}`}
    >
      <input
        type="radio"
        name={radioName}
        checked={isChosen}
        disabled={stock === "out"}
        onChange={() => onChoose(value)}
        className="sr-only"
      />
      <span className={stock === "out" ? "line-through" : ""}>{value}</span>
      {stock === "out" && <span className="sr-only">{t(" (sold out)", " (স্টক শেষ)")}</span>}
      {stock === "in" && !isChosen && (
        <>
          <span aria-hidden="true" className="text-success">
            ✓
          </span>
          <span className="sr-only">{t(" (in stock)", " (স্টকে আছে)")}</span>
        </>
      )}
    </label>
  );
}
