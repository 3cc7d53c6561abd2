/*
 * Checks that the limit on order confirmations counts by the customer's address, whichever account
 * asks. Three accounts request letters for nine orders with the same address, and the outbox shows
 * how many went out.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Visitor } from "../access/visitor";
import { person } from "../testing/access";
import { openShop, type TestShop } from "../testing/shop";
import { sendEmail } from "./email";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

test("limits confirmations per address, from any number of accounts", () => {
  const { store, outbox } = shop;
  const customerEmail = "victim@example.com";
  const confirm = (uid: string, orderNumber: string) => {
    // Every request gets a new order, because an order that was already confirmed is answered
    // without a letter and would not test the limit.
    store.write((batch) =>
      batch.set(`orders/${orderNumber}`, { orderNumber, customer: { email: customerEmail } }),
    );
    const caller = new Visitor(person(uid, `${uid}@example.com`), store.get);
    const context = { store, outbox, caller, address: "10.0.0.1", now: Date.now() };
    return sendEmail({ type: "order_received", orderNumber, customerEmail }, context);
  };
  const accounts = ["first", "second", "third"];
  for (const uid of accounts) {
    for (const number of [1, 2, 3]) {
      // Five letters an hour are allowed, so the sixth to ninth requests throw. Any other error
      // fails the test.
      try {
        confirm(uid, `${uid}-${number}`);
      } catch (error) {
        expect(error).toMatchObject({ code: "resource-exhausted" });
      }
    }
  }
  expect(outbox.list()).toHaveLength(5);
});
