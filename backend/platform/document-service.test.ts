// @vitest-environment jsdom

import {
  arrayRemove,
  arrayUnion,
  Bytes,
  collection,
  deleteDoc,
  deleteField,
  disableNetwork,
  doc,
  enableNetwork,
  FieldPath,
  type Firestore,
  GeoPoint,
  getCountFromServer,
  getDoc,
  getDocFromCache,
  getDocs,
  increment,
  limit,
  onSnapshot,
  orderBy,
  type Query,
  query,
  runTransaction,
  serverTimestamp,
  setDoc,
  Timestamp,
  updateDoc,
  where,
  writeBatch,
} from "firebase/firestore";
import { afterAll, beforeEach, describe, expect, test, vi } from "vitest";
import { serveDocuments } from "../testing/document-clients";

/**
 * Only its owner may read a document with an owner, in queries too. A banned person gets nothing.
 */
const server = await serveDocuments({
  // A missing document counts as one without an owner, so anyone may read it.
  mayRead: (caller, _path, document) => !document?.owner || document.owner === caller?.uid,
  // The ban is looked up in the store at each call, so it also affects queries asked before it.
  // The constant documents is declared further down, which works because the rules first run when
  // a request arrives. In a collection ending in "owned", ann needs the filter "owner == ann".
  mayQuery: (caller, { collection, filters }) =>
    documents.get(`users/${caller?.uid}`)?.fields.status !== "banned" &&
    (!collection.endsWith("owned") ||
      filters.some(
        ({ field, op, value }) => `${field} ${op} ${value}` === `owner == ${caller?.uid}`,
      )),
  // A deletion has no document afterwards and so is allowed.
  mayWrite: (_caller, { after }) => !after?.forbidden,
});
const { documents, connect } = server;
const [ann, ben] = [connect("ann"), connect("ben")];
afterAll(server.stop);

/** A new document for each test. */
let path: string;
// All tests share one server and the clients of ann and ben, so a fresh path keeps their documents
// apart.
beforeEach(() => {
  path = `things/${crypto.randomUUID()}`;
});

/**
 * Reads the store directly, without a client's cache or the access rules. The default path is
 * evaluated at each call and so belongs to the running test.
 */
const stored = (at = path) => documents.get(at)?.fields;
const read = async (db: Firestore, at = path) => (await getDoc(doc(db, at))).data();

/** Records the results of a live query: each time one field of all documents. */
function follow(asked: Query, field: string) {
  // Each snapshot adds one entry, so a test can check the whole course or just the last state. The
  // second function records the error that ends the query.
  const seen: unknown[][] = [];
  const failed = vi.fn();
  onSnapshot(asked, ({ docs }) => seen.push(docs.map((found) => found.get(field))), failed);
  return { seen, failed };
}

