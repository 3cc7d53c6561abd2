/*
 * Drives the invite page through a real render, with invites and members read and written through
 * the global backend. A test stores an invite, sometimes signs somebody in, opens the link and
 * then waits for the text that shows which step was reached. Membership is read back from the
 * store, because the wording on the page alone doesn't prove that access was given or withheld.
 * Signing in before opening and signing in through the form are both covered.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../backend/platform/values";
import { signInWithEmail } from "../../account/sign-in";
import { DAY_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { NO_PERMISSIONS } from "../../staff/rules";
import { AcceptInvite } from "./AcceptInvite";

/**
 * Stores a pending invite that has one day left. The changes are spread last, so they win over the
 * defaults, and calling it again with the same token writes the invite anew, as the withdrawal
 * test does.
 */
function setInvite(token: string, changes: Record<string, unknown> = {}) {
  const invite = {
    email: "mina@example.com",
    roleId: "role",
    roleName: "Support",
    permissions: NO_PERMISSIONS,
    status: "pending",
    expiresAt: new Time(Date.now() + DAY_MS),
    createdBy: "owner@example.com",
  };
  backend.store.write((batch) => batch.set(`adminInvites/${token}`, { ...invite, ...changes }));
}

const open = (token: string) =>
  render(
    <MemoryRouter initialEntries={[`/admin/accept-invite?token=${token}`]}>
      <AcceptInvite />
    </MemoryRouter>,
  );

/**
 * Waits for the button to appear, so a press can directly follow an action that moves the page to
 * another step asynchronously.
 */
const press = async (name: string) => userEvent.click(await screen.findByRole("button", { name }));

/**
 * Members are stored by uid, not by address, so the account is looked up first. An address without
 * an account reads the path adminUsers/undefined.
 */
const memberOf = (email: string) =>
  backend.store.get(`adminUsers/${backend.accounts.findByEmail(email)?.uid}`);

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(async () => {
  // Unmounting comes first, so the page's auth subscription has ended before the sign-out changes
  // the user.
  cleanup();
  await signOut(auth);
});

test("a new account gets in once its address is confirmed", async () => {
  setInvite("new", { email: "new@example.com" });
  open("new");
  await press("Don't have a Zemora account for this email? Create one");
  const password = screen.getByPlaceholderText("Create a password");
  // Five characters are refused. The 6 typed below is appended to them, and 123456 is long enough.
  await userEvent.type(password, "12345");
  await press("Create Account & Accept");
  await screen.findByText("Choose a password with at least 6 characters.");

  await userEvent.type(password, "6");
  await press("Create Account & Accept");
  await screen.findByText(/we sent a letter to new@example.com/);
  // Pressing this before the address is confirmed must not create a member, which the null check
  // below proves.
  await press("Accept invite");
  await screen.findByText(/new@example.com is not confirmed yet/);
  await press("Send the letter again");
  await screen.findByText(/we sent a letter to/);
  expect(memberOf("new@example.com")).toBeNull();

  // Two letters are expected, one from the registration and one from the button. The code is taken
  // from the entry at index 0; the other entry only has to match in recipient and subject.
  const [letter, first] = backend.outbox.list();
  expect(first).toMatchObject({ to: "new@example.com", subject: letter?.subject });
  // The pattern captures what follows oobCode= up to the next ampersand or quote, which is where
  // the parameter ends inside the link.
  backend.accounts.confirmEmail(/oobCode=([^&"]+)/.exec(letter?.html ?? "")?.[1] ?? "");
  await press("Accept invite");
  await screen.findByText("You're in!");
  expect(memberOf("new@example.com")).toMatchObject({ status: "active", roleId: "role" });
});

test("whom an owner has disabled, an invitation doesn't let in again", async () => {
  setInvite("again", { email: "gone@example.com" });
  const { uid } = await backend.accounts.create({
    email: "gone@example.com",
    password: "secret",
    emailVerified: true,
  });
  // The member record holds nothing but the status, so the exact comparison at the end also shows
  // that no role was added to it.
  backend.store.write((batch) => batch.set(`adminUsers/${uid}`, { status: "disabled" }));
  await signInWithEmail("gone@example.com", "secret");
  open("again");
  await screen.findByText(/^Your access is switched off/);
  expect(memberOf("gone@example.com")).toEqual({ status: "disabled" });
});

test("whoever is signed in with the invited address is in at once", async () => {
  setInvite("known");
  await backend.accounts.create({
    email: "mina@example.com",
    password: "secret",
    emailVerified: true,
  });
  // Signing in before the page opens shows that the page also picks up a session that already
  // exists, without its form being used.
  await signInWithEmail("mina@example.com", "secret");
  open("known");
  await screen.findByText("You're in!");
  screen.getByRole("link", { name: "Go to Admin Panel" });
  expect(screen.queryByText(/letter/)).toBeNull();
});

test("somebody else has to sign in, and an invitation can be withdrawn meanwhile", async () => {
  setInvite("waiting");
  await backend.accounts.create({ email: "rafi@example.com", password: "secret" });
  await signInWithEmail("rafi@example.com", "secret");
  open("waiting");
  // The form still appears, because the signed-in address is not the invited one.
  const password = await screen.findByPlaceholderText("Password");
  await userEvent.type(password, "wrong");
  await press("Sign In & Accept");
  await screen.findByText("Incorrect email or password.");

  setInvite("waiting", { status: "revoked" });
  await userEvent.clear(password);
  await userEvent.type(password, "secret");
  await press("Sign In & Accept");
  await screen.findByText("This invite has already been revoked.");
  expect(memberOf("rafi@example.com")).toBeNull();
});

test.each([
  ["", "Missing invite token."],
  ["unknown", "This invite link is invalid or has been revoked."],
  ["late", "This invite link has expired — ask a master admin to send a new one."],
])("the link with the token '%s' is refused", async (token, reason) => {
  // Written for every row, though only the row with the token "late" reads it. One millisecond in
  // the past is enough to count as expired.
  setInvite("late", { expiresAt: new Time(Date.now() - 1) });
  open(token);
  await screen.findByText(reason);
  expect(screen.getByRole("link", { name: "Back to Zemora" }).getAttribute("href")).toBe("/");
});
