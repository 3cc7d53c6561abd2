/*
 * Turns the raw text of a product form into bilingual error messages keyed by field.
 * validateProductForm runs the checks for the form's fields and keeps only the problems, so an
 * empty record means the form passed. The number checks share one path: trim the text, deal with
 * empty input, catch recognisable mistakes by pattern, then let the parser from product-form
 * decide. Only after the parser refuses does a pattern choose between a message about size and one
 * about format.
 */
import { subcategoriesOf } from "../base/category-tree";
import type { Bilingual } from "../lib/sentence";
import { type ProductForm, parsePriceBdt, parseQuantity } from "./product-form";

/**
 * Takes an optional sign, digits and an optional fraction: "-5" and "1.50" match, while "1.",
 * ".5", "1e3" and "1,200" do not.
 */
const isDecimal = (text: string): boolean => /^[+-]?\d+(\.\d+)?$/.test(text);
const isWhole = (text: string): boolean => /^[+-]?\d+$/.test(text);

/** The problem with a typed price; null when it is valid. */
export function priceError(typed: string): Bilingual | null {
  const text = typed.trim();
  if (!text) return { en: "Enter a unit price in BDT.", bn: "দাম কত টাকা, লিখুন।" };
  // Comes before the parser so that a minus sign gets its own message. "-0" ends here too, but
  // "-abc" is no decimal and goes on to the parser.
  if (isDecimal(text) && text.startsWith("-"))
    return { en: "A price cannot be negative.", bn: "দাম 0-র কম হতে পারে না।" };
  if (parsePriceBdt(text) !== null) return null;
  // Reached only when the parser has refused the text. An unsigned decimal is well formed, so its
  // size gets the blame; a leading plus sign leads to the format message.
  return isDecimal(text) && !text.startsWith("+")
    ? { en: "Enter the price as a finite number.", bn: "এত বড় দাম নেওয়া যায় না।" }
    : {
        en: "Enter the price as a number, for example 1200 or 1200.50.",
        bn: "দাম শুধু সংখ্যায় লিখুন, যেমন 1200 বা 1200.50।",
      };
}

export function quantityError(typed: string): Bilingual | null {
  const text = typed.trim();
  if (!text) return { en: "Enter an available quantity.", bn: "কয়টি আছে, লিখুন।" };
  if (isWhole(text) && text.startsWith("-"))
    return { en: "A quantity cannot be negative.", bn: "পরিমাণ 0-র কম হতে পারে না।" };
  // "2.5" and also "2.0" stop here, since a fraction part is refused whatever its value.
  if (isDecimal(text) && !isWhole(text))
    return { en: "Enter the quantity as a whole number.", bn: "পরিমাণ পূর্ণ সংখ্যায় লিখুন।" };
  if (parseQuantity(text) !== null) return null;
  return isWhole(text) && !text.startsWith("+")
    ? { en: "Enter a quantity this form can represent exactly.", bn: "এত বড় পরিমাণ নেওয়া যায় না।" }
    : {
        en: "Enter the quantity as a whole number, for example 0 or 12.",
        bn: "পরিমাণ পূর্ণ সংখ্যায় লিখুন, যেমন 0 বা 12।",
      };
}

/** Checks a weight or length, which may be empty. */
export function optionalMeasureError(typed: string, { en, bn }: Bilingual): Bilingual | null {
  const text = typed.trim();
  // Blank is valid here, unlike in the price and quantity checks.
  if (!text) return null;
  if (isDecimal(text) && text.startsWith("-"))
    return { en: `${en} cannot be negative.`, bn: `${bn} 0-র কম হতে পারে না।` };
  // Measures go through the price parser, so a change to its limits or format changes what weights
  // and lengths are accepted.
  if (parsePriceBdt(text) !== null) return null;
  return isDecimal(text) && !text.startsWith("+")
    ? { en: `Enter ${en.toLowerCase()} as a finite number.`, bn: `এত বড় ${bn} নেওয়া যায় না।` }
    : {
        en: `Enter ${en.toLowerCase()} as a number, or leave it blank.`,
        bn: `${bn} সংখ্যায় লিখুন, বা খালি রাখুন।`,
      };
}

/**
 * Returns at most one error, because subcategories depend on the category: without a category only
 * that is reported.
 */
function categoryError({ categorySummary, subcategory }: ProductForm) {
  if (!categorySummary.trim())
    return { categorySummary: { en: "Select a product category.", bn: "ক্যাটাগরি বেছে নিন।" } };
  const choices = subcategoriesOf(categorySummary);
  // A category with no subcategories needs no choice. Otherwise the value must be in the current
  // list, so one left over from another category is refused.
  return choices.length > 0 && !choices.includes(subcategory)
    ? {
        subcategory: {
          en: "Select a subcategory so buyers find it in the right place.",
          bn: "সাব-ক্যাটাগরি বেছে নিন, যাতে ক্রেতারা ঠিক জায়গায় খুঁজে পান।",
        },
      }
    : {};
}

/** The form's errors by field, in the fields' sequence. */
export function validateProductForm(form: ProductForm): Record<string, Bilingual> {
  // Key order matters: string keys keep their insertion order, so the errors come out in this
  // sequence, with the category errors spread in after the title.
  const checks: Record<string, Bilingual | null | undefined> = {
    title: form.title.trim() ? null : { en: "Enter a product title.", bn: "পণ্যের নাম লিখুন।" },
    ...categoryError(form),
    condition: form.condition
      ? null
      : { en: "Choose the product condition.", bn: "পণ্যের অবস্থা বেছে নিন।" },
    description: form.description.trim()
      ? null
      : { en: "Enter a product description.", bn: "পণ্যের বর্ণনা লিখুন।" },
    priceBdt: priceError(form.priceBdt),
    quantity: quantityError(form.quantity),
    weight: optionalMeasureError(form.weight, { en: "Package weight", bn: "প্যাকেটের ওজন" }),
    length: optionalMeasureError(form.length, { en: "Length", bn: "দৈর্ঘ্য" }),
    width: optionalMeasureError(form.width, { en: "Width", bn: "প্রস্থ" }),
    height: optionalMeasureError(form.height, { en: "Height", bn: "উচ্চতা" }),
    district: form.district.trim()
      ? null
      : { en: "Enter the availability district or area.", bn: "পণ্য কোন জেলা বা এলাকায় আছে, লিখুন।" },
  };
  const errors: Record<string, Bilingual> = {};
  for (const [field, error] of Object.entries(checks)) if (error) errors[field] = error;
  return errors;
}
