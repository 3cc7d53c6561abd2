/*
 * Checks the combined sample orders, read through toOrder, for full status coverage, consistent
 * order numbers and plausible amounts and times.
 */
import { expect, it } from "vitest";
import { toOrder } from "../../src/order/order";
import { orderMoney } from "../../src/order/order-money";
import { customerRef, orderRef } from "../../src/order/order-ref";
import { ORDER_STATUSES } from "../../src/order/status";
import { orderDocuments } from "./orders";
import { PEOPLE } from "./people";

/**
 * The documents also cover other collections, so only order paths are kept, and the rest of the
 * path is the id.
 */
const orders = Object.entries(orderDocuments)
  .filter(([path]) => path.startsWith("v4Orders/"))
  .map(([path, data]) => toOrder(path.slice("v4Orders/".length), data));

const { customer, seller, beautySeller, homeSeller } = PEOPLE;

it.each([
  ["the sample customer", "buyerId", customer.uid],
  ...[seller, beautySeller, homeSeller].map(({ name, uid }) => [name, "sellerId", uid] as const),
] as const)("gives %s an order in every status", (_who, side, uid) => {
  const own = orders.filter((order) => order[side] === uid);
  // Comparing sets ignores how many orders share a status, but fails on a missing one.
  expect(new Set(own.map(({ status }) => status))).toEqual(new Set(ORDER_STATUSES));
});

it("gives all orders of a checkout the same, unique number", () => {
  // An order without a checkout group counts as its own purchase.
  const purchases = new Map(
    orders.map((order) => [order.checkoutGroupId || order.id, customerRef(order)]),
  );
  // Two purchases with the same number would make the set smaller than the map.
  expect(new Set(purchases.values()).size).toBe(purchases.size);
  for (const order of orders) expect(orderRef(order.id)).toBe(customerRef(order));
});

it("gives every order a price and a history", () => {
  for (const order of orders) {
    expect(order.totalBdt).toBeGreaterThan(0);
    expect(orderMoney(order).dueBdt).toBeGreaterThanOrEqual(0);
    // Fails if a sample's daysAgo is too short for its status to have been reached yet.
    expect(order.updatedAt).toBeLessThanOrEqual(Date.now());
  }
});
