/*
 * Draws a pair of number fields for each label and writes edits into the form it is given. The
 * caller owns the form and its saving.
 */
import type { PriceRange } from "../../../older/pricing/price-ranges";
import { NumberField } from "../../../widgets/NumberField";
import type { StoredForm } from "../use-stored-form";

/**
 * Key binds both properties to the same categories, so a label without a range in the form doesn't
 * compile.
 */
type RangeRowsProps<Key extends string> = {
  labels: Record<Key, string>;
  form: StoredForm<Record<Key, PriceRange>>;
};

/** A minimum and a maximum for each kind of item. */
export const RangeRows = <Key extends string>({ labels, form }: RangeRowsProps<Key>) => (
  <ul className="grid grid-cols-1 gap-x-6 gap-y-3 sm:grid-cols-2 xl:grid-cols-3">
    {(Object.keys(labels) as Key[]).map((key) => {
      const range = form.typed[key];
      // Sends the full range, because the form takes one value per category: emptying the minimum
      // of 1 to 2 gives 0 to 2. The cast is needed as TypeScript widens a computed generic key to
      // a plain string index.
      const set = (changes: Partial<PriceRange>) =>
        form.change({ [key]: { ...range, ...changes } } as Partial<Record<Key, PriceRange>>);
      return (
        <li key={key}>
          <p className="mb-1 font-semibold text-console-heading">{labels[key]}</p>
          <div className="flex items-center gap-2">
            <NumberField
              empty={0}
              className="min-w-0 grow"
              aria-label={`${labels[key]}: Min ¥`}
              before="¥"
              value={range.min}
              onChange={(min) => set({ min })}
            />
            ~
            <NumberField
              empty={0}
              className="min-w-0 grow"
              aria-label={`${labels[key]}: Max ¥`}
              before="¥"
              value={range.max}
              onChange={(max) => set({ max })}
            />
          </div>
        </li>
      );
    })}
  </ul>
);
