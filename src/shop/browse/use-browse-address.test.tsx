/*
 * Checks, inside an in-memory router, that successive filter changes add up.
 */
import { act, renderHook } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { expect, test } from "vitest";
import { useBrowseAddress } from "./use-browse-address";

test("a filter pressed before the page of the last one is drawn counts as well", () => {
  const { result } = renderHook(() => useBrowseAddress({}), { wrapper: MemoryRouter });
  act(() => {
    // Both calls use the function from the same render, so the second can't rely on filters drawn
    // after the first.
    const { change } = result.current;
    change({ min: 10_000, max: 25_000 });
    change({ inStock: true });
  });
  expect(result.current.filters).toMatchObject({ min: 10_000, max: 25_000, inStock: true });
});
