/*
 * Checks how ScrollRestorer scrolls on new pages, going back, reloads and fragments, with
 * scrolling and page height simulated. `Site` hands its `navigate` function to the shared variable
 * `go`, so tests can navigate from outside React. They set `pageHeight`, move through a memory
 * router, advance fake time and then read the stubbed `scrollY`. The last test covers the storage
 * functions on their own.
 */
import { act, cleanup, fireEvent, render } from "@testing-library/react";
import { MemoryRouter, useNavigate } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ScrollRestorer } from "./ScrollRestorer";
import { loadScrollPositions, saveScrollPositions } from "./scroll-positions";

const WINDOW_HEIGHT = 800;
let pageHeight: number;
let go: ReturnType<typeof useNavigate>;

const scroll = (top: number) => {
  // Clamps as a browser does: a page 1,000 high in a window of 800 can't scroll past 200.
  vi.stubGlobal("scrollY", Math.min(top, Math.max(0, pageHeight - WINDOW_HEIGHT)));
  window.dispatchEvent(new Event("scroll"));
};

// Simulates scrolling, which jsdom doesn't implement.
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal("innerHeight", WINDOW_HEIGHT);
  vi.stubGlobal("scrollY", 0);
  // The component's own scrolling takes the same path, so it is clamped and fires a scroll event,
  // too.
  vi.stubGlobal("scrollTo", ({ top }: ScrollToOptions) => scroll(top ?? 0));
  vi.spyOn(document.documentElement, "scrollHeight", "get").mockImplementation(() => pageHeight);
  pageHeight = 6_000;
});

