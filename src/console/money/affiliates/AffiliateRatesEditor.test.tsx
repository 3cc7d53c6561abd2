import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test } from "vitest";
import { AFFILIATE_CONFIG_DEFAULTS } from "../../../affiliate/affiliate-config";
import { AffiliateRatesEditor } from "./AffiliateRatesEditor";

afterEach(cleanup);

test("what is typed while a change is being saved stays there", async () => {
  let answer = (_isSaved: boolean): void => {};
  const onSave = () =>
    new Promise<boolean>((resolve) => {
      answer = resolve;
    });
  render(<AffiliateRatesEditor config={AFFILIATE_CONFIG_DEFAULTS} busy={false} onSave={onSave} />);
  const watch = screen.getByLabelText<HTMLInputElement>("Watch %");
  const home = screen.getByLabelText<HTMLInputElement>("Home & Living %");
  const before = home.value;
  for (const field of [watch, home]) {
    await userEvent.clear(field);
    await userEvent.type(field, "7");
  }
  await userEvent.click(screen.getByRole("button", { name: "Save 2 changes" }));
  await userEvent.type(watch, ".1");
  answer(true);
  await waitFor(() => expect(home.value).toBe(before));
  expect(watch.value).toBe("7.1");
});
