/*
 * Turns a product form into an ordered list of labelled values, with a placeholder wherever the
 * seller has left something blank. productReviewRows reads each field in the form in which it was
 * typed, and the small helpers trim the text, add units and choose the placeholder. A price or
 * quantity that its parser answers with null is shown as not entered.
 */
import type { Lang } from "../base/lang";
import { formatTaka } from "../lib/money";
import type { Bilingual, Sentence } from "../lib/sentence";
import {
  DIMENSION_UNIT,
  HANDLING_QUESTIONS,
  type ProductForm,
  parsePriceBdt,
  parseQuantity,
  WEIGHT_UNIT,
} from "./product-form";

/**
 * For fields to type in; the handling questions use NOT_ANSWERED instead.
 */
const NOT_ENTERED: Bilingual = { en: "Not entered", bn: "লেখা হয়নি" };
const NOT_ANSWERED: Bilingual = { en: "Not answered", bn: "উত্তর দেননি" };

/**
 * Text of spaces alone trims to an empty string and gets the placeholder, while "0" is a non-empty
 * string and stays.
 */
const entered = (text: string): Sentence => text.trim() || NOT_ENTERED;

/**
 * Blank text gives an empty string without a unit, so that callers can put their own placeholder
 * after it with ||.
 */
const measured = (text: string, unit: string): string => text.trim() && `${text.trim()} ${unit}`;

function sizeOf({ length, width, height }: ProductForm): Sentence {
  const sides = [length, width, height];
  // The placeholder replaces the whole row only if all three sides are blank.
  if (sides.every((side) => !side.trim())) return NOT_ENTERED;
  // A single blank side becomes a dash and keeps its place, or the remaining numbers could be read
  // as the wrong sides. Length 10 and height 5 without a width give 10, a dash and 5, in that
  // order, with the unit after each number.
  return sides.map((side) => measured(side, DIMENSION_UNIT) || "—").join(" × ");
}

/** All values of the form, for a final review. */
export function productReviewRows(
  form: ProductForm,
  { named }: Pick<Lang, "named">,
): [label: Bilingual, value: Sentence][] {
  const { categorySummary, subcategory, imageCount } = form;
  // Price and quantity are compared with null below, not tested for truth, so a parsed 0 is shown
  // as a value.
  const price = parsePriceBdt(form.priceBdt);
  const quantity = parseQuantity(form.quantity);
  // The order here is the order of the rows. Blank category parts are dropped before joining, so a
  // lone category has no separator after it.
  return [
    [{ en: "Product title", bn: "পণ্যের নাম" }, entered(form.title)],
    [
      { en: "Category", bn: "ক্যাটাগরি" },
      entered([categorySummary, subcategory].filter(Boolean).map(named).join(" › ")),
    ],
    [{ en: "Condition", bn: "অবস্থা" }, entered(named(form.condition))],
    [{ en: "Brand", bn: "ব্র্যান্ড" }, entered(form.brand)],
    [{ en: "Model", bn: "মডেল" }, entered(form.model)],
    [{ en: "Seller product reference", bn: "আপনার নিজের কোড" }, entered(form.sellerReference)],
    [{ en: "Description", bn: "বর্ণনা" }, entered(form.description)],
    [{ en: "Unit price", bn: "একটির দাম" }, price === null ? NOT_ENTERED : formatTaka(price)],
    [
      { en: "Available quantity", bn: "কয়টি আছে" },
      quantity === null ? NOT_ENTERED : String(quantity),
    ],
    [
      { en: "Images previewed locally", bn: "বেছে নেওয়া ছবি" },
      imageCount === 0
        ? { en: "None added", bn: "একটিও দেননি" }
        : { en: `${imageCount} selected in this browser`, bn: `${imageCount}টি` },
    ],
    ...HANDLING_QUESTIONS.map(({ key, label }): [Bilingual, Sentence] => [
      label,
      named(form.handling[key]) || NOT_ANSWERED,
    ]),
    [
      { en: `Package weight (${WEIGHT_UNIT})`, bn: "প্যাকেটের ওজন (গ্রাম)" },
      measured(form.weight, WEIGHT_UNIT) || NOT_ENTERED,
    ],
    [
      {
        en: `Dimensions (L × W × H, ${DIMENSION_UNIT})`,
        bn: "মাপ (দৈর্ঘ্য × প্রস্থ × উচ্চতা, সেমি)",
      },
      sizeOf(form),
    ],
    [{ en: "Other handling notes", bn: "প্যাকিং নিয়ে আর কিছু" }, entered(form.handlingNotes)],
    [{ en: "Availability district or area", bn: "পণ্য কোন জেলা বা এলাকায়" }, entered(form.district)],
    [
      { en: "Order and delivery notes", bn: "অর্ডার ও ডেলিভারি নিয়ে নোট" },
      entered(form.deliveryNotes),
    ],
  ];
}
