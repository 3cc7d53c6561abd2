/*
 * Keeps what a seller has typed as raw text, next to the stored counts it was typed over, and
 * turns it into numbers on demand. `withTyped` builds the edits without changing the old ones, and
 * `validateStockEdit` combines an edit with the current product. The remembered counts in `seen`
 * are what lets a later save tell sales since typing from the seller's own change.
 */
import { parseWholeNumber, sumOf } from "../../lib/numbers";
import { asRecord } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import type { StockCounts } from "../../shop/merge-stock-count";
import type { ShopProduct } from "../../shop/shop-product";
import { variantOptionLabel } from "../../shop/variants";

/** The values typed for one product. Missing ones stay as stored. */
export type StockEdit = {
  stock?: string;
  /** By option id. */
  options?: Readonly<Record<string, string>>;
  level?: string;
  /** The stored stock when the seller started typing. */
  seen: StockCounts;
};

/** By product id. */
export type StockEdits = Readonly<Record<string, StockEdit>>;

/**
 * The keys `stock` and `level` match those of `StockEdit`, so `withTyped` can spread these two
 * shapes straight into the edit.
 */
export type TypedStock = { stock: string } | { option: string; count: string } | { level: string };

/** The edits after a change in one product's inputs. */
export function withTyped(edits: StockEdits, product: ShopProduct, typed: TypedStock): StockEdits {
  const { id, stock, variantStock, soldCount } = product;
  // The counts are captured at the first change to a product and kept on later ones, even if the
  // live stock has moved since.
  const edit = edits[id] ?? { seen: { stock, variantStock, soldCount } };
  if (!("option" in typed)) return { ...edits, [id]: { ...edit, ...typed } };
  const { option, count } = typed;
  // An empty string counts as typed, so clearing a box and typing again doesn't capture the
  // option's count a second time.
  const isNew = edit.options?.[option] === undefined;
  const [before, now] = [edit.seen.variantStock[option] ?? 0, variantStock[option] ?? 0];
  // Moves the snapshot of this option to its live count. If red was seen at 2 with 0 sold and is
  // now at 1 with 1 sold, `soldCount` becomes min(1, 0 + 1) = 1. The minimum keeps it from
  // exceeding the real number sold when the count fell for another reason.
  const seenNow = {
    variantStock: { ...edit.seen.variantStock, [option]: now },
    // Stock of this option that was sold before typing must not be deducted again.
    soldCount: Math.min(soldCount, edit.seen.soldCount + Math.max(0, before - now)),
  };
  return {
    ...edits,
    [id]: {
      ...edit,
      options: { ...edit.options, [option]: count },
      ...(isNew && { seen: { ...edit.seen, ...seenNow } }),
    },
  };
}

/**
 * Only the outer value goes through `asRecord`; the cast doesn't check the single edits.
 */
export const keptEdits = (kept: unknown): StockEdits => asRecord(kept) as StockEdits;

const MAX_LEVEL = 999;

export const NO_COUNT = {
  en: "Stock must be a whole number (0 or more).",
  bn: "স্টক পূর্ণ সংখ্যায় লিখুন (0 বা বেশি)।",
};

export type CheckedStock =
  | {
      ok: true;
      stock: number;
      variantStock: Record<string, number>;
      lowStockThreshold: number;
    }
  | { ok: false; reason: Bilingual };

/** The product's stock with the typed values, or the first error. */
export function validateStockEdit(
  product: ShopProduct,
  edit?: Omit<StockEdit, "seen">,
): CheckedStock {
  // An empty level is typed text, not a missing value, so it is an error instead of falling back
  // to the stored level.
  const lowStockThreshold =
    edit?.level === undefined ? product.lowStockThreshold : parseWholeNumber(edit.level);
  if (lowStockThreshold === null || lowStockThreshold > MAX_LEVEL) {
    return {
      ok: false,
      reason: {
        en: `Warning level must be a whole number from 0 to ${MAX_LEVEL}.`,
        bn: `কয়টি থাকতে জানাব, 0 থেকে ${MAX_LEVEL}-এর মধ্যে পূর্ণ সংখ্যায় লিখুন।`,
      },
    };
  }
  if (product.variants.length === 0) {
    const stock = edit?.stock === undefined ? product.stock : parseWholeNumber(edit.stock);
    return stock === null
      ? { ok: false, reason: NO_COUNT }
      : { ok: true, stock, variantStock: {}, lowStockThreshold };
  }
  const variantStock: Record<string, number> = {};
  // Goes by the product's current variants, so counts stored or typed for other option ids are
  // ignored. The first option that can't be read ends the check.
  for (const option of product.variants) {
    const typed = edit?.options?.[option.id];
    const count =
      typed === undefined ? (product.variantStock[option.id] ?? 0) : parseWholeNumber(typed);
    if (count === null) {
      const label = variantOptionLabel(option) || "Option";
      return {
        ok: false,
        reason: {
          en: `${label}: stock must be a whole number (0 or more).`,
          bn: `${label}: স্টক পূর্ণ সংখ্যায় লিখুন (0 বা বেশি)।`,
        },
      };
    }
    variantStock[option.id] = count;
  }
  // With variants the total is derived from the options, and a typed `stock` plays no part. Red
  // typed as 8 and "plain" stored as 0 give 8.
  const stock = sumOf(Object.values(variantStock), (count) => count);
  return { ok: true, stock, variantStock, lowStockThreshold };
}
