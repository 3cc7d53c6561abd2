/*
 * Plays through both answers of `ConfirmButton` in one rendering: first the safe one, which must
 * close the question without acting, then the confirming one.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { ConfirmButton } from "./ConfirmButton";

afterEach(cleanup);

const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));

test("the button turns into the safe answer, and acts once after the other one", async () => {
  const onConfirm = vi.fn();
  render(
    <ConfirmButton
      question="The link stops working."
      confirmText="Yes, revoke it"
      keepText="Keep it"
      onConfirm={onConfirm}
    >
      Revoke
    </ConfirmButton>,
  );
  // Keeps the element itself, because its name changes: the later checks prove that this same
  // button becomes the safe answer and then turns back.
  const first = screen.getByRole("button");
  await press("Revoke");
  expect(screen.getByRole("alert").textContent).toBe("The link stops working.");
  expect(first.textContent).toBe("Keep it");
  await press("Keep it");
  expect(screen.queryByRole("alert")).toBeNull();
  expect(onConfirm).not.toHaveBeenCalled();

  await press("Revoke");
  // Both clicks go to the element found before the first one, yet the action may run only once.
  await userEvent.dblClick(screen.getByRole("button", { name: "Yes, revoke it" }));
  expect(onConfirm).toHaveBeenCalledOnce();
  expect(first.textContent).toBe("Revoke");
});
