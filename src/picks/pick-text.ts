import type { DailyItem } from "./daily-item";

/** Everything by which somebody may look for an item. */
export const pickText = (pick: DailyItem): string => {
  const { name, nameJa, marketplace, category, highlights, keywords, descriptionBn } = pick;
  return [name, nameJa, marketplace, category, ...highlights, ...keywords, descriptionBn].join(" ");
};
