/*
 * Tests live queries and access rules with real SDK clients against a served store. The tests
 * change documents directly in the store, then poll what the clients' listeners recorded until it
 * matches. All of them share one server and two signed-in clients, and use a new path each so that
 * they don't meet each other's documents.
 */
import {
  collection,
  disableNetwork,
  doc,
  enableNetwork,
  type Firestore,
  getCountFromServer,
  getDoc,
  getDocFromCache,
  getDocs,
  limit,
  onSnapshot,
  orderBy,
  type Query,
  query,
  where,
} from "firebase/firestore";
import { afterAll, beforeEach, describe, expect, test, vi } from "vitest";
import { serveDocuments } from "../testing/document-clients";
import type { Plain } from "./values";

/**
 * Only its owner may read a document with an owner, in queries too. A banned person gets nothing.
 */
const server = await serveDocuments({
  // Missing documents and those without an owner are open to everyone.
  mayRead: (caller, _path, document) => !document?.owner || document.owner === caller?.uid,
  // Works on the query alone: for ben, a collection ending in "owned" requires the filter "owner
  // == ben". The user document is read anew each time, so a ban counts from the next check on.
  mayQuery: (caller, { collection, filters }) =>
    documents.get(`users/${caller?.uid}`)?.fields.status !== "banned" &&
    (!collection.endsWith("owned") ||
      filters.some(
        ({ field, op, value }) => `${field} ${op} ${value}` === `owner == ${caller?.uid}`,
      )),
});
const { documents, connect } = server;
const [ann, ben] = [connect("ann"), connect("ben")];
afterAll(server.stop);

/** A new document for each test. */
let path: string;
beforeEach(() => {
  path = `things/${crypto.randomUUID()}`;
});

/**
 * Changes made here and by the function below don't pass through a client, so no listener can know
 * them from its own cache; they must come from the server.
 */
const write = (at: string, fields: Plain) => documents.setAll([[at, fields]]);
const remove = (at: string) => documents.commit([{ kind: "delete", path: at }]);
const read = async (db: Firestore, at = path) => (await getDoc(doc(db, at))).data();

/** Records the results of a live query: each time one field of all documents. */
function follow(asked: Query, field: string) {
  // Keeps every snapshot in order, which lets a test prove that some value was never shown.
  const seen: unknown[][] = [];
  const failed = vi.fn();
  onSnapshot(asked, ({ docs }) => seen.push(docs.map((found) => found.get(field))), failed);
  return { seen, failed };
}

describe("live", () => {
  test("queries of several clients update after another client's write", async () => {
    const goods = (db: Firestore) => collection(db, `${path}/goods`);
    documents.setAll(
      [10, 20, 30, 40].map((price) => [`${path}/goods/${price}`, { price, sold: false }]),
    );
    // The limit makes the server fill the gap when one of the two cheapest goods is sold, deleted
    // or becomes dearer.
    const cheapest = follow(
      query(goods(ann), where("sold", "==", false), orderBy("price"), limit(2)),
      "price",
    );
    const all = [connect(), connect(), ben].map((db) =>
      follow(query(goods(db), where("sold", "==", false), orderBy("price")), "price"),
    );
    await expect.poll(() => cheapest.seen).toEqual([[10, 20]]);

    const at = (price: number) => `${path}/goods/${price}`;
    // Each step builds on the one before. The last one raises the price of document 5 to 50, so it
    // drops behind 30 and 40 and leaves the first two places to them.
    for (const [change, expected] of [
      [() => write(at(10), { price: 10, sold: true }), [20, 30]],
      [() => write(at(5), { price: 5, sold: false }), [5, 20]],
      [() => remove(at(20)), [5, 30]],
      [() => write(at(5), { price: 50, sold: false }), [30, 40]],
    ] as const) {
      change();
      // Intermediate snapshots are allowed; only the state reached in the end counts.
      await expect.poll(() => cheapest.seen.at(-1)).toEqual(expected);
    }
    // These queries have no limit, so they end with all unsold goods: 30, 40 and the one now at
    // 50.
    for (const { seen } of all) {
      await expect.poll(() => seen.at(-1)).toEqual([30, 40, 50]);
    }
  });

  test("documents deleted while a client was offline are gone when it reconnects", async () => {
    documents.setAll([1, 2].map((a) => [`${path}/parts/${a}`, { a }]));
    const db = connect();
    const { seen } = follow(collection(db, `${path}/parts`), "a");
    await expect.poll(() => seen).toEqual([[1, 2]]);
    await disableNetwork(db);
    // Happens while the client can't hear of it. On its return the client still has both documents
    // in its cache and must be told that one is gone.
    remove(`${path}/parts/1`);
    await enableNetwork(db);
    await expect.poll(() => seen.at(-1)).toEqual([2]);
  });
});

