/*
 * Draws the help options as a group of checkboxes styled as chips. The component is controlled:
 * the caller owns the chosen labels, and a click only hands it a new array through onChange.
 */
import { Check, Circle } from "lucide-react";
import { useLang } from "../../base/lang";
import { HELP_OPTIONS } from "./help-options";

type HelpChipsProps = { chosen: string[]; onChange: (chosen: string[]) => void };

/**
 * Buttons for the kinds of help that a business needs. They keep the order in which they were
 * chosen.
 */
export function HelpChips({ chosen, onChange }: HelpChipsProps) {
  const { t, named } = useLang();
  return (
    <fieldset className="sm:col-span-2">
      <legend className="mb-2 font-semibold text-sm">
        {t("Help you need", "কী সাহায্য লাগবে")}{" "}
        <span className="font-normal text-muted">{t("(choose any)", "(যতগুলো ইচ্ছা)")}</span>
      </legend>
      <div className="flex flex-wrap gap-2">
        {HELP_OPTIONS.map(({ label }) => {
          // The label is both the stored value and the key, and named translates it for display
          // only. Changing a label's wording would leave earlier choices unmatched, with no chip
          // shown as chosen for them.
          const isChosen = chosen.includes(label);
          const Sign = isChosen ? Check : Circle;
          // The real checkbox is hidden visually but stays in the page, so keyboard and screen
          // reader use still work, and the has- classes style the chip from its state.
          return (
            <label
              key={label}
              className="relative inline-flex min-h-11 cursor-pointer items-center gap-2 rounded-full border border-line-strong px-4 font-medium text-sm transition-colors hover:border-b2b has-checked:border-b2b has-checked:bg-b2b has-checked:text-white has-focus-visible:outline-2 has-focus-visible:outline-focus has-focus-visible:outline-offset-2"
            >
              <input
                type="checkbox"
                checked={isChosen}
                onChange={() =>
                  onChange(isChosen ? chosen.filter((one) => one !== label) : [...chosen, label])
                }
                className="sr-only"
              />
              <Sign size={16} aria-hidden="true" className="shrink-0" />
              {named(label)}
            </label>
          );
        })}
      </div>
    </fieldset>
  );
}
