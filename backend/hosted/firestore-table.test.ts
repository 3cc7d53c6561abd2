/*
 * Runs tables of documents against a fake Firestore and checks what reaches it, in which order and
 * after which failures. Each test starts its own platform, and every `open` on it is a further
 * instance that takes over from the one before. Changes return before the platform has them, so
 * tests await `settled` before they look at what is stored, either in the fake's own documents,
 * mostly called `stored`, or through a newly opened table. `requests` collects the methods called,
 * and `faults.next` makes coming calls fail.
 */
import { describe, expect, onTestFinished, test, vi } from "vitest";
import { Documents } from "../platform/documents";
import { Time } from "../platform/values";
import { createStore } from "../store";
import { openFakeFirestore } from "../testing/fake-firestore";
import { FirestoreTable } from "./firestore-table";

async function openPlatform() {
  const platform = await openFakeFirestore();
  onTestFinished(platform.stop);
  const open = async () => {
    const onLost = vi.fn();
    const table = await FirestoreTable.open(platform.firestore, platform.ask, onLost);
    return { table, onLost, documents: new Documents(table) };
  };
  return { ...platform, open };
}

/**
 * Leaves out the collection with the table's own writer document. The default sort compares each
 * pair as text, so "a/1,…" comes before "a/10,…", as the paths alone would.
 */
const contentOf = (documents: Documents) =>
  [...documents]
    .filter(({ collection }) => collection !== "server")
    .map(({ path, fields }) => [path, fields])
    .sort();

test("the next instance finds all that was settled", async () => {
  const { open } = await openPlatform();
  const first = await open();
  // JSON alone would turn NaN into null and -0 into 0, and `toEqual` tells -0 from 0. The long
  // text has 300,000 bytes, three for each character, so a piece can end inside a character.
  const values = {
    at: new Time(5),
    odd: [Number.NaN, -0, 2 ** 60, null, "é😀"],
    empty: {},
    // Where one document ends in the platform's answers.
    readTime: '"readTime":"2027-01-01T00:00:00Z"}',
    // Arrives in several pieces.
    long: "বাংলা".repeat(20_000),
  };
  first.documents.setAll([
    ["a/1", values],
    ["b c/2", {}],
    ["a/gone", {}],
  ]);
  // The commit before is already on its way, so this one goes in the next batch and must arrive
  // after it.
  first.documents.commit([{ kind: "delete", path: "a/gone" }]);
  await first.table.settled();

  const next = await open();
  expect(contentOf(next.documents)).toEqual([
    ["a/1", values],
    ["b c/2", {}],
  ]);
});

test("a large collection is read as a whole, and no document twice", async () => {
  const { open, documents: stored } = await openPlatform();
  // With the three ids below these are 4,503 documents. The first page of 1,000 ends among the ids
  // with "A", so the part start "8" is dropped and the rest is read in seven ranges at once. A
  // range leaves out its first name and includes its last, so "G" and "u" belong to one range
  // each.
  const ids = Array.from("09AGWaez~é", (start) =>
    Array.from({ length: 450 }, (_, at) => `${start}${at}`),
  );
  // Also where one part ends and the next begins.
  const paths = [...ids.flat(), "8", "G", "u"].map((id) => `a/${id}`);
  stored.setAll(paths.map((path) => [path, {}]));
  const { documents } = await open();
  expect(contentOf(documents).map(([path]) => path)).toEqual(paths.sort());
});

test("a rush is stored with few requests, and in order", async () => {
  const { open, requests, documents: stored } = await openPlatform();
  const { documents, table } = await open();
  requests.length = 0;
  // Nothing is awaited in the loop, so the first commit goes out alone and the other 999 gather
  // behind it. They fit into one batch, which keeps only the last write of each path: a/0 ends
  // with 1,000.
  for (let at = 1; at <= 1_000; at++) documents.setAll([[`a/${at % 10}`, { at }]]);
  await table.settled();
  expect(requests.length).toBeLessThan(5);
  expect(stored.get("a/0")?.fields).toEqual({ at: 1_000 });
});

test("lost connections delay a write, and lose or double nothing", async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  const { open, faults, documents: stored } = await openPlatform();
  const { documents, table, onLost } = await open();
  // Both faults hit the first commit, which is sent again after 50 and then 100 ms. The second one
  // waits that long, so count 1 can't overwrite count 2.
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
  // This still works in memory. The commit fails later, because it verifies the update time of the
  // writer document, which opening `next` has changed.
  old.documents.setAll([["a/1", { from: "old" }]]);
  let isAnswered = false;
  // Not awaited, because this promise must stay open: after such a failure the table keeps its
  // listeners waiting and `isStoring` true, so it sends nothing again.
  old.table.settled().then(() => {
    isAnswered = true;
  });
  await vi.waitFor(() => expect(old.onLost).toHaveBeenCalled());
  next.documents.setAll([["a/1", { from: "next" }]]);
  await next.table.settled();
  expect(stored.get("a/1")?.fields).toEqual({ from: "next" });
  expect(isAnswered).toBe(false);
});

