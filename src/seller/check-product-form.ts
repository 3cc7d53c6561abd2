import { subcategoriesOf } from "../base/category-tree";
import { type ProductForm, parsePriceBdt, parseQuantity } from "./product-form";

const isDecimal = (text: string): boolean => /^[+-]?\d+(\.\d+)?$/.test(text);
const isWhole = (text: string): boolean => /^[+-]?\d+$/.test(text);

/** The problem with a typed price; null when it is valid. */
export function priceError(typed: string): string | null {
  const text = typed.trim();
  if (!text) return "Enter a unit price in BDT.";
  if (isDecimal(text) && text.startsWith("-")) return "A price cannot be negative.";
  if (parsePriceBdt(text) !== null) return null;
  return isDecimal(text) && !text.startsWith("+")
    ? "Enter the price as a finite number."
    : "Enter the price as a number, for example 1200 or 1200.50.";
}

export function quantityError(typed: string): string | null {
  const text = typed.trim();
  if (!text) return "Enter an available quantity.";
  if (isWhole(text) && text.startsWith("-")) return "A quantity cannot be negative.";
  if (isDecimal(text) && !isWhole(text)) return "Enter the quantity as a whole number.";
  if (parseQuantity(text) !== null) return null;
  return isWhole(text) && !text.startsWith("+")
    ? "Enter a quantity this form can represent exactly."
    : "Enter the quantity as a whole number, for example 0 or 12.";
}

/** Checks a weight or length, which may be empty. */
export function optionalMeasureError(typed: string, label: string): string | null {
  const text = typed.trim();
  if (!text) return null;
  if (isDecimal(text) && text.startsWith("-")) return `${label} cannot be negative.`;
  if (parsePriceBdt(text) !== null) return null;
  return isDecimal(text) && !text.startsWith("+")
    ? `Enter ${label.toLowerCase()} as a finite number.`
    : `Enter ${label.toLowerCase()} as a number, or leave it blank.`;
}

function categoryError({ categorySummary, subcategory }: ProductForm) {
  if (!categorySummary.trim()) return { categorySummary: "Select a product category." };
  const choices = subcategoriesOf(categorySummary);
  return choices.length > 0 && !choices.includes(subcategory)
    ? { subcategory: "Select a subcategory so buyers find it in the right place." }
    : {};
}

/** The form's errors by field, in the fields' sequence. */
export function validateProductForm(form: ProductForm): Record<string, string> {
  const checks: Record<string, string | null | undefined> = {
    title: form.title.trim() ? null : "Enter a product title.",
    ...categoryError(form),
    condition: form.condition ? null : "Choose the product condition.",
    description: form.description.trim() ? null : "Enter a product description.",
    priceBdt: priceError(form.priceBdt),
    quantity: quantityError(form.quantity),
    weight: optionalMeasureError(form.weight, "Package weight"),
    length: optionalMeasureError(form.length, "Length"),
    width: optionalMeasureError(form.width, "Width"),
    height: optionalMeasureError(form.height, "Height"),
    district: form.district.trim() ? null : "Enter the availability district or area.",
  };
  const errors: Record<string, string> = {};
  for (const [field, error] of Object.entries(checks)) if (error) errors[field] = error;
  return errors;
}
