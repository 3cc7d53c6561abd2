/*
 * Checks the auction countdown's wording and the tilt of TiltCard. Stubs for the media query, the
 * animation frame and the card's box make each tilt exact and immediate.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HOUR_MS, MINUTE_MS, SECOND_MS } from "../../../lib/time";
import { auctionEndsLabel } from "./auction-ends-label";
import { TiltCard } from "./TiltCard";

// Time is rounded down: 90 seconds count as 1 minute. 26 hours and 5 minutes leave 2 hours after
// one day, and the minutes are dropped.
test.each([
  [0, "Ended"],
  [90 * SECOND_MS, "Ends 00h 01m"],
  [26 * HOUR_MS + 5 * MINUTE_MS, "Ends 1d 02h"],
])("a lot with %d ms left: %s", (ms, label) => expect(auctionEndsLabel(ms)).toBe(label));

let wantsStillness: boolean;

beforeEach(() => {
  wantsStillness = false;
  // Reads the variable at each call, so a test can switch the preference after rendering.
  vi.stubGlobal("matchMedia", () => ({ matches: wantsStillness }));
  // Draws at once, so the styles can be checked right after the event.
  vi.stubGlobal("requestAnimationFrame", (draw: FrameRequestCallback) => {
    draw(0);
    return 1;
  });
  vi.spyOn(Element.prototype, "getBoundingClientRect").mockReturnValue({
    left: 100,
    top: 100,
    width: 200,
    height: 400,
  } as DOMRect);
});

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

const card = () => screen.getByRole("article");

function pointAt(clientX: number, clientY: number, pointerType = "mouse") {
  const move = new MouseEvent("pointermove", { bubbles: true, clientX, clientY });
  fireEvent(card(), Object.assign(move, { pointerType }));
}

const lean = () => ["--rx", "--ry", "--gx"].map((name) => card().style.getPropertyValue(name));

test("a card leans towards the mouse and back", () => {
  render(<TiltCard>Goods</TiltCard>);
  pointAt(100, 100);
  expect(lean()).toEqual(["7.00deg", "-7.00deg", "0.0%"]);
  expect(card().dataset.tilting).toBe("true");
  // x is (250 − 100) / 200 = 0.75, which gives 0.25 × 2 × 7 = 3.5 degrees; y is exactly the
  // middle.
  pointAt(250, 300);
  expect(lean()).toEqual(["0.00deg", "3.50deg", "75.0%"]);
  fireEvent.pointerLeave(card().parentElement as HTMLElement);
  expect(lean()).toEqual(["0deg", "0deg", "75.0%"]);
  expect(card().dataset.tilting).toBeUndefined();
});

test("it keeps still under fingers, and for those who want no motion", () => {
  render(<TiltCard>Goods</TiltCard>);
  pointAt(100, 100, "touch");
  wantsStillness = true;
  pointAt(100, 100);
  // Empty strings show that the variables were never set, not that they were reset to 0.
  expect(lean()).toEqual(["", "", ""]);
});
