/*
 * Checks which contact details are accepted, by looking at which fields get a problem and not at
 * its wording.
 */
import { expect, test } from "vitest";
import { checkContactFields } from "./contact-fields";

const contact = { name: "Mina", phone: "01711000001", address: "Road 5, Dhaka" };

test.each([
  ["01711-000 001", true],
  ["+880 1711 000001", true],
  ["০১৭১১০০০০০১", true],
  ["017110000", false],
  ["017110000010000", false],
  ["01711000001 (call me)", false],
])("a phone number: %s", (phone, isFine) => {
  expect("phone" in checkContactFields({ ...contact, phone })).toBe(!isFine);
});

test.each([
  ["mina@example.com ", true],
  ["mina@example.c", false],
  [`${"m".repeat(190)}@example.com`, false],
  ["", false],
])("an e-mail address that is needed: %j", (email, isFine) => {
  // The same address is checked twice: it matters only when an email is asked for.
  expect("email" in checkContactFields({ ...contact, email }, true)).toBe(!isFine);
  expect(checkContactFields({ ...contact, email })).toEqual({});
});

test("names the fields that are missing", () => {
  // Lengths count after trimming: "M" has 1 character of 2, "Dhaka 12" has 8 of 10.
  const blank = { name: " M ", phone: "", address: "  Dhaka 12 " };
  expect(Object.keys(checkContactFields(blank))).toEqual(["name", "phone", "address"]);
});
