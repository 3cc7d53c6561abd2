/*
 * Checks the rule for when the greeting may play and then the overlay that obeys it, from its
 * opening to its removal. The clock, the age of the page and the media queries are all under the
 * test's control. Storage carries the memory between calls, so it is emptied after each test, and
 * once within a test that needs a second greeting.
 */
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { StrictMode } from "react";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DAY_MS } from "../../../lib/time";
import { IntroOverlay } from "./IntroOverlay";
import { shouldPlayIntro } from "./should-play-intro";

const NOW = Date.UTC(2027, 0, 20);

/**
 * Words that make a media query match when it contains one of them. The stub looks at the list at
 * each call, so a test can change it midway.
 */
let holds: string[];

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  // Stays fixed while the timers advance, so the page counts as just loaded unless a test sets
  // another age.
  vi.spyOn(performance, "now").mockReturnValue(0);
  holds = [];
  vi.stubGlobal("matchMedia", (query: string) => ({
    matches: holds.some((word) => query.includes(word)),
  }));
  // This and the method below change just the open flag, which is enough for the dialog to be
  // found by its role.
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
});

afterEach(() => {
  cleanup();
  localStorage.clear();
  sessionStorage.clear();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// A greeting is due at exactly seven days and not one millisecond sooner. Unreadable text becomes
// NaN, then 0, and so counts as never.
test.each([
  ["nobody was greeted yet", null, true],
  ["the last time was a week ago", String(NOW - 7 * DAY_MS), true],
  ["the last time was a moment less than a week ago", String(NOW - 7 * DAY_MS + 1), false],
  ["nobody can read the last time", "yesterday", true],
])("when %s", (_when, playedAt, plays) => {
  if (playedAt) localStorage.setItem("zm-intro-at", playedAt);
  expect(shouldPlayIntro()).toBe(plays);
  if (plays) expect(localStorage.getItem("zm-intro-at")).toBe(String(NOW));
  // Refused in each row: either the call before has just stored the time, or the rest wasn't over.
  expect(shouldPlayIntro()).toBe(false);
});

test("the installed app greets once a session", () => {
  holds = ["standalone"];
  // A greeting at this very moment would rule out another in the browser; the installed app goes
  // by the session's mark instead.
  localStorage.setItem("zm-intro-at", String(NOW));
  expect([shouldPlayIntro(), shouldPlayIntro()]).toEqual([true, false]);
  sessionStorage.clear();
  expect(shouldPlayIntro()).toBe(true);
  expect(localStorage.getItem("zm-intro-at")).toBe(String(NOW));
});

test("nobody is greeted who wants no motion, or where it can't be remembered", () => {
  holds = ["reduced-motion"];
  expect(shouldPlayIntro()).toBe(false);
  // A refusal for reduced motion leaves no trace, so the week doesn't begin.
  expect(localStorage.length).toBe(0);
  holds = [];
  vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new Error("full");
  });
  expect(shouldPlayIntro()).toBe(false);
});

/**
 * An output element has the role "status", by which the last path can be read.
 */
const Address = () => <output>{useLocation().pathname}</output>;

const open = () =>
  render(
    <StrictMode>
      <MemoryRouter>
        <IntroOverlay />
        <Address />
      </MemoryRouter>
    </StrictMode>,
  );

const greeting = () => screen.queryByRole("dialog", { name: "Welcome to Zemora" });
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

test("the greeting goes by itself, at a press, and for good", () => {
  open();
  // With a page age of 0 the stay is 3,900 ms. At that moment the overlay begins to leave, and it
  // remains in the document for another 500.
  pass(3_900);
  expect(greeting()).not.toBeNull();
  pass(500);
  expect(greeting()).toBeNull();

  cleanup();
  localStorage.clear();
  open();
  pass(1_000);
  fireEvent.click(screen.getByRole("button", { name: "Skip" }));
  pass(499);
  expect(greeting()).not.toBeNull();
  pass(1);
  expect(greeting()).toBeNull();
  pass(5_000);
  expect(greeting()).toBeNull();
});

test("it takes no more time from those who have waited", () => {
  vi.spyOn(performance, "now").mockReturnValue(1_500);
  open();
  // The stay is 3,900 - 1,500 = 2,400 ms, still above the minimum of 2,000.
  pass(2_399);
  expect(greeting()?.className).not.toContain("zmi-out");
  pass(1);
  expect(greeting()?.className).toContain("zmi-out");
});

test("it leads to a service", () => {
  open();
  fireEvent.click(screen.getByRole("link", { name: "Zem Shop" }));
  expect(screen.getByRole("status").textContent).toBe("/devivor");
});

test("nobody is interrupted who reads the page already", () => {
  // Above the limit of 3,000 ms, and a MemoryRouter starts with the navigation type POP, so the
  // overlay doesn't even ask and nothing is stored.
  vi.spyOn(performance, "now").mockReturnValue(6_000);
  open();
  expect(greeting()).toBeNull();
  expect(localStorage.length).toBe(0);
});
