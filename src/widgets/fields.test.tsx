/*
 * Checks behaviour of the form controls that users of a keyboard or screen reader depend on: the
 * password toggle, the ties between a field and its texts, and the focus of a busy button. Each
 * test renders its own controls, and the page is emptied after each one.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test } from "vitest";
import { BusyButton } from "./BusyButton";
import { PasswordField } from "./PasswordField";
import { TextField } from "./TextField";

afterEach(cleanup);

test("a password is shown and hidden without losing what was typed", async () => {
  const user = userEvent.setup();
  render(
    <PasswordField label="Confirm password" subject="confirmed password" hint="Six or more" />,
  );
  const input = screen.getByLabelText<HTMLInputElement>("Confirm password");
  await user.type(input, "secret");
  expect(input.type).toBe("password");
  // The button's name changes with its state, so finding it by name also checks the wording built
  // from subject.
  await user.click(screen.getByRole("button", { name: "Show confirmed password" }));
  expect(input.type).toBe("text");
  expect(input.value).toBe("secret");
  await user.click(screen.getByRole("button", { name: "Hide confirmed password" }));
  expect(input.type).toBe("password");
});

test("a field with a given id is tied to its label and error by it", () => {
  render(<TextField id="proxy-name" label="Full name" error="Enter your name." />);
  const input = screen.getByLabelText("Full name");
  expect(input.id).toBe("proxy-name");
  // The error's id is the field's id plus "-err".
  expect(input.getAttribute("aria-describedby")).toBe("proxy-name-err");
  expect(document.getElementById("proxy-name-err")?.textContent).toBe("Enter your name.");
});

test("a button gets the focus back after its work, unless it went elsewhere", async () => {
  const user = userEvent.setup();
  const show = (busy: boolean) => (
    <>
      <BusyButton busy={busy} busyText="Saving…">
        Save
      </BusyButton>
      <input />
    </>
  );
  // Rerendering the same tree keeps the button mounted, so it can remember having had the focus.
  const { rerender } = render(show(false));
  const button = screen.getByRole("button", { name: "Save" });
  await user.click(button);
  rerender(show(true));
  expect(button.textContent).toBe("Saving…");
  // Browsers remove the focus from a disabled button.
  button.blur();
  rerender(show(false));
  expect(document.activeElement).toBe(button);

  // In the second round the focus moves to the textbox during the work, and must stay there.
  rerender(show(true));
  await user.click(screen.getByRole("textbox"));
  rerender(show(false));
  expect(document.activeElement).toBe(screen.getByRole("textbox"));
});