describe("writing", () => {
  test("every type of value survives writing and reading", async () => {
    // Includes values that plain JSON would lose or change, such as NaN, infinity and -0, a whole
    // number above the safe range, a time with microseconds, empty lists and maps, and a key with
    // a colon.
    const values = {
      text: "é😀 বাংলা 日本",
      whole: -42,
      broken: 0.1,
      odd: [Number.NaN, Number.POSITIVE_INFINITY, -0, 2 ** 60],
      yes: true,
      nothing: null,
      time: new Timestamp(1_800_000_000, 123_456_000),
      bytes: Bytes.fromUint8Array(new Uint8Array([0, 255, 7])),
      place: new GeoPoint(23.8, 90.4),
      nested: { list: [{ a: [] }, {}], "line:1": "x" },
    };
    // Ann writes and ben reads, so the values must pass through the server and can't come from the
    // writer's cache.
    await setDoc(doc(ann, path), { ...values, link: doc(ann, "users/ann") });
    const { link, ...others } = (await read(ben)) ?? {};
    expect(others).toEqual(values);
    // The reference that was read belongs to ben's client, so only its path is compared.
    expect(link.path).toBe("users/ann");
  });

  test("set, merge, update by field path and delete", async () => {
    await setDoc(doc(ann, path), { a: 1, map: { x: 1, y: 1 } });
    // Merging goes into the map: x stays 1 while y changes from 1 to 2.
    await setDoc(doc(ann, path), { map: { y: 2 }, b: 2 }, { merge: true });
    expect(stored()).toEqual({ a: 1, b: 2, map: { x: 1, y: 2 } });

    // Dots in these keys separate levels, so "new.deep" creates the map new with the field deep.
    await updateDoc(doc(ann, path), { "map.x": deleteField(), a: deleteField(), "new.deep": 1 });
    // FieldPath takes each part literally, so the dot, colon and backticks stay within one key.
    await updateDoc(doc(ann, path), new FieldPath("map", "shop:12-`a`.b"), 3);
    expect(stored()).toEqual({ b: 2, map: { y: 2, "shop:12-`a`.b": 3 }, new: { deep: 1 } });

    // Without merge, the new contents replace the old ones completely.
    await setDoc(doc(ann, path), { only: true });
    expect(stored()).toEqual({ only: true });
    await deleteDoc(doc(ann, path));
    expect(stored()).toBeUndefined();
  });

  test("server times, increments and list changes", async () => {
    await setDoc(doc(ann, path), { count: 1, tags: ["a", "b"], at: serverTimestamp() });
    // The count becomes 1 + 2.5 = 3.5, a missing field counts from 0, and of the two tags only "c"
    // is added because "b" is there already.
    await updateDoc(doc(ann, path), {
      count: increment(2.5),
      fresh: increment(1),
      tags: arrayUnion("b", "c"),
    });
    // Needs an update of its own, since one update can change a field in only one way.
    await updateDoc(doc(ann, path), { tags: arrayRemove("a") });
    const data = await read(ben);
    expect(data).toMatchObject({ count: 3.5, fresh: 1, tags: ["b", "c"] });
    expect(Math.abs(data?.at.toMillis() - Date.now())).toBeLessThan(5_000);
    // Ann's client worked out the changes itself before the server answered, and must end up with
    // the server's values.
    expect(await read(ann)).toEqual(data);
  });

  test("a batch is applied completely or not at all", async () => {
    const batch = writeBatch(ann).set(doc(ann, path), { a: 1 });
    // The first write of the batch is valid, but it must not stay when the second one fails on a
    // missing document.
    await expect(
      batch.update(doc(ann, `${path}-missing`), { a: 1 }).commit(),
    ).rejects.toMatchObject({
      code: "not-found",
    });
    expect(stored()).toBeUndefined();
    // The update finds the document that the same batch has just created.
    await writeBatch(ann).set(doc(ann, path), { a: 1 }).update(doc(ann, path), { b: 2 }).commit();
    expect(stored()).toEqual({ a: 1, b: 2 });
  });

  test("no write is applied twice after a refused one", async () => {
    await setDoc(doc(ann, path), { count: 0 });
    const add = () => updateDoc(doc(ann, path), { count: increment(1) });
    const refused = () => setDoc(doc(ann, `${path}-no`), { forbidden: true });
    // The calls don't wait for each other, so further writes are pending when one is refused, and
    // the client has to carry on with the rest. Four additions of 1 must give exactly 4: less
    // would mean a lost write, more a repeated one.
    const results = await Promise.allSettled([add(), refused(), add(), add(), refused(), add()]);
    expect(results.map(({ status }) => status === "fulfilled")).toEqual([
      true,
      false,
      true,
      true,
      false,
      true,
    ]);
    expect(results[1]).toMatchObject({ reason: { code: "permission-denied" } });
    expect(stored()).toEqual({ count: 4 });
  });

  test("a transaction runs again after a conflict", async () => {
    await setDoc(doc(ann, path), { left: 5 });
    let runs = 0;
    await runTransaction(ann, async (transaction) => {
      const left = (await transaction.get(doc(ann, path))).get("left");
      runs += 1;
      // Ben's write falls between ann's read and her commit, which makes the first run fail. It
      // happens only once, as otherwise every run would meet a new conflict. The second run reads
      // 3 and stores 2; keeping the first one would have given 4.
      if (runs === 1) await updateDoc(doc(ben, path), { left: 3 });
      transaction.update(doc(ann, path), { left: left - 1 });
    });
    expect([runs, stored()]).toEqual([2, { left: 2 }]);
  });
});

