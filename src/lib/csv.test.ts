/*
 * Pins the escaping of cells, the shape of a table and the format of times.
 */
import { expect, it, test } from "vitest";
import { csvCell, csvTime, rowsToCsv } from "./csv";

// The apostrophe is added before the quotes, so "\r=1" gets both. The phone number stays bare
// because only digits, spaces and hyphens follow its sign, and -2.5e-7 because it is a number, not
// a text.
test.each([
  [undefined, ""],
  [0, "0"],
  ["plain text", "plain text"],
  ["a, b", '"a, b"'],
  ['5" pipe', '"5"" pipe"'],
  ["two\nlines", '"two\nlines"'],
  [-250, "-250"],
  [-2.5e-7, "-2.5e-7"],
  ["+880 1712-345678", "+880 1712-345678"],
  ["=SUM(A1)", "'=SUM(A1)"],
  ["-2+3+cmd|' /C calc'!A0", "'-2+3+cmd|' /C calc'!A0"],
  ["@home", "'@home"],
  ["\tx", "'\tx"],
  ["\r=1", `"'\r=1"`],
  ["\n=1", `"'\n=1"`],
  ["＝1+1", "'＝1+1"],
  ["＋1", "'＋1"],
  ["－1+2", "'－1+2"],
  ["＠home", "'＠home"],
])("writes %j as %j", (value, cell) => {
  expect(csvCell(value)).toBe(cell);
});

it("heads a table with the first row's names", () => {
  expect(rowsToCsv([])).toBe("");
  // The second row lacks `a`, which leaves an empty cell; its `c` isn't in the header and is
  // dropped.
  expect(
    rowsToCsv([
      { a: 1, b: "x" },
      { b: "y", c: 3 },
    ]),
  ).toBe("a,b\n1,x\n,y");
});

it("writes times in Bangladesh to the minute", () => {
  expect(csvTime(0)).toBe("");
  // Dhaka is six hours ahead of UTC, and the 59 seconds are cut, not rounded.
  expect(csvTime(Date.UTC(2026, 0, 31, 14, 5, 59))).toBe("2026-01-31 20:05");
});
