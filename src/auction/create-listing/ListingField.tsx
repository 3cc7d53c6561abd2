/*
 * Provides the text, price and choice controls of the listing form on top of one shared labelled
 * field. `ListingField` finds the error by the field's name and passes `ties`, the props from
 * `FormField`, to a render function that spreads them onto the real control. Values are read from
 * the `form` object and changes go back to it, so the controls hold no state.
 */
import type { ComponentProps, ReactNode } from "react";
import { fieldClass } from "../../widgets/Field";
import { FormField } from "../../widgets/FormField";
import type { ListingFormValues } from "./listing-form";
import type { ListingForm, ListingTextName } from "./use-listing-form";

/**
 * `Name` ties a control to the keys it can handle: the text controls narrow it to
 * `ListingTextName`, so a field of another kind fails to compile.
 */
type FieldProps<Name extends keyof ListingFormValues> = {
  form: ListingForm;
  name: Name;
  label: string;
  optional?: boolean;
  hint?: ReactNode;
  /** Stands at the other end of the label's line. */
  aside?: ReactNode;
};

export const RequiredBadge = () => (
  <span className="ml-1 rounded-full bg-auction-tint px-2 py-0.5 font-semibold text-auction-ink text-xs">
    Required
  </span>
);

/** A control of the listing, with what the last check found wrong with it. */
const ListingField = <Name extends keyof ListingFormValues>({
  form,
  ...field
}: FieldProps<Name> & Pick<ComponentProps<typeof FormField>, "children">) => (
  <FormField {...field} badge={<RequiredBadge />} error={form.errors[field.name]} />
);

type TextProps = FieldProps<ListingTextName> & {
  placeholder?: string;
  maxLength?: number;
  /** Of a field for longer texts. */
  rows?: number;
};

export const ListingText = ({ placeholder, maxLength, rows, ...field }: TextProps) => (
  <ListingField {...field}>
    {(ties) => {
      // Spread order matters: on a shared prop name the bound form props replace the `ties`, and
      // the placeholder and length limit come last.
      const input = { ...ties, ...field.form.bind(field.name), placeholder, maxLength };
      // Without `rows`, or with 0, the field is a single-line input.
      return rows ? (
        <textarea {...input} rows={rows} className={`${fieldClass} h-auto! py-2`} />
      ) : (
        <input type="text" {...input} className={fieldClass} />
      );
    }}
  </ListingField>
);

/** "৳" and a price, as it is typed. */
export const ListingPrice = ({ placeholder, ...field }: TextProps) => (
  <ListingField {...field}>
    {(ties) => (
      <span className="relative block">
        <span aria-hidden="true" className="absolute inset-y-0 left-3 flex items-center text-muted">
          ৳
        </span>
        <input
          type="text"
          inputMode="numeric"
          {...ties}
          {...field.form.bind(field.name)}
          placeholder={placeholder}
          className={`${fieldClass} pl-8! tabular-nums`}
        />
      </span>
    )}
  </ListingField>
);

/**
 * The value may be a number, although the browser reports the chosen option as a string.
 */
type Choice = readonly [value: string | number, label: string];

/**
 * `autoRelistTimes` can join the text fields here because the control stores the choice's own
 * value, not the string from the browser.
 */
type ChoiceProps = FieldProps<"autoRelistTimes" | ListingTextName> & {
  /** Stands there while nothing is chosen. */
  none?: string;
  choices: readonly Choice[];
};

export const ListingChoice = ({ none, choices, ...field }: ChoiceProps) => (
  <ListingField {...field}>
    {(ties) => (
      <select
        {...ties}
        value={field.form.values[field.name]}
        onChange={({ target }) => {
          // Compares as strings and then takes the value from the list, so picking "2" from a
          // choice `[2, "Twice"]` stores the number 2.
          const chosen = choices.find(([value]) => String(value) === target.value);
          // The empty `none` option normally matches no choice, and an empty string is stored for
          // it.
          field.form.change({ [field.name]: chosen?.[0] ?? "" });
        }}
        className={fieldClass}
      >
        {none !== undefined && <option value="">{none}</option>}
        <Options of={choices} />
      </select>
    )}
  </ListingField>
);

/**
 * The value also serves as the React key, so it must be unique within a list.
 */
export const Options = ({ of }: { of: readonly Choice[] }) =>
  of.map(([value, label]) => (
    <option key={value} value={value}>
      {label}
    </option>
  ));

/** The same name as its own label. */
export const namedChoices = (names: readonly string[]): Choice[] =>
  names.map((name) => [name, name]);
