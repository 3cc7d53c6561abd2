/*
 * Holds the controls that filter a list of lots, all of which read their state from the address
 * and report changes through `change`. The condition and the buy-now box apply at once, whereas
 * prices are kept as a draft until the form is submitted. Each call passes only the parameters
 * that its control owns, and an empty text stands for no filter.
 */
import { type FormEvent, type ReactNode, useState } from "react";
import { useLang } from "../base/lang";
import { parseTypedNumber } from "../lib/typed-numbers";
import { buttonClass } from "../widgets/button-class";
import { NumberField } from "../widgets/NumberField";
import { AUCTION_CONDITIONS } from "./lot-condition";
import type { LotAddress } from "./use-lot-address";

const GROUP = "border-line border-b py-4 first:pt-0 last:border-0";

type FilterGroupProps = { title: string; children: ReactNode };

/**
 * The legend floats and the content clears it, because browsers otherwise place a legend on the
 * fieldset's border, outside the normal layout.
 */
export const FilterGroup = ({ title, children }: FilterGroupProps) => (
  <fieldset className={GROUP}>
    <legend className="float-left mb-1 w-full font-semibold text-sm">{title}</legend>
    <div className="clear-both">{children}</div>
  </fieldset>
);

/**
 * A missing parameter is read like an empty field.
 */
const priceOf = (inAddress: string | null): number | null => parseTypedNumber(inAddress ?? "");

type PriceFieldsProps = LotAddress & { action: string };

/** The price range, which applies when the button is pressed. */
export function PriceFields({ address, change, action }: PriceFieldsProps) {
  const { t } = useLang();
  const [min, max] = [priceOf(address.get("min")), priceOf(address.get("max"))];
  // `of` remembers the address range from which the draft started. Typing changes `min` or `max`
  // but not `of`, so a draft of 1250 survives while the address stays the same. When the address
  // changes, the draft is replaced during rendering, and the now equal `of` stops that from
  // repeating.
  const [typed, setTyped] = useState({ min, max, of: { min, max } });
  // Shows the range from a changed URL.
  if (typed.of.min !== min || typed.of.max !== max) setTyped({ min, max, of: { min, max } });

  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page again.
    event.preventDefault();
    // Both limits are sent together, so clearing one removes it: null becomes "", while 1250
    // becomes "1250".
    change({ min: String(typed.min ?? ""), max: String(typed.max ?? "") });
  };

  const box = (name: "min" | "max", placeholder: string, label: string) => (
    <NumberField
      name={name}
      aria-label={label}
      placeholder={placeholder}
      value={typed[name]}
      onChange={(price) => setTyped({ ...typed, [name]: price })}
      className="lg:[&_input]:h-9 lg:[&_input]:text-sm"
    />
  );

  return (
    <form onSubmit={submit} className="mt-1 grid grid-cols-2 gap-2">
      {box("min", t("Min", "কম"), t("Minimum price", "সর্বনিম্ন দাম"))}
      {box("max", t("Max", "বেশি"), t("Maximum price", "সর্বোচ্চ দাম"))}
      <button type="submit" className={`${buttonClass("plain", "small")} col-span-2`}>
        {action}
      </button>
    </form>
  );
}

const CHOICE = "flex min-h-11 cursor-pointer items-center gap-2.5 text-sm lg:min-h-8";

export const ConditionChoice = ({ address, change }: LotAddress) => {
  const { t, named } = useLang();
  const chosen = address.get("cond") ?? "";
  // The empty grade comes first and means any condition. It is also what a missing "cond" is read
  // as, so that choice is checked by default.
  return ["", ...AUCTION_CONDITIONS].map((grade) => (
    <label key={grade} className={CHOICE}>
      <input
        type="radio"
        name="cond"
        checked={chosen === grade}
        onChange={() => change({ cond: grade })}
        className="size-4.5 shrink-0 accent-ink"
      />
      {grade ? named(grade) : t("Any condition", "যেকোনো অবস্থা")}
    </label>
  ));
};

type BuyNowCheckboxProps = LotAddress & { label?: string };

/**
 * Checked only when the parameter is exactly "1". Clearing the box sends an empty text, not "0".
 */
export function BuyNowCheckbox({ address, change, label }: BuyNowCheckboxProps) {
  const { t } = useLang();
  return (
    <label className={CHOICE}>
      <input
        type="checkbox"
        checked={address.get("buynow") === "1"}
        onChange={({ target }) => change({ buynow: target.checked ? "1" : "" })}
        className="size-4.5 shrink-0 accent-ink"
      />
      {label ?? t("Buy it now available", "এখনই কেনা যাবে")}
    </label>
  );
}
