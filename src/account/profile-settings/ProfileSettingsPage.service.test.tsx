/*
 * Runs the settings page against a test backend with real sign-ins, stored profiles and an outbox
 * of letters. Each test signs in, renders the page and acts as a user would, then checks both the
 * screen and what the backend holds. The tests cover saving alongside changes from elsewhere, the
 * two kinds of email, and a profile that arrives late.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { ProfileSettingsPage } from "./ProfileSettingsPage";

// Both accounts are created once for all tests. Only the first gets a profile before each test;
// the second starts without one.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
await backend.accounts.create({ uid: "rafi", email: "rafi@example.com", password: "secret" });

/**
 * Replaces the whole profile. Fields not passed return to the defaults, so setting only the phone
 * also writes the name "Mina" again.
 */
const set = (fields: object) =>
  backend.store.write((batch) =>
    batch.set("v4Users/mina", { uid: "mina", fullName: "Mina", phone: "0171", ...fields }),
  );

/**
 * The uid must be the part of the email before the @. Waiting for the name field ensures that the
 * page has appeared before a test goes on.
 */
async function open(uid: string) {
  await signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");
  render(
    <MemoryRouter>
      <ProfileSettingsPage />
    </MemoryRouter>,
  );
  return screen.findByLabelText("Full name");
}

// Undoes what an earlier test saved to this profile.
beforeEach(() => set({}));
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

const button = (name: string) => screen.getByRole("button", { name });
const save = () => button("Save Changes");

test("what is typed is saved, and what another device has changed stays", async () => {
  const name = await open("mina");
  const updates = screen.getByRole("checkbox", { name: /occasional Zemora/ });
  expect([save(), button("Discard")].every((item) => item.matches(":disabled"))).toBe(true);
  // Ticking and unticking ends at the stored value, so the form must count as unchanged: it
  // compares values and does not remember that a field was touched.
  await userEvent.click(updates);
  expect(save().matches(":disabled")).toBe(false);
  await userEvent.click(updates);
  expect(save().matches(":disabled")).toBe(true);

  // The trailing space stays visible while typing but is gone from the stored name.
  await userEvent.type(name, " Rahman ");
  // Stands for another device. The untouched phone follows the change, while the name being typed
  // is kept.
  set({ phone: "0199" });
  await waitFor(() => expect(screen.getByLabelText("Phone")).toHaveProperty("value", "0199"));
  expect(name).toHaveProperty("value", "Mina Rahman ");
  await userEvent.click(save());
  await screen.findByText("Saved.");
  expect(backend.store.get("v4Users/mina")).toMatchObject({
    fullName: "Mina Rahman",
    phone: "0199",
  });
  // The button is disabled again once the saved profile counts as the form's new starting point.
  await waitFor(() => expect(save().matches(":disabled")).toBe(true));

  await userEvent.clear(name);
  await userEvent.click(button("Discard"));
  expect(name).toHaveProperty("value", "Mina Rahman");
  expect(screen.queryByText("Saved.")).toBeNull();

  // Both sides now change the same field: "Mina Rahman Khan" is typed while "Mina R." is stored.
  // Saving brings up a choice, and taking the stored name leaves nothing to save.
  await userEvent.type(name, " Khan");
  set({ fullName: "Mina R." });
  await userEvent.click(save());
  await userEvent.click(await screen.findByRole("button", { name: "Take this: Full name" }));
  expect(name).toHaveProperty("value", "Mina R.");
  expect(save().matches(":disabled")).toBe(true);
});

test("a letter leads to a new password", async () => {
  await open("mina");
  await userEvent.click(button("Send Password Reset Email"));
  await screen.findByText("Password reset email sent to mina@example.com.");
  expect(backend.outbox.list()[0]).toMatchObject({
    to: "mina@example.com",
    subject: "Choose a new password for Zemora",
  });
});

test("a letter confirms the address, which opens auctions for confirmed members", async () => {
  await open("rafi");
  await userEvent.click(await screen.findByRole("button", { name: "Send Confirmation Email" }));
  await screen.findByText("We sent an email to rafi@example.com. Open the link in it.");
  const [letter] = backend.outbox.list();
  // Takes the code from the letter's link, up to the next & or quotation mark:
  // "oobCode=abc&lang=en" gives "abc".
  backend.accounts.confirmEmail(/oobCode=([^&"]+)/.exec(letter?.html ?? "")?.[1] ?? "");

  // Rendering the page anew stands for returning through the link, because the confirmation check
  // runs on mount.
  cleanup();
  render(
    <MemoryRouter>
      <ProfileSettingsPage />
    </MemoryRouter>,
  );
  // The claim is read from the token, so this waits until the sign-in itself has been updated and
  // not just the account.
  await waitFor(async () => {
    const token = await auth.currentUser?.getIdTokenResult();
    expect(token?.claims.email_verified).toBe(true);
  });
  expect(screen.queryByRole("button", { name: "Send Confirmation Email" })).toBeNull();
});

// Without a profile, typing does not enable saving. When the profile arrives, its "Rafiq" replaces
// the typed "Rafi".
test("a profile that is still missing fills the form when it comes", async () => {
  await userEvent.type(await open("rafi"), "Rafi");
  expect(save().matches(":disabled")).toBe(true);
  backend.store.write((batch) => batch.set("v4Users/rafi", { uid: "rafi", fullName: "Rafiq" }));
  await waitFor(() => expect(screen.getByLabelText("Full name")).toHaveProperty("value", "Rafiq"));
});
