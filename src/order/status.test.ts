/*
 * Follows the allowed transitions from the unpaid statuses and expects to reach every status.
 */
import { expect, it } from "vitest";
import {
  ORDER_STATUSES,
  type OrderStatus,
  UNPAID_ORDER_STATUSES,
  V4_ORDER_STATUS_TRANSITIONS,
} from "./status";

it("lets an order come to every status", () => {
  const reached = new Set<OrderStatus>(UNPAID_ORDER_STATUSES);
  // A Set's loop also visits members added meanwhile, so one pass follows whole chains.
  for (const status of reached) {
    for (const target of V4_ORDER_STATUS_TRANSITIONS[status]) reached.add(target);
  }
  expect(ORDER_STATUSES.filter((status) => !reached.has(status))).toEqual([]);
});
