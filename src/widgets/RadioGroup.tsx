/*
 * Draws one set of radio buttons in one of four looks, from boxes to pills to a plain list. The
 * look comes from the props or else from the context, and picks a set of classes; the markup stays
 * the same for all four. The parent holds the chosen value, and the remaining props go to the
 * field wrapper around the group.
 */
import { type ReactNode, use, useId } from "react";
import { FieldGroup, type FieldProps } from "./Field";
import { LookContext } from "./look";
import { listOf, type Options } from "./options";

type RadioGroupProps<Value extends string | number> = FieldProps & {
  /** Required when there is no visible label. */
  "aria-label"?: string;
  options: Options<Value, ReactNode>;
  /**
   * Compared strictly with the options, so the string "1" doesn't select the number 1. Null leaves
   * all buttons unchecked.
   */
  value: string | number | null;
  /**
   * `NoInfer` makes TypeScript take `Value` from the options alone, so a callback can't widen it.
   */
  onChange: (value: NoInfer<Value>) => void;
  isDisabled?: (value: NoInfer<Value>) => boolean;
  /** Shows the choices as a vertical list without boxes, for long names. */
  isList?: boolean;
  /** For the console's black background. */
  onDark?: boolean;
};

const CIRCLE = "size-5 shrink-0 accent-action";

/**
 * Pills that don't fit are reached by scrolling sideways, without a visible scrollbar.
 */
const PILLS = "inline-flex max-w-full overflow-x-auto rounded-full p-1 [scrollbar-width:none]";
const PILL =
  "relative flex min-h-8 shrink-0 cursor-pointer items-center rounded-full px-2 font-semibold text-xs has-focus-visible:outline-2 has-focus-visible:outline-focus sm:px-3 pointer-coarse:min-h-11";
/**
 * The real input lies transparent over the whole pill, so clicks, keyboard and screen readers
 * still work. It needs the pill's `relative` as its frame.
 */
const HIDDEN = "absolute inset-0 cursor-pointer opacity-0";

/**
 * The context's value is used as a key here, so each look it can hold needs an entry.
 */
const LOOKS = {
  site: {
    row: "flex flex-wrap gap-2",
    choice:
      "flex min-h-11 grow cursor-pointer items-center gap-3 rounded-card border px-3 py-2 text-sm",
    chosen: "border-action ring-1 ring-action",
    other: "border-line-strong hover:bg-alt",
    circle: CIRCLE,
  },
  /** A row of pill-shaped buttons. */
  staff: {
    row: `${PILLS} bg-[#F3F4F6]`,
    choice: PILL,
    chosen: "bg-console text-white",
    other: "text-console-text hover:text-console-heading",
    circle: HIDDEN,
  },
  dark: {
    row: `${PILLS} bg-white/8`,
    choice: PILL,
    chosen: "bg-white text-console",
    other: "text-white/75 hover:text-white",
    circle: HIDDEN,
  },
  list: {
    row: "",
    choice: "flex min-h-11 cursor-pointer items-center gap-2.5 text-sm lg:min-h-8",
    chosen: "",
    other: "",
    circle: CIRCLE,
  },
};

/** Radio buttons for a few choices. */
export function RadioGroup<Value extends string | number>({
  "aria-label": name,
  options,
  value: chosen,
  onChange,
  isDisabled,
  isList,
  onDark,
  ...field
}: RadioGroupProps<Value>) {
  const group = useId();
  const usual = use(LookContext);
  // `isList` wins over `onDark`, and both win over the context.
  const look = LOOKS[isList ? "list" : onDark ? "dark" : usual];
  return (
    <FieldGroup {...field} role="radiogroup" aria-label={name}>
      <div className={look.row}>
        {listOf(options).map(([value, text, note]) => (
          <label
            key={value}
            className={`${look.choice} ${value === chosen ? look.chosen : look.other}`}
          >
            <input
              type="radio"
              name={group}
              checked={value === chosen}
              disabled={isDisabled?.(value)}
              onChange={() => onChange(value)}
              className={look.circle}
            />
            <span className="min-w-0">
              {note ? <b className="block font-semibold">{text}</b> : text}
              {note && <span className="text-muted">{note}</span>}
            </span>
          </label>
        ))}
      </div>
    </FieldGroup>
  );
}
