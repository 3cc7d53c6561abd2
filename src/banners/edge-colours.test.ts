/*
 * Checks the sampling of edge colours on small handmade RGBA arrays: how many bands come back, how
 * transparency blends with white, and in which order the bands run.
 */
import { expect, test } from "vitest";
import { sampleEdgeColours } from "./edge-colours";

/** Creates a picture whose left and right halves have one colour per row. */
const picture = (width: number, height: number, left: number[], right: number[]) =>
  Array.from({ length: width * height }, (_, at) => (at % width < width / 2 ? left : right)).flat();

const RED = [255, 0, 0, 255];
const NOTHING = [0, 0, 0, 0];

test("a picture is described by twelve colours on each side, seen on white", () => {
  expect(sampleEdgeColours(picture(100, 60, RED, NOTHING), 100, 60)).toEqual({
    edgeL: Array(12).fill("#ff0000"),
    edgeR: Array(12).fill("#ffffff"),
  });
});

test("a picture of few rows has as many colours, and none has none", () => {
  // An alpha of 127.5 is exactly half, so green becomes 0 × 0.5 + 255 × 0.5 = 127.5, rounded to
  // 128, which is 80 in hexadecimal.
  const halfRed = [255, 0, 0, 127.5];
  expect(sampleEdgeColours(picture(4, 5, halfRed, RED), 4, 5).edgeL).toEqual(
    Array(5).fill("#ff8080"),
  );
  expect(sampleEdgeColours([], 0, 5)).toEqual({ edgeL: [], edgeR: [] });
});

test("the colours go from top to bottom", () => {
  const rows = [0, 0, 255, 255].map((grey) => [grey, grey, grey, 255]);
  // The four rows form two bands of two. The only column serves as both edges.
  expect(sampleEdgeColours(rows.flat(), 1, 4, 2).edgeR).toEqual(["#000000", "#ffffff"]);
});
