/*
 * Reads the stored prices for carrying items and falls back to a built-in table. One record reader
 * describes an entry, and the type of an entry is derived from it, so the two cannot drift apart.
 * The reader at the end applies it to each stored entry under its own key.
 */
import { type FieldReader, number, oneOf, type ReadBy, record, text } from "../../lib/record-table";
import { asRecord, isRecord } from "../../lib/records";

const ITEM = record({
  label: text(),
  emoji: text(),
  /** Yen. */
  price: number(),
  unit: oneOf("per_item", "per_kg"),
  /** Kilograms. */
  weight: number(),
  order: number(),
});

export type PricedItem = ReadBy<typeof ITEM>;

/** `config/itemPricing`: the travellers' price for carrying each item. */
export type ItemPricingConfig = { items: Record<string, PricedItem> };

type Row = [emoji: string, label: string, price: number, weight: number, order: number];

/**
 * Names the values of a compact row. The price counts per piece unless a unit is given, as for
 * box.
 */
const item = (
  [emoji, label, price, weight, order]: Row,
  unit: PricedItem["unit"] = "per_item",
) => ({
  label,
  emoji,
  price,
  unit,
  weight,
  order,
});

export const DEFAULT_ITEM_PRICING: ItemPricingConfig = {
  items: {
    android_phone: item(["📱", "Android Phone", 5300, 0.3, 1]),
    iphone: item(["📱", "iPhone", 5300, 0.3, 2]),
    laptop: item(["💻", "Laptop", 5600, 2, 3]),
    tablet: item(["📱", "Tablet", 5300, 0.6, 4]),
    camera: item(["📷", "Camera", 4200, 0.8, 5]),
    playstation: item(["🎮", "PlayStation / Console", 7700, 0.5, 6]),
    headphones: item(["🎧", "Headphones / Audio", 1600, 0.5, 7]),
    smartwatch: item(["⌚", "Smartwatch", 7350, 0.2, 8]),
    clothing: item(["👕", "Clothing", 1300, 1, 9]),
    box: item(["📦", "Box / Package", 1300, 5, 16], "per_kg"),
    other: item(["➕", "Other Items", 1300, 1, 17]),
  },
};

/** Uses the stored table alone, unless it is empty. */
export const readItemPricing: FieldReader<ItemPricingConfig> = (stored) => {
  const items = Object.entries(asRecord(asRecord(stored).items)).filter(([, entry]) =>
    isRecord(entry),
  );
  // Defaults are not mixed in: a stored table with only a laptop gives one item. The built-in
  // table is used when no stored entry is a record.
  if (items.length === 0) return DEFAULT_ITEM_PRICING;
  return { items: Object.fromEntries(items.map(([id, entry]) => [id, ITEM(entry)])) };
};
