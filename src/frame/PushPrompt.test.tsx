/*
 * Checks on which pages and how often the offer of push alerts appears. The clock is faked, so
 * days of waiting pass at once, and the browser's permission is replaced by a stub. The pauses
 * live in local storage, which carries them from one visit to the next within a test.
 */
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DAY_MS } from "../lib/time";
import { PushPrompt } from "./PushPrompt";

const START = Date.parse("2027-01-01T00:00:00Z");

/** Stays on a page for five seconds and answers the prompt if it appears. */
function visit(path: string, covered = false) {
  // Removes the previous page, so each visit mounts the prompt anew.
  cleanup();
  render(
    <MemoryRouter initialEntries={[path]}>
      <PushPrompt covered={covered} />
    </MemoryRouter>,
  );
  // One second more than the prompt's delay. The faked date moves on by the same five seconds.
  act(() => vi.advanceTimersByTime(5_000));
  return screen.queryByRole("dialog", { name: "Turn on notifications" });
}

const permission = (state: NotificationPermission) =>
  vi.stubGlobal("Notification", { permission: state });

beforeEach(() => {
  vi.useFakeTimers({ now: START });
  vi.stubGlobal("navigator", { serviceWorker: {} });
  permission("default");
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  localStorage.clear();
});

test("customers who were never asked are asked on their account's pages, once a day", () => {
  permission("granted");
  expect(visit("/account/messages")).toBeNull();
  permission("denied");
  expect(visit("/account/messages")).toBeNull();
  permission("default");
  expect(visit("/devivor")).toBeNull();
  // A covered prompt doesn't count as asked, so the profile page below can still show it.
  expect(visit("/account/profile", true)).toBeNull();
  // The prompt would cover what has to be paid.
  expect(visit("/account/orders")).toBeNull();
  expect(visit("/account/profile")).toBeTruthy();
  // The visit before has started the pause of one day.
  expect(visit("/account/messages")).toBeNull();
  vi.setSystemTime(START + 2 * DAY_MS);
  expect(visit("/account/messages")).toBeTruthy();
});

test.each(["Not now", "Turn on"])(
  "after “%s” without success they have 14 days of peace",
  async (name) => {
    visit("/account/messages");
    // Nobody is signed in here, so turning on the alerts fails.
    fireEvent.click(screen.getByRole("button", { name }));
    // Lets the failed attempt finish, since the long pause is stored only after it.
    await act(async () => {});
    expect(screen.queryByRole("dialog")).toBeNull();
    expect(visit("/account/messages")).toBeNull();
    // The answer came five seconds after the start, so the pause ends at 14 days and five seconds.
    // The first visit begins five seconds too early and uses them up; the second begins exactly at
    // the end and is asked.
    vi.setSystemTime(START + 14 * DAY_MS);
    expect(visit("/account/messages")).toBeNull();
    expect(visit("/account/messages")).toBeTruthy();
  },
);
