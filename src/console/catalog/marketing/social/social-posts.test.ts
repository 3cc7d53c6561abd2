/*
 * Pins the points where an age label changes and the bucket for unlisted categories.
 */
import { expect, test } from "vitest";
import { DAY_MS, MINUTE_MS, SECOND_MS } from "../../../../lib/time";
import { postedAgoLabel, socialBucketOf } from "./social-posts";

const NOW = 1_800_000_000_000;

// The pairs sit around the turning points: 89 minutes is 1.48 hours and reads 1h, 90 minutes is
// 1.5 and reads 2h.
test.each([
  [-MINUTE_MS, "just now"],
  [20 * SECOND_MS, "just now"],
  [30 * SECOND_MS, "1m ago"],
  [59 * MINUTE_MS, "59m ago"],
  [89 * MINUTE_MS, "1h ago"],
  [90 * MINUTE_MS, "2h ago"],
  [23.5 * 60 * MINUTE_MS, "1d ago"],
  [3 * DAY_MS, "3d ago"],
])("%i ms ago is “%s”", (ago, label) => {
  expect(postedAgoLabel(NOW - ago, NOW)).toBe(label);
  expect(postedAgoLabel(0, NOW)).toBe("—");
});

test.each([
  ["tablet", "📱 ZEMORA MOBILE"],
  ["bicycle", "📦 ZEMORA PICKS"],
  ["", "📦 ZEMORA PICKS"],
])("“%s” is posted under %s", (category, bucket) => {
  expect(socialBucketOf(category)).toBe(bucket);
});
