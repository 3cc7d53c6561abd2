import { dhakaDayKey, endOfDhakaDay } from "../../../../lib/time";
import type { B2BTerms } from "../../../../quotation/business/terms";
import { DeskNumber } from "../../../../staff/kit/DeskNumber";
import { FormSelect, FormText, FormTextArea } from "../../../../staff/kit/FormText";

type FigureName = Exclude<
  keyof B2BTerms,
  "rateValidUntilMs" | "minBasis" | "paymentTerms" | "notes"
>;

type TermsFieldsProps = { terms: B2BTerms; onChange: (changes: Partial<B2BTerms>) => void };

export function TermsFields({ terms, onChange }: TermsFieldsProps) {
  const { rateValidUntilMs, minBasis, paymentTerms, notes } = terms;
  const figure = (name: FigureName, label: string, unit: string, hint?: string) => (
    <DeskNumber
      label={label}
      unit={unit}
      hint={hint}
      value={terms[name]}
      onChange={(value) => onChange({ [name]: value })}
    />
  );
  return (
    <div className="grid grid-cols-1 items-start gap-x-4 gap-y-3 sm:grid-cols-2">
      {figure("yenRate", "Yen → Taka rate", "৳ / ¥1")}
      <FormText
        type="date"
        label="Rate valid until"
        value={rateValidUntilMs ? dhakaDayKey(rateValidUntilMs) : ""}
        onChange={(day) => onChange({ rateValidUntilMs: day ? endOfDhakaDay(day) : null })}
      />
      {figure("handlingFeePct", "Handling fee", "%")}
      {figure("handlingFeeMinBdt", "Minimum handling per order", "৳", "0 = no minimum")}
      {figure("deliveryPerKgBdt", "Delivery Japan → Bangladesh", "৳ / kg")}
      <FormSelect
        label="Minimum order by"
        value={minBasis}
        options={[
          ["value", "Goods value (৳)"],
          ["weight", "Weight (kg)"],
        ]}
        onChange={(basis) => onChange({ minBasis: basis })}
      />
      {minBasis === "weight"
        ? figure("minOrderKg", "Minimum order weight", "kg", "0 = no minimum")
        : figure("minOrderBdt", "Minimum order value", "৳", "0 = no minimum")}
      {figure(
        "belowMinHandlingFeePct",
        "Below minimum: handling fee",
        "%",
        "Empty = same as normal",
      )}
      {figure(
        "belowMinDeliveryPerKgBdt",
        "Below minimum: delivery",
        "৳ / kg",
        "Empty = same as normal",
      )}
      <div className="sm:col-span-2">
        <FormText
          label="Payment terms"
          placeholder="e.g. 50% advance, rest before delivery"
          value={paymentTerms}
          onChange={(text) => onChange({ paymentTerms: text })}
        />
      </div>
      <div className="sm:col-span-2">
        <FormTextArea
          label="Private notes"
          rows={2}
          placeholder="Not sent to the customer"
          value={notes}
          onChange={(text) => onChange({ notes: text })}
        />
      </div>
    </div>
  );
}
