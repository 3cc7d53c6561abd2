/*
 * Runs account lists against a test backend to check how changes made in the page combine with the
 * list that the account holds. The usual pattern is to store a list directly, sign in, change the
 * local list, then wait until the stored one matches. The tests share accounts, localStorage and
 * mostly one list, so a test must finish its sending and sign out before the next starts.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { disableNetwork, enableNetwork } from "firebase/firestore";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { asText } from "../lib/records";
import { createAccountList } from "./account-list";
import { auth, db } from "./handles";
import { subscribeAuthState } from "./session";

const listIn = (collection: string) =>
  createAccountList<string>({
    collection,
    field: "items",
    // Null drops an entry, so a stored 7 or null doesn't reach the list.
    read: (stored) => asText(stored) || null,
    keyOf: (item) => item,
    tag: "[wishes]",
  });

const wishes = listIn("v4Wishlists");
const add = (item: string) => wishes.change((items) => [...items, item]);

const store = (uid: string, items: unknown[]) =>
  backend.store.write((batch) => batch.set(`v4Wishlists/${uid}`, { userId: uid, items }));
const stored = (uid: string) => backend.store.get(`v4Wishlists/${uid}`)?.items;

/** Resolves when the page knows the signed-in user. */
async function signIn(uid: string) {
  // Listens before signing in, so the notification can't be missed. The uid check skips a
  // signed-out state or an earlier account.
  const known = new Promise<void>((resolve) => {
    const stop = subscribeAuthState((user) => {
      if (user?.uid !== uid) return;
      // Unsubscribes after the notification is over rather than in the middle of it.
      setTimeout(stop);
      resolve();
    });
  });
  await signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");
  await known;
}

const UNSENT = "zemora_unsent_v4Wishlists_mina";

let errors: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  errors = vi.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(async () => {
  // A change that is still on its way would join the next test's list.
  await waitFor(() => expect(localStorage.getItem(UNSENT)).toBeNull());
  await signOut(auth);
});

for (const uid of ["mina", "rafi"]) {
  await backend.accounts.create({ uid, email: `${uid}@example.com`, password: "secret" });
}

test("a change made right after signing in joins what the account holds", async () => {
  store("mina", ["camera", "lens"]);
  await signIn("mina");
  expect(wishes.get()).toEqual([]);
  add("watch");
  // The local list doesn't hold the lens yet, so the filter removes nothing here. The lens leaves
  // the account only if the change is applied again to the loaded list.
  wishes.change((items) => items.filter((item) => item !== "lens"));
  await waitFor(() => expect(stored("mina")).toEqual(["camera", "watch"]));
  expect(wishes.get()).toEqual(["camera", "watch"]);
});

test("without a connection it waits for the account's list", async () => {
  store("mina", ["camera"]);
  // Cut off before signing in, so the account's list can't load. Signing in doesn't need
  // Firestore's connection.
  await disableNetwork(db);
  await signIn("mina");
  add("watch");
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(wishes.get()).toEqual(["watch"]);
  expect(localStorage.getItem(UNSENT)).toContain("watch");
  await enableNetwork(db);
  await waitFor(() => expect(stored("mina")).toEqual(["camera", "watch"]));
  await waitFor(() => expect(localStorage.getItem(UNSENT)).toBeNull());
});

test("what a closed page could not send joins the account's list later", async () => {
  store("mina", ["camera", "lens", "bag"]);
  // Compared with what was saved, the bag was removed and the watch added. Only that difference is
  // applied to the account's camera, lens and bag, which gives camera, lens and watch. The pen is
  // in both lists, so it is no change and doesn't return.
  const unsent = { saved: ["camera", "pen", "bag"], items: ["camera", "pen", "watch"] };
  localStorage.setItem(UNSENT, JSON.stringify(unsent));
  await signIn("mina");
  expect(wishes.get()).toEqual(["watch"]);
  await waitFor(() => expect(stored("mina")).toEqual(["camera", "lens", "watch"]));
  await waitFor(() => expect(localStorage.getItem(UNSENT)).toBeNull());
});

test("a change made while the page starts joins it too", async () => {
  store("mina", ["camera"]);
  await signIn("mina");
  const fresh = listIn("v4Wishlists");
  fresh.change((items) => [...items, "watch"]);
  expect(fresh.get()).toEqual(["watch"]);
  await waitFor(() => expect(stored("mina")).toEqual(["camera", "watch"]));
});

test("another device's changes arrive, and quick ones of this tab all count", async () => {
  store("mina", ["camera"]);
  await signIn("mina");
  await waitFor(() => expect(wishes.get()).toEqual(["camera"]));
  store("mina", ["lens", 7, null]);
  await waitFor(() => expect(wishes.get()).toEqual(["lens"]));

  const lengths: number[] = [];
  const stop = wishes.subscribe(() => lengths.push(wishes.get().length));
  const everything = ["lens"];
  // The pauses of 0 to 3 ms vary how changes overlap with writes and snapshots.
  for (let count = 0; count < 20; count++) {
    everything.push(`item ${count}`);
    add(`item ${count}`);
    await new Promise((resolve) => setTimeout(resolve, count % 4));
  }
  await waitFor(() => expect(stored("mina")).toEqual(everything));
  stop();
  expect(wishes.get()).toEqual(everything);
  // The length may never shrink: an older snapshot must not take back a newer change, even
  // briefly. toSorted copies, so the recorded order stays intact.
  expect(lengths).toEqual(lengths.toSorted((a, b) => a - b));
});

test("a visitor's list is not carried into the account, nor one account's into another", async () => {
  store("mina", ["camera"]);
  add("bag");
  expect(wishes.get()).toEqual(["bag"]);
  await signIn("mina");
  await waitFor(() => expect(wishes.get()).toEqual(["camera"]));
  await signIn("rafi");
  // Checked without waiting, because the previous account's camera must be gone at once.
  expect(wishes.get()).toEqual([]);
  add("pen");
  await waitFor(() => expect(stored("rafi")).toEqual(["pen"]));
  await signOut(auth);
  expect(wishes.get()).toEqual([]);
  expect(stored("mina")).toEqual(["camera"]);
});

test("a list that can't be read is never written", async () => {
  await signIn("mina");
  const secrets = listIn("secrets");
  secrets.change(() => ["watch"]);
  await waitFor(() =>
    expect(errors).toHaveBeenCalledWith("[wishes] onSnapshot failed:", expect.anything()),
  );
  secrets.change((items) => [...items, "pen"]);
  expect(secrets.get()).toEqual(["watch", "pen"]);
  // Still just the error from reading: the second change stays local and causes no other.
  expect(errors).toHaveBeenCalledTimes(1);
});

test("a list that could not be read comes when it is asked for again", async () => {
  // The document has mina's id but another seller's sellerId, so whether she can read it depends
  // on its status.
  const fields = { sellerId: "rafi", items: ["camera"] };
  const put = (status: string) =>
    backend.store.write((batch) => batch.set("v4SellerProducts/mina", { ...fields, status }));
  put("draft");
  await signIn("mina");
  const list = renderHook(listIn("v4SellerProducts").useList).result;
  expect(list.current).toMatchObject({ rows: [], loading: true, failed: false });
  await waitFor(() => expect(list.current).toMatchObject({ loading: false, failed: true }));
  put("active");
  // Firestore ends a listener after an error, so the new status alone brings nothing; retry has to
  // listen again.
  act(() => list.current.retry());
  await waitFor(() =>
    expect(list.current).toMatchObject({ rows: ["camera"], loading: false, failed: false }),
  );
});
