/*
 * Turns an item's category and condition codes into text for shoppers and holds a bilingual
 * explanation of each condition. Both label functions look their code up in a table and fall back
 * to the code itself, so a value missing from the table still shows as something readable.
 */
import { ownValue } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { PRICING_CATEGORY_LABELS } from "../../pricing/categories";
import { CONDITION_LABELS, type DailyItem } from "../daily-item";

/** An explanation of each condition. */
export const CONDITION_DESCRIPTIONS: Record<string, Sentence> = {
  new: { en: "Brand new, unused.", bn: "একদম নতুন, অব্যবহৃত।" },
  like_new: {
    en: "Used once or barely used — no visible flaws.",
    bn: "দু-একবার ব্যবহার করা, চোখে পড়ার মতো দাগ নেই।",
  },
  good: {
    en: "Gently used with minor signs of wear; fully functional.",
    bn: "যত্নে ব্যবহার করা, অল্প দাগ আছে, সব ঠিকমতো কাজ করে।",
  },
  fair: {
    en: "Noticeable wear but works as expected.",
    bn: "ব্যবহারের দাগ চোখে পড়ে, তবে ঠিকমতো কাজ করে।",
  },
  used: {
    en: "Well used — please review the photos closely before ordering.",
    bn: "অনেক ব্যবহার করা। অর্ডারের আগে ছবিগুলো ভালো করে দেখুন।",
  },
};

/** The category's name without the emoji that lists show. */
export function categoryLabel({ category }: Pick<DailyItem, "category">): string {
  const label = ownValue(PRICING_CATEGORY_LABELS, category) ?? category;
  // Cuts everything before the first letter or digit of any script, so a label in Bengali script
  // keeps its first letter too: "🏠 Home" becomes "Home".
  return label.replace(/^[^\p{L}\p{N}]+/u, "").trim();
}

export const conditionLabel = ({ condition }: Pick<DailyItem, "condition">): string =>
  ownValue(CONDITION_LABELS, condition) ?? condition;
