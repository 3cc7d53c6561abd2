/*
 * Tests the limits per client and the cap on stored keys, with a clock that is set by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HOUR_MS } from "../src/lib/time";
import { runForClient } from "./client-address";
import { createClientRateLimit, createRateLimit } from "./rate-limits";

beforeEach(() => {
  // Only Date is faked; timers stay real.
  vi.useFakeTimers({ toFake: ["Date"] });
});
afterEach(() => {
  vi.useRealTimers();
});

test("one client can add a limited amount per hour, the server any", () => {
  const count = createClientRateLimit(100, HOUR_MS);
  // The limit is checked before adding, so 150 passes at a count of 0, and the next call meets 150
  // of 100.
  runForClient("1.1.1.1", () => count(150));
  expect(() => runForClient("1.1.1.1", () => count(1))).toThrow(
    expect.objectContaining({ code: "resource-exhausted" }),
  );
  runForClient("2.2.2.2", () => count(1));
  // Outside runForClient there is no client address, so nothing is counted.
  for (let at = 0; at < 5; at++) count(1_000);
  // A window is over once exactly its full period has passed.
  vi.setSystemTime(Date.now() + HOUR_MS);
  runForClient("1.1.1.1", () => count(1));
});

test("invented keys don't fill the memory", () => {
  const limit = createRateLimit(1, HOUR_MS);
  const now = Date.now();
  // This adds 100,001 keys, one more than fit, so only the oldest, "0", is dropped.
  for (let at = 0; at <= 100_000; at++) limit.count(String(at), now);
  expect(limit.isReached("0", now)).toBe(false);
  expect(limit.isReached("1", now)).toBe(true);
});
