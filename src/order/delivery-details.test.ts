/*
 * Checks the validation of the delivery form and the time by which an auction winner has to pay.
 */
import { expect, it, test } from "vitest";
import { DAY_MS } from "../lib/time";
import { auctionPaymentDueAt, validateDeliveryDetails } from "./delivery-details";
import { toOrder } from "./order";

const form = { name: "Mina", phone: "01712345678", address: "Road 5, Dhaka", note: "" };

// Spaces, hyphens, the 88 prefix and Bengali digits are accepted; a wrong prefix, a missing
// leading zero or a twelfth digit is not.
test.each([
  ["01712345678", true],
  ["+88 017-1234 5678", true],
  ["8801712345678", true],
  ["০১৭১২-৩৪৫৬৭৮", true],
  ["01212345678", false],
  ["1712345678", false],
  ["017123456789", false],
])("%s is a mobile number: %s", (phone, valid) => {
  expect(validateDeliveryDetails({ ...form, phone }).phone === undefined).toBe(valid);
});

it("says what is missing, in the form's order", () => {
  // The address has only eight characters once trimmed, which is too short.
  const errors = validateDeliveryDetails({ name: " ", phone: "", address: "12345678 ", note: "" });
  expect(Object.keys(errors)).toEqual(["name", "phone", "address"]);
  expect(validateDeliveryDetails(form)).toEqual({});
});

// A stored due time wins over three days from creation; without either, or for another kind, the
// result is null.
test.each([
  [{ kind: "auction", createdAt: 5_000, paymentDueAt: 7_000 }, 7_000],
  [{ kind: "auction", createdAt: 5_000 }, 5_000 + 3 * DAY_MS],
  [{ kind: "auction" }, null],
  [{ kind: "shop", createdAt: 5_000 }, null],
])("a winner pays until: %j", (fields, due) => {
  expect(auctionPaymentDueAt(toOrder("o1", fields))).toBe(due);
});
