/*
 * Turns a category into its headline and a time into a short age. Both functions depend only on
 * their arguments and SOCIAL_BUCKETS.
 */
import { roundHalfUp } from "../../../../lib/money";
import { MINUTE_MS } from "../../../../lib/time";

/**
 * The headline group for each category, for reference. The automation has its own list, which
 * decides.
 */
export const SOCIAL_BUCKETS: readonly { label: string; categories: readonly string[] }[] = [
  { label: "⌚ ZEMORA WATCHES", categories: ["watch"] },
  { label: "📱 ZEMORA MOBILE", categories: ["mobile", "tablet"] },
  { label: "📷 ZEMORA CAMERA", categories: ["camera_body", "camera_lens"] },
  { label: "💄 ZEMORA BEAUTY", categories: ["cosmetics", "beauty_device"] },
  {
    label: "💻 ZEMORA ELECTRONICS",
    categories: [
      "laptop",
      "headphones",
      "gaming_console",
      "drone",
      "home_appliance",
      "accessories",
    ],
  },
  { label: "👗 ZEMORA FASHION", categories: ["shoes", "fashion", "bags", "jewelry"] },
  { label: "🎮 ZEMORA HOBBY", categories: ["toys", "figures_anime", "sports_gear", "books"] },
  {
    label: "🏠 ZEMORA HOME & FAMILY",
    categories: ["kitchenware", "supplements", "stationery", "baby_products", "pet_supplies"],
  },
  { label: "📦 ZEMORA PICKS", categories: ["default"] },
];

/**
 * An unlisted or empty category gets the last label. It is repeated here as text, so both places
 * must change together.
 */
export const socialBucketOf = (category: string): string =>
  SOCIAL_BUCKETS.find(({ categories }) => categories.includes(category))?.label ??
  "📦 ZEMORA PICKS";

/** "2h ago", to the nearest unit; "—" without a time. */
export function postedAgoLabel(atMs: number, now: number): string {
  if (!atMs) return "—";
  // Less than half a minute rounds to 0, and a time ahead of `now` goes below 0; both read "just
  // now".
  const minutes = roundHalfUp((now - atMs) / MINUTE_MS);
  if (minutes < 1) return "just now";
  if (minutes < 60) return `${minutes}m ago`;
  // Works from the rounded minutes: 89.5 minutes becomes 90, then 1.5 hours, then 2h.
  const hours = roundHalfUp(minutes / 60);
  // 23.5 hours already rounds to 24, so it reads "1d ago".
  return hours < 24 ? `${hours}h ago` : `${roundHalfUp(hours / 24)}d ago`;
}
