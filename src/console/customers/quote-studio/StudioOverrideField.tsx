/*
 * Shows a labelled figure that staff can type over, with the calculated amount as its placeholder
 * and a mark once something is typed.
 */
import { type ComponentProps, useId } from "react";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { FigureInput } from "../../../staff/kit/FigureInput";

type StudioOverrideFieldProps = Pick<
  ComponentProps<typeof FigureInput>,
  "value" | "onChange" | "accept" | "disabled"
> & {
  label: string;
  /** The amount that holds while nothing is typed. */
  hint: string;
};

export function StudioOverrideField({ label, hint, ...figure }: StudioOverrideFieldProps) {
  // Ties the label to the input. The card repeats for each item, so a fixed id would occur several
  // times on the page.
  const id = useId();
  // A typed 0 is manual as well; only null means that the hint holds.
  const isManual = figure.value !== null;
  return (
    <div>
      <div className="mb-1 flex items-center justify-between gap-1 text-xs">
        <label htmlFor={id} className="whitespace-nowrap font-semibold">
          {label}
        </label>
        {isManual && <span className="wrap-normal font-semibold text-[#92400E]">manual</span>}
      </div>
      <FigureInput
        id={id}
        {...figure}
        placeholder={hint}
        className={`${INPUT_CLASS} tabular-nums ${isManual ? "border-[#F59E0B]! bg-[#FFFBEB]!" : ""}`}
      />
    </div>
  );
}
