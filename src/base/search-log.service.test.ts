/*
 * Runs the search log against the test backend and reads the stored records back. The first test
 * covers repeated searches and the signed-in user, the second a browser that can't store and a
 * write that fails.
 */
import { waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword } from "firebase/auth";
import { expect, test, vi } from "vitest";
import { auth } from "../platform/handles";
import { logSearchQuery, searchSessionId } from "./search-log";

/**
 * Sorted by query, so that "Rice cooker" comes before "Tea" in whatever order they arrive.
 */
const logged = () =>
  backend.store
    .find({ collection: "searchLogs" })
    .map(({ data }) => data)
    .sort((a, b) => String(a.query).localeCompare(String(b.query)));

test("a search is remembered once, with the browser and the person it came from", async () => {
  const sessionId = searchSessionId();
  // The calls overlap. The second is still skipped, because the first notes its key before it
  // waits for anything; the blank one is dropped after trimming.
  await Promise.all(["Rice cooker", " rice COOKER ", "  "].map(logSearchQuery));
  await waitFor(() => expect(logged()).toHaveLength(1));
  expect(logged()[0]).toMatchObject({ query: "Rice cooker", sessionId, userId: null });

  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  await logSearchQuery("Tea");
  await waitFor(() => expect(logged()).toHaveLength(2));
  expect(logged()[1]).toMatchObject({ query: "Tea", sessionId, userId: "mina" });
});

test("a browser without storage has no id of its own, and a refusal is no failure", async () => {
  localStorage.clear();
  vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new Error("full");
  });
  expect(searchSessionId()).toBe("no-storage");
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  // The refused write must end in a warning; a rejected promise would fail the test here.
  await logSearchQuery("x".repeat(2_000));
  expect(warn).toHaveBeenCalledWith("[search] failed to log query (non-fatal):", expect.anything());
});
