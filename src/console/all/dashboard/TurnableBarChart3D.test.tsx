/*
 * Tests the turnable bar chart through keys, pointers, its reset button and its table, and the
 * geometry functions by direct calls. The tests of the component render the same small chart, each
 * afresh.
 */
import { cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { barHeight, chartStage, rotateView, shadeColour } from "./chart-geometry";
import { TurnableBarChart3D } from "./TurnableBarChart3D";

// Without this, charts of earlier tests would stay in the document and `getByRole("group")` would
// find several.
afterEach(cleanup);

/**
 * Two days but only one value: the missing figure for Tuesday is deliberate input for the table
 * test, which expects 0.
 */
const chart = (
  <TurnableBarChart3D
    title="Orders per day"
    columns={[
      { key: "mon", label: "Mon 4 Jan", short: "4" },
      { key: "tue", label: "Tue 5 Jan · today", short: "5" },
    ]}
    series={[{ key: "shop", label: "Shop", color: "#F5B400" }]}
    values={[[3]]}
    format={String}
    unit="orders"
  />
);

test("turns by keys as far as it goes, and back", () => {
  render(chart);
  const group = screen.getByRole("group", { name: /Orders per day\. Drag/ });
  // Reads tilt and turn from the inline transform; `slice(1)` drops the full match and keeps the
  // two numbers.
  const angles = () =>
    group.innerHTML
      .match(/rotateX\((-?\d+)deg\) rotateZ\((-?\d+)deg\)/)
      ?.slice(1)
      .map(Number);
  expect(angles()).toEqual([58, -32]);
  fireEvent.keyDown(group, { key: "ArrowRight" });
  // Nine presses are more than the tilt can take, so it stops at 78. The single press to the right
  // turned the chart by 10, from -32 to -22.
  for (let press = 0; press < 9; press++) fireEvent.keyDown(group, { key: "ArrowUp" });
  expect(angles()).toEqual([78, -22]);
  fireEvent.click(screen.getByRole("button", { name: "Reset view" }));
  expect(angles()).toEqual([58, -32]);
});

// A mouse that leaves ends the display of the day, but a lifted finger also counts as leaving, so
// after a touch the day must stay. Entering the chart again clears it.
test.each([
  ["mouse", false],
  ["touch", true],
])("the day that a %s has pointed at stays afterwards: %s", (pointerType, stays) => {
  render(chart);
  const group = screen.getByRole("group");
  const bar = group.querySelector("[style*=translateZ]") as HTMLElement;
  // The table has the same label in a `th` all the time. Without `ignore` this would be true even
  // with no day pointed at.
  const shown = () => screen.queryAllByText("Mon 4 Jan", { ignore: "th" }).length > 0;
  fireEvent.pointerEnter(bar, { pointerType });
  expect(shown()).toBe(true);
  fireEvent.pointerLeave(group, { pointerType });
  expect(shown()).toBe(stays);
  fireEvent.pointerEnter(group, { pointerType });
  expect(shown()).toBe(false);
});

test("tells screen readers every figure", () => {
  render(chart);
  const table = within(screen.getByRole("table", { name: "Orders per day" }));
  // `textContent` joins the cells without a space, so “Mon 4 Jan3” is the day followed by its
  // figure 3.
  expect(table.getAllByRole("row").map((row) => row.textContent)).toEqual([
    "DayShop (orders)",
    "Mon 4 Jan3",
    "Tue 5 Jan · today0",
  ]);
});

test("small figures still rise, and many days grow narrow", () => {
  const stage = chartStage(30, [[1000, 1, 0]], 360);
  // In proportion to 1000 at a height of 180, a 1 would be only 0.18 high. It gets 4 instead, and
  // zero gets 2, so the two can still be told apart.
  expect([1000, 1, 0].map((value) => barHeight(value, stage))).toEqual([180, 4, 2]);
  expect([stage.column, stage.bar, chartStage(7, [], 360).bar]).toEqual([20, 12, 29]);
  // A tilt of 30 - 6 = 24 is raised to the lower limit of 28, while the turn has no limit and
  // isn't wrapped at 360.
  expect(rotateView({ tilt: 30, turn: 0 }, { tilt: -6, turn: 400 })).toEqual({
    tilt: 28,
    turn: 400,
  });
  // A positive amount moves each channel towards white, a negative one towards black. Half way, 80
  // becomes c0 or 40 in hex.
  expect([shadeColour("#804020", 0.5), shadeColour("#804020", -0.5)]).toEqual([
    "#c0a090",
    "#402010",
  ]);
});
