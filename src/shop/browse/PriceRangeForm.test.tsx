/*
 * Types prices into the form as a visitor would, presses “Go” and checks the range that reaches
 * `onChange`.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { EMPTY_BROWSE_FILTERS } from "./browse-filters";
import { PriceRangeForm } from "./PriceRangeForm";

afterEach(cleanup);

// The cases cover a dropped fraction, Bengali digits, limits typed in reverse order, text without
// digits, which reads as 0, and spaces, which mean no limit.
test.each<[string, string, min: number | null, max: number | null]>([
  ["৳1,000", "", 1_000, null],
  ["", "1,500.50", null, 1_500],
  ["৫০০", "৯০০.৫০", 500, 900],
  ["900", "500", 500, 900],
  ["any", " ", 0, null],
])("from “%s” to “%s”", async (from, to, min, max) => {
  const onChange = vi.fn();
  render(<PriceRangeForm filters={EMPTY_BROWSE_FILTERS} onChange={onChange} />);
  // An empty case leaves its field untouched.
  if (from) await userEvent.type(screen.getByLabelText("Minimum price in Taka"), from);
  if (to) await userEvent.type(screen.getByLabelText("Maximum price in Taka"), to);
  await userEvent.click(screen.getByRole("button", { name: "Go" }));
  expect(onChange).toHaveBeenCalledWith({ min, max });
});
