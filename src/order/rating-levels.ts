/*
 * Defines the three levels for rating an auction deal, with their labels, stars and colours, and
 * turns stars back into a level.
 */
import type { Bilingual } from "../lib/sentence";

/** The ratings for an auction deal, best first. */
export const RATING_LEVELS = ["good", "neutral", "bad"] as const;

export type RatingLevel = (typeof RATING_LEVELS)[number];

export const RATING_LEVEL_LABELS: Record<RatingLevel, Bilingual> = {
  good: { en: "Good", bn: "ভালো" },
  neutral: { en: "Neutral", bn: "মাঝামাঝি" },
  bad: { en: "Bad", bn: "খারাপ" },
};

/** Reviews store a level as stars. */
export const RATING_LEVEL_STARS: Record<RatingLevel, number> = { good: 5, neutral: 3, bad: 1 };

export const RATING_LEVEL_COLORS: Record<RatingLevel, string> = {
  good: "#15803D",
  neutral: "#6B7280",
  bad: "#B91C1C",
};

/**
 * The stored values 5, 3 and 1 return to their own levels; a 4 also reads as good and a 2 as bad.
 */
export function ratingLevelOf(stars: number): RatingLevel {
  if (stars >= 4) return "good";
  return stars === 3 ? "neutral" : "bad";
}
