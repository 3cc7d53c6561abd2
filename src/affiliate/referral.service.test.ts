/*
 * Runs captureAffiliate with the browser's storage and Firebase sign-in, while the calls to the
 * server are mocked. The module subscribes to sign-ins once and stays subscribed from test to
 * test, so each test has to leave no user and no stored click behind.
 */
import { waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DAY_MS, HOUR_MS } from "../lib/time";
import { auth } from "../platform/handles";
import { callOperation } from "../platform/operations";
import { captureAffiliate } from "./referral";

vi.mock("../platform/operations", () => ({ callOperation: vi.fn() }));

const reported = () => vi.mocked(callOperation).mock.calls.map(([name, click]) => [name, click]);
const stored = () => JSON.parse(localStorage.getItem("zmx_aff") ?? "null");
const store = (referral: object) => localStorage.setItem("zmx_aff", JSON.stringify(referral));

beforeEach(() => {
  vi.mocked(callOperation).mockResolvedValue({ ok: true, data: undefined });
});
afterEach(async () => {
  vi.mocked(callOperation).mockReset();
  await signOut(auth);
  localStorage.clear();
});

// In the second row, the dot in the tag and the 0 in the link id aren't allowed. Both are dropped,
// but the click still counts for its code.
test.each([
  ["?aff= abcd &tag=My Page&al=k7q2mx", { code: "ABCD", tag: "my-page", link: "K7Q2MX" }],
  ["?aff=ABCD&tag=my.page&al=K0Q2MX", { code: "ABCD" }],
])("%s is a click on an affiliate's link", (search, click) => {
  captureAffiliate(search);
  expect(reported()).toEqual([["affiliateClick", click]]);
  expect(stored()).toEqual({ ...click, atMs: expect.any(Number) });
});

test("the same link counts again after an hour, another one at once", () => {
  // Five seconds short of an hour, which leaves room for a slow run.
  store({ code: "ABCD", atMs: Date.now() - HOUR_MS + 5_000 });
  captureAffiliate("?aff=ABCD");
  // Three letters are too few for a code, so this is no click at all.
  captureAffiliate("?aff=ABC");
  expect(reported()).toEqual([]);
  captureAffiliate("?aff=WXYZ");
  // WXYZ has replaced the stored click, so ABCD is put back, now just over an hour old.
  store({ code: "ABCD", atMs: Date.now() - HOUR_MS - 1 });
  captureAffiliate("?aff=ABCD");
  expect(reported().map(([, click]) => click)).toEqual([{ code: "WXYZ" }, { code: "ABCD" }]);
});

test("whoever signs in within 30 days is tied to the click, once", async () => {
  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  const signIn = () => signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  const atMs = Date.now() - 29 * DAY_MS;
  store({ code: "ABCD", atMs });
  captureAffiliate("");
  await signIn();
  // The marker is only stored after the report succeeded. Waiting for it matters, because the next
  // sign-in is recognized as a repeat by this marker.
  await waitFor(() => expect(stored().touched).toBe(`mina|ABCD|${atMs}`));
  expect(reported()).toEqual([["affiliateTouch", { code: "ABCD", atMs }]]);

  await signOut(auth);
  await signIn();
  await signOut(auth);
  // This click has no marker, so only its age of 31 days can prevent a report.
  store({ code: "ABCD", atMs: Date.now() - 31 * DAY_MS });
  await signIn();
  expect(reported()).toHaveLength(1);
});
