/*
 * Lets the visitor type a price range that is applied on submit, not on each key. The inputs keep
 * their own text; on submit it is read from the form, turned into numbers and passed to
 * `onChange`. When the range in the filters changes, the form is reset to show it.
 */
import { type FormEvent, useEffect, useRef } from "react";
import { useLang } from "../../base/lang";
import { digitsOf } from "../../lib/phone";
import { buttonClass } from "../../widgets/button-class";
import { TextField } from "../../widgets/TextField";
import { type BrowseFilters, priceRange } from "./browse-filters";

/** Reads whole Taka: "৳1,500.50" is 1,500. */
function readAmount(typed: FormDataEntryValue | null): number | null {
  const text = String(typed ?? "").trim();
  // The fraction is cut off before the digits are picked out, so that they can't join the amount:
  // “1,500.50” becomes “1,500” and then 1500. A blank field gives null, meaning no limit.
  return text ? Number(digitsOf(text.replace(/\.[\d০-৯]*$/, ""))) : null;
}

type PriceRangeFormProps = {
  filters: BrowseFilters;
  onChange: (range: Pick<BrowseFilters, "min" | "max">) => void;
};

/** A form for a custom price range. */
export function PriceRangeForm({ filters: { min, max }, onChange }: PriceRangeFormProps) {
  const { t } = useLang();
  const form = useRef<HTMLFormElement>(null);

  // Shows a range that was changed outside the form.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the range counts.
  useEffect(() => form.current?.reset(), [min, max]);

  function submit(event: FormEvent<HTMLFormElement>) {
    // Keeps the browser from sending the form itself and loading a new page.
    event.preventDefault();
    const typed = new FormData(event.currentTarget);
    // `priceRange` puts the limits in order: 900 and 500 arrive as a minimum of 500 and a maximum
    // of 900.
    onChange(priceRange(readAmount(typed.get("min")), readAmount(typed.get("max"))));
  }

  // `value` is only the default, so typing isn't overwritten by a render. The reset goes back to
  // this default, and `name` must match the key that `submit` reads.
  const field = (name: "min" | "max", value: number | null, placeholder: string, label: string) => (
    <TextField
      name={name}
      inputMode="numeric"
      autoComplete="off"
      aria-label={label}
      placeholder={placeholder}
      defaultValue={value ?? ""}
      className="min-w-0 flex-1 lg:[&_input]:h-9 lg:[&_input]:text-sm"
    />
  );

  return (
    <form ref={form} onSubmit={submit} className="mt-2 flex gap-2">
      {field("min", min, "৳ Min", t("Minimum price in Taka", "সর্বনিম্ন দাম (টাকা)"))}
      {field("max", max, "৳ Max", t("Maximum price in Taka", "সর্বোচ্চ দাম (টাকা)"))}
      <button type="submit" className={buttonClass("plain", "small")}>
        {t("Go", "দেখুন")}
      </button>
    </form>
  );
}