afterEach(() => {
  // Goes first, because unmounting saves the positions, which would refill a storage already
  // cleared.
  cleanup();
  sessionStorage.clear();
  history.replaceState(null, "");
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

function Site() {
  go = useNavigate();
  return (
    <>
      <ScrollRestorer />
      <h2 id="দাম">Prices</h2>
    </>
  );
}

const openSite = (address = "/") =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <Site />
    </MemoryRouter>,
  );

/** Follows a link, or goes back, to a page that has this height at first. */
function move(to: string | -1, height = 6_000) {
  // Must precede the navigation: restoring starts in a layout effect, which measures the page
  // before `act` returns.
  pageHeight = height;
  act(() => {
    if (to === -1) go(-1);
    else go(to);
  });
}

function readTo(top: number) {
  scroll(top);
  // Positions are recorded in the next animation frame, which 20 ms of fake time includes.
  pass(20);
}

test("a new page opens at its top, and back follows the list until it is long enough", () => {
  openSite();
  readTo(3_000);
  move("/devivor/products/a", 2_000);
  expect(scrollY).toBe(0);
  readTo(700);

  move(-1, 1_000);
  expect(scrollY).toBe(200);
  pass(1_000);
  pageHeight = 6_000;
  pass(20);
  expect(scrollY).toBe(3_000);
});

// No scroll event has stored a position for the first page. Leaving it stores 0; otherwise going
// back would stay at 3,000.
test("a page that was left unscrolled shows its top again", () => {
  openSite();
  move("/devivor");
  readTo(3_000);
  move(-1);
  expect(scrollY).toBe(0);
});

test("the reader's place outlives a reload, but not a new visit to the site", () => {
  openSite();
  readTo(3_000);
  fireEvent(window, new Event("pagehide"));
  cleanup();
  // Unmounting leaves the stub at 3,000, so without this the next check would pass even if nothing
  // were restored.
  vi.stubGlobal("scrollY", 0);
  const reloaded = openSite();
  expect(scrollY).toBe(3_000);

  reloaded.unmount();
  vi.stubGlobal("scrollY", 0);
  // Typing an address adds a history entry.
  history.pushState(null, "");
  openSite();
  expect(scrollY).toBe(0);
});

test.each(["touchstart", "wheel", "keydown"])("the reader's %s ends the restoring", (gesture) => {
  openSite();
  readTo(3_000);
  move("/devivor");
  move(-1, 1_000);
  fireEvent(window, new Event(gesture));
  pageHeight = 6_000;
  pass(100);
  expect(scrollY).toBe(200);
});

// 2,100 ms is just past the limit of 2,000, so the page stays at 200 although it grows.
test("restoring ends after two seconds", () => {
  openSite();
  readTo(3_000);
  move("/devivor");
  move(-1, 1_000);
  pass(2_100);
  pageHeight = 6_000;
  pass(100);
  expect(scrollY).toBe(200);
});

// Positions aren't recorded during restoring, so the interim 200 doesn't replace the stored 3,000.
test("leaving before the list is long enough again does not lose the place", () => {
  openSite();
  readTo(3_000);
  move("/devivor");
  move(-1, 1_000);
  pass(100);
  move("/devivor");
  move(-1);
  expect(scrollY).toBe(3_000);
});

test("a filter keeps the place, a fragment shows its target", () => {
  const shown = vi.fn();
  Element.prototype.scrollIntoView = shown;
  openSite();
  readTo(500);
  // The pathname stays "/", so the new entry takes over the current 500 instead of opening at the
  // top.
  move("/?sort=price");
  expect(scrollY).toBe(500);
  move("/devivor");
  move(-1);
  expect(scrollY).toBe(500);

  move(`/fees#${encodeURIComponent("দাম")}`);
  pass(59);
  expect(shown).not.toHaveBeenCalled();
  pass(1);
  expect(shown).toHaveBeenCalledWith({ block: "start" });

  cleanup();
  // A stored position takes precedence over a fragment, so this has to count as a new visit.
  history.replaceState(null, "");
  openSite(`/fees#${encodeURIComponent("দাম")}`);
  pass(60);
  expect(shown).toHaveBeenCalledTimes(2);

  shown.mockClear();
  // The first fragment can't be decoded and the second has no element. Neither may throw or
  // scroll.
  for (const faulty of ["/fees#%", "/fees#missing"]) {
    move(faulty);
    pass(60);
  }
  move("/fees#%E0%A6%A6%E0%A6%BE%E0%A6%AE");
  // Leaving within the 60 ms cancels the pending look for the target.
  move("/");
  pass(60);
  expect(shown).not.toHaveBeenCalled();
});

test("a link waits for its section, unless the reader goes elsewhere meanwhile", () => {
  const shown = vi.fn();
  Element.prototype.scrollIntoView = shown;
  const addSection = () => {
    const section = document.body.appendChild(document.createElement("section"));
    section.id = "late";
    return section;
  };
  openSite();

  move("/fees#late");
  // Well within the 20 seconds for which a fragment's target is awaited.
  pass(8_000);
  const late = addSection();
  pass(60);
  expect(shown).toHaveBeenCalledOnce();
  late.remove();

  move("/#late");
  pass(1_000);
  fireEvent.wheel(window);
  addSection();
  pass(60);
  expect(shown).toHaveBeenCalledOnce();
  // `cleanup` removes only what `render` added, not this section.
  document.getElementById("late")?.remove();
});

test("the newest sixty places are kept, and anything unreadable counts as none", () => {
  const positions = new Map(Array.from({ length: 61 }, (_, index) => [`entry-${index}`, index]));
  // Setting an existing key keeps its place in the Map, so "entry-0" remains the oldest of 61 and
  // is the one dropped.
  positions.set("entry-1", 900);
  saveScrollPositions(positions);
  const kept = loadScrollPositions();
  expect(kept.size).toBe(60);
  expect(kept.has("entry-0")).toBe(false);
  expect(kept.get("entry-1")).toBe(900);

  for (const stored of ["{", "[1]", "7", '{"a":"far"}']) {
    sessionStorage.setItem("zm.scroll.v1", stored);
    expect(loadScrollPositions().size, stored).toBe(0);
  }
});