test("a document that is too large for the platform refuses its own commit only", async () => {
  const { open, documents: stored } = await openPlatform();
  const { documents, table, onLost } = await open();
  // The text alone fills Firestore's limit of 1,048,576 bytes, so the names push the document over
  // it.
  const tooLarge = { text: "x".repeat(2 ** 20) };
  expect(() =>
    documents.setAll([
      ["a/1", {}],
      ["a/2", tooLarge],
    ]),
  ).toThrow("too large");
  documents.setAll([["a/3", {}]]);
  await table.settled();
  expect(contentOf(stored)).toEqual([["a/3", {}]]);
  expect(onLost).not.toHaveBeenCalled();
});

test("a commit that is refused leaves nothing on the platform", async () => {
  const { open, documents: stored } = await openPlatform();
  const { documents, table } = await open();
  expect(() =>
    documents.together(() => {
      // The error leaves `together` before the gathered writes join the queue, so this one is
      // never sent.
      documents.setAll([["a/1", {}]]);
      throw new Error("refused");
    }),
  ).toThrow("refused");
  await table.settled();
  expect(stored.get("a/1")).toBeNull();
});

describe("documents that stay on the platform", () => {
  const NOTICES = "v4Notifications";
  const newest = { orderBy: [{ field: "at", direction: "desc" }], limit: 2 } as const;
  const texts = (documents: Documents) =>
    documents
      .query({ collection: NOTICES, orderBy: [...newest.orderBy], limit: newest.limit })
      .map(({ fields }) => fields.text);

  // Writes through one table and returns a second one, which has not seen the notices yet. Its
  // `documents` replace the platform's in the result, because it is spread last.
  async function openWithNotices() {
    const platform = await openPlatform();
    const first = await platform.open();
    first.documents.setAll([
      [`${NOTICES}/1`, { at: 1, text: "one" }],
      [`${NOTICES}/2`, { at: 2, text: "two" }],
      [`${NOTICES}/3`, { at: 3, text: "three" }],
      ["chats/1/messages/1", { text: "hello" }],
    ]);
    await first.table.settled();
    return { ...platform, ...(await platform.open()) };
  }

  test("are found when asked for, with changes that aren't stored yet", async () => {
    const { documents, table } = await openWithNotices();
    expect(contentOf(documents)).toEqual([]);
    expect(documents.get("chats/1/messages/1")?.fields).toEqual({ text: "hello" });
    expect(documents.get("chats/1/messages/2")).toBeNull();
    expect(texts(documents)).toEqual(["three", "two"]);

    // The platform may still answer with three and two, so the query has to add the new notice and
    // leave out the deleted one by itself.
    documents.setAll([[`${NOTICES}/4`, { at: 4, text: "four" }]]);
    documents.commit([{ kind: "delete", path: `${NOTICES}/3` }]);
    expect(texts(documents)).toEqual(["four", "two"]);
    await table.settled();
    expect(texts(documents)).toEqual(["four", "two"]);
  });

  test("are asked for once, and not at all when they are new", async () => {
    const { documents, requests, table } = await openWithNotices();
    requests.length = 0;
    const store = createStore(documents);
    const id = store.write((batch) => batch.add(NOTICES, { text: "new" }));
    // An update builds on the fields that exist. This document was made here, so they are known
    // without asking.
    store.write((batch) => batch.update(`${NOTICES}/${id}`, { isRead: true }));
    await table.settled();
    expect(store.get(`${NOTICES}/${id}`)).toEqual({ text: "new", isRead: true });
    expect(requests.filter((method) => method !== "commit")).toEqual([]);
    store.get(`${NOTICES}/1`);
    store.get(`${NOTICES}/1`);
    expect(requests.filter((method) => method !== "commit")).toEqual(["batchGet"]);
    requests.length = 0;
    // One request covers all paths that aren't known yet. That a document doesn't exist is
    // remembered too, so the calls of `get` below ask nothing more.
    store.prepare(["v4Orders/1", `${NOTICES}/1`, `${NOTICES}/2`, `${NOTICES}/none`]);
    expect(store.get(`${NOTICES}/2`)).toMatchObject({ text: "two" });
    expect(store.get(`${NOTICES}/none`)).toBeNull();
    expect(requests.filter((method) => method !== "commit")).toEqual(["batchGet"]);
  });

  test("refuse the whole commit if they can't be read, even if a trigger hides the error", async () => {
    vi.spyOn(console, "error").mockImplementation(() => {});
    const { documents, faults, table } = await openWithNotices();
    documents.follow(() => void documents.get(`${NOTICES}/1`));
    faults.next = ["refused"];
    // The trigger's error is caught on the way, but the table keeps it as `distant.failure` and
    // throws it once the work is done. So a/1 is gone from memory too, and the same commit can
    // succeed afterwards.
    expect(() => documents.setAll([["a/1", {}]])).toThrow(
      expect.objectContaining({ code: "unavailable" }),
    );
    expect(documents.get("a/1")).toBeNull();
    documents.setAll([["a/1", {}]]);
    await table.settled();
    expect(documents.get("a/1")).not.toBeNull();
  });
});
