/*
 * Runs the shell inside a simulated phone app and checks its back button, its offline screen and
 * the pull that reloads the page. `openApp` prepares the browser history, draws the shell and
 * waits for its listener; the tests then send phone events, window events or touches. The mocks
 * `exitApp` and `reload` record what would otherwise close the app or leave the page.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { BrowserRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { simulatePhoneApp } from "../platform/simulate-phone-app";
import { NativeAppShell } from "./NativeAppShell";

const exitApp = vi.fn();
const reload = vi.fn();
let phone: ReturnType<typeof simulatePhoneApp>;

beforeEach(() => {
  phone = simulatePhoneApp({ App: { exitApp } });
  // jsdom doesn't implement these methods.
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
});

afterEach(() => {
  cleanup();
  phone.leave();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

const HINT = "Press back again to close Zemora";

/** Opens the site on the last of these pages, with the others in its history. */
async function openApp(...pages: string[]) {
  // React Router keeps an entry's position as `idx` in the history state, so the entries are
  // written in that form. The first replaces the current entry, as a browser's history can't be
  // emptied between tests.
  pages.forEach((page, idx) => {
    if (idx === 0) history.replaceState({ idx }, "", page);
    else history.pushState({ idx }, "", page);
  });
  const app = render(
    <BrowserRouter>
      <NativeAppShell />
    </BrowserRouter>,
  );
  // The listener is added asynchronously; a press sent before that would reach nobody.
  await waitFor(() => expect(phone.listenerCount()).toBe(1));
  return app;
}

const pressBack = () => act(() => phone.emit("App", "backButton"));

test("back returns to the page before", async () => {
  await openApp("/devivor", "/devivor/products/a");
  pressBack();
  await waitFor(() => expect(location.pathname).toBe("/devivor"));
  expect(screen.queryByText(HINT)).toBeNull();
});

test("back leads home from a page that was opened directly", async () => {
  await openApp("/devivor/products/a");
  const { length } = history;
  pressBack();
  await waitFor(() => expect(location.pathname).toBe("/"));
  // An unchanged length shows that home replaced the product page instead of being added after it.
  expect(history.length).toBe(length);
});

test("two quick presses at home close the app, whatever lies behind", async () => {
  await openApp("/devivor", "/");
  // Fake timers start only after `openApp`, which waits in real time, and end before the last
  // `waitFor` for the same reason.
  vi.useFakeTimers();
  pressBack();
  expect(screen.getByRole("status").textContent).toBe(HINT);
  act(() => vi.advanceTimersByTime(2_000));
  expect(screen.queryByText(HINT)).toBeNull();

  // The next press comes 2,500 ms after the first, so it counts as a first press again. The one
  // after it follows within 1,500 ms and closes the app.
  act(() => vi.advanceTimersByTime(500));
  pressBack();
  expect(screen.queryByText(HINT)).not.toBeNull();
  expect(exitApp).not.toHaveBeenCalled();

  act(() => vi.advanceTimersByTime(1_500));
  pressBack();
  vi.useRealTimers();
  await waitFor(() => expect(exitApp).toHaveBeenCalledOnce());
  expect(location.pathname).toBe("/");
});

test("the shell leaves nothing behind", async () => {
  const { unmount } = await openApp("/");
  expect(document.documentElement.className).toBe("zm-app");
  unmount();
  expect(document.documentElement.className).toBe("");
  await waitFor(() => expect(phone.listenerCount()).toBe(0));
});

test("without a connection a screen covers the app until it is back", async () => {
  await openApp("/");
  vi.stubGlobal("location", { ...location, reload });
  const online = vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  fireEvent(window, new Event("offline"));
  expect(screen.getByRole("alertdialog", { name: "No internet" })).toBeTruthy();

  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(reload).toHaveBeenCalledOnce();

  // No "online" event is sent, so the screen can close only because the button reads the
  // connection itself.
  online.mockReturnValue(true);
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(reload).toHaveBeenCalledOnce();
  expect(screen.queryByRole("alertdialog")).toBeNull();
});

const touch = (type: string, target: Element, clientY: number, fingers = 1) =>
  fireEvent(
    target,
    Object.assign(new Event(type, { bubbles: true }), {
      touches: Array.from({ length: fingers }, () => ({ clientY })),
    }),
  );

// The circle moves half as far as the finger. A travel of 16 gives 8, which isn't yet shown; 150
// gives 75, shown but short of the 80 needed to reload; 170 gives 85 and reloads. The other rows
// travel far enough but start in a field or dialog, on a scrolled page, or with two fingers.
test.each([
  { travel: 16, shown: false, reloads: 0 },
  { travel: 150, shown: true, reloads: 0 },
  { travel: 170, shown: true, reloads: 1 },
  { travel: 170, within: "input", shown: false, reloads: 0 },
  { travel: 170, within: "dialog", shown: false, reloads: 0 },
  { travel: 170, scrolled: 40, shown: false, reloads: 0 },
  { travel: 170, fingers: 2, shown: false, reloads: 0 },
])("a pull of $travel pixels: %o", async (pull) => {
  const { container } = await openApp("/");
  vi.stubGlobal("location", { ...location, reload });
  vi.stubGlobal("scrollY", pull.scrolled ?? 0);
  const target = container.appendChild(document.createElement(pull.within ?? "p"));

  touch("touchstart", target, 100, pull.fingers);
  touch("touchmove", target, 100 + pull.travel, pull.fingers);
  expect(container.querySelector("svg") !== null).toBe(pull.shown);
  // No finger is left on the screen at the end of a touch, so the list of touches is empty.
  touch("touchend", target, 0, 0);
  expect(container.querySelector("svg")).toBeNull();
  expect(reload).toHaveBeenCalledTimes(pull.reloads);
});
