/*
 * Checks how TextField cleans typed text, both at once and while an input method is composing.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { afterEach, expect, test } from "vitest";
import { digitsOf } from "../lib/phone";
import { TextField } from "./TextField";

afterEach(cleanup);

/**
 * Holds the cleaned text as a real form would; the output, found by its status role, shows what
 * onChange delivered.
 */
function Price() {
  const [price, setPrice] = useState("");
  return (
    <>
      <TextField aria-label="Price" value={price} clean={digitsOf} onChange={setPrice} />
      <output>{price}</output>
    </>
  );
}

test("a field for digits waits until a Japanese keyboard has finished", () => {
  render(<Price />);
  const field = screen.getByLabelText<HTMLInputElement>("Price");
  fireEvent.input(field, { target: { value: "¥1,500" } });
  expect(field.value).toBe("1500");

  for (const value of ["３", "３０", "３０００"]) {
    fireEvent.input(field, { target: { value }, isComposing: true });
    expect(field.value).toBe(value);
  }
  // The field shows the unfinished text, but the parent keeps 1500 until compositionEnd converts
  // and cleans "３０００".
  expect(screen.getByRole("status").textContent).toBe("1500");
  fireEvent.compositionEnd(field);
  expect(field.value).toBe("3000");
  expect(screen.getByRole("status").textContent).toBe("3000");
});
