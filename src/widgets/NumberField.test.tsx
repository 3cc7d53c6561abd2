import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { afterEach, expect, test } from "vitest";
import { NumberField } from "./NumberField";

afterEach(cleanup);

function Weight({ decimals }: { decimals?: boolean }) {
  const [value, setValue] = useState<number | null>(5);
  return (
    <>
      <NumberField aria-label="Weight" value={value} onChange={setValue} decimals={decimals} />
      <output>{String(value)}</output>
      <button type="button" onClick={() => setValue(12)}>
        Suggest
      </button>
    </>
  );
}

test.each([
  { typed: "0480", whole: "480", decimal: "480" },
  { typed: "2.50", whole: "null", decimal: "2.5" },
  { typed: "2.", whole: "null", decimal: "null" },
  { typed: "", whole: "null", decimal: "null" },
  { typed: "heavy", whole: "null", decimal: "null" },
])('"$typed" stays as typed and stands for $whole, or $decimal with decimals', (example) => {
  for (const decimals of [false, true]) {
    render(<Weight decimals={decimals} />);
    const field = screen.getByLabelText<HTMLInputElement>("Weight");
    fireEvent.change(field, { target: { value: example.typed } });
    expect(field.value).toBe(example.typed);
    const expected = decimals ? example.decimal : example.whole;
    expect(screen.getByRole("status").textContent).toBe(expected);
    cleanup();
  }
});

test("a value from elsewhere replaces the text", () => {
  render(<Weight />);
  const field = screen.getByLabelText<HTMLInputElement>("Weight");
  fireEvent.change(field, { target: { value: "heavy" } });
  fireEvent.click(screen.getByRole("button"));
  expect(field.value).toBe("12");
});
