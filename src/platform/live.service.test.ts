/*
 * Checks the live hooks against the test backend, with accounts signed in through `auth`. The
 * first test puts two users on the same page in turn, to show that what one has read doesn't reach
 * the other. The second counts the calls of `read`, to show that a list parses only what changed.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { collection, query, where } from "firebase/firestore";
import { afterEach, expect, test, vi } from "vitest";
import { auth, db } from "./handles";
import { documentRefOrNull, useLiveDocument, useLiveQuery } from "./live";

afterEach(cleanup);

const tag = "[test]";
const labelOf = (document: { get: (field: string) => unknown }) => document.get("label");

/** Records all states that a page gets while it follows Mina's address. */
function follow() {
  const shown: unknown[] = [];
  renderHook(() => {
    // Each render adds the document's value, then the query's rows, so a loaded page ends with two
    // labels.
    shown.push(useLiveDocument(documentRefOrNull("v4Addresses", "home"), labelOf, { tag }).value);
    const hers = query(collection(db, "v4Addresses"), where("userId", "==", "mina"));
    shown.push(...useLiveQuery(hers, labelOf, { tag }).rows);
  });
  return shown;
}

test("the next user of the page never sees what the last one has read", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const refusals = () => log.mock.calls.filter(([first]) => first === tag);
  const address = { userId: "mina", label: "Home" };
  backend.store.write((batch) => batch.set("v4Addresses/home", address));
  for (const uid of ["mina", "rafi"]) {
    const email = `${uid}@example.com`;
    await backend.accounts.create({ uid, email, password: "secret" });
    await signInWithEmailAndPassword(auth, email, "secret");
    const shown = follow();
    // Mina's two reads both end in her label. Rafi's are both refused, and a listener logs only
    // its first refusal, which makes two lines.
    if (uid === "mina") await waitFor(() => expect(shown.slice(-2)).toEqual(["Home", "Home"]));
    else await waitFor(() => expect(refusals()).toHaveLength(2));
    // Looks through all renders, so even a brief glimpse of the cached address fails the test.
    expect(shown.includes("Home")).toBe(uid === "mina");
    // Listeners still running at sign-out could be refused and add to the counted lines.
    cleanup();
    await signOut(auth);
  }
});

test("a change reads one record of a list again, and leaves the others as they are", async () => {
  await backend.accounts.create({ uid: "shila", email: "shila@example.com", password: "secret" });
  await signInWithEmailAndPassword(auth, "shila@example.com", "secret");
  const set = (id: string, label: string) =>
    backend.store.write((batch) => batch.set(`v4Addresses/${id}`, { userId: "shila", label }));
  set("a", "Home");
  set("b", "Work");
  // Returns a new object per call, so the identity check below shows that a row wasn't parsed
  // again.
  const read = vi.fn((document: { get: (field: string) => unknown }) => ({
    label: labelOf(document),
  }));
  const hers = query(collection(db, "v4Addresses"), where("userId", "==", "shila"));
  const { result } = renderHook(() => useLiveQuery(hers, read, { tag }));
  const labels = () => result.current.rows.map(({ label }) => label);
  await waitFor(() => expect(labels()).toEqual(["Home", "Work"]));
  const [home] = result.current.rows;
  // The first load called it for both records; only the calls after the change count.
  read.mockClear();

  set("b", "Office");
  await waitFor(() => expect(labels()).toEqual(["Home", "Office"]));
  expect(read).toHaveBeenCalledTimes(1);
  expect(result.current.rows[0]).toBe(home);

  backend.store.write((batch) => batch.delete("v4Addresses/a"));
  await waitFor(() => expect(labels()).toEqual(["Office"]));
});
