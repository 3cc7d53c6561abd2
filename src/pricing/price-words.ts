/** What a badge says of an item's condition; null for a new item or an unclear text. */
export function conditionBadgeLabel(
  condition: string | null | undefined,
): "Refurbished" | "Pre-owned" | null {
  const text = condition?.trim().toLowerCase() ?? "";
  if (text.includes("refurb")) return "Refurbished";
  return /\bused|pre[- ]?owned|second|like new|中古/.test(text) ? "Pre-owned" : null;
}

export const PRICE_ON_REQUEST = { en: "Price on request", bn: "দাম জানতে যোগাযোগ করুন" };

/** "from" when the price depends on the chosen option. */
export const variantPricePrefix = ({
  variants,
}: {
  variants?: readonly { priceBdt: number }[] | null;
}): "from" | null => (new Set(variants?.map(({ priceBdt }) => priceBdt)).size > 1 ? "from" : null);
