/*
 * Tests the pauses of `listenWithRetry` with fake timers and a listener that is refused at every
 * start.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { listenWithRetry } from "./live";

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(() => vi.useRealTimers());

it("starts a refused listener again, ever more seldom, until it is stopped", () => {
  const onError = vi.fn();
  const start = vi.fn((refuse: (error: Error) => void) => {
    refuse(new Error("permission-denied"));
    return () => {};
  });
  const stop = listenWithRetry("[test]", start, onError);
  const startsAfter = (seconds: number) => {
    vi.advanceTimersByTime(seconds * 1_000);
    return start.mock.calls.length;
  };
  // The first pauses last 5 and 10 seconds: it starts at 0, 5 and 15, so nothing is added at 10.
  expect([startsAfter(0), startsAfter(5), startsAfter(5), startsAfter(5)]).toEqual([1, 2, 2, 3]);
  // In the end once a minute, however long it takes.
  startsAfter(600);
  const before = start.mock.calls.length;
  // 600 seconds with pauses of 60 make ten starts.
  expect(startsAfter(600)).toBe(before + 10);
  expect(console.error).toHaveBeenCalledTimes(1);
  stop();
  // Stopping clears the pending timer, so the count stays.
  expect(startsAfter(600)).toBe(before + 10);
});
