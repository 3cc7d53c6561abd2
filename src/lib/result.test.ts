/*
 * Checks how `attempt` turns a rejected promise into a refusal with a reason for people, first
 * with a fallback that `messageOr` works out from the error, then with a fixed sentence.
 */
import { expect, test, vi } from "vitest";
import { attempt, messageOr, NO_CONNECTION } from "./result";

test.each([
  ["its own words", new Error("The lot is closed."), "The lot is closed."],
  ["no words", new Error(""), "Could not save."],
  ["a lost connection", Object.assign(new Error("x"), { code: "unavailable" }), NO_CONNECTION],
])("people read what they can use of an error with %s", async (_, error, reason) => {
  // `attempt` logs an error that isn't a `Refused`, which would clutter the test output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  const work = () => Promise.reject(error);
  const answer = await attempt(work, { tag: "[test]", fallback: messageOr("Could not save.") });
  expect(answer).toEqual({ ok: false, reason });
});

const OWN = "Could not save. Check your connection.";

test.each([
  ["a refusal", "permission-denied", "Could not save.", "Could not save."],
  ["a lost connection", "unavailable", "Could not save.", NO_CONNECTION],
  ["a lost connection that it names", "unavailable", OWN, OWN],
])("the fixed sentence of a step, after %s", async (_, code, fallback, reason) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const work = () => Promise.reject(Object.assign(new Error("x"), { code }));
  // The error's code must not turn up in the refusal: `toEqual` would fail on an extra `code`.
  expect(await attempt(work, { tag: "[test]", fallback })).toEqual({ ok: false, reason });
});
