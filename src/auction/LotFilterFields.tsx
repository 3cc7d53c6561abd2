import { type FormEvent, type ReactNode, useEffect, useRef } from "react";
import { digitsOf } from "../lib/phone";
import { buttonClass } from "../widgets/button-class";
import { fieldClass } from "../widgets/Field";
import { AUCTION_CONDITIONS } from "./lot-condition";
import type { LotAddress } from "./use-lot-address";

const GROUP = "border-line border-b py-4 first:pt-0 last:border-0";

type FilterGroupProps = { title: string; children: ReactNode };

export const FilterGroup = ({ title, children }: FilterGroupProps) => (
  <fieldset className={GROUP}>
    <legend className="float-left mb-1 w-full font-semibold text-sm">{title}</legend>
    <div className="clear-both">{children}</div>
  </fieldset>
);

type PriceFieldsProps = LotAddress & { action: string };

/** The lowest and the highest price, which hold once the button is pressed. */
export function PriceFields({ address, change, action }: PriceFieldsProps) {
  const form = useRef<HTMLFormElement>(null);
  const [min, max] = [address.get("min") ?? "", address.get("max") ?? ""];

  // biome-ignore lint/correctness/useExhaustiveDependencies: another address fills the boxes anew.
  useEffect(() => form.current?.reset(), [min, max]);

  const submit = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    const typed = new FormData(event.currentTarget);
    change({ min: String(typed.get("min")), max: String(typed.get("max")) });
  };

  const box = (name: string, value: string, placeholder: string, label: string) => (
    <input
      name={name}
      inputMode="numeric"
      autoComplete="off"
      aria-label={label}
      placeholder={placeholder}
      defaultValue={value}
      onInput={({ currentTarget }) => {
        currentTarget.value = digitsOf(currentTarget.value);
      }}
      className={`${fieldClass} min-w-0 px-2! lg:h-9 lg:text-sm`}
    />
  );

  return (
    <form ref={form} onSubmit={submit} className="mt-1 grid grid-cols-2 gap-2">
      {box("min", min, "Min", "Minimum price")}
      {box("max", max, "Max", "Maximum price")}
      <button type="submit" className={`${buttonClass("plain", "small")} col-span-2`}>
        {action}
      </button>
    </form>
  );
}

const CHOICE = "flex min-h-11 cursor-pointer items-center gap-2.5 text-sm lg:min-h-8";

export const ConditionChoice = ({ address, change }: LotAddress) => {
  const chosen = address.get("cond") ?? "";
  return ["", ...AUCTION_CONDITIONS].map((grade) => (
    <label key={grade} className={CHOICE}>
      <input
        type="radio"
        name="cond"
        checked={chosen === grade}
        onChange={() => change({ cond: grade })}
        className="size-4.5 shrink-0 accent-ink"
      />
      {grade || "Any condition"}
    </label>
  ));
};

type BuyNowCheckboxProps = LotAddress & { label?: string };

export const BuyNowCheckbox = ({
  address,
  change,
  label = "Buy it now available",
}: BuyNowCheckboxProps) => (
  <label className={CHOICE}>
    <input
      type="checkbox"
      checked={address.get("buynow") === "1"}
      onChange={({ target }) => change({ buynow: target.checked ? "1" : "" })}
      className="size-4.5 shrink-0 accent-ink"
    />
    {label}
  </label>
);
