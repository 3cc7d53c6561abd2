import type { DailyItem } from "../../../picks/daily-item";

const TEST_NAME = /\btest\b|fx\s*rate|lorem ipsum|sample item|placeholder item|dummy item/i;

/** Services that generate placeholder pictures. */
const PLACEHOLDER_HOSTS = /via\.placeholder\.com|placehold\.co|dummyimage\.com|picsum\.photos/i;

type Judged = Pick<DailyItem, "source" | "name" | "images" | "postDate">;

/**
 * Reasons why an item may not be meant for customers. `cutoff` is a day, "2026-01-31", or empty.
 */
export function dailyItemQualityFlags(
  { source, name, images, postDate }: Judged,
  cutoff: string,
): string[] {
  const flags: [is: boolean, flag: string][] = [
    [source === "extension" || source === "automation", "Extension/automation-sourced"],
    [TEST_NAME.test(name), "Name looks like a test item"],
    [
      images.length === 0 || images.some((address) => PLACEHOLDER_HOSTS.test(address)),
      "No photo, or a placeholder image URL",
    ],
    [cutoff !== "" && postDate !== "" && postDate < cutoff, `Added before ${cutoff}`],
  ];
  return flags.filter(([is]) => is).map(([, flag]) => flag);
}

/** Reasons by item id, only for items that have any. */
export function flagsById(
  items: readonly DailyItem[],
  cutoff: string,
): ReadonlyMap<string, string[]> {
  const flagged = new Map<string, string[]>();
  for (const item of items) {
    const flags = dailyItemQualityFlags(item, cutoff);
    if (flags.length > 0) flagged.set(item.id, flags);
  }
  return flagged;
}
