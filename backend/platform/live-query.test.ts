/*
 * Checks live queries against the plain query after each of 500 random commits. Every listener
 * starts from the first result and then applies only the differences it is given, as a browser
 * would. The queries cover a plain filter, two limits and an offset, which take different paths
 * through `liveQuery`.
 */
import { expect, test } from "vitest";
import { openDatabase } from "../data-folder";
import { Documents } from "./documents";
import { liveQuery } from "./live-query";
import type { Query } from "./query";
import { SqliteTable } from "./sqlite-table";

const queries: Query[] = [
  { collection: "goods", where: [{ field: "kind", op: "==", value: 1 }] },
  { collection: "goods", orderBy: [{ field: "price" }], limit: 3 },
  {
    collection: "goods",
    where: [{ field: "kind", op: "in", value: [0, 1] }],
    orderBy: [{ field: "price", direction: "desc" }],
    limit: 5,
  },
  { collection: "goods", orderBy: [{ field: "price" }], limit: 2, offset: 2 },
];

/** Returns the same sequence in every run. */
function createRandom(seed: number) {
  let state = seed;
  return (sides: number) => {
    // The product stays below 2^47, so it is exact as a number. The seed must not be 0, or every
    // result would be 0.
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

test("the updates always add up to a fresh result of the query", () => {
  const documents = new Documents(new SqliteTable(openDatabase(null)));
  const dice = createRandom(7);
  const listeners = queries.map((query) => {
    const live = liveQuery(query, documents);
    const known = new Map(live.start().changed.map((document) => [document.path, document]));
    documents.onCommit((changes) => {
      const { changed, left } = live.follow(changes);
      for (const document of changed) known.set(document.path, document);
      // `delete` returns false for an unknown path, so this also fails when a document is reported
      // as left that the listener never had.
      for (const path of left) expect(known.delete(path)).toBe(true);
    });
    return { query, known };
  });

  for (let round = 0; round < 500; round++) {
    documents.commit(
      Array.from({ length: 1 + dice(3) }, () => {
        // Only twelve paths, so that commits often overwrite or delete documents that are in a
        // result.
        const path = `goods/${dice(12)}`;
        return dice(4)
          ? { kind: "set", path, fields: { kind: dice(3), price: dice(20) } }
          : { kind: "delete", path };
      }),
    );
    for (const { query, known } of listeners) {
      // Sets ignore the order, which the differences don't convey.
      expect(new Set(known.values())).toEqual(new Set(documents.query(query)));
    }
  }
});
