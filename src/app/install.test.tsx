/*
 * Drives the browser's install offer through fake `beforeinstallprompt` events and checks who may
 * see it. The first tests render `InstallBanner` and watch what the visitor sees. The seller
 * centre test calls the functions of `install-prompt` directly, without a component. `offer` feeds
 * both kinds and returns the event, so that a test can see whether the browser's own handling was
 * stopped and whether the prompt was opened. The last test checks how `isIos` tells devices apart.
 */
import { act, cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { listenForInstallPrompt } from "../base/install-offer";
import {
  canPromptInstall,
  isIos,
  promptInstall,
  subscribeInstallPrompt,
} from "../base/install-prompt";
import { InstallBanner } from "./InstallBanner";

// Loads the lazy module first, so that the tests needn't wait for it.
await import("./InstallInvitation");

beforeEach(() => {
  // Whatever a component left in storage would otherwise reach the next test and could change
  // whether the banner appears.
  localStorage.clear();
  // A narrow window is the starting point here; the test about wide windows replaces this value
  // before it renders.
  vi.stubGlobal("innerWidth", 390);
});

afterEach(() => {
  cleanup();
  // Puts back the real `innerWidth`, `location` and `navigator`, which the tests replace for the
  // whole environment.
  vi.unstubAllGlobals();
});

/** Simulates the browser's offer to install the site. */
function offer(outcome: "accepted" | "dismissed" = "accepted") {
  // The event must be cancelable, because `defaultPrevented` stays false on other events even
  // after `preventDefault()`. `userChoice` is already settled, so code that awaits it continues
  // without a real dialog.
  const event = Object.assign(new Event("beforeinstallprompt", { cancelable: true }), {
    prompt: vi.fn(async () => {}),
    userChoice: Promise.resolve({ outcome }),
  });
  // `act` lets React finish the updates caused by the event before the test looks at the screen.
  act(() => window.dispatchEvent(event));
  return event;
}

const banner = () => screen.queryByText("Install Zemora App");

test.each(["Install", "Dismiss"])("%s ends the invitation for good", async (button) => {
  render(<InstallBanner />);
  expect(banner()).toBeNull();
  const event = offer("dismissed");
  expect(event.defaultPrevented).toBe(true);
  // The button is awaited, since the invitation comes from a lazy module and may appear a moment
  // after the offer.
  await userEvent.click(await screen.findByRole("button", { name: button }));
  // "Dismiss" must end the invitation without opening the browser's dialog.
  expect(event.prompt).toHaveBeenCalledTimes(button === "Install" ? 1 : 0);
  expect(banner()).toBeNull();
  offer();
  expect(banner()).toBeNull();

  // A fresh mount has lost its component state, so a banner that stays away now must rely on
  // something that outlives the component. The offer is also left to the browser:
  // `defaultPrevented` is false.
  cleanup();
  render(<InstallBanner />);
  expect(offer().defaultPrevented).toBe(false);
  expect(banner()).toBeNull();
});

test("a wide window is never invited, even when it becomes narrow", () => {
  vi.stubGlobal("innerWidth", 700);
  render(<InstallBanner />);
  // The window shrinks from 700 to 390 after the render but before the offer. Code that measured
  // the width when the offer arrived would show the banner and fail here.
  vi.stubGlobal("innerWidth", 390);
  offer();
  expect(banner()).toBeNull();
});

test("the seller centre holds the offer until it is shown, once", async () => {
  listenForInstallPrompt();
  offer();
  expect(canPromptInstall()).toBe(false);

  // The host name must change before `listenForInstallPrompt` is called again, as the same call on
  // the ordinary host held nothing.
  vi.stubGlobal("location", { ...location, hostname: "seller.localhost" });
  listenForInstallPrompt();
  const changed = vi.fn();
  const stop = subscribeInstallPrompt(changed);
  const event = offer();
  expect(event.defaultPrevented).toBe(true);
  expect(canPromptInstall()).toBe(true);
  // Both calls start before either is awaited. The first must therefore take the held offer at
  // once, so that the second finds none and gives false.
  expect(await Promise.all([promptInstall(), promptInstall()])).toEqual([true, false]);
  expect(event.prompt).toHaveBeenCalledOnce();
  expect(canPromptInstall()).toBe(false);

  offer("dismissed");
  expect(await promptInstall()).toBe(false);
  offer();
  window.dispatchEvent(new Event("appinstalled"));
  expect(canPromptInstall()).toBe(false);
  // Three offers arrive, and each is given up again: two by `promptInstall` and one by
  // `appinstalled`. That makes 3 + 3 = 6 notices; the losing call of the simultaneous pair adds
  // none.
  expect(changed).toHaveBeenCalledTimes(6);
  stop();
});

// An iPad can present itself as a Mac, so the second and third rows differ in touch points alone:
// 5 means iOS, 0 means a real Mac.
test.each([
  ["Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X)", "iPhone", 5, true],
  ["Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)", "MacIntel", 5, true],
  ["Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)", "MacIntel", 0, false],
  ["Mozilla/5.0 (Linux; Android 15)", "Linux armv81", 5, false],
])("%s on %s with %i touch points: %s", (userAgent, platform, maxTouchPoints, expected) => {
  vi.stubGlobal("navigator", { userAgent, platform, maxTouchPoints });
  expect(isIos()).toBe(expected);
});
