/*
 * Feeds `offsetToClear` a table of a floating box, the kept boxes and a direction, and compares
 * the returned way. The window's height is stubbed because the function reads it.
 */
import { expect, test, vi } from "vitest";
import { type Box, type Direction, offsetToClear } from "./offset-to-clear";

const box = (left: number, top: number, width: number, height: number): Box => ({
  left,
  top,
  right: left + width,
  bottom: top + height,
});

/** The mascot's position at the lower right of a phone. */
const MASCOT = box(310, 700, 70, 70);
/**
 * Its top is 8, so clearing `button(100)` upwards takes 100 - 4 - 108 = -12 and would put it at
 * -4, outside the window: null.
 */
const CARD = box(10, 8, 370, 100);
const button = (top: number, left = 200) => box(left, top, 180, 44);

test.each<[string, Box, Box[] | null, Direction, number | null]>([
  ["a page that nobody has measured yet", MASCOT, null, "up", null],
  ["nothing below it", MASCOT, [], "up", 0],
  [
    "buttons above, below and beside it",
    MASCOT,
    [button(650), button(780), button(710, 10)],
    "up",
    0,
  ],
  ["a button", MASCOT, [button(740)], "up", -34],
  ["a button, and another on the way", MASCOT, [button(640), button(740)], "up", -134],
  ["a button, from above", CARD, [button(90)], "down", 130],
  ["a form as high as the window", MASCOT, [box(16, 100, 358, 640)], "up", null],
  ["a button at the window's upper edge", CARD, [button(100)], "up", null],
])("%s", (_, floating, kept, direction, way) => {
  vi.stubGlobal("innerHeight", 844);
  expect(offsetToClear(floating, kept, direction)).toBe(way);
});
