/*
 * Checks that typed text belongs to one history entry: it survives unmounting and mounting again
 * there.
 */
import { act, renderHook } from "@testing-library/react";
import { BrowserRouter } from "react-router";
import { expect, test } from "vitest";
import { entryKey } from "./entry-key";
import { useTypedState } from "./use-typed-state";

const openPage = () =>
  renderHook(() => useTypedState("title", (kept) => kept ?? ""), { wrapper: BrowserRouter });

test("what was typed on the first page of a tab is there after a reload", () => {
  history.replaceState(null, "", "/seller/products/new");
  const page = openPage();
  act(() => page.result.current.set(() => "Lamp"));
  // The place on the page is kept by it, too.
  entryKey("default");
  page.unmount();
  expect(openPage().result.current.value).toBe("Lamp");

  // Pushing makes a new history entry, so the text kept for the previous one must not turn up in
  // it.
  history.pushState(null, "", "/seller/products/lamp/edit");
  expect(openPage().result.current.value).toBe("");
});
