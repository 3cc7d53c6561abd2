import { expect, test, vi } from "vitest";
import { attempt, itsMessageOr, NO_CONNECTION } from "./result";

test.each([
  ["its own words", new Error("The lot is closed."), "The lot is closed."],
  ["no words", new Error(""), "Could not save."],
  ["a lost connection", Object.assign(new Error("x"), { code: "unavailable" }), NO_CONNECTION],
])("people read what they can use of an error with %s", async (_, error, reason) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const work = () => Promise.reject(error);
  const answer = await attempt(work, { tag: "[test]", fallback: itsMessageOr("Could not save.") });
  expect(answer).toEqual({ ok: false, reason });
});

test.each([
  ["a refusal", "permission-denied", "Could not save."],
  ["a lost connection", "unavailable", NO_CONNECTION],
])("the fixed sentence of a step, after %s", async (_, code, reason) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const work = () => Promise.reject(Object.assign(new Error("x"), { code }));
  expect(await attempt(work, { tag: "[test]", fallback: "Could not save." })).toEqual({
    ok: false,
    reason,
  });
});
