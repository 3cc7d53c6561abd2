import { formatNumber } from "../../lib/numbers";
import type { Bilingual } from "../../lib/sentence";
import { validateVideoUrl } from "../../shop/product-video";
import { hasPrice, PRODUCT_TEXT_LENGTHS, PRODUCT_TEXTS } from "../../shop/shop-product";
import { type VariantFields, validateVariants } from "../../shop/variant-grid";
import { priceError, quantityError, validateProductForm } from "../check-product-form";
import { videoFileError } from "../listing-video";
import { type ProductForm, parsePriceBdt } from "../product-form";
import type { EditorValues } from "./editor-values";

export type EditorErrors = {
  /** Errors by field, in the fields' sequence. */
  fields: Record<string, Bilingual>;
  /** Errors by the id of an option's row. */
  rows: Record<string, Bilingual>;
};

export const NO_ERRORS: EditorErrors = { fields: {}, rows: {} };

export const hasNoErrors = ({ fields }: EditorErrors): boolean => Object.keys(fields).length === 0;

/** The options to store; null when there are none, or when they are invalid. */
export function optionsOf({ hasOptions, rows }: EditorValues): VariantFields | null {
  const checked = hasOptions ? validateVariants(rows) : null;
  return checked?.ok ? checked.value : null;
}

/** The form with the price and quantity that result from the options. */
export function completedForm(values: EditorValues): ProductForm {
  const options = optionsOf(values);
  return {
    ...values.form,
    imageCount: values.photos.length,
    ...(options && { priceBdt: String(options.priceBdt), quantity: String(options.stock) }),
  };
}

const rowErrors = ({ hasOptions, rows }: EditorValues): Record<string, Bilingual> => {
  const checked = hasOptions ? validateVariants(rows) : null;
  return checked && !checked.ok ? checked.errors : {};
};

const videoError = ({ videoFile, videoLink }: EditorValues): Bilingual | null =>
  videoFile ? videoFileError(videoFile) : validateVideoUrl(videoLink);

/** Rejects texts that are too long, because storing them would cut them without notice. */
const tooLong = ({ form }: EditorValues): Record<string, Bilingual> =>
  Object.fromEntries(
    PRODUCT_TEXTS.filter((name) => form[name].length > PRODUCT_TEXT_LENGTHS[name]).map((name) => [
      name,
      {
        en: `This is too long: use at most ${formatNumber(PRODUCT_TEXT_LENGTHS[name])} characters.`,
        bn: `লেখাটি বেশি লম্বা: সর্বোচ্চ ${formatNumber(PRODUCT_TEXT_LENGTHS[name])} অক্ষর।`,
      },
    ]),
  );

const found = (
  errors: Record<string, Bilingual | "" | null | undefined | false>,
): Record<string, Bilingual> =>
  Object.fromEntries(
    Object.entries(errors).filter((entry): entry is [string, Bilingual] => !!entry[1]),
  );

/** All errors that prevent a product from being submitted. */
export function checkEditor(values: EditorValues, isDraft: boolean): EditorErrors {
  const rows = rowErrors(values);
  const { priceBdt, quantity, ...others } = validateProductForm(completedForm(values));
  const typedBdt = parsePriceBdt(values.form.priceBdt);
  const isFree = !values.hasOptions && typedBdt !== null && !hasPrice({ priceBdt: typedBdt });
  return {
    rows,
    fields: found({
      ...tooLong(values),
      ...others,
      priceBdt:
        !values.hasOptions &&
        (priceBdt ?? (isFree && { en: "Enter a price above 0.", bn: "0-র বেশি দাম লিখুন।" })),
      quantity: !values.hasOptions && quantity,
      variants: Object.values(rows)[0],
      images: isDraft &&
        values.photos.length === 0 && {
          en: "Add at least one photo — buyers and the Zemora review need to see the item.",
          bn: "অন্তত একটি ছবি দিন। ক্রেতা ও Zemora, দুই পক্ষকেই পণ্যটি দেখতে হবে।",
        },
      video: videoError(values),
    }),
  };
}

/** A draft may be incomplete, but typed numbers must be valid, so that nothing is lost. */
export function checkDraft(values: EditorValues): EditorErrors {
  const { priceBdt, quantity } = values.form;
  const rows = rowErrors(values);
  return {
    rows,
    fields: found({
      ...tooLong(values),
      priceBdt: !values.hasOptions && priceBdt.trim() && priceError(priceBdt),
      quantity: !values.hasOptions && quantity.trim() && quantityError(quantity),
      variants: Object.values(rows)[0],
    }),
  };
}
