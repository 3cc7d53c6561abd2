/*
 * Edits the discount on an item and its comparison price, without state of its own. Each input
 * sends just its own field to the parent, and the chosen kind of discount decides which inputs are
 * open and how the value is labelled.
 */
import { numberText } from "../../../lib/numbers";
import { MAX_PERCENT } from "../../../picks/pick-discount";
import { AmountField } from "../../../widgets/AmountField";
import { Checkbox } from "../../../widgets/Checkbox";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { type DailyItemForm, takaOf, toPositiveNumber } from "./daily-item-form";

type DiscountFieldsProps = {
  form: DailyItemForm;
  onChange: (changes: Partial<DailyItemForm>) => void;
};

/**
 * The kind decides how the same number is read: 10 means 10 % with "pct" and 10 taka with "bdt".
 */
const KINDS = [
  ["none", "No discount"],
  ["pct", "% off"],
  ["bdt", "৳ off"],
] as const;

/** Zemora's discount, and the usual price in Bangladesh. */
export function DiscountFields({ form, onChange }: DiscountFieldsProps) {
  // bdShow can only be changed while bdMarket comes to more than 0 taka.
  const { discountType, discountValue, discountEnds, bdMarket, bdShow } = form;
  const isPercent = discountType === "pct";
  // Closes the value and the end date but doesn't empty them, so they're still there when a kind
  // is chosen again.
  const isOff = discountType === "none";
  // Applies to percentages only: 300 is fine as taka. The limit itself is allowed, and going above
  // it shows a hint without changing the value.
  const isTooMuch = isPercent && toPositiveNumber(discountValue) > MAX_PERCENT;
  return (
    <div className="grid grid-cols-1 items-start gap-3 sm:grid-cols-2 lg:grid-cols-4">
      <Select
        label="Zemora discount"
        value={discountType}
        onChange={(kind) => onChange({ discountType: kind })}
        options={KINDS}
      />
      <TextField
        inputMode="decimal"
        clean={numberText}
        label={isPercent ? "Percent (max 50)" : "Taka off"}
        placeholder={isPercent ? "10" : "300"}
        disabled={isOff}
        value={discountValue}
        onChange={(value) => onChange({ discountValue: value })}
        hint={isTooMuch && "Above 50 % there is no discount."}
      />
      <TextField
        label="Discount ends (optional)"
        type="date"
        disabled={isOff}
        value={discountEnds}
        onChange={(day) => onChange({ discountEnds: day })}
      />
      <div>
        <AmountField
          label="Price in BD shops (৳, optional)"
          placeholder="e.g. 4500"
          value={bdMarket}
          onChange={(price) => onChange({ bdMarket: price })}
        />
        <Checkbox
          checked={bdShow}
          disabled={takaOf(bdMarket) === 0}
          onChange={(bdShow) => onChange({ bdShow })}
        >
          Show “you save” to customers
        </Checkbox>
      </div>
    </div>
  );
}
