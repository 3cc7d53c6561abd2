/*
 * Mounts the address hooks together under a real BrowserRouter, and checks both the values a page
 * reads and what reaches the window's address. A choice shows at once but is written on a timer,
 * so the tests run on fake time and call settle before they look at location.
 */
import { act, cleanup, renderHook } from "@testing-library/react";
import { BrowserRouter, useNavigate } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useAddressChoice, useAddressChoices, useAddressText } from "./address-choices";
import { nameFirstEntry } from "./entry-key";

const TABS = ["wait", "paid", "all"] as const;

beforeEach(() => {
  vi.useFakeTimers();
});

// Unmounting comes first, so that the hooks' effect clears its pending write while the fake timers
// are still installed.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

function usePage() {
  const [tab, setTab] = useAddressChoice("tab", TABS);
  const [days, setDays] = useAddressChoice("days", [7, 14, 30], 14);
  const [q, setQ] = useAddressText("q");
  const [{ sort }, change] = useAddressChoices({ sort: "newest" });
  return { tab, setTab, days, setDays, q, setQ, sort, change, go: useNavigate() };
}

function openPage(address: string) {
  history.pushState(null, "", address);
  nameFirstEntry();
  return renderHook(usePage, { wrapper: BrowserRouter }).result;
}

/**
 * One second outlasts the longest wait before a write, which is 400 ms.
 */
const settle = () => act(() => vi.advanceTimersByTime(1_000));

// Values count only if they are in the list of keys: "constructor" and 15 aren't, so the defaults
// stand. "30" comes back as the number 30.
test.each([
  ["/desk", "wait", 14, ""],
  ["/desk?tab=paid&days=30&q=lens", "paid", 30, "lens"],
  ["/desk?tab=constructor&days=15", "wait", 14, ""],
])("%s opens the page with what it names, or as it usually opens", (address, tab, days, q) => {
  expect(openPage(address).current).toMatchObject({ tab, days, q });
});

test("several choices at once stay side by side, in the address too, and what is usual leaves it", () => {
  const page = openPage("/desk?from=letter#list");
  const { length } = history;
  act(() => {
    page.current.setTab("paid");
    page.current.setDays(7);
    page.current.setQ("red lens");
    page.current.change({ sort: "oldest" });
  });
  expect(page.current).toMatchObject({ tab: "paid", days: 7, q: "red lens", sort: "oldest" });
  settle();
  const address = "/desk?from=letter&tab=paid&days=7&q=red+lens&sort=oldest#list";
  expect(location.pathname + location.search + location.hash).toBe(address);

  // Both values are defaults, so their names are deleted from the query instead of being written.
  act(() => {
    page.current.setTab("wait");
    page.current.setQ("");
  });
  settle();
  expect(location.search).toBe("?from=letter&days=7&sort=oldest");
  expect(history).toHaveLength(length);
});

test("typing changes the history a few times a second at most", () => {
  const page = openPage("/desk");
  const replace = vi.spyOn(history, "replaceState");
  for (const text of ["c", "ca", "cam", "came", "camer", "camera"]) {
    act(() => page.current.setQ(text));
    // Six texts take 300 ms, less than the pause of 400 ms. Each new text cancels the waiting
    // write of the one before, so at most "c" and "camera" get written.
    act(() => vi.advanceTimersByTime(50));
    expect(page.current.q).toBe(text);
  }
  settle();
  expect(location.search).toBe("?q=camera");
  expect(replace.mock.calls.length).toBeLessThan(4);
  replace.mockRestore();
});

test("a link to the same page with something else counts more than what was chosen", () => {
  const page = openPage("/desk");
  act(() => page.current.setTab("paid"));
  settle();
  act(() => page.current.go("/desk?tab=all"));
  expect(page.current.tab).toBe("all");
  act(() => page.current.go("/desk"));
  expect(page.current.tab).toBe("wait");
});
