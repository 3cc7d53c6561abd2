/*
 * Tests two fields through small forms that hold their state, because what a field shows depends
 * on the value that comes back from the form. The number field may show other text than the form
 * counts with, until it is left or the number changes from outside. The amount field keeps the
 * text as typed and asks when the amount isn't clear.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { afterEach, expect, test } from "vitest";
import { AmountField } from "./AmountField";
import { NumberField } from "./NumberField";

afterEach(cleanup);

/** A form that uses 1 while the field is empty. */
function Pieces() {
  // The `output` has the role "status", by which the tests read the number that the form really
  // uses.
  const [pieces, setPieces] = useState(1);
  return (
    <>
      <NumberField label="Pieces" value={pieces} onChange={(next) => setPieces(next ?? 1)} />
      <output>{pieces}</output>
      <button type="button" onClick={() => setPieces(12)}>
        A dozen
      </button>
    </>
  );
}

test("typing into a number replaces it; once left, the field shows what counts", async () => {
  const user = userEvent.setup();
  render(<Pieces />);
  const field = screen.getByLabelText<HTMLInputElement>("Pieces");
  const counts = () => screen.getByRole("status").textContent;
  // The focus selects the old "1", so the next key replaces it instead of making "12".
  await user.click(field);
  await user.keyboard("2");
  expect([field.value, counts()]).toEqual(["2", "2"]);

  // The field may stay empty while it has the focus, though the form already counts 1. Leaving it
  // brings that 1 into view.
  await user.clear(field);
  expect([field.value, counts()]).toEqual(["", "1"]);
  await user.tab();
  expect(field.value).toBe("1");

  // 2.5 is rounded half up to 3 for the form, but the text stays "2.5" until the field is left, so
  // that typing isn't disturbed.
  await user.click(field);
  await user.keyboard("2.5");
  expect([field.value, counts()]).toEqual(["2.5", "3"]);
  await user.tab();
  expect(field.value).toBe("3");
});

test("a number from elsewhere replaces what is typed, though the field has the focus", async () => {
  render(<Pieces />);
  const field = screen.getByLabelText<HTMLInputElement>("Pieces");
  // "many" isn't a number, so the form keeps counting 1. The button then makes it 12, and that
  // difference tells the field to drop the text.
  await userEvent.type(field, "many");
  // On iPhones a pressed button doesn't take the focus.
  fireEvent.click(screen.getByRole("button"));
  expect(field.value).toBe("12");
});

function Price() {
  const [typed, setTyped] = useState("0");
  return <AmountField label="Price" value={typed} onChange={setTyped} />;
}

test("an amount stays as it is typed, and is asked about where it isn't clear", async () => {
  const user = userEvent.setup();
  render(<Price />);
  const field = screen.getByLabelText<HTMLInputElement>("Price");
  const isAskedAbout = () => screen.queryByText(/How much is that in whole Taka/) !== null;
  const type = async (text: string) => {
    await user.click(field);
    await user.keyboard(text);
  };

  // This is asked about while the field still has the focus, unlike "1,2" below, which has to wait
  // until the field is left.
  await type("12.50");
  expect([field.value, isAskedAbout()]).toEqual(["12.50", true]);
  expect(field.getAttribute("aria-invalid")).toBe("true");

  await user.tab();
  // This may still become 1,200.
  await type("1,2");
  expect([field.value, isAskedAbout()]).toEqual(["1,2", false]);
  await user.tab();
  expect(isAskedAbout()).toBe(true);

  await type("১২০০");
  await user.tab();
  expect([field.value, isAskedAbout()]).toEqual(["১২০০", false]);
});
