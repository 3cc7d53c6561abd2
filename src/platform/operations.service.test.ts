/*
 * Checks how `callOperation` reports and retries requests whose answers never arrive. Most tests
 * replace `fetch` with one that counts and rejects, then compare the result's code, its English
 * reason and the number of requests. The last one lets its third request through, so it needs a
 * back end that answers.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { inEnglish } from "../lib/sentence";
import { type CallOptions, callOperation } from "./operations";

const FALLBACK = "Could not do it.";

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
});

/** All answers get lost; `sent` counts the requests. */
function loseAnswers() {
  const sent = { count: 0 };
  vi.spyOn(globalThis, "fetch").mockImplementation(async () => {
    sent.count++;
    throw new TypeError("Failed to fetch");
  });
  return sent;
}

const call = (options: Partial<CallOptions> = {}) =>
  callOperation("redeemV4Referral", { code: "ZEM-X" }, { fallback: FALLBACK, ...options });

// An empty fallback also silences the general text for an unknown outcome. A lost read changes
// nothing, so it keeps the SDK's "internal" code and the plain fallback.
test.each<[string, Partial<CallOptions>, sent: number, code: string, reason: RegExp]>([
  ["one that counts each time", {}, 1, "unknown", /look before you try again/],
  ["one that counts once", { isRepeatable: true }, 3, "unknown", /never done twice/],
  ["one with its own words", { unknown: "Nobody knows." }, 1, "unknown", /^Nobody knows\.$/],
  ["one whose page speaks itself", { fallback: "" }, 1, "unknown", /^$/],
  ["one that only reads", { isRead: true }, 3, "internal", /^Could not do it\.$/],
])("a lost answer to %s", async (_what, options, count, code, reason) => {
  const sent = loseAnswers();
  const answer = await call(options);
  expect(answer).toMatchObject({ ok: false, code });
  expect(answer.ok ? "" : inEnglish(answer.reason)).toMatch(reason);
  expect(sent.count).toBe(count);
});

test("who was offline from the start knows that nothing was sent", async () => {
  const sent = loseAnswers();
  vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  // Being offline rules out the retry loop, so even a repeatable call makes one attempt.
  const answer = await call({ isRepeatable: true });
  expect(answer).toMatchObject({ ok: false, code: "not-sent" });
  expect(answer.ok ? "" : inEnglish(answer.reason)).toMatch(/^No internet connection/);
  expect(sent.count).toBe(1);
});

test("a request that the network swallows is sent again, with more time", async () => {
  let sent = 0;
  const send = globalThis.fetch;
  // Attempts get 100, 200 and 300 of the 600 ms; the first two time out, and the third uses the
  // real `fetch` saved above.
  vi.spyOn(globalThis, "fetch").mockImplementation((...request) =>
    ++sent < 3 ? new Promise(() => {}) : send(...request),
  );
  const answer = await callOperation(
    "auctionClock",
    {},
    { fallback: FALLBACK, isRead: true, timeout: 600 },
  );
  expect(answer).toMatchObject({ ok: true, data: { nowMs: expect.any(Number) } });
});
