import { ownValue } from "../../lib/records";
import { PRICING_CATEGORY_LABELS } from "../../pricing/categories";
import { CONDITION_LABELS, type DailyItem } from "../daily-item";

/** One sentence for each condition. */
export const CONDITION_DESCRIPTIONS: Record<string, string> = {
  new: "Brand new, unused.",
  like_new: "Used once or barely used — no visible flaws.",
  good: "Gently used with minor signs of wear; fully functional.",
  fair: "Noticeable wear but works as expected.",
  used: "Well used — please review the photos closely before ordering.",
};

/** "Watch", without the emoji that stands before it in lists. */
export function categoryLabel({ category }: Pick<DailyItem, "category">): string {
  const label = ownValue(PRICING_CATEGORY_LABELS, category) ?? category;
  return label.replace(/^[^\p{L}\p{N}]+/u, "").trim();
}

export const conditionLabel = ({ condition }: Pick<DailyItem, "condition">): string =>
  ownValue(CONDITION_LABELS, condition) ?? condition;
