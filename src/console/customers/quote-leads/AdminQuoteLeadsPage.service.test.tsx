/*
 * Runs the page for quotation leads against the backend used for testing, from finding a lead to
 * noting the result, removing it and restoring it. The tests use both sides: they act on the page
 * as staff would, and they read or write the store directly to check what was saved or to play a
 * colleague working at the same time. Each test starts from the same four leads and full rights,
 * and `open` must have finished before a test looks at the cards.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, SADIA_EMAIL, signInSadia } from "../../../../backend/testing/staff";
import { HOUR_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminQuoteLeadsPage } from "./AdminQuoteLeadsPage";

await signInSadia();

/**
 * Replaces the whole document. To change a single field, spread the stored data into it, as the
 * test with the colleague does.
 */
const set = (path: string, data: Plain) => backend.store.write((batch) => batch.set(path, data));
/**
 * The amount grows with the age: 1 hour gives 1,000 and 13 hours give 13,000. The oldest lead is
 * therefore the biggest, and sorting by size reverses the usual order.
 */
const lead = (id: string, hoursAgo: number, data: Plain) =>
  set(`proxyQuoteLeads/${id}`, {
    name: id,
    phone: "01712345678",
    totalBdt: 1_000 * hoursAgo,
    status: "new",
    createdAt: new Time(Date.now() - hoursAgo * HOUR_MS),
    ...data,
  });
const stored = (id: string) => backend.store.get(`proxyQuoteLeads/${id}`);

// One lead is already archived and one has no name. The others differ in age, phone number and
// whether their e-mail was sent.
beforeEach(() => {
  set("adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS });
  lead("Shila", 1, { emailSent: false });
  lead("Rafi", 13, { phone: "02-12345678" });
  lead("Mina", 2, { status: "archived" });
  lead("Nobody", 3, { name: null });
});
afterEach(cleanup);

async function open() {
  // Rights must be set before this call, as the page starts loading here.
  openDesk("marketplace", <AdminQuoteLeadsPage />);
  // At first, the page can show what the test before has left.
  await waitFor(() => expect(names()).toEqual(["Shila", "Rafi"]));
  expect(screen.getByText("2 open quotations")).toBeDefined();
}

/**
 * In the order on the screen, so comparing the list also checks the sorting.
 */
const names = () => screen.getAllByRole("heading", { level: 2 }).map((name) => name.textContent);
const card = (name: string) =>
  within(screen.getByRole("heading", { level: 2, name }).closest("li") as HTMLElement);
const choose = async (tab: RegExp) =>
  userEvent.click(await screen.findByRole("tab", { name: tab }));

test("staff find whom to call first, and write down what came of it", async () => {
  await open();
  await userEvent.click(screen.getByRole("button", { name: "Biggest first" }));
  expect(names()).toEqual(["Rafi", "Shila"]);
  expect(card("Rafi").getByText("Waiting 13 h")).toBeDefined();
  // This lead's number starts with 02, and no WhatsApp link is offered for it.
  expect(card("Rafi").queryByText("WhatsApp")).toBeNull();
  expect(card("Shila").getByText(/⚠ email not sent/)).toBeDefined();

  // The spaces around the note are typed on purpose: it must be stored without them.
  await userEvent.type(card("Shila").getByLabelText("Note"), " Will call back ");
  await userEvent.click(card("Shila").getByRole("button", { name: "Save note" }));
  await waitFor(() =>
    expect(stored("Shila")).toMatchObject({ adminNote: "Will call back", handledBy: SADIA_EMAIL }),
  );
  const status = card("Shila").getByLabelText("Status");
  // Saving the note can leave the field disabled for a moment, and a choice made in a disabled
  // field would have no effect.
  await waitFor(() => expect(status).toHaveProperty("disabled", false));
  await userEvent.selectOptions(status, "Contacted");
  // Once contacted, the lead leaves the list of those still to be called.
  await waitFor(() => expect(names()).toEqual(["Rafi"]));
});

test("a note that a colleague has just written is read before it is replaced", async () => {
  await open();
  // Looked up anew each time, since the field may have been drawn again after a save or a
  // conflict.
  const note = () => card("Shila").getByLabelText("Note");
  await userEvent.type(note(), "Asked for the gift wrap");
  const adminNote = "Paid 500 in cash at the office";
  // A colleague saves a note while another is still being typed on the page. The other fields are
  // kept, so only the note and `handledBy` differ.
  set("proxyQuoteLeads/Shila", { ...stored("Shila"), adminNote, handledBy: "mitu@example.com" });
  await userEvent.click(card("Shila").getByRole("button", { name: "Save note" }));
  // The name in the message is the part of `handledBy` before the "@".
  await screen.findByText(/^mitu has changed this meanwhile/);
  expect(card("Shila").getByText(adminNote)).toBeDefined();
  // The refused save must have left the colleague's note in the store.
  expect(stored("Shila")).toMatchObject({ adminNote });

  // Taking over the colleague's note puts it in the field, so the words typed next are added to
  // it. Saving then works, and both notes end up in one text.
  await userEvent.click(card("Shila").getByRole("button", { name: "Take this: Note" }));
  await userEvent.type(note(), ", wants gift wrap");
  await userEvent.click(card("Shila").getByRole("button", { name: "Save note" }));
  await waitFor(() =>
    expect(stored("Shila")).toMatchObject({ adminNote: `${adminNote}, wants gift wrap` }),
  );
});

test("what was removed is in no other list, until it is restored", async () => {
  await open();
  await choose(/^All ?3/);
  expect(names()).toEqual(["Shila", "Rafi"]);
  await choose(/^Removed/);
  // A removed lead must be restored before its status can be changed.
  expect(card("Mina").getByLabelText("Status")).toHaveProperty("disabled", true);
  await userEvent.click(card("Mina").getByRole("button", { name: "Restore" }));
  // It was the only removed lead, so restoring it leaves this list empty.
  expect(await screen.findByText("No leads in this view.")).toBeDefined();
  // A restored lead starts again as new.
  expect(stored("Mina")?.status).toBe("new");
});

test("who may only look gets nothing to change", async () => {
  // Replaces the full rights from `beforeEach` with a single one, to look at this section.
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  set("adminUsers/sadia", { status: "active", permissions });
  await open();
  expect(card("Shila").getByRole("link", { name: "WhatsApp" })).toBeDefined();
  // Waits, because the page may show the controls until the changed rights have arrived. The
  // buttons are checked only after that.
  await waitFor(() => expect(screen.queryByLabelText("Status", { selector: "select" })).toBeNull());
  expect(screen.queryByRole("button", { name: /^(Remove|Close all|Not buying)/ })).toBeNull();
});
