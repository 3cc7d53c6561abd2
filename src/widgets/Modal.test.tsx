/*
 * Checks that a dialog takes its name from its title, and that each of three ways to leave it
 * calls `onClose` exactly once. Before leaving, every run also does two things inside the dialog
 * that must not close it.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Modal } from "./Modal";

beforeEach(() => {
  // jsdom doesn't implement these methods.
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
});

afterEach(cleanup);

// The ways are functions because the elements they look for exist only after the test has rendered
// the dialog.
test.each([
  ["its button", () => userEvent.click(screen.getByRole("button", { name: "Close" }))],
  ["a click beside it", () => userEvent.click(screen.getByRole("dialog"))],
  ["Escape", async () => screen.getByRole("dialog").dispatchEvent(new Event("cancel"))],
])("a dialog is named by its title and closed by %s", async (_way, leave) => {
  const onClose = vi.fn();
  render(
    <Modal open onClose={onClose} title="Change address">
      <p>The form</p>
    </Modal>,
  );
  // The press and the release both happen on the content, so this click must not count as one
  // outside.
  await userEvent.click(screen.getByText("The form"));
  // Somebody selects a text, and lets go beside the dialog.
  await userEvent.pointer([
    { keys: "[MouseLeft>]", target: screen.getByText("The form") },
    { keys: "[/MouseLeft]", target: screen.getByRole("dialog") },
  ]);
  expect(screen.getByRole("dialog", { name: "Change address" })).toBeDefined();
  expect(onClose).not.toHaveBeenCalled();
  await leave();
  expect(onClose).toHaveBeenCalledOnce();
});
