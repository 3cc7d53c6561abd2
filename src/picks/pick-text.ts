import type { DailyItem } from "./daily-item";

/** All texts of an item that a search looks at. */
export const pickText = (pick: DailyItem): string => {
  const { name, nameJa, marketplace, category, highlights, keywords, descriptionBn } = pick;
  return [name, nameJa, marketplace, category, ...highlights, ...keywords, descriptionBn].join(" ");
};
