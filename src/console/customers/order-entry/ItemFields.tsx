/*
 * Edits the name, yen price, quantity and category of one item. It holds no state: each input
 * reports only the key it changed, and the parent merges that into the item.
 */
import { roundHalfUp } from "../../../lib/money";
import { PRICING_CATEGORY_LABELS } from "../../../pricing/categories";
import { clampQuantity } from "../../../proxy/request-draft";
import { NumberField } from "../../../widgets/NumberField";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import type { TypedItem } from "./typed-item";

type ItemFieldsProps = {
  item: TypedItem;
  onChange: (changes: Partial<TypedItem>) => void;
  priceLabel: string;
};

/**
 * A price of 0 stands for no price: it is shown as an empty field, and clearing the field stores 0
 * again. The price is rounded and the quantity clamped before they reach the parent, so the inputs
 * show the corrected numbers, not the raw typing.
 */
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
      <NumberField
        label={priceLabel}
        decimals
        value={priceJpy || null}
        onChange={(yen) => onChange({ priceJpy: roundHalfUp(yen ?? 0) })}
      />
      <NumberField
        label="Qty"
        decimals
        value={quantity}
        onChange={(units) => onChange({ quantity: clampQuantity(units) })}
      />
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
