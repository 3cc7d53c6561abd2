/*
 * Drives the whole users page against the test backend, and checks the stored records as well as
 * the screen. The owner signs in once, and three accounts are written again before each test. The
 * tests then work through the buttons of a row or the drawer, as staff would.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInOwner } from "../../../../backend/testing/staff";
import { UsersManagement } from "./UsersManagement";

await signInOwner();

/**
 * The extra fields are spread last, so they can replace a default such as the status.
 */
const user = (fullName: string, more: Plain = {}): Plain => ({
  fullName,
  email: `${fullName.toLowerCase()}@example.com`,
  status: "active",
  role: "user",
  createdAt: new Time(1_000),
  ...more,
});

beforeEach(() => {
  // Answers yes to each question, so steps that ask first run straight on.
  vi.spyOn(window, "confirm").mockReturnValue(true);
  // Mina is one strike from a clean record, Rafi has several strikes and a role outside the list,
  // and Shila's account is closed.
  return backend.documents.setAll([
    ["users/mina", user("Mina", { strikes: 1, trustScore: 95, adminNotes: "Pays late." })],
    ["users/rafi", user("Rafi", { strikes: 4, role: "carrier" })],
    ["users/gone", user("Shila", { status: "banned" })],
  ]);
});
// Removes the page, so the next test's queries can't find rows of this one.
afterEach(cleanup);

const open = () => openDesk("dashboard", <UsersManagement />);
/**
 * Finds the row through a button whose name contains the given word. That word must fit one button
 * only, since findByRole throws on several matches.
 */
const rowOf = async (name: string) =>
  (await screen.findByRole("button", { name: new RegExp(name) })).closest("tr") as HTMLElement;
/**
 * Searches inside one element, because the rows repeat the same button names.
 */
const press = (name: string, near: HTMLElement) =>
  pressReady(within(near).getByRole("button", { name }));
const stored = (path: string) => backend.store.get(path);
const logged = () =>
  [...backend.documents].filter(({ collection }) => collection === "adminLogs").length;

test("a strike less gives trust back, and what was done is logged", async () => {
  open();
  // Counted first, because the assertion is about one added entry and not about a total.
  const before = logged();
  await press("Remove Strike", await rowOf("Mina"));
  await screen.findByText("✓ Saved");
  expect(stored("users/mina")).toMatchObject({
    strikes: 0,
    canBook: true,
    trustLevel: "trusted",
    trustScore: 100,
  });
  expect(logged()).toBe(before + 1);

  // Rafi starts at four strikes, so taking one away still leaves him blocked, and his row offers
  // the way back.
  await press("Remove Strike", await rowOf("Rafi"));
  await waitFor(() => expect(stored("users/rafi")).toMatchObject({ trustLevel: "blocked" }));
  expect(within(await rowOf("Rafi")).getByRole("button", { name: "Unblock" })).toBeDefined();
});

test("closed accounts are folded away, and words that are older than the list still show", async () => {
  open();
  const role = within(await rowOf("Rafi")).getByRole("combobox", { name: "Role of Rafi" });
  expect((role as HTMLSelectElement).value).toBe("carrier");
  // Rafi's row is already on screen, so Shila's absence means that she is folded away and not that
  // loading is unfinished.
  expect(screen.queryByText("Shila")).toBeNull();
  await userEvent.click(screen.getByRole("button", { name: "Show completed (1)" }));
  await press("Activate", await rowOf("Shila"));
  await waitFor(() => expect(stored("users/gone")).toMatchObject({ status: "active" }));
});

test("notes about somebody leave the record that they read themselves", async () => {
  open();
  await userEvent.click(await screen.findByRole("button", { name: /Mina/ }));
  const notes = await screen.findByLabelText("Admin Notes (internal only)");
  expect((notes as HTMLTextAreaElement).value).toBe("Pays late.");
  await userEvent.type(notes, " Call first.");
  await press("Save Notes", screen.getByRole("dialog"));
  await screen.findByText("✓ Saved");
  // Saving moves the older note: it leaves the user's record and continues in the subcollection.
  expect(stored("users/mina")).not.toHaveProperty("adminNotes");
  expect(stored("users/mina/staffNotes/notes")).toMatchObject({
    adminNotes: "Pays late. Call first.",
  });

  await userEvent.type(notes, " Twice.");
  // Writes past the page, as a colleague's save would, while " Twice." is still an unsaved draft.
  // The save must then show the other text instead of overwriting it.
  backend.store.write((batch) =>
    batch.update("users/mina/staffNotes/notes", { adminNotes: "Pays now." }),
  );
  await press("Save Notes", screen.getByRole("dialog"));
  await screen.findByText("Pays now.", { selector: "b" });
  await press("Take this: Notes", screen.getByRole("dialog"));
  expect((notes as HTMLTextAreaElement).value).toBe("Pays now.");
});

test("a change that is refused is taken back, such as closing one's own account", async () => {
  backend.documents.setAll([["users/owner", user("Haruka")]]);
  open();
  await press("Suspend", await rowOf("Haruka"));
  await screen.findByText(/can’t close your own account/);
  // The row switches back from the local change, so "Suspend" is offered again.
  expect(within(await rowOf("Haruka")).getByRole("button", { name: "Suspend" })).toBeDefined();
  expect(stored("users/owner")).toMatchObject({ status: "active" });
});
