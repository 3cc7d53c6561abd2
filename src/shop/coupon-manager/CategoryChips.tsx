/*
 * Shows a toggle chip for each department and reports the full new selection through onChange; it
 * holds no state, so a chip changes only when the parent passes the new array back as chosen.
 */
import { SHOP_DEPARTMENT_NAMES } from "../../base/category-tree";

/**
 * Without a chip for "Other", a coupon can't be limited to it here.
 */
const CATEGORIES = SHOP_DEPARTMENT_NAMES.filter((name) => name !== "Other");

type CategoryChipsProps = { chosen: string[]; onChange: (chosen: string[]) => void };

/** Departments to which a coupon is limited. */
export const CategoryChips = ({ chosen, onChange }: CategoryChipsProps) => (
  <fieldset>
    <legend className="mb-1.5 font-semibold text-sm">Categories</legend>
    <div className="flex flex-wrap gap-2">
      {CATEGORIES.map((name) => {
        const isChosen = chosen.includes(name);
        return (
          <button
            key={name}
            type="button"
            aria-pressed={isChosen}
            onClick={() =>
              onChange(isChosen ? chosen.filter((other) => other !== name) : [...chosen, name])
            }
            className={`min-h-9 rounded-full border px-3 text-sm pointer-coarse:min-h-11 ${isChosen ? "border-action bg-action text-action-on" : "border-line-strong bg-white hover:bg-alt"}`}
          >
            {name}
          </button>
        );
      })}
    </div>
  </fieldset>
);
