/*
 * Checks the auction clock with fake timers and a mocked back end that is ten minutes ahead. The
 * module under test keeps the measured lead, so the second test still runs with it; ten minutes is
 * a multiple of 30 seconds, which leaves the steps there aligned.
 */
import { act, cleanup, renderHook } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { HOUR_MS, MINUTE_MS, SECOND_MS } from "../lib/time";
import { callOperation } from "../platform/operations";
import { useAuctionNow } from "./auction-clock";

vi.mock("../platform/operations");

/** The back end's time, which differs from this device's clock. */
const NOON = Date.parse("2026-01-05T12:00:00Z");

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

test("a lot closes by the back end's clock, in the same second on every device", async () => {
  vi.useFakeTimers({ now: NOON - 10 * MINUTE_MS, shouldAdvanceTime: false });
  vi.mocked(callOperation).mockImplementation(async () => ({
    ok: true,
    data: { nowMs: Date.now() + 10 * MINUTE_MS },
  }));
  // The odd 0.4 s tests the alignment: the first tick comes after 400 ms with exactly 3 s left,
  // the later ones a second apart.
  const closesAt = NOON + 3.4 * SECOND_MS;
  const { result } = renderHook(() => useAuctionNow(closesAt));
  // No time passes, but pending promises settle, so the lead is known.
  await act(() => vi.advanceTimersByTimeAsync(0));
  expect(result.current).toBe(NOON);

  const seen: number[] = [];
  for (let step = 0; step < 4; step++) {
    await act(() => vi.advanceTimersToNextTimerAsync());
    seen.push(closesAt - result.current);
  }
  expect(seen).toEqual([3_000, 2_000, 1_000, 0]);
});

test("hours before the end, the clock moves every half minute", async () => {
  vi.useFakeTimers({ now: NOON });
  const { result } = renderHook(() => useAuctionNow(Date.now() + 5 * HOUR_MS));
  const before = result.current;
  await act(() => vi.advanceTimersByTimeAsync(29 * SECOND_MS));
  expect(result.current).toBe(before);
  await act(() => vi.advanceTimersByTimeAsync(SECOND_MS));
  expect(result.current - before).toBe(30 * SECOND_MS);
});
