/*
 * Renders a tick box inside its label, with the hint and error below it. `splitFieldProps`
 * separates what the wrapper and `Notes` need from what goes to the input, and one generated id
 * connects the input with its notes.
 */
import { type ComponentProps, type ReactNode, useId } from "react";
import { ariaProps, type FieldProps, Notes, splitFieldProps } from "./Field";

type CheckboxProps = Pick<FieldProps, "hint" | "error" | "className"> &
  Omit<ComponentProps<"input">, "id" | "className" | "type" | "onChange" | "children"> & {
    /**
     * Gets the new state instead of the event.
     */
    onChange?: (isTicked: boolean) => void;
    /** The label, which is part of the touch target. Without one, set `aria-label`. */
    children?: ReactNode;
  };

export function Checkbox({ onChange, children, ...props }: CheckboxProps) {
  const id = useId();
  // `field` has an `id` key that is undefined here, so `Notes` takes the generated id after the
  // spread; otherwise `aria-describedby` would point to nothing.
  const [field, input] = splitFieldProps(props);
  return (
    <div className={field.className}>
      <label
        className={`flex min-h-11 text-sm ${children ? "items-start gap-3 py-3" : "w-11 items-center justify-center"}`}
      >
        <input
          {...ariaProps(id, field)}
          {...input}
          type="checkbox"
          onChange={({ target }) => onChange?.(target.checked)}
          className="size-5 shrink-0 accent-action"
        />
        {children && <span className="min-w-0">{children}</span>}
      </label>
      <div className={field.hint || field.error ? "-mt-3 pl-8" : ""}>
        <Notes {...field} id={id} />
      </div>
    </div>
  );
}
