/*
 * Checks when a buyer may ask for a return and how the remaining days are counted. The orders get
 * their delivery time from an age before one fixed NOW, so a case can sit exactly on a deadline or
 * 1 ms past it.
 */
import { expect, it, test } from "vitest";
import { DAY_MS, HOUR_MS } from "../lib/time";
import { toOrder } from "./order";
import {
  canRequestReturn,
  daysLeftToAsk,
  isSellerAnswerOverdue,
  returnDeadlineMs,
} from "./return-window";

const NOW = 1_800_000_000_000;

/**
 * `changes` is spread last, so a case can replace `tracking` as a whole, and `age` then has no
 * effect.
 */
const order = (age: number, changes: object = {}) =>
  toOrder("o1", {
    kind: "shop",
    status: "delivered",
    tracking: { deliveredAt: NOW - age },
    ...changes,
  });

test.each<[string, ReturnType<typeof order>, boolean]>([
  ["an hour before the end", order(7 * DAY_MS - HOUR_MS), true],
  ["at the very end", order(7 * DAY_MS), true],
  ["a moment later", order(7 * DAY_MS + 1), false],
  ["counted from the buyer's word", order(0, { tracking: null, receivedAt: NOW - 1 }), true],
  ["without any time", order(0, { tracking: null }), false],
  ["for an auction", order(1, { kind: "auction", status: "completed" }), true],
  ["for Japan", order(1, { kind: "proxy" }), true],
  ["for a deposit", order(1, { kind: "deposit" }), false],
  ["on its way", order(1, { status: "shipped" }), false],
  ["a second time", order(1, { returnStatus: "cancelled" }), false],
])("a return can be asked for: %s", (_when, candidate, allowed) => {
  expect(canRequestReturn(candidate, NOW)).toBe(allowed);
});

it("counts days as people do", () => {
  // One hour is left, and 1/24 of a day rounds up to 1.
  expect(daysLeftToAsk(returnDeadlineMs(order(7 * DAY_MS - HOUR_MS)), NOW)).toBe(1);
  expect(daysLeftToAsk(NOW - 1, NOW)).toBe(0);
  // Here 7 days and 1 ms are left, which would round up to 8 without the cap.
  expect(daysLeftToAsk(returnDeadlineMs(order(0)), NOW - 1)).toBe(7);
  expect(isSellerAnswerOverdue(NOW - 3 * DAY_MS, NOW)).toBe(false);
  expect(isSellerAnswerOverdue(NOW - 3 * DAY_MS - 1, NOW)).toBe(true);
});
