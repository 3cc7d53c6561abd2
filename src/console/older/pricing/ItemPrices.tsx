/*
 * Edits the label, price and unit of the items in config/itemPricing, one row for an item. The
 * rows are built from the form's items on every render, and an edit in a row goes back as a
 * complete new items object through form.change. PriceCard then saves the form with the same
 * reader that loaded it. Items can't be added, removed or reordered here.
 */
import { type PricedItem, readItemPricing } from "../../../older/pricing/item-pricing";
import { NumberField } from "../../../widgets/NumberField";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { useStoredForm } from "../use-stored-form";
import { PriceCard, type PriceCardProps } from "./PriceCard";

/**
 * Pairs of stored value and visible text. With as const the values keep their literal types
 * instead of widening to string.
 */
const UNITS = [
  ["per_item", "per item"],
  ["per_kg", "per kg"],
] as const;

/**
 * The heading row and the item rows share this template so that their columns line up from the md
 * width upward. Item rows add a narrower template of their own for small screens, where the
 * headings are hidden.
 */
const ROW = "grid items-center gap-2 md:grid-cols-[1.5rem_minmax(0,1fr)_9rem_8rem]";

export function ItemPrices({ report }: PriceCardProps) {
  const form = useStoredForm("config/itemPricing", readItemPricing);
  const { items } = form.typed;
  // Object.entries makes a new array, so sorting in place doesn't touch the form's values. Items
  // with the same order keep their entry order, as the sort is stable.
  const rows = Object.entries(items).sort(([, a], [, b]) => a.order - b.order);
  return (
    <PriceCard
      name="itemPricing"
      read={readItemPricing}
      title="Item Pricing"
      text="Per-item & per-kg rates snapshotted onto new trips"
      form={form}
      report={report}
      saveText="SAVE ITEM PRICING"
      savedText="Item pricing saved!"
    >
      <div className="grid grid-cols-1 gap-3 md:gap-2">
        <div aria-hidden="true" className={`${ROW} font-semibold text-xs max-md:hidden`}>
          <span /> <span>Label</span> <span>Price (¥)</span> <span>Unit</span>
        </div>
        {rows.map(([id, item]) => {
          // Copies the item's other fields and the other items around the change, so a new price
          // keeps the label, emoji, unit and order.
          const set = (changes: Partial<PricedItem>) =>
            form.change({ items: { ...items, [id]: { ...item, ...changes } } });
          // While a label is empty, the field names fall back to the item's id, so screen readers
          // can still tell the rows apart.
          return (
            <div key={id} className={`${ROW} grid-cols-[1.5rem_minmax(0,1fr)_7rem]`}>
              <span aria-hidden="true">{item.emoji}</span>
              <TextField
                aria-label={`Label of ${item.label || id}`}
                value={item.label}
                onChange={(label) => set({ label })}
                className="max-md:col-span-2"
              />
              <span className="max-md:col-start-2">
                <NumberField
                  empty={0}
                  className="min-w-0 grow"
                  aria-label={`Price of ${item.label || id} (¥)`}
                  before="¥"
                  value={item.price}
                  onChange={(price) => set({ price })}
                />
              </span>
              <Select
                aria-label={`Unit of ${item.label || id}`}
                value={item.unit}
                options={UNITS}
                onChange={(unit) => set({ unit })}
              />
            </div>
          );
        })}
      </div>
      <p className="text-console-muted text-xs">
        Changes apply to NEW trips only. Trips already posted keep the price they were created with.
      </p>
    </PriceCard>
  );
}
