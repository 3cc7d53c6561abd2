/*
 * Raises notices as window events, as other modules do, and checks which texts ToastHost shows as
 * fake time passes. The notices live in a store outside the component, so they outlast an unmount
 * and leave only when their timers run.
 */
import { act, cleanup, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { TOAST_EVENT, ToastHost } from "./ToastHost";

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const raise = (detail: unknown) =>
  act(() => window.dispatchEvent(new CustomEvent(TOAST_EVENT, { detail })));
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const shown = () => screen.queryAllByRole("status").map(({ textContent }) => textContent);

// The notices arrive at 0, 400 and 800 ms, so they leave at 4,000, 4,400 and 4,800.
test("each notice stays four seconds from its own arrival", () => {
  const { container } = render(<ToastHost />);
  expect(container.innerHTML).toBe("");

  raise({ id: 1, type: "success", text: "Saved" });
  pass(400);
  raise({ id: 2, type: "info", text: "Price is coming" });
  pass(400);
  raise({ id: 3, type: "error", text: "Not sent" });
  expect(shown()).toEqual(["✅ Saved", "ℹ️ Price is coming", "⚠️ Not sent"]);

  pass(3_200);
  expect(shown()).toEqual(["ℹ️ Price is coming", "⚠️ Not sent"]);
  pass(400);
  expect(shown()).toEqual(["⚠️ Not sent"]);
  pass(400);
  expect(container.innerHTML).toBe("");
});

// The first notice's timer removes by id, so it also takes the second, shown for only one second.
test("notices with the same id leave together, also one that came before the page", () => {
  raise({ id: "cart", type: "info", text: "One" });
  render(<ToastHost />);
  pass(3_000);
  raise({ id: "cart", type: "info", text: "Two" });
  expect(shown()).toHaveLength(2);
  pass(1_000);
  expect(shown()).toEqual([]);
});

test("a faulty notice breaks nothing", () => {
  render(<ToastHost />);
  raise(null);
  raise({ id: 1, type: "info", text: { no: "text" } });
  raise({ id: 2, type: "warning", text: "Of an unknown type" });
  // Every object inherits "constructor", so a plain lookup would find a function instead of
  // falling back to the info look.
  raise({ id: 3, type: "constructor", text: "Of another" });
  expect(shown()).toEqual(["ℹ️ Of an unknown type", "ℹ️ Of another"]);
});
