/*
 * Drives the team page as an owner through its three tabs and checks both the screen and the
 * stored documents. Before each test the same role, two members and one invite are written and the
 * page is rendered afresh, so a test begins on the first tab and opens the one it needs. Some
 * tests also write to the store directly, to play another owner who works at the same time.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { DAY_MS, dhakaDayKey } from "../../../lib/time";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { AdminContextProvider } from "../../../staff/context";
import { dhakaWeekKey } from "../../../staff/finished-work";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { TeamAdmin } from "./TeamAdmin";

const [owner = ""] = OWNER_EMAILS;
// Account first, then sign-in: both finish before the first test, and the session is shared by
// them all.
await backend.accounts.create({
  uid: "owner",
  email: owner,
  password: "secret",
  emailVerified: true,
});
await signInWithEmailAndPassword(auth, owner, "secret");

const stored = (path: string) => backend.store.get(path);
const marketplace = { ...NO_PERMISSIONS, marketplace: "manage" };
/**
 * An active member with the desk role and a copy of its permissions. The given fields come last,
 * so they can replace any default, such as the status.
 */
const member = (email: string, shortId: string, fields: Plain): Plain => ({
  email,
  shortId,
  name: "",
  roleId: "desk",
  status: "active",
  isMaster: false,
  permissions: marketplace,
  ...fields,
});

beforeEach(async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const now = Date.now();
  // The counts carry the keys of the current day and week, which mark them as belonging to today
  // rather than to an earlier day.
  const done = { doneDay: dhakaDayKey(now), doneToday: 3, doneWeek: dhakaWeekKey(now) };
  // One active and one disabled member hold the same role. The invite ran out a day ago but its
  // status is still "pending".
  backend.documents.setAll([
    ["adminRoles/desk", { name: "Japan desk", permissions: { marketplace: "manage" } }],
    [
      "adminUsers/kenta",
      member("kenta@example.com", "SA-001", { ...done, doneKinds: { photo: 2, bid: 5 } }),
    ],
    ["adminUsers/gone", member("gone@example.com", "SA-002", { ...done, status: "disabled" })],
    [
      "adminInvites/late",
      {
        email: "late@example.com",
        roleName: "Japan desk",
        status: "pending",
        expiresAt: new Time(now - DAY_MS),
      },
    ],
  ]);
  render(
    <MemoryRouter>
      <AdminContextProvider>
        <TeamAdmin />
      </AdminContextProvider>
    </MemoryRouter>,
  );
});
// Puts the real confirm and console.error back, so that an answer set in one test does not reach
// the next.
afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
});

const open = (tab: string) => userEvent.click(screen.getByRole("tab", { name: tab }));
/**
 * Waits for the button to appear, so it can be used right after a step that loads or saves
 * something.
 */
const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));
/**
 * The parent's text runs the label, the figure and the note together, as in "Done today3whole
 * team".
 */
const tile = (label: string) => screen.getByText(label).parentElement?.textContent;

test("the owner sees the day of everybody, and chooses a desk", async () => {
  const desk = await screen.findByLabelText<HTMLSelectElement>("Desk for kenta@example.com");
  // Both members have 3 done today, yet the total is 3 and not 6, and one person is counted below:
  // the disabled member is left out.
  expect(tile("Done today")).toBe("Done today3whole team");
  expect(tile("Online now")).toBe("Online now0 of 1");
  screen.getByText("Zem Bids 5 · Photos 2");

  await userEvent.selectOptions(desk, "Japan desk");
  // The option is chosen by its label, while the select and the document hold the key "japan".
  await waitFor(() => expect(desk.value).toBe("japan"));
  expect(stored("adminUsers/kenta")?.desk).toBe("japan");

  // The member is deleted behind the page's back. The row is still on the screen, so the choice
  // can be made, but the save is refused and the select falls back to no desk. The row goes after
  // a refresh.
  backend.store.write((batch) => batch.delete("adminUsers/gone"));
  const goneDesk = screen.getByLabelText<HTMLSelectElement>("Desk for gone@example.com");
  await userEvent.selectOptions(goneDesk, "Money");
  expect((await screen.findByRole("alert")).textContent).toBe(
    "This person is not on the team any more.",
  );
  expect(goneDesk.value).toBe("");
  await press("Refresh");
  await waitFor(() => expect(screen.queryByLabelText("Desk for gone@example.com")).toBeNull());
});

