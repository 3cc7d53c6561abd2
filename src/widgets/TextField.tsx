import { Search } from "lucide-react";
import type { ComponentProps, ReactNode } from "react";
import { Field, type FieldProps, splitFieldProps, useBoxClass } from "./Field";

export type TextFieldProps = FieldProps &
  Omit<ComponentProps<"input">, keyof FieldProps | "id" | "value" | "onChange"> & {
    value?: string;
    onChange?: ((text: string) => void) | undefined;
    /** Shown inside the box, such as an icon or a unit. */
    before?: ReactNode;
    after?: ReactNode;
  };

/** A single-line text field. `type` makes it a field for dates, links or searches. */
export function TextField({ onChange, before, after, ...props }: TextFieldProps) {
  const box = useBoxClass();
  const [field, input] = splitFieldProps(props);
  const start = input.type === "search" ? <Search size={18} aria-hidden="true" /> : before;
  return (
    <Field {...field}>
      {(ties) => (
        <span className="relative block">
          {start && <InBox className="left-3">{start}</InBox>}
          <input
            type="text"
            {...ties}
            {...input}
            onChange={({ target }) => onChange?.(target.value)}
            style={{ paddingLeft: roomFor(start), paddingRight: roomFor(after) }}
            className={box}
          />
          {after && <InBox className="right-3">{after}</InBox>}
        </span>
      )}
    </Field>
  );
}

const roomFor = (part: ReactNode) =>
  typeof part === "string" ? `calc(${part.length}ch + 1.25rem)` : part ? "2.5rem" : undefined;

const InBox = ({ className, children }: { className: string; children: ReactNode }) => (
  <span
    className={`pointer-events-none absolute inset-y-0 flex items-center text-muted ${className}`}
  >
    {children}
  </span>
);
