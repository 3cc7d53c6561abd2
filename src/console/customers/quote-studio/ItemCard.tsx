import { Trash2 } from "lucide-react";
import { roundHalfUp } from "../../../lib/money";
import { PRICING_CATEGORY_LABELS } from "../../../pricing/categories";
import { clampQuantity } from "../../../proxy/request-draft";
import type { StudioLine } from "../../../quotation/studio-pricing";
import type { StudioItem } from "../../../quotation/studio-quote";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { FigureInput } from "../../../staff/kit/FigureInput";
import { FormSelect, FormText } from "../../../staff/kit/FormText";
import { Field } from "../../../widgets/Field";
import { LineOverrides } from "./LineOverrides";
import { ReadLink } from "./ReadLink";

type ItemCardProps = {
  /** Its place in the list, from 0. */
  at: number;
  item: StudioItem;
  line: StudioLine | null;
  onChange: (changes: Partial<StudioItem>) => void;
  /** Missing for the only item. */
  onRemove: (() => void) | undefined;
};

export function ItemCard({ at, item, line, onChange, onRemove }: ItemCardProps) {
  const { title, priceJpy, quantity, category, notes, overrides } = item;
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <div className="flex min-h-9 items-center justify-between gap-3">
        <h2 className="text-base text-console-heading">Item {at + 1}</h2>
        {onRemove && (
          <button
            type="button"
            aria-label={`Remove item ${at + 1}`}
            onClick={onRemove}
            className="flex size-9 items-center justify-center rounded-[9px] text-console-muted hover:bg-alt hover:text-console-heading pointer-coarse:size-11"
          >
            <Trash2 size={17} aria-hidden="true" />
          </button>
        )}
      </div>
      <ReadLink item={item} onChange={onChange} />
      <FormText
        label="Item name"
        maxLength={300}
        value={title}
        onChange={(text) => onChange({ title: text })}
      />
      <div className="grid grid-cols-[1fr_4.5rem] gap-3 sm:grid-cols-[1fr_4.5rem_1fr]">
        <Field label="Price (¥ each)">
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
          <FormSelect
            label="Kind of item"
            value={category}
            onChange={(key) => onChange({ category: key })}
            options={Object.entries(PRICING_CATEGORY_LABELS)}
          />
        </div>
      </div>
      {line ? (
        <LineOverrides
          line={line}
          overrides={overrides}
          onChange={(typed) => onChange({ overrides: typed })}
        />
      ) : (
        <p className="rounded-[9px] bg-alt px-3 py-2 text-console-muted">
          Add the yen price to see the Taka price.
        </p>
      )}
      <FormText
        label="Note (size, colour… — shown to the customer)"
        maxLength={1_000}
        value={notes}
        onChange={(text) => onChange({ notes: text })}
      />
    </AdminCard>
  );
}
