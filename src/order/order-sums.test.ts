/*
 * Runs the order sum check on pairs of orders, before and after a change, and compares its answer
 * with the expected one.
 */
import { expect, test } from "vitest";
import { keepsSumsRight } from "./order-sums";

/**
 * The parts add up to the total: 1000 + 80 - 100 = 980.
 */
const ORDER = { subtotalBdt: 1_000, discountBdt: 100, deliveryFeeBdt: 80, totalBdt: 980 };

/** From an older checkout, which had other fees. */
const OLDER = { ...ORDER, totalBdt: 1_030 };

// `OLDER` is 50 above its parts, and a change may keep that gap or close it. A total of 1000 with
// an adjustment of -30 still leaves 1000 - 950 = 50, but without the adjustment the gap is 20.
test.each<[what: string, before: object, after: object, isRight: boolean]>([
  ["a new order", {}, ORDER, true],
  ["a new order with another total", {}, OLDER, false],
  ["a changed total alone", ORDER, { ...ORDER, totalBdt: 900 }, false],
  ["a new price", ORDER, { ...ORDER, totalBdt: 900, adminAdjustmentBdt: -80 }, true],
  ["half a Taka", ORDER, { ...ORDER, paidBdt: 0.5 }, false],
  ["a payment for an older order", OLDER, { ...OLDER, paidBdt: 1_030, dueBdt: 0 }, true],
  ["its new price", OLDER, { ...OLDER, totalBdt: 1_000, adminAdjustmentBdt: -30 }, true],
  ["its total changed alone", OLDER, { ...OLDER, totalBdt: 1_000 }, false],
])("%s", (_what, before, after, isRight) => {
  expect(keepsSumsRight({ ...before }, { ...after })).toBe(isRight);
});
