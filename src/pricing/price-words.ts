import type { Bilingual } from "../lib/sentence";

export const PRE_OWNED = { en: "Pre-owned", bn: "ব্যবহৃত" };

/** Returns the badge text for an item's condition; null for a new item or an unclear text. */
export function conditionBadgeLabel(condition: string | null | undefined): Bilingual | null {
  const text = condition?.trim().toLowerCase() ?? "";
  if (text.includes("refurb")) return { en: "Refurbished", bn: "রিফারবিশড" };
  return /\bused|pre[- ]?owned|second|like new|中古/.test(text) ? PRE_OWNED : null;
}

export const PRICE_ON_REQUEST = { en: "Price on request", bn: "দাম জানতে যোগাযোগ করুন" };

/** Returns "from" when the price depends on the selected option. */
export const variantPricePrefix = ({
  variants,
}: {
  variants?: readonly { priceBdt: number }[] | null;
}): "from" | null => (new Set(variants?.map(({ priceBdt }) => priceBdt)).size > 1 ? "from" : null);
