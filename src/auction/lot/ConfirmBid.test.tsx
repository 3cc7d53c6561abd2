/*
 * Renders ConfirmBid alone and checks that a click right after it appears is ignored, while one
 * 400 ms later counts.
 */
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { ConfirmBid } from "./ConfirmBid";

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

test("the second tap of a double tap on the button before doesn't bid", () => {
  // Has to come before render, so that timing begun on mount already uses the fake clock.
  vi.useFakeTimers();
  const onConfirm = vi.fn();
  const offer = { amountBdt: 1_000, isPurchase: false };
  render(<ConfirmBid offer={offer} busy={false} error="" onConfirm={onConfirm} />);
  const confirm = screen.getByRole("button", { name: "Confirm bid" });
  fireEvent.click(confirm);
  expect(onConfirm).not.toHaveBeenCalled();
  // Inside act, so that state updates caused by the timers are applied before the next click.
  act(() => vi.advanceTimersByTime(400));
  fireEvent.click(confirm);
  expect(onConfirm).toHaveBeenCalledOnce();
});
