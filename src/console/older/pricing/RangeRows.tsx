import type { PriceRange } from "../../../older/pricing/price-ranges";
import type { StoredForm } from "../use-stored-form";
import { PriceFigure } from "./PriceFigure";

type RangeRowsProps<Key extends string> = {
  labels: Record<Key, string>;
  form: StoredForm<Record<Key, PriceRange>>;
};

/** A minimum and a maximum for each kind of item. */
export const RangeRows = <Key extends string>({ labels, form }: RangeRowsProps<Key>) => (
  <ul className="grid grid-cols-1 gap-x-6 gap-y-3 sm:grid-cols-2 xl:grid-cols-3">
    {(Object.keys(labels) as Key[]).map((key) => {
      const range = form.typed[key];
      const set = (changes: Partial<PriceRange>) =>
        form.change({ [key]: { ...range, ...changes } } as Partial<Record<Key, PriceRange>>);
      return (
        <li key={key}>
          <p className="mb-1 font-semibold text-console-heading">{labels[key]}</p>
          <div className="flex items-center gap-2">
            <PriceFigure
              label={`${labels[key]}: Min ¥`}
              unit="¥"
              value={range.min}
              onChange={(min) => set({ min })}
            />
            ~
            <PriceFigure
              label={`${labels[key]}: Max ¥`}
              unit="¥"
              value={range.max}
              onChange={(max) => set({ max })}
            />
          </div>
        </li>
      );
    })}
  </ul>
);