describe("live", () => {
  test("a client sees its own writes before the server has them", async () => {
    const seen: unknown[] = [];
    // Without the metadata changes, the step from pending to confirmed would bring no snapshot, as
    // the data stays the same.
    const stop = onSnapshot(doc(ann, path), { includeMetadataChanges: true }, (snapshot) => {
      seen.push([snapshot.get("a"), snapshot.metadata.hasPendingWrites]);
    });
    // Waits for the snapshot of the still missing document, which the comparison below leaves out.
    await expect.poll(() => seen).toHaveLength(1);
    await setDoc(doc(ann, path), { a: 1 });
    await expect
      .poll(() => seen.slice(1))
      .toEqual([
        [1, true],
        [1, false],
      ]);
    stop();
  });

  test("queries of several clients update after another client's write", async () => {
    const goods = (db: Firestore) => collection(db, `${path}/goods`);
    documents.setAll(
      [10, 20, 30, 40].map((price) => [`${path}/goods/${price}`, { price, sold: false }]),
    );
    // With a limit, a document that leaves the result must be replaced by the next one, which the
    // client may not have yet.
    const cheapest = follow(
      query(goods(ann), where("sold", "==", false), orderBy("price"), limit(2)),
      "price",
    );
    const all = [connect(), connect(), ben].map((db) =>
      follow(query(goods(db), where("sold", "==", false), orderBy("price")), "price"),
    );
    await expect.poll(() => cheapest.seen).toEqual([[10, 20]]);

    const at = (price: number) => doc(ben, `${path}/goods/${price}`);
    // From 10, 20, 30 and 40, selling 10 leaves 20 and 30 in front. Adding 5 gives 5 and 20,
    // deleting 20 gives 5 and 30, and raising 5 to 50 gives 30 and 40.
    for (const [change, expected] of [
      [() => updateDoc(at(10), { sold: true }), [20, 30]],
      [() => setDoc(at(5), { price: 5, sold: false }), [5, 20]],
      [() => deleteDoc(at(20)), [5, 30]],
      [() => updateDoc(at(5), { price: 50 }), [30, 40]],
    ] as const) {
      await change();
      // Looks at the last snapshot only, since the client may show an incomplete result from its
      // cache on the way.
      await expect.poll(() => cheapest.seen.at(-1)).toEqual(expected);
    }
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
    // The listener is cut off at this moment, so it must learn of the deletion after reconnecting,
    // when the document is no longer there to be sent.
    await deleteDoc(doc(ann, `${path}/parts/1`));
    await enableNetwork(db);
    await expect.poll(() => seen.at(-1)).toEqual([2]);
  });
});

test("a client on a network that buffers streams gets live updates too", async () => {
  // Forces long polling, where answers are ended again and again instead of one staying open.
  const db = connect(undefined, { experimentalForceLongPolling: true });
  const { seen } = follow(collection(db, `${path}/parts`), "a");
  await expect.poll(() => seen).toEqual([[]]);
  for (const a of [1, 2, 3]) {
    // One document is written by the listening client and one by another, so the last result is
    // complete only when both have arrived.
    await setDoc(doc(db, `${path}/parts/own`), { a });
    await setDoc(doc(ben, `${path}/parts/theirs`), { a });
    await expect.poll(() => seen.at(-1)).toEqual([a, a]);
  }
});

test("clients reconnect on their own after a restart", async () => {
  const { seen } = follow(collection(ann, `${path}/parts`), "a");
  await expect.poll(() => seen).toEqual([[]]);
  // The listener isn't set up again, so later results show that the client resumed it by itself.
  await server.restart();
  await Promise.all([1, 2].map((a) => setDoc(doc(ben, `${path}/parts/${a}`), { a })));
  await expect.poll(() => seen.at(-1)).toEqual([1, 2]);
});

describe("access", () => {
  // Compares only the code, so the wording of the error may change.
  const denied = expect.objectContaining({ code: "permission-denied" });

  test("reads and queries are refused unless all their possible results may be read", async () => {
    documents.setAll([[`${path}/owned/1`, { owner: "ben", a: 1 }]]);
    const owned = (db: Firestore) => collection(db, `${path}/owned`);
    await expect(read(ann, `${path}/owned/1`)).rejects.toEqual(denied);
    // Ben owns the only document there, but the query without a filter could also find those of
    // others. The query decides, not its present result.
    await expect(getDocs(owned(ben))).rejects.toEqual(denied);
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
    // Writes straight to the store, without a client and its rights.
    documents.setAll([[path, { owner: "ben", a: 2 }]]);
    await expect.poll(() => failed).toHaveBeenCalledWith(denied);
    // The value 2 must not appear even briefly before the error.
    expect(seen).toEqual([1]);
  });

  test("a document that gets a new owner leaves the old owner's query without showing its contents", async () => {
    documents.setAll([[`${path}/owned/1`, { owner: "ann", a: 1 }]]);
    const mine = query(collection(ann, `${path}/owned`), where("owner", "==", "ann"));
    const { seen } = follow(mine, "a");
    await expect.poll(() => seen).toEqual([[1]]);
    documents.setAll([[`${path}/owned/1`, { owner: "ben", a: 2 }]]);
    // The query itself is still allowed, so it goes on with an empty result instead of failing.
    await expect.poll(() => seen).toEqual([[1], []]);
    // Reading from the cache shows what ann's client was told: it must know the document as gone
    // and not hold the new contents.
    await expect(getDocFromCache(doc(ann, `${path}/owned/1`))).resolves.toSatisfy(
      (snapshot) => !snapshot.exists(),
    );
  });

  test("live queries end when their reader is banned", async () => {
    // Uses a client of its own, so that the ban doesn't affect ann and ben in other tests.
    const { seen, failed } = follow(collection(connect("cid"), `${path}/parts`), "a");
    await expect.poll(() => seen).toEqual([[]]);
    // No document of the query changes here. The server has to check the running query again
    // because the caller's own user document did.
    documents.setAll([["users/cid", { status: "banned" }]]);
    await expect.poll(() => failed).toHaveBeenCalledWith(denied);
  });
});
