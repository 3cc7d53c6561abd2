import { roundHalfUp } from "../../../lib/money";
import { PRICING_CATEGORY_LABELS } from "../../../pricing/categories";
import { clampQuantity } from "../../../proxy/request-draft";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { FigureInput } from "../../../staff/kit/FigureInput";
import { Field } from "../../../widgets/Field";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import type { TypedItem } from "./typed-item";

type ItemFieldsProps = {
  item: TypedItem;
  onChange: (changes: Partial<TypedItem>) => void;
  priceLabel: string;
};

export const ItemFields = ({
  item: { title, priceJpy, quantity, category },
  onChange,
  priceLabel,
}: ItemFieldsProps) => (
  <>
    <TextField
      label="Item name"
      maxLength={300}
      value={title}
      onChange={(text) => onChange({ title: text })}
    />
    <div className="grid grid-cols-[1fr_4.5rem] gap-3 sm:grid-cols-[1fr_4.5rem_1fr]">
      <Field label={priceLabel}>
        {(ties) => (
          <FigureInput
            {...ties}
            accept="decimal"
            value={priceJpy || null}
            onChange={(yen) => onChange({ priceJpy: roundHalfUp(yen ?? 0) })}
            className={INPUT_CLASS}
          />
        )}
      </Field>
      <Field label="Qty">
        {(ties) => (
          <FigureInput
            {...ties}
            accept="decimal"
            value={quantity}
            onChange={(units) => onChange({ quantity: clampQuantity(units) })}
            className={INPUT_CLASS}
          />
        )}
      </Field>
      <div className="max-sm:col-span-2">
        <Select
          label="Kind of item"
          value={category}
          onChange={(key) => onChange({ category: key })}
          options={Object.entries(PRICING_CATEGORY_LABELS)}
        />
      </div>
    </div>
  </>
);
