import type { Refusal } from "../../../lib/result";
import type { DailyItem } from "../../../picks/daily-item";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Button } from "../../../staff/kit/Button";
import { FormFigure } from "../../../staff/kit/FormText";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { saveDailyItemEdit } from "./change-daily-items";
import { DailyItemImageManager } from "./DailyItemImageManager";
import { DeliveryFields } from "./DeliveryFields";
import { DiscountFields } from "./DiscountFields";
import { CATEGORY_OPTIONS, CONDITION_OPTIONS, formPickOffer, type Prices } from "./daily-item-form";
import { type FormChange, type ItemDraft, itemFormOf } from "./item-draft";
import { PickOfferPreview } from "./PickOfferPreview";

type DailyItemEditorProps = {
  /** As currently listed. */
  item: DailyItem;
  draft: ItemDraft;
  prices: Prices;
  onChange: (change: FormChange) => void;
  onClose: () => void;
  onRefusal: (refusal: Refusal | null) => void;
};

/** The edit form, shown in place of the item's row. */
export function DailyItemEditor({
  item,
  draft,
  prices,
  onChange,
  onClose,
  onRefusal,
}: DailyItemEditorProps) {
  const form = itemFormOf(draft, item);

  async function save() {
    const saved = await saveDailyItemEdit(item, form, prices);
    onRefusal(saved.ok ? null : saved);
    if (saved.ok) onClose();
  }

  return (
    <div className="grid grid-cols-1 gap-4">
      <div className="grid grid-cols-1 items-start gap-3 sm:grid-cols-2 lg:grid-cols-[minmax(0,2fr)_minmax(0,2fr)_minmax(0,1fr)_8rem_8rem]">
        <TextField
          label="Link"
          placeholder="Link"
          value={form.link}
          onChange={(link) => onChange({ link })}
        />
        <TextField
          label="Name"
          placeholder="Name"
          value={form.name}
          onChange={(name) => onChange({ name })}
        />
        <Select
          label="Category"
          value={form.category}
          onChange={(category) => onChange({ category })}
          options={CATEGORY_OPTIONS}
        />
        <Select
          label="Condition"
          value={form.condition}
          onChange={(condition) => onChange({ condition })}
          options={CONDITION_OPTIONS}
        />
        <FormFigure
          label="Price ¥"
          placeholder="Price ¥"
          value={form.priceJPY}
          onChange={(priceJPY) => onChange({ priceJPY })}
        />
      </div>
      <DiscountFields form={form} onChange={onChange} />
      <DeliveryFields form={form} pricing={prices.pricing} onChange={onChange} />
      <PickOfferPreview offer={formPickOffer(form, prices)} />
      <DailyItemImageManager
        itemId={item.id}
        link={form.link}
        photos={form}
        onChange={onChange}
        compact
      />
      <div className="flex gap-2">
        <ActionButton primary busyText="Saving…" onClick={save}>
          Save
        </ActionButton>
        <Button onClick={onClose}>Cancel</Button>
      </div>
    </div>
  );
}
