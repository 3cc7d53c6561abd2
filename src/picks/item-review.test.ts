/*
 * Checks how ratings are counted and averaged, and the defaults of a stored review.
 */
import { expect, it } from "vitest";
import { ITEM_REVIEW, summarizeRatings } from "./item-review";

it("sums ratings up, each under a whole number of stars", () => {
  const none = { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 };
  expect(summarizeRatings([])).toEqual({ average: 0, count: 0, breakdown: none });
  // The breakdown rounds 4.6 to 5 and lifts 0 to 1, but the average keeps the raw ratings: (4.6 +
  // 0) / 2.
  expect(summarizeRatings([{ rating: 4.6 }, { rating: 0 }])).toEqual({
    average: 2.3,
    count: 2,
    breakdown: { ...none, 1: 1, 5: 1 },
  });
});

it("reads a review that says little as published and verified", () => {
  const review = { status: "published", verified: true, photoUrls: [], customerUid: null };
  expect(ITEM_REVIEW({})).toMatchObject(review);
  expect(ITEM_REVIEW({ verified: false }).verified).toBe(false);
});
