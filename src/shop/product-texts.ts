import type { Lang } from "../base/lang";
import { parseDecimal } from "../lib/numbers";
import type { Both } from "../lib/sentence";
import { HANDLING_KEYS, type ShopProduct } from "./shop-product";
import type { ShopVariant } from "./variants";

const FEE_IN_BRACKETS = /[【［[(（][^】］\])）]*送料[^】］\])）]*[】］\])）]/g;
const FEE_WITH_AMOUNT =
  / ?[-–—|/,]? ?(?:free )?shipping ?[:：]? ?(?:[¥￥]|JPY ?)?\d[\d,]* ?(?:円|yen)? ?[~〜～]?/gi;
const FEE_WITHOUT_AMOUNT = / ?[-–—|/,]? ?(?:free shipping|送料(?:無料|込み?|別))/gi;

/** The title without what Japanese shops say in it about shipping fees. */
export function cleanListingTitle(title: string | null | undefined): string {
  const whole = title?.trim() ?? "";
  const cleaned = whole
    .replace(/\s+/g, " ")
    .replace(FEE_IN_BRACKETS, " ")
    .replace(FEE_WITH_AMOUNT, " ")
    .replace(FEE_WITHOUT_AMOUNT, " ")
    .replace(/\s+/g, " ")
    .replace(/ ?[-–—|/,] ?$/, "")
    .trim();
  return cleaned || whole;
}

/** The title as buyers see it. */
export const productTitle = ({ title }: { title: string }): string =>
  cleanListingTitle(title) || "Untitled product";

export type DescriptionBlock = { text: string; heading: boolean };

const LIST_MARK = /^\s*(?:[-*•●▪◦✓✔·]|\d{1,2}[.)])\s+/;

/** The lines of a description without their list marks; none for a text of a single line. */
export function descriptionLines(description: string | null | undefined, limit = 10): string[] {
  const lines = (description ?? "")
    .split(/\r?\n/)
    .map((line) => line.replace(LIST_MARK, "").trim())
    .filter(Boolean);
  return lines.length < 2 ? [] : lines.slice(0, limit);
}

/** "## Care" and "**Care:**" are headings. */
function toBlock(line: string): DescriptionBlock {
  const marked = /^#{1,4}\s+(.+)$/.exec(line)?.[1]?.replaceAll("**", "");
  const bold = /^\*\*([^*]{1,60})\*\*:?$/.exec(line)?.[1];
  const heading = (marked ?? bold)?.trim();
  return heading ? { text: heading, heading: true } : { text: line, heading: false };
}

export const parseDescriptionBlocks = (
  description: string | null | undefined,
  limit = 12,
): DescriptionBlock[] => descriptionLines(description, limit).map(toBlock);

export type TextRun = { text: string; bold: boolean };

/** Takes "**Japan**" out of a text as a bold run. */
export const parseBoldRuns = (text: string): TextRun[] =>
  text
    .split(/\*\*(.+?)\*\*/)
    // What the pattern has caught stands at the odd places.
    .map((run, at) => ({ text: run, bold: at % 2 === 1 }))
    .filter((run) => run.text);

/** A brand typed in small letters gets its capitals: "acme-co ltd" is "Acme-Co Ltd". */
export function formatBrandName(brand: string | null | undefined): string {
  const name = brand?.trim() ?? "";
  if (/\p{Lu}/u.test(name)) return name;
  return name.replace(/(^|[\s-])([a-z])/g, (letter) => letter.toUpperCase());
}

/** A label in English and Bengali, and its value. */
export type FactRow = [en: string, bn: string, value: string];

const HANDLING_LABELS: Record<(typeof HANDLING_KEYS)[number], Both> = {
  battery: ["Contains a battery", "ব্যাটারি আছে"],
  liquid: ["Contains liquid", "তরল আছে"],
  aerosol: ["Aerosol / pressurised", "স্প্রে / চাপযুক্ত"],
  magnet: ["Contains a magnet", "চুম্বক আছে"],
  fragile: ["Fragile", "সহজে ভাঙে"],
};

const withUnit = (text: string, unit: string, ...numbers: string[]): string =>
  (numbers.length ? numbers : [text]).every((number) => parseDecimal(number) !== null)
    ? `${text} ${unit}`
    : text;

function dimensions({ length, width, height }: ShopProduct): string {
  const sides = [length, width, height].map((side) => side.trim());
  return sides.every(Boolean) ? withUnit(sides.join(" × "), "cm", ...sides) : "";
}

/** What is known of a product and of the option chosen, without empty rows. */
export function productSpecRows(
  product: ShopProduct,
  chosen: Pick<ShopVariant, "color" | "size" | "sku"> | null,
  { t, named, place }: Pick<Lang, "t" | "named" | "place">,
): FactRow[] {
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
    ["Item weight", "ওজন", withUnit(product.weight.trim(), "g")],
    ["Dimensions (L × W × H)", "মাপ (দৈর্ঘ্য × প্রস্থ × উচ্চতা)", dimensions(product)],
    ["Ships from", "যেখান থেকে আসবে", district && place(`${district}, Bangladesh`)],
    ["Seller SKU", "বিক্রেতার কোড", chosen?.sku.trim() || product.sellerReference],
    ...HANDLING_KEYS.map((key): FactRow => {
      const answer = product.handling[key];
      return [
        ...HANDLING_LABELS[key],
        answer === "Yes" ? t("Yes", "হ্যাঁ") : answer === "No" ? t("No", "না") : "",
      ];
    }),
    ["Handling notes", "সাবধানতা", product.handlingNotes],
  ];
  return rows
    .map(([en, bn, value]): FactRow => [en, bn, value.trim()])
    .filter(([, , value]) => value !== "");
}
