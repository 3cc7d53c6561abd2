import { roundTo } from "../lib/money";
import type { RatingLevel } from "../order/rating-levels";

export type RatingCounts = Record<RatingLevel, number>;

/** The percentage of good ratings among good and bad ones, with one decimal; null without any. */
export const goodRatingPercent = ({ good, bad }: RatingCounts): number | null =>
  good + bad > 0 ? roundTo((good / (good + bad)) * 100, 1) : null;
