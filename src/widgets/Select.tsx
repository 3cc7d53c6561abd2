/*
 * A native drop-down list inside a labelled field, with its own arrow in place of the browser's.
 * The props are split between the field and the `select` element. A choice is reported as the
 * option's own value, so numbers stay numbers.
 */
import { ChevronDown } from "lucide-react";
import type { ComponentProps } from "react";
import { Field, type FieldProps, splitFieldProps, useBoxClass } from "./Field";
import { listOf, type Options } from "./options";

type SelectProps<Value extends string | number> = FieldProps &
  Omit<ComponentProps<"select">, keyof FieldProps | "value" | "onChange"> & {
    /** May be a stored value that isn't among the options. */
    value?: string | number;
    options: Options<Value>;
    /**
     * The value is typed by the options alone, not by this callback.
     */
    onChange?: (value: NoInfer<Value>) => void;
  };

/** A drop-down list. */
export function Select<Value extends string | number>({
  options,
  onChange,
  ...props
}: SelectProps<Value>) {
  const box = useBoxClass();
  const [field, select] = splitFieldProps(props);
  const list = listOf(options);
  return (
    <Field {...field}>
      {(ties) => (
        <span className="relative block">
          <select
            {...ties}
            {...select}
            onChange={({ target }) => {
              // The DOM would return the value as a string. The position finds the original: for
              // the values 10 and 20, picking the second gives index 1 and so the number 20. This
              // works because the options are drawn from the same list in the same order.
              const chosen = list[target.selectedIndex];
              if (chosen) onChange?.(chosen[0]);
            }}
            className={`${box} appearance-none truncate pr-9`}
          >
            {list.map(([value, name]) => (
              <option key={value} value={value}>
                {name}
              </option>
            ))}
          </select>
          <ChevronDown
            size={16}
            aria-hidden="true"
            className="pointer-events-none absolute inset-y-0 right-3 my-auto text-muted"
          />
        </span>
      )}
    </Field>
  );
}
