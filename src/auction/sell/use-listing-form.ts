import { useState } from "react";
import type { ListingErrors } from "./listing-checks";
import { changeListing, type ListingFormValues } from "./listing-form";

type Changes = Partial<ListingFormValues>;

type TextName = {
  [Name in keyof ListingFormValues]: ListingFormValues[Name] extends string ? Name : never;
}[keyof ListingFormValues];

/** The listing that is filled in, with what the last check found. */
export function useListingForm(initial: ListingFormValues) {
  const [values, setValues] = useState(initial);
  const [errors, setErrors] = useState<ListingErrors>({});
  /** What depends on the present values, after something slow, comes as a function of them. */
  const change = (changes: Changes | ((current: ListingFormValues) => Changes)) =>
    setValues((current) =>
      changeListing(current, typeof changes === "function" ? changes(current) : changes),
    );
  return {
    values,
    errors,
    setErrors,
    change,
    bind: (name: TextName) => ({
      value: values[name],
      onChange: ({ target }: { target: { value: string } }) => change({ [name]: target.value }),
    }),
  };
}

export type ListingForm = ReturnType<typeof useListingForm>;
export type ListingTextName = TextName;
