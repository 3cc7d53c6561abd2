import type { ComponentProps } from "react";
import { digitsAndPoints } from "../../../lib/numbers";
import { CleanInput } from "../../../widgets/CleanInput";

/** Narrow for the twelve columns of a wide window, larger for touch on small screens. */
export const LINE_INPUT_CLASS =
  "h-11 w-full min-w-0 rounded-[7px] border border-line bg-white px-2.5 text-base text-console-heading placeholder:text-console-muted xl:h-8 xl:px-1.5 xl:text-xs";

/** The same for the fields of a line. */
export const LINE_FIELD = "min-w-0 xl:[&_input]:h-8 xl:[&_input]:px-1.5 xl:[&_input]:text-xs";

type LineFigureProps = Omit<ComponentProps<"input">, "onChange" | "type"> & {
  label: string;
  value: string;
  onChange: (text: string) => void;
  isWhole?: boolean;
};

/** A number of a line, kept as typed. */
export const LineFigure = ({ label, isWhole = false, ...input }: LineFigureProps) => (
  <CleanInput
    {...input}
    aria-label={label}
    inputMode={isWhole ? "numeric" : "decimal"}
    clean={digitsAndPoints}
    className={`${LINE_INPUT_CLASS} tabular-nums`}
  />
);
