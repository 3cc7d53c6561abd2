/*
 * Checks which queries need an index of their own and which line the error proposes for them.
 * Short helpers build filters and index lines, and `missing` passes them to `missingIndex` without
 * touching the disk. The proposed line is often handed back as an existing index, which proves
 * that adding it is enough. Only the last test goes through `createIndexCheck` and a real file.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { createIndexCheck, type IndexFile, missingIndex } from "./indexes";
import type { FieldFilter, Query, SortOrder } from "./query";

/**
 * Creates a composite index of the reviews from fields such as "status", "price desc" and "tags
 * contains".
 */
const index = (...fields: string[]): IndexFile["indexes"][number] => ({
  collectionGroup: "reviews",
  queryScope: "COLLECTION",
  fields: fields.map((text) => {
    // "price desc" gives a descending field, and "price" alone an ascending one. A "contains"
    // field has no order.
    const [fieldPath = "", how] = text.split(" ");
    if (how === "contains") return { fieldPath, arrayConfig: "CONTAINS" };
    return { fieldPath, order: how === "desc" ? "DESCENDING" : "ASCENDING" };
  }),
});

const is = (field: string): FieldFilter => ({ field, op: "==", value: 1 });
const above = (field: string): FieldFilter => ({ field, op: ">", value: 1 });
const has = (field: string): FieldFilter => ({ field, op: "array-contains", value: 1 });
const newest: SortOrder = { field: "at", direction: "desc" };

type Asked = Pick<Query, "where" | "orderBy" | "allDescendants">;
/**
 * Asks about the reviews with just the given indexes and no field overrides.
 */
const missing = (asked: Asked, ...indexes: IndexFile["indexes"]) =>
  missingIndex({ collection: "reviews", ...asked }, { indexes, fieldOverrides: [] });

test.each<[string, Asked]>([
  ["the whole collection", {}],
  ["one field, in either direction", { orderBy: [newest] }],
  ["a range of the field that it is sorted by", { where: [above("at")], orderBy: [newest] }],
  ["many equal values", { where: [is("item"), { field: "status", op: "in", value: [1, 2] }] }],
  ["equal values within a range of names", { where: [is("status"), above("__name__")] }],
  ["alternatives that need none", { where: [{ or: [is("a"), { and: [is("b"), is("c")] }] }] }],
])("%s needs no index of its own", (_name, asked) => {
  expect(missing(asked)).toBeNull();
});

test.each<[string, Asked, string[]]>([
  ["a filter and an order", { where: [is("item")], orderBy: [newest] }, ["item", "at desc"]],
  ["a filter and a range", { where: [above("price"), is("item")] }, ["item", "price"]],
  ["two orders", { orderBy: [{ field: "stars" }, newest] }, ["stars", "at desc"]],
  [
    "a list's value and an order",
    { where: [has("tags")], orderBy: [newest] },
    ["tags contains", "at desc"],
  ],
  [
    "one of several alternatives",
    { where: [{ or: [is("a"), { and: [is("b"), above("c")] }] }] },
    ["b", "c"],
  ],
])("%s is refused until the named index exists", (_name, asked, fields) => {
  const needed = index(...fields);
  // Equal values come first in the proposed line, whatever the order of the filters: a range of
  // "price" and an equal "item" give "item", "price".
  expect(missing(asked)).toEqual({ list: "indexes", line: needed });
  expect(missing(asked, needed)).toBeNull();
  expect(missing(asked, { ...needed, collectionGroup: "others" })).not.toBeNull();
  // An index with a further field at its end doesn't serve the query.
  expect(missing(asked, index(...fields, "more"))).not.toBeNull();
});

test("an index works in both directions, and two can be combined", () => {
  const asked = { where: [is("item"), is("status")], orderBy: [newest] };
  // Each index covers one of the equal values, and both are sorted by "at", so their results can
  // be combined. They are ascending and are read backwards for the newest first.
  expect(missing(asked, index("item", "at"), index("status", "at"))).toBeNull();
  expect(missing(asked, index("item", "at desc"))).not.toBeNull();
  const two = { orderBy: [{ field: "stars" }, newest] };
  expect(missing(two, index("stars desc", "at"))).toBeNull();
  // Reading backwards turns both directions at once: "stars desc, at" serves "stars, at desc", but
  // "stars, at" doesn't.
  expect(missing(two, index("stars", "at"))).not.toBeNull();
});

test("the error names the line for a collection group's field", () => {
  // One equal value needs no line within a single collection, but it does across all collections
  // of that name.
  const query = { collection: "reviews", allDescendants: true, where: [is("item")] };
  const found = missingIndex(query, { indexes: [], fieldOverrides: [] });
  expect(found?.list).toBe("fieldOverrides");
  const fieldOverrides = [found?.line] as IndexFile["fieldOverrides"];
  expect(missingIndex(query, { indexes: [], fieldOverrides })).toBeNull();
  expect(
    missingIndex({ ...query, allDescendants: false }, { indexes: [], fieldOverrides }),
  ).toBeNull();
});

test("the error names the missing line and its place, and adding it is enough", () => {
  const folder = mkdtempSync(join(tmpdir(), "indexes-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const path = join(folder, "firestore.indexes.json");
  const write = (file: IndexFile) => writeFileSync(path, JSON.stringify(file));
  write({ indexes: [], fieldOverrides: [] });
  // Created before the file changes, so the last expectation also shows that the same check
  // notices the added line without being created again.
  const check = createIndexCheck(path);
  const query = { collection: "reviews", where: [is("item")], orderBy: [newest] };
  expect(() => check(query)).toThrow(
    expect.objectContaining({
      code: "failed-precondition",
      message: `The query requires an index. Add this line to "indexes" in firestore.indexes.json: ${JSON.stringify(index("item", "at desc"))}`,
    }),
  );
  write({ indexes: [index("item", "at desc")], fieldOverrides: [] });
  expect(() => check(query)).not.toThrow();
});
