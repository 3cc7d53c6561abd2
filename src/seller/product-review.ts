import { formatTaka } from "../lib/money";
import {
  DIMENSION_UNIT,
  HANDLING_QUESTIONS,
  type ProductForm,
  parsePriceBdt,
  parseQuantity,
  WEIGHT_UNIT,
} from "./product-form";

const NOT_ENTERED = "Not entered";
const NOT_ANSWERED = "Not answered";

export type ProductReviewRow = { label: string; value: string };

const entered = (text: string): string => text.trim() || NOT_ENTERED;

const measured = (text: string, unit: string, missing: string): string =>
  text.trim() ? `${text.trim()} ${unit}` : missing;

function sizeOf({ length, width, height }: ProductForm): string {
  const sides = [length, width, height];
  if (sides.every((side) => !side.trim())) return NOT_ENTERED;
  return sides.map((side) => measured(side, DIMENSION_UNIT, "—")).join(" × ");
}

/** All values of the form, for a final review. */
export function productReviewRows(form: ProductForm): ProductReviewRow[] {
  const { categorySummary, subcategory, imageCount } = form;
  const price = parsePriceBdt(form.priceBdt);
  const rows: [label: string, value: string][] = [
    ["Product title", entered(form.title)],
    ["Category", subcategory ? `${categorySummary} › ${subcategory}` : entered(categorySummary)],
    ["Condition", form.condition || NOT_ENTERED],
    ["Brand", entered(form.brand)],
    ["Model", entered(form.model)],
    ["Seller product reference", entered(form.sellerReference)],
    ["Description", entered(form.description)],
    ["Unit price", price === null ? NOT_ENTERED : formatTaka(price)],
    ["Available quantity", String(parseQuantity(form.quantity) ?? NOT_ENTERED)],
    [
      "Images previewed locally",
      imageCount === 0 ? "None added" : `${imageCount} selected in this browser`,
    ],
    ...HANDLING_QUESTIONS.map(({ key, label }): [string, string] => [
      label,
      form.handling[key] || NOT_ANSWERED,
    ]),
    [`Package weight (${WEIGHT_UNIT})`, measured(form.weight, WEIGHT_UNIT, NOT_ENTERED)],
    [`Dimensions (L × W × H, ${DIMENSION_UNIT})`, sizeOf(form)],
    ["Other handling notes", entered(form.handlingNotes)],
    ["Availability district or area", entered(form.district)],
    ["Order and delivery notes", entered(form.deliveryNotes)],
  ];
  return rows.map(([label, value]) => ({ label, value }));
}
