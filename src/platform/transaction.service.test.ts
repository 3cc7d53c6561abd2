/*
 * Writes through the page's own functions and compares the result with what the back end's store
 * holds. One owner signs in before the first test, and all tests write with that account. The
 * later tests let another writer step in between reading and sending, to check that the work runs
 * again on the present state or finally gives up.
 */
import { signInWithEmailAndPassword } from "firebase/auth";
import { deleteField, doc, serverTimestamp, Timestamp } from "firebase/firestore";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { Time } from "../../backend/platform/values";
import { auth, db } from "./handles";
import { OWNER_EMAILS } from "./settings";
import { runTransaction } from "./transaction";
import { setNow, updateNow, writeNow } from "./write-now";

const email = OWNER_EMAILS[0] ?? "";
await backend.accounts.create({ uid: "owner", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");

/** Owners may store anything here. */
let path: string;
// A new path for each test, so that null means that this test has stored nothing there.
beforeEach(() => {
  path = `adminRoles/${crypto.randomUUID()}`;
});

const stored = (at = path) => backend.store.get(at);
/**
 * Writes past the transaction under test, and so plays the part of somebody else.
 */
const store = (fields: object, at = path) =>
  backend.store.write((batch) => batch.set(at, { ...fields }));

describe("values", () => {
  test("every kind arrives as it was", async () => {
    // NaN and infinity have no form in JSON and travel as text. The time is sent as seconds plus
    // nine digits of nanoseconds, so 123_456_000 must come back as .123456000.
    await setNow(doc(db, path), {
      text: "é😀 বাংলা 日本",
      numbers: [-42, 0.1, 2 ** 60, Number.NaN, Number.POSITIVE_INFINITY],
      yes: true,
      nothing: null,
      time: new Timestamp(1_800_000_000, 123_456_000),
      nested: { list: [{ a: [] }, {}], "line:1.`x`": "x" },
    });
    expect(stored()).toEqual({
      text: "é😀 বাংলা 日本",
      numbers: [-42, 0.1, 2 ** 60, Number.NaN, Number.POSITIVE_INFINITY],
      yes: true,
      nothing: null,
      time: new Time("2027-01-15T08:00:00.123456000Z"),
      nested: { list: [{ a: [] }, {}], "line:1.`x`": "x" },
    });
  });

  test("the server's time is the same in all documents of a write, and later in the next", async () => {
    const times = () => ({ at: serverTimestamp(), inner: { at: serverTimestamp() } });
    // All four fields are sent as the same placeholder, which the back end replaces with a single
    // time.
    await writeNow((transaction) =>
      transaction.set(doc(db, path), times()).set(doc(db, `${path}-2`), times()),
    );
    const { at } = stored() as { at: Time };
    expect(Math.abs(at.toMillis() - Date.now())).toBeLessThan(60_000);
    expect([stored(), stored(`${path}-2`)]).toEqual([
      { at, inner: { at } },
      { at, inner: { at } },
    ]);
    await setNow(doc(db, path), times());
    const { at: later } = stored() as { at: Time };
    expect(later.compareTo(at)).toBe(1);
  });

  test("what can't be stored is refused before it is sent", async () => {
    // The conversion of values has no case for undefined and throws while the write is still being
    // collected.
    await expect(setNow(doc(db, path), { a: undefined })).rejects.toThrow("can't be stored");
    expect(stored()).toBeNull();
  });
});

test("set, merge, update by field path and delete", async () => {
  const record = doc(db, path);
  await setNow(record, { a: 1, map: { x: 1, y: 1 } });
  // Merging sends each inner field under its own path, so x stays. Names are quoted in these
  // paths; otherwise the dot in "z.z" would lead to a field z inside another z.
  await setNow(record, { map: { y: 2, "z.z": 3 }, b: 2 }, { merge: true });
  expect(stored()).toEqual({ a: 1, b: 2, map: { x: 1, y: 2, "z.z": 3 } });
  // Here the dots do separate steps of a path: only x leaves the map, and "new.deep" creates a map
  // around its field.
  await updateNow(record, { "map.x": deleteField(), a: deleteField(), "new.deep": 1 });
  expect(stored()).toEqual({ b: 2, map: { y: 2, "z.z": 3 }, new: { deep: 1 } });
  await setNow(record, { only: true });
  expect(stored()).toEqual({ only: true });
  await writeNow((transaction) => transaction.delete(record));
  expect(stored()).toBeNull();
  // Unlike an update, a merge may create the document.
  await setNow(record, { map: { x: 1 } }, { merge: true });
  expect(stored()).toEqual({ map: { x: 1 } });
});

test("a write is stored completely or not at all", async () => {
  const together = (other: string) =>
    writeNow((transaction) =>
      transaction.set(doc(db, path), { a: 1 }).update(doc(db, other), { a: 1 }),
    );
  await expect(together(`${path}-missing`)).rejects.toMatchObject({ code: "not-found" });
  await expect(together("secrets/key")).rejects.toMatchObject({ code: "permission-denied" });
  // The refusal has to be the same whether the document exists or not.
  store({}, "secrets/key");
  await expect(together("secrets/key")).rejects.toMatchObject({ code: "permission-denied" });
  expect(stored()).toBeNull();
  // The update finds the document that the set before it creates, so writes of one transaction
  // apply in their order.
  await together(path);
  expect(stored()).toEqual({ a: 1 });
});

test("what everybody would have to load stays small", async () => {
  const refusal = { code: "invalid-argument" };
  // Thirty maps inside each other, with the number 1 in the innermost.
  const deep = JSON.parse(`${'{"a":'.repeat(30)}1${"}".repeat(30)}`);
  await expect(setNow(doc(db, path), { b: "x".repeat(2 ** 20) })).rejects.toMatchObject(refusal);
  await expect(setNow(doc(db, path), deep)).rejects.toMatchObject(refusal);
  expect(stored()).toBeNull();
});

describe("reading before writing", () => {
  test("runs again when somebody else was faster", async () => {
    store({ left: 5 });
    let runs = 0;
    await runTransaction(db, async (transaction) => {
      const document = await transaction.get(doc(db, path));
      runs += 1;
      // Only the first run is overtaken: it read 5, but 3 is stored before it sends 4. The second
      // run reads 3 and stores 2.
      if (runs === 1) store({ left: 3 });
      transaction.update(document.ref, { left: document.get("left") - 1 });
    });
    expect([runs, stored()]).toEqual([2, { left: 2 }]);
  });

  test("reads again when the connection broke", async () => {
    store({ left: 5 });
    // Only one request fails, so the second of the two read attempts gets through.
    vi.spyOn(globalThis, "fetch").mockRejectedValueOnce(new TypeError("Failed to fetch"));
    const read = runTransaction(db, (transaction) => transaction.get(doc(db, path)));
    expect((await read).data()).toEqual({ left: 5 });
  });

  test("notices a new document, too, and gives up in the end", async () => {
    const work = vi.fn(async (transaction) => {
      const document = await transaction.get(doc(db, path));
      // The value has to differ each time. What was read is sent as path and fields only, so an
      // equal value would look unchanged and the second run would succeed.
      store({ at: Math.random() });
      transaction.set(document.ref, { mine: true });
    });
    await expect(runTransaction(db, work)).rejects.toMatchObject({ code: "aborted" });
    expect(work).toHaveBeenCalledTimes(5);
    expect(stored()).toEqual({ at: expect.any(Number) });
  });

  test("many who count at once lose nothing", async () => {
    store({ count: 0 });
    const add = () =>
      runTransaction(db, async (transaction) => {
        const document = await transaction.get(doc(db, path));
        transaction.update(document.ref, { count: document.get("count") + 1 });
      });
    // If all three read 0, one stores 1 and the others must read again; without that check the
    // count could end at 1.
    await Promise.all([add(), add(), add()]);
    expect(stored()).toEqual({ count: 3 });
  });
});
