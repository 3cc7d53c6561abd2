import type { ComponentProps } from "react";
import { latinDigits } from "../../../lib/numbers";
import { ONLY_WHOLE_TAKA } from "../../../order/payments";
import { FormFigure } from "../../../staff/kit/FormText";

/** Keeps the decimal point while the amount is typed: "0.5" must not become "05". */
export const takaText = (typed: string): string =>
  latinDigits(typed)
    .replace(/[^\d.]/g, "")
    .slice(0, 9);

const isWhole = (typed: string): boolean => Number.isInteger(Number(typed));

/** 0 for an empty field or a fraction. */
export const typedTaka = (typed: string): number => (isWhole(typed) ? Number(typed) : 0);

export const FractionQuestion = ({ typed }: { typed: string }) =>
  !isWhole(typed) && (
    <p role="status" className="text-live text-sm">
      {ONLY_WHOLE_TAKA}
    </p>
  );

type TakaFieldProps = Pick<
  ComponentProps<typeof FormFigure>,
  "label" | "placeholder" | "value" | "onChange"
>;

/** A field for whole Taka. */
export const TakaField = (field: TakaFieldProps) => (
  <>
    <FormFigure inputMode="numeric" {...field} clean={takaText} />
    <FractionQuestion typed={field.value} />
  </>
);
