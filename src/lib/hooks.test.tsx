/*
 * Renders three hooks with `renderHook` and reads their latest return values from
 * `result.current`.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { useElapsed, useLatestAnswer, useLazyModule } from "./hooks";

it("fetches code again once there is a connection", async () => {
  const load = vi.fn().mockRejectedValueOnce(new TypeError("offline")).mockResolvedValue("panel");
  const { result } = renderHook(() => useLazyModule(load, true));
  // The rejection handler adds the `online` listener in a microtask, so an event sent before this
  // wait would find no listener.
  await new Promise((resolve) => setTimeout(resolve));
  expect(result.current).toBeNull();
  window.dispatchEvent(new Event("online"));
  await waitFor(() => expect(result.current).toBe("panel"));
});

it("takes no answer that comes after that to a later question", () => {
  const { result } = renderHook(useLatestAnswer);
  const [first, second, third] = [result.current(), result.current(), result.current()];
  // The requests are numbered 1 to 3. Once 3 is answered, 2 is lower and gets false.
  expect([first(), third(), second()]).toEqual([true, true, false]);
});

it("waits again for other content", () => {
  vi.useFakeTimers();
  const { result, rerender } = renderHook((content) => useElapsed(100, content), {
    initialProps: "lamps",
  });
  expect(result.current).toBe(false);
  act(() => vi.advanceTimersByTime(100));
  expect(result.current).toBe(true);
  rerender("cups");
  // The hook still holds "lamps", which differs from "cups", so this is false without waiting for
  // an effect.
  expect(result.current).toBe(false);
  act(() => vi.advanceTimersByTime(100));
  expect(result.current).toBe(true);
  vi.useRealTimers();
});
