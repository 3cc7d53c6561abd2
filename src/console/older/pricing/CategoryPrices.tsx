/*
 * Draws one form over the stored document config/pricingTiers: a card of bracket prices for a
 * tiered category, a list row with a single price for a flat one, and one percentage at the end.
 * These parts read from the same form value and send edits back through form.change, so a single
 * save button in PriceCard covers them together. The child components report partial changes, and
 * CategoryPrices merges such a change into the category's full entry before it reaches the form.
 * Tiered cards and flat rows share the same pair of checkboxes.
 */
import {
  isLegacyTierCategory,
  type LegacyTierCategory,
  type LegacyTierConfig,
  readTierConfig,
} from "../../../older/pricing/tiered-pricing";
import { PRICING_CATEGORIES, PRICING_CATEGORY_LABELS } from "../../../pricing/categories";
import { panelClass } from "../../../staff/kit/panel-class";
import { NumberField } from "../../../widgets/NumberField";
import { useStoredForm } from "../use-stored-form";
import { PriceCard, type PriceCardProps } from "./PriceCard";

/**
 * Captions are matched to prices by position: the text at index 2 describes fees.tiers[2]. They
 * are display text, so rewording one here doesn't move the amount at which a price starts to
 * apply. The limits differ between the two categories: the second bracket ends at 20k for watches
 * but at 15k for cosmetics.
 */
const BRACKETS: Record<LegacyTierCategory, readonly string[]> = {
  watch: ["Under ¥10k", "¥10k – ¥20k", "¥20k – ¥50k", "¥50k+"],
  cosmetics: ["Under ¥10k", "¥10k – ¥15k", "¥15k – ¥30k", "¥30k+"],
};

/**
 * The cards appear in the key order of BRACKETS. The cast is needed because Object.keys is typed
 * as string[], and the Record type above makes a tiered category without captions a compile error.
 */
const TIERED = Object.keys(BRACKETS) as LegacyTierCategory[];
const FLAT = PRICING_CATEGORIES.filter((key) => !isLegacyTierCategory(key));

type Flags = { needsCustoms: boolean; isBig: boolean };
type FlagBoxesProps = { name: string; flags: Flags; onChange: (changes: Partial<Flags>) => void };

/**
 * Returns the labels without a wrapper, so they become flex items of the caller's own row. A box
 * reports just its own flag, such as { isBig: true }, and leaves merging to the caller. Comparing
 * with true gives the input a boolean even when the flag is absent, which keeps it a controlled
 * input in React.
 */
const FlagBoxes = ({ name, flags, onChange }: FlagBoxesProps) =>
  (
    [
      ["needsCustoms", "Customs"],
      ["isBig", "Big"],
    ] as const
  ).map(([flag, label]) => (
    <label
      key={flag}
      className="flex min-h-11 shrink-0 items-center gap-1.5 whitespace-nowrap text-xs md:min-h-7"
    >
      <input
        type="checkbox"
        aria-label={`${label}: ${name}`}
        checked={flags[flag] === true}
        onChange={({ target }) => onChange({ [flag]: target.checked })}
        className="size-4 accent-console"
      />
      {label}
    </label>
  ));

type TieredCategoryCardProps = {
  category: LegacyTierCategory;
  fees: LegacyTierConfig[LegacyTierCategory];
  onChange: (changes: Partial<LegacyTierConfig[LegacyTierCategory]>) => void;
};

/**
 * The parent merges changes one level deep, so a price edit has to send the full tiers array. With
 * tiers of 100, 200, 300 and 400, typing 250 in the third field sends 100, 200, 250 and 400.
 */
function TieredCategoryCard({ category, fees, onChange }: TieredCategoryCardProps) {
  const label = PRICING_CATEGORY_LABELS[category];
  return (
    <section className={panelClass()}>
      <div className="flex flex-wrap items-center gap-x-4">
        <h3 className="grow text-console-heading text-sm">
          {label} — price-tiered carrier cost (৳)
        </h3>
        <FlagBoxes name={label} flags={fees} onChange={onChange} />
      </div>
      <div className="grid grid-cols-2 gap-3 md:grid-cols-4">
        {BRACKETS[category].map((bracket, at) => (
          <div key={bracket}>
            <p className="mb-1 text-xs">{bracket}</p>
            <NumberField
              empty={0}
              className="min-w-0 grow"
              aria-label={`${label}, ${bracket}`}
              before="৳"
              value={fees.tiers[at] ?? 0}
              onChange={(fee) =>
                onChange({ tiers: fees.tiers.map((was, other) => (other === at ? fee : was)) })
              }
            />
          </div>
        ))}
      </div>
    </section>
  );
}

export function CategoryPrices({ report }: PriceCardProps) {
  const form = useStoredForm("config/pricingTiers", readTierConfig);
  // The handling rate is cut to a whole percent on its way into the form, so 7.9 becomes 7.
  const { categories, handlingRatePct } = form.typed;
  return (
    <PriceCard
      name="pricingTiers"
      read={readTierConfig}
      title="Category Pricing (v2)"
      text="Watch and cosmetics are price-tiered · every other category is flat · used by Daily Items, /shop, quotations, and the catalog"
      form={form}
      report={report}
      saveText="SAVE CATEGORY PRICING"
      savedText="Category pricing saved!"
    >
      {TIERED.map((key) => (
        <TieredCategoryCard
          key={key}
          category={key}
          fees={form.typed[key]}
          onChange={(changes) => form.change({ [key]: { ...form.typed[key], ...changes } })}
        />
      ))}
      <ul className="grid grid-cols-1 gap-x-6 gap-y-3 sm:grid-cols-2 xl:grid-cols-3">
        {FLAT.map((key) => {
          const fee = categories[key];
          // A flat category that has no entry in the form's values gets no row, so set below can
          // rely on an existing fee to copy.
          if (!fee) return null;
          const label = PRICING_CATEGORY_LABELS[key];
          // Copies the other categories and the rest of this entry around the change. Setting
          // carrierBDT to 900 therefore leaves the entry's needsCustoms and isBig as they were;
          // without the inner spread they would be lost.
          const set = (changes: Partial<typeof fee>) =>
            form.change({ categories: { ...categories, [key]: { ...fee, ...changes } } });
          return (
            <li key={key} className="flex flex-col justify-end">
              <p className="mb-1 font-semibold text-console-heading">{label}</p>
              <div className="flex items-center gap-3">
                <NumberField
                  empty={0}
                  className="min-w-0 grow"
                  aria-label={`${label} (৳)`}
                  before="৳"
                  value={fee.carrierBDT}
                  onChange={(carrierBDT) => set({ carrierBDT })}
                />
                <FlagBoxes name={label} flags={fee} onChange={set} />
              </div>
            </li>
          );
        })}
      </ul>
      <div className="max-w-md">
        <NumberField
          decimals
          empty={0}
          label="Zemora Handling Rate — every category, including tiered ones"
          unit="%"
          value={handlingRatePct}
          onChange={(rate) => form.change({ handlingRatePct: Math.trunc(rate) })}
        />
      </div>
    </PriceCard>
  );
}
