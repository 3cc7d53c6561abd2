import { expect, onTestFinished, test, vi } from "vitest";
import { Documents } from "../platform/documents";
import { Time } from "../platform/values";
import { openFakeFirestore } from "../testing/fake-firestore";
import { FirestoreTable } from "./firestore-table";

async function openPlatform() {
  const platform = await openFakeFirestore();
  onTestFinished(platform.stop);
  const open = async () => {
    const onLost = vi.fn();
    const table = await FirestoreTable.open(platform.firestore, onLost);
    return { table, onLost, documents: new Documents(table) };
  };
  return { ...platform, open };
}

const contentOf = (documents: Documents) =>
  [...documents]
    .filter(({ collection }) => collection !== "server")
    .map(({ path, fields }) => [path, fields])
    .sort();

test("the next instance finds all that was settled", async () => {
  const { open } = await openPlatform();
  const first = await open();
  const values = { at: new Time(5), odd: [Number.NaN, -0, 2 ** 60, null, "é😀"], empty: {} };
  first.documents.setAll([
    ["a/1", values],
    ["b c/2", {}],
    ["a/gone", {}],
  ]);
  first.documents.commit([{ kind: "delete", path: "a/gone" }]);
  await first.table.settled();

  const next = await open();
  expect(contentOf(next.documents)).toEqual([
    ["a/1", values],
    ["b c/2", {}],
  ]);
});

test("a rush is stored with few requests, and in order", async () => {
  const { open, requests, documents: stored } = await openPlatform();
  const { documents, table } = await open();
  requests.length = 0;
  for (let at = 1; at <= 1_000; at++) documents.setAll([[`a/${at % 10}`, { at }]]);
  await table.settled();
  expect(requests.length).toBeLessThan(5);
  expect(stored.get("a/0")?.fields).toEqual({ at: 1_000 });
});

test("lost connections delay a write, and lose or double nothing", async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  const { open, faults, documents: stored } = await openPlatform();
  const { documents, table, onLost } = await open();
  faults.next = ["refused", "lost"];
  documents.setAll([["a/1", { count: 1 }]]);
  documents.setAll([["a/1", { count: 2 }]]);
  await table.settled();
  expect(stored.get("a/1")?.fields).toEqual({ count: 2 });
  expect(onLost).not.toHaveBeenCalled();
});

test("an instance that another one has replaced stores nothing more", async () => {
  const { open, documents: stored } = await openPlatform();
  const old = await open();
  const next = await open();
  old.documents.setAll([["a/1", { from: "old" }]]);
  let isAnswered = false;
  old.table.settled().then(() => {
    isAnswered = true;
  });
  await vi.waitFor(() => expect(old.onLost).toHaveBeenCalled());
  next.documents.setAll([["a/1", { from: "next" }]]);
  await next.table.settled();
  expect(stored.get("a/1")?.fields).toEqual({ from: "next" });
  expect(isAnswered).toBe(false);
});

test("a commit that is refused leaves nothing on the platform", async () => {
  const { open, documents: stored } = await openPlatform();
  const { documents, table } = await open();
  expect(() =>
    documents.together(() => {
      documents.setAll([["a/1", {}]]);
      throw new Error("refused");
    }),
  ).toThrow("refused");
  await table.settled();
  expect(stored.get("a/1")).toBeNull();
});
