/*
 * Checks where the sign-in page may lead: an allowed address comes back as it is, apart from
 * spaces around it, and anything else gives the home page.
 */
import { expect, test } from "vitest";
import { sanitizeReturnTo } from "./safe-return-to";

/**
 * Builds ids at the limits: for chat orders 16 and 64 characters pass, 15 and 65 don't.
 */
const id = (length: number) => "a".repeat(length);

test.each([
  "/account",
  "/account/orders",
  "/account/addresses",
  "/account/messages?to=u1&product=p1",
  "/account/quotes/q_1",
  "/affiliate/extension",
  "/devivor/cart#japan",
  "/devivor/cart?buy=url_https%3A%2F%2Fjp.example%2Fitems%2F1#japan",
  "/devivor/checkout",
  "/devivor/checkout?buy=p1&q=2&v=red",
  "/devivor/order-placed?kind=proxy&ids=o1,o2",
  "/devivor/products/p123#reviews",
  "/item/pick-1",
  "/rudezizuze/items/lot_1",
  "/rudezizuze/japan/1",
  `/o/${id(16)}`,
  `/o/${id(64)}`,
])("leads back to %s", (path) => {
  expect(sanitizeReturnTo(path)).toBe(path);
  expect(sanitizeReturnTo(`  ${path} `)).toBe(path);
});

test.each([
  null,
  undefined,
  ["/account"],
  "",
  "  ",
  "account",
  "/account/",
  "/account?next=1",
  "/account/orders/real-order",
  "/admin/orders",
  "/devivor/checkout?buy=p1&next=//evil.example",
  "/devivor/products/p123?x=1",
  "/devivor/products/p123#Reviews",
  `/devivor/products/${id(65)}`,
  `/o/${id(15)}`,
  `/o/${id(65)}`,
  `/o/${id(16)}\n//evil.example`,
  "https://evil.example/account",
  "//evil.example",
  "/\\evil.example",
  "javascript:alert(1)",
  "constructor?buy=p1",
])("leads home instead of to %j", (value) => {
  // The last value has a page, a query and an allowed key, but `constructor` is merely inherited
  // by the table of pages, not an entry of it.
  expect(sanitizeReturnTo(value)).toBe("/");
});
