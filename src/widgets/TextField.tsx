import { Search } from "lucide-react";
import { type ComponentProps, type ReactNode, useState } from "react";
import { Field, type FieldProps, splitFieldProps, useBoxClass } from "./Field";

export type TextFieldProps = FieldProps &
  Omit<ComponentProps<"input">, keyof FieldProps | "value" | "onChange"> & {
    value?: string;
    onChange?: ((text: string) => void) | undefined;
    /** Removes invalid characters. Full-width letters and digits are already converted. */
    clean?: (typed: string) => string;
    /** Shown inside the box, such as an icon or a unit. */
    before?: ReactNode;
    after?: ReactNode;
    /** Shown beside the box, such as the form's button. Wraps below it when there is no room. */
    beside?: ReactNode;
  };

/** A single-line text field. `type` makes it a field for dates, links or searches. */
export function TextField({
  value,
  onChange,
  clean,
  before,
  after,
  beside,
  ...props
}: TextFieldProps) {
  const box = useBoxClass();
  const [field, input] = splitFieldProps(props);
  // Cleaning waits until an input method has finished composing: a Japanese keyboard continues
  // from its own text, so "３０" would become "330".
  const [composed, setComposed] = useState<string | null>(null);
  const take = (typed: string) => {
    setComposed(null);
    onChange?.(clean ? clean(typed.normalize("NFKC")) : typed);
  };
  const start = input.type === "search" ? <Search size={18} aria-hidden="true" /> : before;
  return (
    <Field {...field}>
      {(ties) => (
        <span className={beside ? "flex flex-wrap gap-2" : "block"}>
          <span className={`relative block ${beside ? "min-w-0 grow basis-32" : ""}`}>
            {start && <InBox className="left-3">{start}</InBox>}
            <input
              type="text"
              {...ties}
              {...input}
              value={composed ?? value}
              onChange={({ target, nativeEvent }) => {
                if (clean && (nativeEvent as InputEvent).isComposing) setComposed(target.value);
                else take(target.value);
              }}
              onCompositionEnd={clean && (({ currentTarget }) => take(currentTarget.value))}
              style={{ paddingLeft: roomFor(start), paddingRight: roomFor(after) }}
              className={box}
            />
            {after && <InBox className="right-3">{after}</InBox>}
          </span>
          {beside}
        </span>
      )}
    </Field>
  );
}

const roomFor = (part: ReactNode) =>
  typeof part === "string" ? `calc(${part.length}ch + 1.25rem)` : part ? "2.5rem" : undefined;

const InBox = ({ className, children }: { className: string; children: ReactNode }) => (
  <span
    className={`pointer-events-none absolute inset-y-0 flex items-center text-muted [&_button]:pointer-events-auto ${className}`}
  >
    {children}
  </span>
);
