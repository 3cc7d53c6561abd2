/*
 * Checks with fake timers that `useSaleClock` renders again at the millisecond when a sale ends.
 */
import { act, renderHook } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { isSaleActive } from "./sale";
import { useSaleClock } from "./sale-clock";

afterEach(() => void vi.useRealTimers());

test("a sale ends on an open page in the very moment", () => {
  vi.useFakeTimers({ now: 1_000_000 });
  const sale = { percentOff: 10, startsAt: 1, endsAt: 1_010_000, promotionId: "" };
  // Missing products and products without a sale must do no harm.
  const products = [null, { sale }, { sale: null }];
  const { result } = renderHook(() => isSaleActive(sale, useSaleClock(products)));
  // At 1,009,999 the sale still holds; the next millisecond reaches `endsAt`.
  act(() => vi.advanceTimersByTime(9_999));
  expect(result.current).toBe(true);
  act(() => vi.advanceTimersByTime(1));
  expect(result.current).toBe(false);
});
