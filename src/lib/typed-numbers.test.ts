/*
 * Tables of typed texts and the numbers they must give, for yen, Taka and plain numbers; null
 * means that the text is refused.
 */
import { expect, test } from "vitest";
import { parseTypedNumber, parseTypedTaka, parseTypedYen } from "./typed-numbers";

// `12,50` is refused because the last group needs three digits: the comma stays, and the rest must
// be digits only.
test.each([
  ["12500", 12_500],
  [" ¥12,500 ", 12_500],
  ["12500.00", 12_500],
  ["12,500.", 12_500],
  ["１２５００", 12_500],
  ["￥１２，５００円", 12_500],
  ["১২৫০০", 12_500],
  ["1,00,000", 100_000],
  ["12 500 yen", 12_500],
  ["0", 0],
  ["12.500", null],
  ["12.000", null],
  ["12500.5", null],
  ["12,50", null],
  ["1,2500", null],
  ["12500 13000", null],
  ["-500", null],
  ["12k", null],
  ["1e5", null],
  ["", null],
])("reads %j as %j", (typed, yen) => {
  expect(parseTypedYen(typed)).toBe(yen);
});

test.each([
  ["৳3,500", 3_500],
  ["৩৫০০ Tk.", 3_500],
  ["0", 0],
  ["tbd", null],
  ["12.50", null],
  ["3,500/-", 3_500],
  ["3.500", null],
  ["¥3500", null],
])("reads %j as %j Taka", (typed, taka) => {
  expect(parseTypedTaka(typed)).toBe(taka);
});

// A comma before at most two final digits is a decimal point, so `1,5` is 1.5 but `1,500` is 1500.
// After a single leading zero it is one too: `0,500` is 0.5.
test.each([
  [" 1200 ", 1200],
  ["১.৫", 1.5],
  ["１２", 12],
  ["1,200.5", 1200.5],
  ["¥10,000", 10_000],
  ["12.", 12],
  [".5", 0.5],
  ["-3", -3],
  ["1,5", 1.5],
  ["০,৫", 0.5],
  ["0,500", 0.5],
  ["1,500", 1_500],
  ["1,00,000", 100_000],
  ["1,2,3", null],
  ["heavy", null],
  ["", null],
])("reads %j as the number %j", (typed, number) => {
  expect(parseTypedNumber(typed)).toBe(number);
});
