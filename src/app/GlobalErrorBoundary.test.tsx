/*
 * Tests how the site recovers when a module can't be fetched or a page throws while it is drawn.
 * The first blocks call the helpers of `chunk-reload` with a stubbed `fetch` or connection state;
 * the last one draws a page inside the boundary and works its error screen. They share a fake
 * `location.reload`, whose calls are counted instead of leaving the page. Session storage is
 * emptied before each test, because a reload noted there would make the next one within half a
 * minute be refused.
 */
import { act, cleanup, render, screen } from "@testing-library/react";
import { BrowserRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { LanguageProvider } from "../base/lang";
import { isUnreachable } from "../lib/connection";
import {
  fetchWhenOnline,
  installPreloadGuard,
  isChunkLoadError,
  needsReload,
  reloadAfterChunkError,
} from "./chunk-reload";
import { GlobalErrorBoundary } from "./GlobalErrorBoundary";

const reload = vi.fn();
/**
 * `Page` reads this while it renders, so a test sets it before drawing and can clear it to let the
 * next attempt succeed.
 */
let failure: Error | null = null;

function Page() {
  if (failure) throw failure;
  return "the page";
}

beforeEach(() => {
  sessionStorage.clear();
  reload.mockClear();
  // The stub has `reload` and nothing else, so a test that needs the address must bring the real
  // `location` back first.
  vi.stubGlobal("location", { reload });
});

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

describe("a module that can't be fetched", () => {
  it.each([
    [new TypeError("Failed to fetch dynamically imported module: /a.js"), true],
    [Object.assign(new Error("gone"), { name: "ChunkLoadError" }), true],
    [new Error("loading chunk Cart-page_2 failed."), true],
    ["Unable to preload CSS for /a.css", true],
    [new TypeError("cart is undefined"), false],
    [undefined, false],
  ])("%s: %s", (error, expected) => {
    expect(isChunkLoadError(error)).toBe(expected);
  });

  it("loads the site anew, but not twice within half a minute", () => {
    // `map` passes each number as the current time. The second call comes 29,999 ms after the
    // first and is refused; the third comes exactly 30,000 ms after it and is accepted. A refused
    // call therefore doesn't start the half minute again, or the third would be only 1 ms late.
    expect([1_000_000, 1_029_999, 1_030_000].map(reloadAfterChunkError)).toEqual([
      true,
      false,
      true,
    ]);
    expect(reload).toHaveBeenCalledTimes(2);
  });

  it("keeps the page while there is no connection", () => {
    vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
    expect(reloadAfterChunkError()).toBe(false);
  });

  it("loads anew whatever else was stored, and never without storage", () => {
    sessionStorage.setItem("zemora:chunk-reload-at", "yesterday");
    expect(reloadAfterChunkError()).toBe(true);
    vi.stubGlobal("sessionStorage", undefined);
    // So late a time is far beyond half a minute after the reload above, so the refusal can only
    // come from the absent storage.
    expect(reloadAfterChunkError(Number.MAX_SAFE_INTEGER)).toBe(false);
  });
});

it("a button whose module is gone keeps the page, and says so", async () => {
  const status = { "/a.js": 404, "/b.js": 200 };
  const asked = vi.fn(
    async (file: keyof typeof status) => new Response("", { status: status[file] }),
  );
  vi.stubGlobal("fetch", asked);
  installPreloadGuard();
  const miss = (file: string) => {
    const payload = new TypeError(`Failed to fetch dynamically imported module: ${file}`);
    // Vite reports a failed preload with this event and carries the error in `payload`; the
    // error's message names the file that the guard asks for.
    window.dispatchEvent(Object.assign(new Event("vite:preloadError"), { payload }));
  };
  // The network was gone for a moment only.
  miss("/b.js");
  await expect.poll(() => asked.mock.results).toHaveLength(1);
  await asked.mock.results[0]?.value;
  // One more turn of the event loop lets the guard handle the answer. Without it, the check for
  // `false` could pass merely because nothing had happened yet.
  await new Promise((resolve) => setTimeout(resolve));
  expect(needsReload.get()).toBe(false);
  miss("/a.js");
  await expect.poll(() => needsReload.get()).toBe(true);
  expect(reload).not.toHaveBeenCalled();
});

describe("a page's module that doesn't come", () => {
  const missing = new TypeError("Failed to fetch dynamically imported module: /a.js");

  it("waits for a connection, though the phone believes that it has one", async () => {
    vi.useFakeTimers();
    const site = vi.fn().mockRejectedValue(new TypeError("Failed to fetch"));
    vi.stubGlobal("fetch", site);
    // The first call fails and later ones succeed, so the number of calls shows whether the module
    // was asked for again too early.
    const load = vi.fn().mockRejectedValueOnce(missing).mockResolvedValue("the page");
    const page = fetchWhenOnline(load);
    await vi.advanceTimersByTimeAsync(10_000);
    expect(isUnreachable.get()).toBe(true);
    expect(load).toHaveBeenCalledTimes(1);

    // From here the site answers, and three more seconds must be enough for the module to be
    // loaded again.
    site.mockResolvedValue(new Response());
    await vi.advanceTimersByTimeAsync(3_000);
    expect(await page).toBe("the page");
    expect(isUnreachable.get()).toBe(false);
    expect(reload).not.toHaveBeenCalled();
    vi.useRealTimers();
  });

  it("is loaded again when it was missed for a moment only", async () => {
    vi.stubGlobal("fetch", async () => new Response());
    const load = vi.fn().mockRejectedValueOnce(missing).mockResolvedValue("the page");
    expect(await fetchWhenOnline(load)).toBe("the page");
    expect(reload).not.toHaveBeenCalled();
  });

  it("is gone after a new release: the site is loaded anew, once", async () => {
    vi.stubGlobal("fetch", async () => new Response("", { status: 404 }));
    const drawn = vi.fn();
    // The promise has to stay pending while the site reloads. If it settled, `drawn` would run and
    // an error could flash up before the new page.
    fetchWhenOnline(() => Promise.reject(missing)).finally(drawn);
    await expect.poll(() => reload).toHaveBeenCalledTimes(1);
    expect(drawn).not.toHaveBeenCalled();
    // This second failure falls within half a minute of the first, so no reload follows and the
    // caller gets the original error.
    await expect(fetchWhenOnline(() => Promise.reject(missing))).rejects.toBe(missing);
    expect(reload).toHaveBeenCalledTimes(1);
  });
});

describe("a page that fails to draw", () => {
  const open = () =>
    render(
      <LanguageProvider>
        <GlobalErrorBoundary>
          <Page />
        </GlobalErrorBoundary>
      </LanguageProvider>,
    );

  it("gives way to the error screen until it can be drawn again", () => {
    const log = vi.spyOn(console, "error").mockImplementation(() => {});
    failure = new Error("no price");
    open();
    expect(screen.getByRole("heading").textContent).toBe("Something went wrong");
    expect(log).toHaveBeenCalledWith(
      expect.stringMatching(/^\[GlobalErrorBoundary\] Crash: no price\nStack: .*\nComponent: /s),
    );
    // Cleared before the click, because trying again renders `Page` at once and it would throw the
    // same error.
    failure = null;
    act(() => screen.getByRole("button", { name: "Try Again" }).click());
    expect(screen.getByText("the page")).toBeDefined();
    expect(reload).not.toHaveBeenCalled();
  });

  it("is left by going back", async () => {
    // `BrowserRouter` reads the real address, which the stub from `beforeEach` lacks.
    vi.unstubAllGlobals();
    vi.spyOn(console, "error").mockImplementation(() => {});
    failure = new Error("no price");
    history.pushState(null, "", "/whole");
    // Two entries are pushed so that going back leads from "/broken" to "/whole", which the "*"
    // route draws. `failure` stays set, but `Page` is no longer part of the tree.
    history.pushState(null, "", "/broken");
    render(
      <BrowserRouter>
        <LanguageProvider>
          <GlobalErrorBoundary>
            <Routes>
              <Route path="/broken" element={<Page />} />
              <Route path="*" element="another page" />
            </Routes>
          </GlobalErrorBoundary>
        </LanguageProvider>
      </BrowserRouter>,
    );
    screen.getByRole("heading", { name: "Something went wrong" });
    act(() => history.back());
    await screen.findByText("another page");
  });

  it("is loaded anew when its module was missing", () => {
    vi.spyOn(console, "error").mockImplementation(() => {});
    failure = new Error("error loading dynamically imported module");
    open();
    expect(reload).toHaveBeenCalledTimes(1);
    act(() => screen.getByRole("button", { name: "Try Again" }).click());
    // The first reload came from catching the error, the second from the button. The button isn't
    // held back by the half-minute rule, so the count rises at once.
    expect(reload).toHaveBeenCalledTimes(2);
  });
});
