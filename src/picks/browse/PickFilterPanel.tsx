/*
 * Renders the filter controls for category, condition, price and marketplace. It keeps no state:
 * each control shows what the filters say and reports a partial change, which the owner merges and
 * passes down again. That lets the page show it twice, in the column and in the drawer, with both
 * in step. Radio groups and checkboxes share one small labelled input at the end.
 */
import { type ReactNode, useId } from "react";
import { useLang } from "../../base/lang";
import type { PricingCategory } from "../../pricing/categories";
import { buttonClass } from "../../widgets/button-class";
import { NumberField } from "../../widgets/NumberField";
import {
  hasFilters,
  NO_FILTERS,
  PICK_CONDITIONS,
  type PickCondition,
  type PickFilters,
  PRICE_RANGE_PRESETS,
} from "./pick-filters";

/**
 * The order of the keys in PICK_CONDITIONS is the order of the buttons.
 */
const PICK_CONDITION_KEYS = Object.keys(PICK_CONDITIONS) as PickCondition[];

export type CategoryChoice = { key: PricingCategory | "all"; label: string };

export type PickFilterPanelProps = {
  filters: PickFilters;
  /**
   * Takes only the fields that change, so a control needn't know the other filters.
   */
  change: (changes: Partial<PickFilters>) => void;
  /** The categories with their number of items. */
  categories: readonly CategoryChoice[];
  /**
   * From the marketplace's name to its number of items. When it is empty the whole group is left
   * out.
   */
  marketplaces: ReadonlyMap<string, number>;
};

export function PickFilterPanel({
  filters,
  change,
  categories,
  marketplaces,
}: PickFilterPanelProps) {
  // Null means no limit on that side. A preset is shown as selected when both limits match it, so
  // typing its amounts into the fields selects it too. With both null no preset is selected, not
  // even one without limits.
  const { min, max } = filters;
  const { t, say, named } = useLang();
  return (
    <div className="grid gap-5">
      <FilterGroup title={t("Category", "ক্যাটাগরি")}>
        <div className="max-h-72 overflow-y-auto overscroll-contain [scrollbar-width:thin]">
          <Choices
            choices={categories.map(({ key, label }) => [key, label])}
            chosen={filters.category}
            onChoose={(category) => change({ category })}
          />
        </div>
      </FilterGroup>

      <FilterGroup title={t("Condition", "অবস্থা")}>
        <Choices
          choices={PICK_CONDITION_KEYS.map((key) => [key, say(PICK_CONDITIONS[key])])}
          chosen={filters.condition}
          onChoose={(condition) => change({ condition })}
        />
      </FilterGroup>

      <FilterGroup title={t("Price (৳)", "দাম (৳)")}>
        <Choices
          choices={PRICE_RANGE_PRESETS.map(({ label }) => [label.en, say(label)])}
          chosen={
            PRICE_RANGE_PRESETS.find(
              (preset) =>
                preset.min === (min ?? 0) && preset.max === max && (min !== null || max !== null),
            )?.label.en
          }
          onChoose={(chosen) => {
            // The English label serves as the key of a preset, so the labels must differ from each
            // other.
            const preset = PRICE_RANGE_PRESETS.find(({ label }) => label.en === chosen);
            // A lower limit of 0 is stored as null, which leaves the minimum field empty. The
            // comparison above turns null back into 0, so the preset is still recognised.
            if (preset) change({ min: preset.min || null, max: preset.max });
          }}
        />
        <div className="mt-2 flex gap-2">
          <NumberField
            aria-label={t("Minimum price in Taka", "সবচেয়ে কম দাম (টাকা)")}
            placeholder={t("Min", "কম")}
            value={min}
            onChange={(amount) => change({ min: amount })}
            className="min-w-0 grow"
          />
          <NumberField
            aria-label={t("Maximum price in Taka", "সবচেয়ে বেশি দাম (টাকা)")}
            placeholder={t("Max", "বেশি")}
            value={max}
            onChange={(amount) => change({ max: amount })}
            className="min-w-0 grow"
          />
        </div>
      </FilterGroup>

      {marketplaces.size > 0 && (
        <FilterGroup title={t("Marketplace", "জাপানি শপ")}>
          {[...marketplaces].sort().map(([name, count]) => {
            // Ticked means that taking the name out makes the list shorter. With ["A"] chosen, A
            // leaves 0 of 1, so it is ticked and a click gives []. B leaves 1 of 1, so it isn't,
            // and a click gives ["A", "B"].
            const others = filters.marketplaces.filter((other) => other !== name);
            const isTicked = others.length < filters.marketplaces.length;
            return (
              <Choice
                key={name}
                type="checkbox"
                checked={isTicked}
                onChange={() => change({ marketplaces: isTicked ? others : [...others, name] })}
              >
                {named(name)} ({count})
              </Choice>
            );
          })}
        </FilterGroup>
      )}

      <Choice type="checkbox" checked disabled>
        {t("In stock only", "শুধু স্টকে থাকা পণ্য")}{" "}
        <span className="text-muted">{t("— always on", "(সবসময় চালু)")}</span>
      </Choice>

      {hasFilters(filters) && (
        <button type="button" onClick={() => change(NO_FILTERS)} className={buttonClass("plain")}>
          {t("Clear all filters", "সব ফিল্টার মুছুন")}
        </button>
      )}
    </div>
  );
}

/**
 * A fieldset with a legend, so that screen readers announce the group's title with its inputs.
 */
const FilterGroup = ({ title, children }: { title: string; children: ReactNode }) => (
  <fieldset className="min-w-0">
    <legend className="mb-1 font-semibold text-sm">{title}</legend>
    {children}
  </fieldset>
);

/**
 * Key ties the three together: onChoose can only report a key of the same type as the choices, so
 * callers need no cast.
 */
type ChoicesProps<Key extends string> = {
  choices: readonly (readonly [key: Key, label: string])[];
  /**
   * Undefined leaves every button unselected, as with a price range that matches no preset.
   */
  chosen: Key | undefined;
  onChoose: (key: Key) => void;
};

/** A group of buttons of which one is selected. */
function Choices<Key extends string>({ choices, chosen, onChoose }: ChoicesProps<Key>) {
  // Radio buttons with the same name in a form or page exclude each other. The panel can be on the
  // page twice, so a fixed name would let one copy unselect the other's button.
  const name = useId();
  return choices.map(([key, label]) => (
    <Choice
      key={key}
      type="radio"
      name={name}
      checked={key === chosen}
      onChange={() => onChoose(key)}
    >
      {label}
    </Choice>
  ));
}

/**
 * Everything except the children goes straight to the input element.
 */
type ChoiceProps = {
  type: "radio" | "checkbox";
  /**
   * Needed for radio buttons, which the browser groups by name; checkboxes do without.
   */
  name?: string;
  checked: boolean;
  disabled?: boolean;
  /**
   * May be missing for an input that is disabled, such as the stock box that is always on.
   */
  onChange?: () => void;
  children: ReactNode;
};

/**
 * The input sits inside its label, so a tap on the text works too and no id is needed.
 */
const Choice = ({ children, ...input }: ChoiceProps) => (
  <label className="flex min-h-11 cursor-pointer items-center gap-2.5 text-sm has-disabled:cursor-default lg:min-h-8">
    <input {...input} className="size-4.5 shrink-0 accent-action" />
    <span className="min-w-0">{children}</span>
  </label>
);
