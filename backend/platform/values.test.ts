/*
 * Checks the order of values, the parsing of times and the conversion between wire and plain form.
 */
import { expect, test } from "vitest";
import { compareValues, GeoPoint, type Plain, Reference, Time, toFields, toPlain } from "./values";

test("values of all types have one sort order", () => {
  const ordered = [
    null,
    false,
    true,
    Number.NaN,
    Number.NEGATIVE_INFINITY,
    -1.5,
    0,
    2,
    new Time("2027-01-01T00:00:00.000000001Z"),
    new Time("2027-01-01T00:00:00.1Z"),
    "",
    "Z",
    "a",
    "aa",
    "é",
    "বাংলা",
    "\uffee",
    "😀",
    new Uint8Array([1]),
    new Uint8Array([1, 0]),
    new Reference("projects/p/databases/d/documents/a/b/c/d"),
    new Reference("projects/p/databases/d/documents/a-b/a"),
    new GeoPoint(1, 5),
    new GeoPoint(2, 0),
    [],
    [1],
    [1, "a"],
    [2],
    {},
    { a: 1, c: 0 },
    { c: 0, a: 2 },
    { b: 0 },
  ];
  // Compares every value with every other, in both directions. The sign must match that of the
  // distance in the list, so a value equals only itself.
  for (const [at, value] of ordered.entries()) {
    const signs = ordered.map((other) => Math.sign(compareValues(value, other)));
    expect(signs).toEqual(ordered.map((_, other) => Math.sign(at - other)));
  }
});

test.each([
  ["2027-01-01T04:05:34Z", "2027-01-01T04:05:34.000000000Z"],
  ["2027-01-01T04:05:34.12Z", "2027-01-01T04:05:34.120000000Z"],
  ["2027-01-01T04:05:34.123456789+06:00", "2026-12-31T22:05:34.123456789Z"],
  [Date.UTC(2027, 0, 1, 4, 5, 34, 7), "2027-01-01T04:05:34.007000000Z"],
])("the time %s", (from, text) => {
  const time = new Time(from);
  expect(time.text).toBe(text);
  // Milliseconds keep three of the nine decimals: ".123456789" becomes ".123".
  expect(time.toMillis()).toBe(Date.parse(text.replace(/\d{6}Z$/, "Z")));
});

test("an invalid time is refused", () => {
  expect(() => new Time("yesterday")).toThrow('Not a time: "yesterday"');
});

test("a field named like a property of every object works normally", () => {
  // `JSON.parse` creates a real field called "__proto__"; in an object literal, this name would
  // set the prototype instead.
  const sent = JSON.parse(
    '{"__proto__": {"mapValue": {"fields": {"role": {"stringValue": "x"}}}}}',
  );
  const plain: Plain = toPlain(sent);
  // If the conversion had set the prototype, `role` would be inherited and found here.
  expect(plain.role).toBeUndefined();
  expect(JSON.stringify(toFields(plain))).toBe(JSON.stringify(sent));
});
