import { waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect } from "vitest";

/** Presses a button once it can be pressed: what was pressed before may still be on its way. */
export async function pressReady(button: HTMLElement): Promise<void> {
  await waitFor(() => expect(button).toHaveProperty("disabled", false));
  await userEvent.click(button);
}
