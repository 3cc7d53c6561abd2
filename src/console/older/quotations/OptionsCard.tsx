/*
 * Edits what applies to the quotation as a whole: delivery, rate, discount, validity and notes.
 * Each field reads its value from the builder's form and sends back just the parts it changes.
 * Amounts stay text while they are edited, so a half-typed number isn't altered.
 */
import { formatTaka } from "../../../lib/money";
import { numberText } from "../../../lib/numbers";
import { BD_DELIVERY_METHODS } from "../../../older/pricing/shipping-costs";
import type { DeliveryMethod } from "../../../older/quotation/quotation";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AmountField } from "../../../widgets/AmountField";
import { Select } from "../../../widgets/Select";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import type { QuotationBuilderState } from "./use-quotation-builder";

/**
 * Pairs of value and label for the select, built once when the module loads. `Object.entries`
 * widens the keys to string, so the cast restores their type.
 */
const METHODS = Object.entries(BD_DELIVERY_METHODS).map(
  ([key, { label, cost }]) => [key as DeliveryMethod, `${label.en} (${formatTaka(cost)})`] as const,
);

export function OptionsCard({ builder }: { builder: QuotationBuilderState }) {
  // Choosing a delivery method also writes its cost into the fee field and replaces a fee typed
  // before, so a special fee has to be entered after the method. `today` is shown as long as the
  // form has no rate of its own. An emptied rate field holds an empty text, not null, and
  // therefore stays empty instead of jumping back to today's rate.
  const { form, change, today } = builder;
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4 sm:grid-cols-2">
      <h2 className="col-span-full text-base text-console-heading">Options</h2>
      <Select
        label="Delivery Method"
        value={form.deliveryMethod}
        options={METHODS}
        onChange={(deliveryMethod) =>
          change({ deliveryMethod, deliveryFee: String(BD_DELIVERY_METHODS[deliveryMethod].cost) })
        }
      />
      <TextField
        inputMode="decimal"
        clean={numberText}
        label="Delivery / Other Cost (BDT)"
        placeholder="0"
        value={form.deliveryFee}
        onChange={(deliveryFee) => change({ deliveryFee })}
      />
      <TextField
        inputMode="decimal"
        clean={numberText}
        label="Exchange Rate (1 JPY = X BDT)"
        value={form.rate ?? String(today)}
        onChange={(rate) => change({ rate })}
      />
      <AmountField
        label="Discount / Adjustment (BDT)"
        placeholder="0"
        hint="Positive discounts the total · negative adds an extra charge."
        value={form.discount}
        currency="signed taka"
        onChange={(discount) => change({ discount })}
      />
      <TextField
        label="Quote Validity"
        value={form.validity}
        onChange={(validity) => change({ validity })}
      />
      <TextArea
        label="Notes to Customer (optional)"
        placeholder="Any special notes for this quote..."
        rows={2}
        value={form.notes}
        onChange={(notes) => change({ notes })}
      />
    </AdminCard>
  );
}
