/*
 * Checks whom a typed text finds by name, by part of a number, with the country code and in Bangla
 * digits.
 */
import { expect, test } from "vitest";
import { customerSearch } from "./customer-list";

/**
 * The name holds "017" on purpose: three digits are too few for the phone search, so that case can
 * match by name alone.
 */
const mina = { name: "Mina Akter 017", phone: "01711-000104" };
const rafi = { name: "Rafi", phone: "+8801911000122" };

test.each<[typed: string, found: string[]]>([
  [" ", ["Mina Akter 017", "Rafi"]],
  ["mina", ["Mina Akter 017"]],
  ["017", ["Mina Akter 017"]],
  ["1100", ["Mina Akter 017", "Rafi"]],
  ["+880 1711-000104", ["Mina Akter 017"]],
  ["০১৯১১", ["Rafi"]],
  ["01811", []],
])("%j finds %j", (typed, found) => {
  expect([mina, rafi].filter(customerSearch(typed)).map(({ name }) => name)).toEqual(found);
});
