/*
 * Builds the table of facts about a product and its chosen option. Each fact is first turned into
 * text, with an empty string standing for "unknown", and one last step trims the values and drops
 * the empty rows. A helper can therefore signal a missing fact with "" and needn't touch the list.
 */
import type { Lang } from "../base/lang";
import { parseDecimal } from "../lib/numbers";
import type { Bilingual } from "../lib/sentence";
import { formatBrandName } from "./product-texts";
import { HANDLING_KEYS, type ShopProduct } from "./shop-product";
import type { ShopVariant } from "./variants";

/** The label in English and Bengali, and the value. */
export type FactRow = [en: string, bn: string, value: string];

/**
 * Keyed by the entries of HANDLING_KEYS, so a new key without a label fails the type check.
 */
const HANDLING_LABELS: Record<(typeof HANDLING_KEYS)[number], Bilingual> = {
  battery: { en: "Contains a battery", bn: "ব্যাটারি আছে" },
  liquid: { en: "Contains liquid", bn: "তরল আছে" },
  aerosol: { en: "Aerosol / pressurised", bn: "স্প্রে / চাপযুক্ত" },
  magnet: { en: "Contains a magnet", bn: "চুম্বক আছে" },
  fragile: { en: "Fragile", bn: "সহজে ভাঙে" },
};

/**
 * Adds the unit only when the numbers parse, so free text stays as written instead of getting a
 * stray "g". Extra arguments are checked in place of the text, because joined sides such as "10 ×
 * 20 × 5" aren't one number.
 */
const withUnit = (text: string, unit: string, ...numbers: string[]): string =>
  (numbers.length ? numbers : [text]).every((number) => parseDecimal(number) !== null)
    ? `${text} ${unit}`
    : text;

function dimensions({ length, width, height }: ShopProduct, unit: string): string {
  const sides = [length, width, height].map((side) => side.trim());
  // One blank side gives "", which removes the whole row rather than showing a partial size.
  return sides.every(Boolean) ? withUnit(sides.join(" × "), unit, ...sides) : "";
}

/** The facts about a product and its selected option, without empty rows. */
export function productSpecRows(
  product: ShopProduct,
  chosen: Pick<ShopVariant, "color" | "size" | "sku"> | null,
  { t, named, place }: Pick<Lang, "t" | "named" | "place">,
): FactRow[] {
  // A blank district stays "" through the `&&` below, so no row reads just ", Bangladesh".
  const district = product.district.trim();
  const rows: FactRow[] = [
    ["Brand", "ব্র্যান্ড", formatBrandName(product.brand)],
    ["Model", "মডেল", product.model],
    ["Condition", "অবস্থা", named(product.condition)],
    [
      "Category",
      "ক্যাটাগরি",
      [product.categorySummary, product.subcategory].filter(Boolean).map(named).join(" › "),
    ],
    ["Colour", "রং", chosen?.color ?? ""],
    ["Size", "সাইজ", chosen?.size ?? ""],
    ["Item weight", "ওজন", withUnit(product.weight.trim(), t("g", "গ্রাম"))],
    ["Dimensions (L × W × H)", "মাপ (দৈর্ঘ্য × প্রস্থ × উচ্চতা)", dimensions(product, t("cm", "সেমি"))],
    ["Ships from", "যেখান থেকে আসবে", district && place(`${district}, Bangladesh`)],
    ["Seller SKU", "বিক্রেতার কোড", chosen?.sku.trim() || product.sellerReference],
    ...HANDLING_KEYS.map((key): FactRow => {
      // Any answer other than "Yes" or "No" becomes "", so an unanswered question isn't shown as a
      // "No".
      const answer = product.handling[key];
      const { en, bn } = HANDLING_LABELS[key];
      return [en, bn, answer === "Yes" ? t("Yes", "হ্যাঁ") : answer === "No" ? t("No", "না") : ""];
    }),
    ["Handling notes", "সাবধানতা", product.handlingNotes],
  ];
  // Trimming goes before the filter, so a value made of spaces is dropped too.
  return rows
    .map(([en, bn, value]): FactRow => [en, bn, value.trim()])
    .filter(([, , value]) => value !== "");
}
