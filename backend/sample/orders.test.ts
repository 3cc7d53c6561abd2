import { expect, it } from "vitest";
import { toOrder } from "../../src/order/order";
import { orderMoney } from "../../src/order/order-money";
import { orderRef } from "../../src/order/order-ref";
import { ORDER_STATUSES } from "../../src/order/status";
import { orderDocuments } from "./orders";
import { PEOPLE } from "./people";

const orders = Object.entries(orderDocuments)
  .filter(([path]) => path.startsWith("v4Orders/"))
  .map(([path, data]) => toOrder(path.slice("v4Orders/".length), data));

it("gives the sample customer an order in every status", () => {
  const own = orders.filter(({ buyerId }) => buyerId === PEOPLE.customer.uid);
  expect(new Set(own.map(({ status }) => status))).toEqual(new Set(ORDER_STATUSES));
});

it("gives every order a number of its own, a price, and a past", () => {
  expect(new Set(orders.map(({ id }) => orderRef(id))).size).toBe(orders.length);
  for (const order of orders) {
    expect(order.totalBdt).toBeGreaterThan(0);
    expect(orderMoney(order).dueBdt).toBeGreaterThanOrEqual(0);
    expect(order.updatedAt).toBeLessThanOrEqual(Date.now());
  }
});
