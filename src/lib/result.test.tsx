/*
 * Checks the reason that `attempt` gives for a rejected promise, and how `unansweredText` chooses
 * its sentence by the browser's connection state.
 */
import { expect, test, vi } from "vitest";
import { attempt, messageOr, NO_CONNECTION, unansweredText } from "./result";
import { inEnglish } from "./sentence";

// `unansweredText()` runs while this table is built and again inside `attempt`, so both must find
// the same `navigator.onLine`.
test.each([
  ["its own words", new Error("The lot is closed."), "The lot is closed."],
  ["no words", new Error(""), "Could not save."],
  ["a lost connection", Object.assign(new Error("x"), { code: "unavailable" }), unansweredText()],
])("people read what they can use of an error with %s", async (_, error, reason) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const work = () => Promise.reject(error);
  const answer = await attempt(work, { tag: "[test]", fallback: messageOr("Could not save.") });
  expect(answer).toEqual({ ok: false, reason });
});

test.each([
  ["a refusal", "permission-denied", "Could not save.", "Could not save."],
  ["a lost connection", "unavailable", "Could not save.", unansweredText()],
])("the fixed sentence of a step, after %s", async (_, code, fallback, reason) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const work = () => Promise.reject(Object.assign(new Error("x"), { code }));
  expect(await attempt(work, { tag: "[test]", fallback })).toEqual({ ok: false, reason });
});

test("without a connection people read that, otherwise that no answer came", () => {
  // `onLine` is read through a getter, which `unansweredText` asks at each call, so the mocked
  // value can change between the two checks.
  const network = vi.spyOn(navigator, "onLine", "get");
  network.mockReturnValue(false);
  expect(unansweredText()).toBe(NO_CONNECTION);
  network.mockReturnValue(true);
  // The sentence has no exported constant, so its English text is compared.
  expect(inEnglish(unansweredText())).toBe("No answer came. Check your connection and try again.");
});
