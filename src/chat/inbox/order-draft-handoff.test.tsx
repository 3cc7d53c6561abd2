/*
 * Checks the single slot in session storage that carries order details from a conversation to the
 * order form. A take returns what the last save wrote, cut to the form's limits, and empties the
 * slot. The tests share this storage, so it is cleared after each one.
 */
import { afterEach, expect, it, test } from "vitest";
import { MINUTE_MS } from "../../lib/time";
import {
  displayPhoneFromKey,
  type OrderDraftHandoff,
  saveOrderDraftHandoff,
  takeOrderDraftHandoff,
} from "./order-draft-handoff";

afterEach(() => sessionStorage.clear());

const product = (title: string, qty = 1) => ({ title, qty, priceJpy: null });

const handoff = (changes: Partial<OrderDraftHandoff> = {}): OrderDraftHandoff => ({
  threadId: "a",
  channel: "website",
  name: "Shila",
  phone: "01711000001",
  address: "Dhaka",
  urls: ["https://shop.example/scarf"],
  products: [],
  agreedTotalBdt: 9_000,
  ...changes,
});

it("hands an order over once", () => {
  saveOrderDraftHandoff(handoff({ draftId: "draft" }));
  expect(takeOrderDraftHandoff("a")).toEqual(handoff({ draftId: "draft" }));
  expect(takeOrderDraftHandoff("a")).toBeNull();
});

it("gives it to no other conversation, and to nobody after half an hour", () => {
  saveOrderDraftHandoff(handoff());
  // A take with the wrong id empties the slot too, so conversation "a" gets nothing afterwards.
  expect(takeOrderDraftHandoff("b")).toBeNull();
  expect(takeOrderDraftHandoff("a")).toBeNull();
  saveOrderDraftHandoff(handoff());
  expect(takeOrderDraftHandoff("a", Date.now() + 29 * MINUTE_MS)).not.toBeNull();
  saveOrderDraftHandoff(handoff());
  expect(takeOrderDraftHandoff("a", Date.now() + 31 * MINUTE_MS)).toBeNull();
});

it("keeps to what the form can hold", () => {
  const urls = ["javascript:alert(1)", ...Array(12).fill("https://shop.example")];
  const products = [product("Hat", 150), product(" "), ...Array(12).fill(product("Cap"))];
  saveOrderDraftHandoff(handoff({ urls, products }));
  const taken = takeOrderDraftHandoff("a");
  expect(taken?.urls).toEqual(Array(10).fill("https://shop.example"));
  // The product list is cut to 10 before blank titles go: Hat, the blank one and 8 Caps are kept,
  // which leaves 9. Addresses are filtered first, so 10 of the 12 good ones remain.
  expect(taken?.products).toHaveLength(9);
  expect(taken?.products[0]).toEqual(product("Hat", 99));
});

test.each([
  ["8801711000001", "01711000001"],
  ["819012345678", "+819012345678"],
  ["", ""],
  [null, ""],
])("the phone key %j reads %j", (key, shown) => {
  expect(displayPhoneFromKey(key)).toBe(shown);
});
