/*
 * Checks that different spellings of one Bangladeshi number, including Bengali digits, share a
 * key, and that too few digits give null.
 */
import { expect, test } from "vitest";
import { inboxPhoneKey } from "./inbox-thread";

test.each([
  ["01712-345 678", "8801712345678"],
  ["+880 1712-345678", "8801712345678"],
  ["1712345678", "8801712345678"],
  ["০১৭১২৩৪৫৬৭৮", "8801712345678"],
  ["+81 90-1234-5678", "819012345678"],
  ["12345", null],
  ["", null],
])("the inbox knows %s as %s", (phone, key) => {
  expect(inboxPhoneKey(phone)).toBe(key);
});
