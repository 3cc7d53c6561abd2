/*
 * Runs nextStepOf over a table of checkouts, where each row holds a title, the orders and the
 * expected step. The rows with two orders pin down which one decides when their states differ.
 */
import { expect, test } from "vitest";
import { toOrder } from "../../order/order";
import { type NextStep, nextStepOf } from "./next-step";

const WAITING = "awaiting_bkash_confirmation";

/**
 * Builds the order from a raw record through toOrder; extra fields are spread last, so they could
 * also replace kind or status.
 */
const order = (status: string, fields: object = {}) =>
  toOrder("a", { kind: "shop", status, ...fields });

test.each<[string, ReturnType<typeof order>[], NextStep]>([
  ["unpaid", [order(WAITING)], "pay"],
  ["unpaid by card", [order("awaiting_shurjopay")], "pay"],
  ["one of two unpaid", [order("confirmed"), order(WAITING)], "pay"],
  ["reported", [order(WAITING, { bkashTrxId: "9AF3XYZ123" })], "checking"],
  ["paid", [order("confirmed"), order("cancelled")], "confirmed"],
  ["cancelled unpaid", [order("cancelled")], "ended"],
  ["cash", [order(WAITING, { payChoice: "cod" })], "call"],
  ["cash, confirmed", [order("confirmed", { payChoice: "cod" })], "confirmed"],
  ["held for customs", [order(WAITING, { customsCheck: "pending" })], "customs"],
  ["one of two held", [order(WAITING, { customsCheck: "pending" }), order(WAITING)], "pay"],
])("%s", (_what, orders, step) => {
  expect(nextStepOf(orders)).toBe(step);
});
