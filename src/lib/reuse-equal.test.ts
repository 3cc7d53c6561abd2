/*
 * Checks that `reuseEqual` hands back the old objects where nothing has changed, and the new
 * content elsewhere.
 */
import { expect, test } from "vitest";
import { reuseEqual } from "./reuse-equal";

/**
 * A clone is equal but not identical, so `toBe` passes only if the old object was reused.
 */
const copy = <T>(value: T): T => structuredClone(value);

test("keeps what is equal, and takes what has changed", () => {
  const before = {
    count: 2,
    rows: [
      { id: "a", tags: ["x"] },
      { id: "b", tags: [] as string[] },
    ],
  };
  expect(reuseEqual(before, copy(before))).toBe(before);

  // The new first row shifts the others, so they are found by id, not by place.
  const next = { count: 3, rows: [{ id: "new", tags: [] }, ...copy(before.rows)] };
  next.rows[2]?.tags.push("y");
  const shown = reuseEqual(before, next);
  expect(shown).toEqual(next);
  expect(shown.rows[1]).toBe(before.rows[0]);
  expect(shown.rows[2]).not.toBe(before.rows[1]);
});

test.each([
  [null, { a: 1 }],
  [{ a: 1, b: 2 }, { a: 1 }],
  [{ a: 1 }, { a: 1, b: undefined }],
  [[1, 2], [1]],
  [[1], { 0: 1 }],
  [{ a: null }, { a: {} }],
])("answers with the new value: %j, then %j", (before, next) => {
  // Unlike `toEqual`, this tells `{ a: 1, b: undefined }` from `{ a: 1 }`.
  expect(reuseEqual(before, next)).toStrictEqual(next);
});
