/*
 * Drives the photo viewer with raw touch, wheel, key and click events, and reads the result from
 * the image's `src` and its inline transform. Unless a test passes its own photos, there are three
 * and the second is open.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { PhotoLightbox } from "./PhotoLightbox";

const onClose = vi.fn();

beforeEach(() => {
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
  // All tests share this mock, so calls from an earlier one would otherwise be counted again.
  onClose.mockClear();
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * `start` is an index, so 1 opens "b.webp".
 */
function open(photos = ["a.webp", "b.webp", "c.webp"]) {
  render(<PhotoLightbox photos={photos} alt="A pen" start={1} onClose={onClose} />);
  return screen.getByRole("img", { name: "A pen" });
}

/**
 * The `pointerId` tells the fingers apart, so one can move or lift while the other stays down.
 */
const finger = (pointerId: number, clientX: number, clientY = 0) => ({
  pointerId,
  clientX,
  clientY,
  pointerType: "touch",
});

function swipe(photo: HTMLElement, by: number) {
  fireEvent.pointerDown(photo, finger(1, 200));
  fireEvent.pointerMove(photo, finger(1, 200 + by));
  fireEvent.pointerUp(photo, finger(1, 200 + by));
}

const shown = () => screen.getByRole("img", { name: "A pen" }).getAttribute("src");
const look = () => screen.getByRole("img", { name: "A pen" }).style.transform;

test("a swipe of more than 50 pixels turns to the next photo, round and round", () => {
  vi.useFakeTimers();
  const photo = open();
  // The swipes build on each other: 50 pixels leave "b", 51 to the left turn to "c", 80 more go
  // round to "a", and 51 to the right go back round to "c".
  for (const [by, next] of [
    [-50, "b.webp"],
    [-51, "c.webp"],
    [-80, "a.webp"],
    [51, "c.webp"],
  ] as const) {
    // Puts a second between the swipes, so that they don't follow each other at once.
    vi.advanceTimersByTime(1_000);
    swipe(photo, by);
    expect(shown()).toBe(next);
  }
  fireEvent.keyDown(window, { key: "ArrowLeft" });
  expect(shown()).toBe("b.webp");
});

test("two fingers and a double tap enlarge a photo, and one finger then moves it", () => {
  const photo = open();
  // The fingers start 100 pixels apart. At 300 the photo is three times as large; 800 would make
  // it eight times, but it stops at 4.
  fireEvent.pointerDown(photo, finger(1, 100));
  fireEvent.pointerDown(photo, finger(2, 200));
  fireEvent.pointerMove(photo, finger(2, 400));
  expect(look()).toContain("scale(3)");
  fireEvent.pointerMove(photo, finger(2, 900));
  expect(look()).toContain("scale(4)");
  fireEvent.pointerUp(photo, finger(2, 900));
  // The remaining finger goes from (100, 0) to (20, 30), which moves the photo by -80 and 30. On a
  // photo of normal size, that distance would have turned to the next one.
  fireEvent.pointerMove(photo, finger(1, 20, 30));
  fireEvent.pointerUp(photo, finger(1, 20, 30));
  expect(look()).toBe("translate(-80px, 30px) scale(4)");
  expect(shown()).toBe("b.webp");

  // Two taps in a row on the enlarged photo bring it back to its normal size and place.
  fireEvent.pointerDown(photo, finger(1, 0));
  fireEvent.pointerUp(photo, finger(1, 0));
  fireEvent.pointerDown(photo, finger(1, 0));
  fireEvent.pointerUp(photo, finger(1, 0));
  expect(look()).toBe("translate(0px, 0px) scale(1)");
});

test("the wheel enlarges, and a click beside the photo closes", () => {
  const photo = open();
  const area = photo.parentElement as HTMLElement;
  fireEvent.wheel(area, { deltaY: -500 });
  expect(look()).toContain("scale(1.9)");
  // This click also bubbles up to the area, which must tell it from a click on itself.
  fireEvent.click(photo);
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.click(area);
  expect(onClose).toHaveBeenCalledOnce();
});

test("a single photo has nothing to turn to", () => {
  open(["a.webp"]);
  expect(screen.queryByRole("button", { name: "Next photo" })).toBeNull();
  expect(shown()).toBe("a.webp");
});
