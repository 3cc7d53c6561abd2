import { roundTo } from "../lib/money";
import type { RatingLevel } from "../order/rating-levels";

export type RatingCounts = Record<RatingLevel, number>;

/** With one decimal, of good and bad ratings together; null without any. */
export const goodRatingPercent = ({ good, bad }: RatingCounts): number | null =>
  good + bad > 0 ? roundTo((good / (good + bad)) * 100, 1) : null;