test("a client on a network that buffers streams gets live updates too", async () => {
  // Long polling stands for a network that holds back data until an answer ends.
  const db = connect(undefined, { experimentalForceLongPolling: true });
  const { seen } = follow(collection(db, `${path}/parts`), "a");
  await expect.poll(() => seen).toEqual([[]]);
  // Several rounds show that updates keep coming after the first one.
  for (const a of [1, 2, 3]) {
    write(`${path}/parts/1`, { a });
    await expect.poll(() => seen.at(-1)).toEqual([a]);
  }
});

test("clients reconnect on their own after a restart", async () => {
  const { seen } = follow(collection(ann, `${path}/parts`), "a");
  await expect.poll(() => seen).toEqual([[]]);
  await server.restart();
  // The two writes may arrive in separate snapshots, so the check below waits for the last one to
  // hold both.
  for (const a of [1, 2]) write(`${path}/parts/${a}`, { a });
  await expect.poll(() => seen.at(-1)).toEqual([1, 2]);
});

describe("access", () => {
  const denied = expect.objectContaining({ code: "permission-denied" });

  test("reads and queries are refused unless all their possible results may be read", async () => {
    documents.setAll([[`${path}/owned/1`, { owner: "ben", a: 1 }]]);
    const owned = (db: Firestore) => collection(db, `${path}/owned`);
    await expect(read(ann, `${path}/owned/1`)).rejects.toEqual(denied);
    await expect(getDocs(owned(ben))).rejects.toEqual(denied);
    // A count would also reveal something about documents of others, so it follows the same rule
    // as the query.
    await expect(getCountFromServer(owned(ben))).rejects.toEqual(denied);
    await expect(getDocs(query(owned(ann), where("owner", "==", "ben")))).rejects.toEqual(denied);
    expect((await getDocs(query(owned(ben), where("owner", "==", "ben")))).size).toBe(1);
  });

  test("a live document ends when its reader loses access", async () => {
    documents.setAll([[path, { owner: "ann", a: 1 }]]);
    const seen: unknown[] = [];
    const failed = vi.fn();
    onSnapshot(doc(ann, path), (snapshot) => seen.push(snapshot.get("a")), failed);
    await expect.poll(() => seen).toEqual([1]);
    documents.setAll([[path, { owner: "ben", a: 2 }]]);
    await expect.poll(() => failed).toHaveBeenCalledWith(denied);
    // The contents written for the new owner never reached the listener.
    expect(seen).toEqual([1]);
  });

  test("a document that gets a new owner leaves the old owner's query without showing its contents", async () => {
    documents.setAll([[`${path}/owned/1`, { owner: "ann", a: 1 }]]);
    const mine = query(collection(ann, `${path}/owned`), where("owner", "==", "ann"));
    const { seen } = follow(mine, "a");
    await expect.poll(() => seen).toEqual([[1]]);
    documents.setAll([[`${path}/owned/1`, { owner: "ben", a: 2 }]]);
    // Losing the document is an ordinary change of the result, not an error, as ann may still ask
    // for her own documents.
    await expect.poll(() => seen).toEqual([[1], []]);
    // The cache must answer that the document doesn't exist; it would reject if it knew nothing
    // about it.
    await expect(getDocFromCache(doc(ann, `${path}/owned/1`))).resolves.toSatisfy(
      (snapshot) => !snapshot.exists(),
    );
  });

  test("live queries end when their reader is banned", async () => {
    // The third person exists only in this test, so the ban leaves the shared clients alone.
    const { seen, failed } = follow(collection(connect("cid"), `${path}/parts`), "a");
    await expect.poll(() => seen).toEqual([[]]);
    // The ban touches no document in the followed collection, yet the open query must end.
    documents.setAll([["users/cid", { status: "banned" }]]);
    await expect.poll(() => failed).toHaveBeenCalledWith(denied);
  });
});
