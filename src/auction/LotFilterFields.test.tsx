/*
 * Checks that `PriceFields` reports a typed price as plain digits, keeps the other limit from the
 * address, and reports a cleared field as an empty text.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { PriceFields } from "./LotFilterFields";

afterEach(cleanup);

test("a typed price filters by the sum that it says", async () => {
  const change = vi.fn();
  render(<PriceFields address={new URLSearchParams("max=9000")} change={change} action="Apply" />);
  await userEvent.type(screen.getByLabelText("Minimum price"), "1,250.00");
  await userEvent.click(screen.getByRole("button", { name: "Apply" }));
  expect(change).toHaveBeenLastCalledWith({ min: "1250", max: "9000" });

  // The address prop hasn't changed since the first submit, so the typed minimum must still be
  // there.
  await userEvent.clear(screen.getByLabelText("Maximum price"));
  await userEvent.click(screen.getByRole("button", { name: "Apply" }));
  expect(change).toHaveBeenLastCalledWith({ min: "1250", max: "" });
});
