/*
 * Edits a listed item in place of its row. The record form holds the typed values in the shape in
 * which they are saved, while the fields work on the flatter form shape, so each change is
 * converted there and back. Saving sends the edit to the item and closes the editor only on
 * success; a refusal goes to the parent and leaves the editor open. Changes that colleagues make
 * to the same item are shown by field name above the buttons.
 */
import { useRecordForm } from "../../../base/use-record-form";
import { asList, asRecord } from "../../../lib/records";
import type { Refusal } from "../../../lib/result";
import { counted } from "../../../lib/words";
import type { DailyItem } from "../../../picks/daily-item";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Button } from "../../../staff/kit/Button";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { AmountField } from "../../../widgets/AmountField";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { saveDailyItemEdit } from "./change-daily-items";
import { DailyItemImageManager } from "./DailyItemImageManager";
import { DeliveryFields } from "./DeliveryFields";
import { DiscountFields } from "./DiscountFields";
import {
  CATEGORY_OPTIONS,
  CONDITION_OPTIONS,
  dailyItemToForm,
  formPickOffer,
  fromItemEdit,
  type Prices,
  toItemEdit,
} from "./daily-item-form";
import { changesOf, type FormChange } from "./item-draft";
import { PickOfferPreview } from "./PickOfferPreview";

/**
 * Photos are held as a list with one record that contains the images, so a record with three
 * images counts as three. A number tells staff more than a row of addresses.
 */
const countPhotos = (value: unknown): string =>
  counted(asList(asRecord(asList(value)[0]).images).length, "photo");

/**
 * The keys are those of the saved shape, which is why there is one entry for photos and none for
 * images or their paths. An entry with a function pairs the name with the way to put its value
 * into words; a new field needs its name here.
 */
const NAMES = {
  link: "Link",
  name: "Name",
  priceJPY: "Price ¥",
  weightKg: "Weight (kg)",
  lengthCm: "Length (cm)",
  widthCm: "Width (cm)",
  heightCm: "Height (cm)",
  junk: "For parts",
  withBox: "With box",
  teamDelivery: "Delivery ৳",
  domesticJpy: "Shipping in Japan ¥",
  customs: "Customs",
  category: "Category",
  condition: "Condition",
  photos: ["Photos", countPhotos],
  discountType: "Kind of discount",
  discountValue: "Discount",
  discountEnds: "Last day of the discount",
  bdMarket: "Price in Bangladesh ৳",
  bdShow: "Show the price in Bangladesh",
} as const;

type DailyItemEditorProps = {
  /** As currently listed. */
  item: DailyItem;
  /**
   * Used for the delivery fields and the preview, and passed along when the edit is saved.
   */
  prices: Prices;
  onClose: () => void;
  /**
   * Receives null after a successful save, which clears an earlier refusal.
   */
  onRefusal: (refusal: Refusal | null) => void;
};

/** The edit form, shown in place of the item's row. */
export function DailyItemEditor({ item, prices, onClose, onRefusal }: DailyItemEditorProps) {
  // Built from the item as currently listed, so the record form can compare it with what was
  // typed. The name contains the item's id, which keeps the edits of different items apart.
  const edited = useRecordForm(toItemEdit(dailyItemToForm(item)), `pick ${item.id}`);
  // Derived on each render and never stored, so the typed values have a single home.
  const form = fromItemEdit(edited.typed);
  const onChange = (change: FormChange) =>
    edited.changeBy((current) => {
      // Starts from the values at the time of the change, not those of the last render, so two
      // quick changes don't undo each other. A change may be a function of the form, as with
      // photos that finish uploading later; fields that it doesn't mention keep their values.
      const now = fromItemEdit(current);
      return toItemEdit({ ...now, ...changesOf(change, now) });
    });

  async function save() {
    const saved = await edited.save((edit) => saveDailyItemEdit(item.id, edit, prices));
    // Reported before closing, so the parent has the outcome while the editor is still shown.
    onRefusal(saved.ok ? null : saved);
    if (saved.ok) onClose();
  }

  function cancel() {
    // Drops what was typed before the editor goes away; nothing is sent.
    edited.discard();
    onClose();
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
        <AmountField
          currency="yen"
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
      <ChangedByColleague form={edited} names={NAMES} />
      <div className="flex gap-2">
        <ActionButton primary busyText="Saving…" onClick={save}>
          Save
        </ActionButton>
        <Button onClick={cancel}>Cancel</Button>
      </div>
    </div>
  );
}
