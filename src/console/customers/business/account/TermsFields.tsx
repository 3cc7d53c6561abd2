/*
 * Draws the fields for the prices and conditions agreed with an account. It keeps no state: the
 * terms come in, and each field reports just its own change, which the parent merges into the
 * rest. The labels are kept in one table that serves both the fields and the notice about a
 * colleague's changes, so a term has the same name in both.
 */
import { asNumber } from "../../../../lib/records";
import { dhakaDayKey, endOfDhakaDay } from "../../../../lib/time";
import type { B2BTerms } from "../../../../quotation/business/terms";
import { NumberField } from "../../../../widgets/NumberField";
import { Select } from "../../../../widgets/Select";
import { TextArea } from "../../../../widgets/TextArea";
import { TextField } from "../../../../widgets/TextField";

/** Labels of the fields. */
const TERM_LABELS: Record<keyof B2BTerms, string> = {
  yenRate: "Yen → Taka rate",
  rateValidUntilMs: "Rate valid until",
  handlingFeePct: "Handling fee",
  handlingFeeMinBdt: "Minimum handling per order",
  deliveryPerKgBdt: "Delivery Japan → Bangladesh",
  minBasis: "Minimum order by",
  minOrderKg: "Minimum order weight",
  minOrderBdt: "Minimum order value",
  belowMinHandlingFeePct: "Below minimum: handling fee",
  belowMinDeliveryPerKgBdt: "Below minimum: delivery",
  paymentTerms: "Payment terms",
  notes: "Private notes",
};

/** The labels in the form that `ChangedByColleague` needs. */
export const TERM_NAMES = {
  ...Object.fromEntries(
    Object.entries(TERM_LABELS).map(([name, label]) => [`terms.${name}`, label]),
  ),
  "terms.rateValidUntilMs": [
    TERM_LABELS.rateValidUntilMs,
    (value: unknown) => (value ? dhakaDayKey(asNumber(value)) : "no end"),
  ] as const,
};

/**
 * The terms that are plain numbers. The excluded ones hold a date, a choice or text and have
 * fields of their own below.
 */
type FigureName = Exclude<
  keyof B2BTerms,
  "rateValidUntilMs" | "minBasis" | "paymentTerms" | "notes"
>;

type TermsFieldsProps = { terms: B2BTerms; onChange: (changes: Partial<B2BTerms>) => void };

/**
 * onChange must be given to a parent that merges, because it gets a partial object: a new rate
 * arrives as yenRate alone.
 */
export function TermsFields({ terms, onChange }: TermsFieldsProps) {
  // The date field turns the chosen day into the last moment of that day in Dhaka, so the rate
  // still holds on the day itself. An emptied field stores null, which means no end. The basis
  // decides which minimum field is visible; switching it leaves the other figure in the terms, so
  // it is there again after switching back.
  const { rateValidUntilMs, minBasis, paymentTerms, notes } = terms;
  // An emptied field stores 0, not null. The hints depend on this: 0 stands for no minimum, and
  // for the below-minimum prices it means the normal ones apply.
  const figure = (name: FigureName, unit: string, hint?: string) => (
    <NumberField
      decimals
      empty={0}
      label={TERM_LABELS[name]}
      unit={unit}
      hint={hint}
      value={terms[name]}
      onChange={(value) => onChange({ [name]: value })}
    />
  );
  return (
    <div className="grid grid-cols-1 items-start gap-x-4 gap-y-3 sm:grid-cols-2">
      {figure("yenRate", "৳ / ¥1")}
      <TextField
        type="date"
        label={TERM_LABELS.rateValidUntilMs}
        value={rateValidUntilMs ? dhakaDayKey(rateValidUntilMs) : ""}
        onChange={(day) => onChange({ rateValidUntilMs: day ? endOfDhakaDay(day) : null })}
      />
      {figure("handlingFeePct", "%")}
      {figure("handlingFeeMinBdt", "৳", "0 = no minimum")}
      {figure("deliveryPerKgBdt", "৳ / kg")}
      <Select
        label={TERM_LABELS.minBasis}
        value={minBasis}
        options={[
          ["value", "Goods value (৳)"],
          ["weight", "Weight (kg)"],
        ]}
        onChange={(basis) => onChange({ minBasis: basis })}
      />
      {minBasis === "weight"
        ? figure("minOrderKg", "kg", "0 = no minimum")
        : figure("minOrderBdt", "৳", "0 = no minimum")}
      {figure("belowMinHandlingFeePct", "%", "Empty = same as normal")}
      {figure("belowMinDeliveryPerKgBdt", "৳ / kg", "Empty = same as normal")}
      <div className="sm:col-span-2">
        <TextField
          label={TERM_LABELS.paymentTerms}
          placeholder="e.g. 50% advance, rest before delivery"
          value={paymentTerms}
          onChange={(text) => onChange({ paymentTerms: text })}
        />
      </div>
      <div className="sm:col-span-2">
        <TextArea
          label={TERM_LABELS.notes}
          rows={2}
          placeholder="Not sent to the customer"
          value={notes}
          onChange={(text) => onChange({ notes: text })}
        />
      </div>
    </div>
  );
}
