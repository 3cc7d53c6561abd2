/*
 * Checks which reviews reach the public page, how their average reads and which month a review is
 * given.
 */
import { expect, it } from "vitest";
import { toOrderReview } from "../../order/order-review";
import { averageText, positiveReviews, reviewMonth } from "./positive-reviews";

const review = (rating: number, comment = "Good", hidden = false) =>
  toOrderReview(`${rating} ${comment}`, { rating, comment, hidden });

it("takes what praises in words", () => {
  const shown = [review(5), review(4, " Yes ")];
  // The first lacks stars, the second has two characters once trimmed, and the third is hidden.
  const others = [review(3, "A long comment"), review(5, " ok "), review(5, "Hidden", true)];
  expect(positiveReviews([...shown, ...others])).toEqual(shown);
});

it("says the average with a decimal where there is one", () => {
  // 13 / 3 = 4.33, which one decimal cuts to 4.3.
  expect(averageText([review(5), review(4), review(4)])).toBe("4.3");
  expect(averageText([review(5), review(5)])).toBe("5");
  expect(averageText([])).toBeNull();
});

it("names the month, and none without a date", () => {
  // 20:00 UTC on 30 November is 02:00 on 1 December in Dhaka.
  expect(reviewMonth(Date.UTC(2025, 10, 30, 20))).toBe("Dec 2025");
  expect(reviewMonth(0)).toBe("");
});
