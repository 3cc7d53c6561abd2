/*
 * Checks that the rates editor keeps text typed between pressing Save and getting the answer. The
 * save is held open by a promise that the test resolves by hand.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { AFFILIATE_CONFIG_DEFAULTS } from "../../../affiliate/affiliate-config";
import { DONE, type Result } from "../../../lib/result";
import { AffiliateRatesEditor } from "./AffiliateRatesEditor";

afterEach(cleanup);

test("what is typed while a change is being saved stays there", async () => {
  // Does nothing until the editor calls onSave, which swaps in the resolver of the pending
  // promise.
  let answer = (_result: Result): void => {};
  const onSave = () =>
    new Promise<Result>((resolve) => {
      answer = resolve;
    });
  render(<AffiliateRatesEditor config={AFFILIATE_CONFIG_DEFAULTS} busy={false} onSave={onSave} />, {
    wrapper: MemoryRouter,
  });
  const watch = screen.getByLabelText<HTMLInputElement>("Watch %");
  const home = screen.getByLabelText<HTMLInputElement>("Home & Living %");
  // The button name below counts two changes, so the default rate of both categories must differ
  // from 7.
  for (const field of [watch, home]) {
    await userEvent.clear(field);
    await userEvent.type(field, "7");
  }
  await userEvent.click(screen.getByRole("button", { name: "Save 2 changes" }));
  // Typed while the save is still open: watch goes from 7 to 7.1, home stays at the saved 7.
  await userEvent.type(watch, ".1");
  answer(DONE);
  await waitFor(() => expect(screen.queryByRole("alert")).toBeNull());
  expect([watch.value, home.value]).toEqual(["7.1", "7"]);
});
