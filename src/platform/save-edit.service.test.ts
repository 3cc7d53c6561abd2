/*
 * Checks that `saveEdit` gives up quickly when its first read can't reach the back end, instead of
 * waiting for a connection. `attempt` turns the thrown refusal into a result to compare.
 */
import { doc } from "firebase/firestore";
import { expect, test, vi } from "vitest";
import { attempt, NO_CONNECTION } from "../lib/result";
import { SECOND_MS } from "../lib/time";
import { db } from "./handles";
import { saveEdit } from "./save-edit";

test("without a connection, saving a form fails at once", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const { open } = XMLHttpRequest.prototype;
  // Sends each request to a local port where normally nothing listens, so it fails immediately;
  // `open` was saved first to avoid calling the mock itself.
  vi.spyOn(XMLHttpRequest.prototype, "open").mockImplementation(function (this: XMLHttpRequest) {
    open.call(this, "POST", "http://127.0.0.1:1", true);
  });
  const record = doc(db, "v4Addresses/home");
  const edit = { was: { label: "Home" }, now: { label: "Work" } };
  const start = Date.now();
  const saved = await attempt(
    () => saveEdit({ record, read: () => ({ label: "Home" }), write: (changes) => changes }, edit),
    { tag: "[test]", fallback: "Could not save." },
  );
  expect(saved).toMatchObject({ ok: false, reason: NO_CONNECTION });
  expect(Date.now() - start).toBeLessThan(3 * SECOND_MS);
});