test("a role is made from a template, and its new rights reach all who have it", async () => {
  await open("Roles");
  await press("New Role");
  await press(/^Template: Support Manager/);
  const name = screen.getByLabelText<HTMLInputElement>("Role Name");
  // The template has filled in a name. Without one the role can't be created, so the button is
  // disabled until something is typed.
  await userEvent.clear(name);
  expect(screen.getByRole<HTMLButtonElement>("button", { name: "Create Role" }).disabled).toBe(
    true,
  );
  // The spaces around the name are typed on purpose: the message and the heading show it without
  // them.
  await userEvent.type(name, " Night shift ");
  await press("Create Role");
  await screen.findByText('Role "Night shift" created.');
  await screen.findByRole("heading", { name: "Night shift" });

  await press("Edit Japan desk");
  // The level names are the same in every section, so the radio is looked up inside the group of
  // its section.
  const level = (section: RegExp, name: string) =>
    within(screen.getByRole("radiogroup", { name: section })).getByRole("radio", { name });
  await userEvent.click(level(/^V4 Marketplace/, "view"));
  // Another owner changes the same role meanwhile.
  backend.store.write((batch) => batch.update("adminRoles/desk", { "permissions.orders": "view" }));
  await waitFor(() => expect(level(/^Orders/, "view")).toHaveProperty("checked", true));
  await press("Save Role");
  await screen.findByText(/^Role "Japan desk" updated — all members/);
  const permissions = { marketplace: "view", orders: "view" };
  expect(stored("adminRoles/desk")?.permissions).toEqual(permissions);
  // Members hold a copy of their role's permissions, so saving a role must rewrite the copy too.
  expect(stored("adminUsers/kenta")?.permissions).toEqual(permissions);

  const ask = vi.spyOn(window, "confirm").mockReturnValue(true);
  await press("Delete Japan desk");
  expect(ask).toHaveBeenCalledWith('Delete role "Japan desk"?');
  // The confirm is answered with yes, but the role stays because kenta and gone both have it. A
  // disabled member counts here as well.
  await screen.findByText(/^2 member\(s\) still have this role/);
});

test("somebody is invited, and the link can be copied while it waits", async () => {
  // Puts a clipboard stub in place, from which the copied link is read below.
  userEvent.setup();
  await open("Members");
  const form = within(screen.getByRole("form", { name: "Email Invite" }));
  // Sent empty at first, to see the form refuse it before anything is filled in.
  await press("Send Invite");
  await screen.findByText("Enter an email and pick a role.");
  const email = form.getByLabelText<HTMLInputElement>("Email");
  await userEvent.type(email, "mina@example.com");
  await userEvent.selectOptions(form.getByLabelText("Role"), "Japan desk");
  await press("Send Invite");
  await screen.findByText("Invite sent to mina@example.com.");
  expect(email.value).toBe("");

  const row = (text: string) => within(screen.getByText(text).closest("li") as HTMLElement);
  // The new invite and the late one: a lapsed invite stays listed as long as its status is
  // "pending".
  await screen.findByText("Pending Invites (2)");
  await userEvent.click(row("mina@example.com").getByRole("button", { name: "Copy Link" }));
  await screen.findByText("Invite link copied.");
  const [letter] = backend.outbox.list();
  // The link that was copied has to be the one in the letter that was sent.
  expect(letter?.html).toContain(await navigator.clipboard.readText());

  // Revoking asks on the page itself, hence a second button here and no answer from
  // window.confirm.
  await userEvent.click(row("late@example.com").getByRole("button", { name: "Revoke" }));
  await press("Yes, revoke it");
  await screen.findByText("Pending Invites (1)");
  expect(stored("adminInvites/late")?.status).toBe("revoked");
});

test("a member gets another role, is disabled, and leaves", async () => {
  // Written after the page was rendered, so the test waits for the option before it chooses it.
  backend.documents.setAll([
    ["adminRoles/all", { name: "Operations", permissions: ALL_MANAGE_PERMISSIONS }],
  ]);
  await open("Members");
  const role = await screen.findByLabelText("Role of kenta@example.com");
  await within(role).findByRole("option", { name: "Operations" });
  // The new role brings its permissions along: both fields on the member have to change.
  await userEvent.selectOptions(role, "Operations");
  await waitFor(() =>
    expect(stored("adminUsers/kenta")).toMatchObject({
      roleId: "all",
      permissions: ALL_MANAGE_PERMISSIONS,
    }),
  );

  await press("Disable");
  // The other member is disabled from the start, so no such button is left once this one is done.
  await waitFor(() => expect(screen.queryByRole("button", { name: "Disable" })).toBeNull());
  expect(stored("adminUsers/kenta")?.status).toBe("disabled");

  // The first question is answered with no and any later one with yes. The member must still be
  // stored after the first press and be gone after the second, which leaves one on the list.
  const ask = vi.spyOn(window, "confirm").mockReturnValueOnce(false).mockReturnValue(true);
  await press("Remove kenta@example.com");
  expect(stored("adminUsers/kenta")).not.toBeNull();
  await press("Remove kenta@example.com");
  await screen.findByText("Sub-Admins (1)");
  expect(ask).toHaveBeenCalledWith("Remove kenta@example.com as admin?");
});
