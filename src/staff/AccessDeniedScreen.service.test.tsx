/*
 * Follows an unconfirmed team member from sign-in through the denial screen to the letter in the
 * test backend's outbox.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { signInWithEmail } from "../account/sign-in";
import { auth } from "../platform/handles";
import { AccessDeniedScreen } from "./AccessDeniedScreen";

afterEach(async () => {
  cleanup();
  await signOut(auth);
});

test("a member whose address isn't confirmed gets the letter that opens the console", async () => {
  const email = "clerk@example.com";
  // The uid equals the e-mail address because the screen looks up the member record by uid, and
  // the next line stores that record under the address.
  await backend.accounts.create({ uid: email, email, password: "secret" });
  backend.store.write((batch) => batch.set(`adminUsers/${email}`, { email, status: "active" }));
  await signInWithEmail(email, "secret");
  render(<AccessDeniedScreen />, { wrapper: MemoryRouter });
  await userEvent.click(await screen.findByRole("button", { name: "Send the letter" }));
  await screen.findByText(/we sent a letter to clerk@example.com/);
  // Runs after the success text has appeared, when sending is over. The array also requires
  // exactly one letter.
  expect(backend.outbox.list()).toMatchObject([{ to: email }]);
});
