/*
 * Checks the live account status against a backend store that the tests read and write directly.
 * `beforeEach` mounts `useAccountStatus`, so a sign-in through `auth` is enough to make the hook
 * read or create the record, and a store write stands for a change made elsewhere. Such changes
 * arrive asynchronously, which is why the tests wait for them with `waitFor`.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { createUserWithEmailAndPassword, signInWithEmailAndPassword, signOut } from "firebase/auth";
import { disableNetwork, enableNetwork } from "firebase/firestore";
import { afterEach, beforeEach, expect, test } from "vitest";
import { auth, db } from "../platform/handles";
import { useAccountStatus } from "./account-status";

const PASSWORD = "secret";

/** An account that has never signed in on the site. */
async function account(email: string): Promise<string> {
  const { user } = await createUserWithEmailAndPassword(auth, email, PASSWORD);
  await signOut(auth);
  return `users/${user.uid}`;
}

const signIn = (email: string) => signInWithEmailAndPassword(auth, email, PASSWORD);

const setStatus = (record: string, status: string | undefined) =>
  backend.store.write((batch) => batch.update(record, { status }));

/**
 * Reads `result.current` at the time of the call, so `waitFor` sees the latest render and not the
 * first.
 */
let status: () => string;

beforeEach(() => {
  const { result } = renderHook(useAccountStatus);
  status = () => result.current;
});
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

test("the first sign-in writes the account's record, the next one leaves it alone", async () => {
  const record = await account("mina@zemora.example");
  await signIn("mina@zemora.example");
  await waitFor(() =>
    expect(backend.store.get(record)).toEqual({
      fullName: "",
      email: "mina@zemora.example",
      phone: "",
      photoURL: "",
      status: "active",
      role: "user",
      createdAt: expect.anything(),
      updatedAt: expect.anything(),
    }),
  );
  const written = backend.store.get(record);
  await signOut(auth);
  await signIn("mina@zemora.example");
  setStatus(record, "suspended");
  // Once the hook reports "suspended", it has read the existing record. The comparison with
  // `written` then shows that the second sign-in reset neither the dates nor the other fields.
  await waitFor(() => expect(status()).toBe("suspended"));
  expect(backend.store.get(record)).toEqual({ ...written, status: "suspended" });
});

test("the status is that of whoever is signed in now", async () => {
  const banned = await account("karim@zemora.example");
  await account("lina@zemora.example");
  await signIn("karim@zemora.example");
  // `setStatus` updates an existing record, so the test waits until the hook has created it.
  await waitFor(() => expect(backend.store.get(banned)).not.toBeNull());
  setStatus(banned, "banned");
  await waitFor(() => expect(status()).toBe("banned"));

  await signIn("lina@zemora.example");
  await waitFor(() => expect(status()).toBe("active"));
  // The first account changes while the second is signed in, so the "suspended" below cannot be a
  // leftover of the earlier "banned".
  setStatus(banned, "suspended");
  await signIn("karim@zemora.example");
  await waitFor(() => expect(status()).toBe("suspended"));
  await signOut(auth);
  await waitFor(() => expect(status()).toBe("active"));
});

test("a closed account stays closed after a sign-in without connection", async () => {
  const record = await account("rafi@zemora.example");
  const closed = { email: "rafi@zemora.example", status: "banned", role: "user" };
  backend.store.write((batch) => batch.set(record, closed));
  await disableNetwork(db);
  await signIn("rafi@zemora.example");
  // Gives the hook time to mistake an unanswered read for a missing record. The unchanged record
  // at the end shows that no new one was written over it.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(status()).toBe("active");
  await enableNetwork(db);
  await waitFor(() => expect(status()).toBe("banned"));
  expect(backend.store.get(record)).toEqual(closed);
});
