import { parseWholeNumber, sumOf } from "../lib/numbers";
import type { Bilingual } from "../lib/sentence";
import { MAX_VARIANTS, type ShopVariant, variantOptionLabel } from "./variants";

export const MAX_OPTION_VALUES = 12;
const MAX_VALUE_LENGTH = 30;
const MAX_SKU_LENGTH = 40;

const cut = (text: string, length: number): string => [...text].slice(0, length).join("");

const piecesOf = (text: string): string[] =>
  text
    .split(/[,、，\r\n]/)
    .map((piece) => piece.trim().replace(/\s+/g, " "))
    .filter(Boolean);

const keyOf = (value: string): string => piecesOf(value).join(",").toLowerCase();

/**
 * Finds the longest stored value at the start of the pieces, because a value can itself contain a
 * comma, such as "Red, White".
 */
function knownStart(pieces: readonly string[], known: ReadonlyMap<string, string>) {
  for (let count = pieces.length; count > 0; count--) {
    const value = known.get(pieces.slice(0, count).join(",").toLowerCase());
    // A change of upper and lower case is accepted as a new spelling.
    if (value !== undefined) return { value: count === 1 ? (pieces[0] ?? value) : value, count };
  }
  return null;
}

/**
 * Reads a seller's list of colours or sizes, separated by commas or line breaks, without
 * duplicates. Stored values are kept unchanged, even if they are too long or contain commas.
 */
export function parseOptionValues(text: string, stored: readonly string[] = []) {
  const known = new Map(stored.filter(Boolean).map((value) => [keyOf(value), value]));
  const values = new Map<string, { value: string; isStored: boolean }>();
  for (let pieces = piecesOf(text); pieces.length > 0; ) {
    const start = knownStart(pieces, known);
    const value = start?.value ?? cut(pieces[0] ?? "", MAX_VALUE_LENGTH).trim();
    const key = value.toLowerCase();
    if (!values.has(key)) values.set(key, { value, isStored: start !== null });
    pieces = pieces.slice(start?.count ?? 1);
  }
  const all = [...values.values()];
  const taken = all.filter(({ isStored }, at) => isStored || at < MAX_OPTION_VALUES);
  return { values: taken.map(({ value }) => value), isCut: taken.length < all.length };
}

const slug = (value: string): string =>
  value
    .trim()
    .toLowerCase()
    .replace(/[^a-z0-9\u0980-\u09FF\u3040-\u30FF\u4E00-\u9FFF]+/g, "-")
    .replace(/^-|-$/g, "") || "x";

/** Such as "navy-blue__xl"; "_" replaces a missing colour or size. */
export const makeVariantId = (color: string, size: string): string =>
  `${color ? slug(color) : "_"}__${size ? slug(size) : "_"}`;

/** An option in the seller's editor, with numbers as typed. */
export type VariantFormRow = {
  id: string;
  color: string;
  size: string;
  sku: string;
  priceBdt: string;
  stock: string;
};

export const variantFormRows = (
  variants: readonly ShopVariant[],
  variantStock: Readonly<Record<string, number>>,
): VariantFormRow[] =>
  variants.map(({ id, color, size, sku, priceBdt }) => ({
    id,
    color,
    size,
    sku,
    priceBdt: String(priceBdt),
    stock: String(variantStock[id] ?? 0),
  }));

type Pair = Pick<VariantFormRow, "color" | "size">;

/** Identifies an option, ignoring upper and lower case and spaces. */
export const optionKey = ({ color, size }: Pair): string => `${keyOf(color)}\n${keyOf(size)}`;

/**
 * Creates one row for each combination of colour and size. Existing rows keep their values, and
 * their id, which carts and orders refer to.
 */
export function buildVariantGrid(
  colors: readonly string[],
  sizes: readonly string[],
  rows: readonly VariantFormRow[],
  defaultPrice = "",
): VariantFormRow[] {
  if (colors.length === 0 && sizes.length === 0) return [];
  const pairs: Pair[] = (colors.length ? colors : [""])
    .flatMap((color) => (sizes.length ? sizes : [""]).map((size) => ({ color, size })))
    .slice(0, MAX_VARIANTS);

  const taken = new Set<string>();
  const take = (row: VariantFormRow) => {
    taken.add(row.id);
    return row;
  };
  const named = new Map([...rows].reverse().map((row) => [optionKey(row), row]));
  const kept = pairs.map((pair) => {
    const row = named.get(optionKey(pair));
    if (!row || taken.has(row.id)) return null;
    const isSame = row.color === pair.color && row.size === pair.size;
    return take(isSame ? row : { ...row, ...pair });
  });

  return pairs.map((pair, index) => {
    const same = kept[index];
    if (same) return same;
    const id = freeVariantId(pair, taken);
    const renamed = rows.find((row) => row.id === id);
    return take({ sku: "", priceBdt: defaultPrice, stock: "0", ...renamed, id, ...pair });
  });
}

/** Different values can result in the same id ("S" and "S+"), so later ones get a number. */
export function freeVariantId({ color, size }: Pair, taken: ReadonlySet<string>): string {
  const id = makeVariantId(color, size);
  let free = id;
  for (let count = 2; taken.has(free); count++) free = `${id}-${count}`;
  return free;
}

export type VariantFields = {
  variants: ShopVariant[];
  variantStock: Record<string, number>;
  /** The lowest price of the options. */
  priceBdt: number;
  /** The total stock of all options. */
  stock: number;
};

/** Converts the grid into a product's fields, or returns one error for each invalid row. */
export function validateVariants(
  rows: readonly VariantFormRow[],
): { ok: true; value: VariantFields } | { ok: false; errors: Record<string, Bilingual> } {
  if (rows.length === 0)
    return {
      ok: false,
      errors: { _: { en: "Add at least one colour or size.", bn: "অন্তত একটি রং বা সাইজ দিন।" } },
    };

  const errors: Record<string, Bilingual> = {};
  const variants: ShopVariant[] = [];
  const variantStock: Record<string, number> = {};
  const skus = new Set<string>();

  for (const row of rows) {
    const { id, color, size } = row;
    const label = variantOptionLabel(row) || "Option";
    const priceBdt = parseWholeNumber(row.priceBdt);
    const stock = parseWholeNumber(row.stock);
    const sku = cut(row.sku.trim(), MAX_SKU_LENGTH);
    const isSkuTaken = sku !== "" && skus.has(sku.toLowerCase());
    skus.add(sku.toLowerCase());

    if (!priceBdt)
      errors[id] = {
        en: `${label}: enter a price in whole Taka.`,
        bn: `${label}: দাম পূর্ণ টাকায় লিখুন।`,
      };
    else if (stock === null)
      errors[id] = {
        en: `${label}: enter stock as a whole number (0 or more).`,
        bn: `${label}: স্টক পূর্ণ সংখ্যায় লিখুন (0 বা বেশি)।`,
      };
    else if (isSkuTaken)
      errors[id] = {
        en: `${label}: SKU “${sku}” is used twice.`,
        bn: `${label}: SKU “${sku}” দুইবার আছে।`,
      };
    else {
      variants.push({ id, color, size, sku, priceBdt });
      variantStock[id] = stock;
    }
  }
  if (Object.keys(errors).length > 0) return { ok: false, errors };

  const value = {
    variants,
    variantStock,
    priceBdt: Math.min(...variants.map(({ priceBdt }) => priceBdt)),
    stock: sumOf(Object.values(variantStock), (count) => count),
  };
  return { ok: true, value };
}
