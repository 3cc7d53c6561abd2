/*
 * Ties the handwritten category names to the pricing rule, so a category that changes sides there
 * fails here.
 */
import { expect, it } from "vitest";
import { PRICING_CATEGORIES } from "../pricing/categories";
import { isPricedByWeight } from "../pricing/weighed-delivery";
import { DELIVERED_BY_VALUE } from "./weight-promise";

it("names the kinds whose delivery doesn't follow the weight", () => {
  const byValue = PRICING_CATEGORIES.filter((category) => !isPricedByWeight(category));
  // Sorted on both sides, because only membership counts.
  expect(Object.keys(DELIVERED_BY_VALUE).sort()).toEqual(byValue.sort());
});
