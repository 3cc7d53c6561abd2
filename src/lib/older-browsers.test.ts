/*
 * Deletes built-in methods, loads the module and tries its replacements.
 */
import { expect, test } from "vitest";

test("a browser that lacks them is given them", async () => {
  Reflect.deleteProperty(URLSearchParams.prototype, "size");
  Reflect.deleteProperty(URL, "canParse");
  Reflect.deleteProperty(Array.prototype, "toSorted");
  Reflect.deleteProperty(Array.prototype, "toReversed");
  // The import has to be dynamic and follow the deletions, because the module looks for each
  // member once, while it is evaluated.
  await import("./older-browsers");
  expect(new URLSearchParams("a=1&a=2").size).toBe(2);
  expect([URL.canParse("/a", "https://a.b"), URL.canParse("/a")]).toEqual([true, false]);
  const numbers = [3, 1, 2];
  expect(numbers.toSorted((a, b) => a - b)).toEqual([1, 2, 3]);
  expect(numbers.toReversed()).toEqual([2, 1, 3]);
  expect(numbers).toEqual([3, 1, 2]);
});
