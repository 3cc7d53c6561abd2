/*
 * Tests the support page with three tickets in the test backend. The tests act as staff would,
 * through the rows, the reply box and the status list, and then check what was stored, logged and
 * mailed. Each test begins with fresh documents and a newly opened page, since both tests change
 * Mina's ticket.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { SupportAdmin } from "./SupportAdmin";

await signInSadia();

const ticket = (customerName: string, status: string, at: number): Plain => ({
  customerName,
  customerEmail: `${customerName}@example.com`,
  subject: "Broken cup",
  status,
  createdAt: new Time(at),
  updatedAt: new Time(at),
});

// Shila's status is none of the known ones: the page has to show such a ticket without failing.
beforeEach(() => {
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { support: "view" } }],
    ["supportTickets/mina", ticket("Mina", "open", 3)],
    ["supportTickets/rafi", ticket("Rafi", "closed", 2)],
    ["supportTickets/shila", ticket("Shila", "lost", 1)],
    ["supportTickets/mina/messages/1", { from: "customer", text: "Broken!", sentAt: new Time(3) }],
  ]);
  openDesk("support", <SupportAdmin />);
});
afterEach(cleanup);

/**
 * Every row has a "Details" button, so the search is limited to the row with the customer's name.
 */
const open = async (name: string) => {
  const row = (await screen.findByText(name)).closest("tr") as HTMLElement;
  await userEvent.click(within(row).getByRole("button", { name: "Details" }));
};
const field = () => screen.findByRole<HTMLTextAreaElement>("textbox", { name: "Reply" });
/**
 * Pairs of text and staff name for the team's messages; the customer's own are left out.
 */
const answers = (id: string) =>
  backend.store
    .find({ collection: `supportTickets/${id}/messages` })
    .filter(({ data }) => data.from === "admin")
    .map(({ data }) => [data.text, data.adminName]);
const logged = () =>
  backend.store.find({ collection: "adminActivityLog" }).map(({ data }) => data.summary);

test("an answer stays with its ticket, and reaches the customer", async () => {
  await open("Mina");
  await screen.findByText("Broken!");
  await userEvent.type(await field(), " We send a new one. ");
  // Opening Rafi's ticket closes Mina's. Her unsent reply must neither show up here nor be lost.
  await open("Rafi");
  expect((await field()).value).toBe("");
  expect(screen.getByRole("button", { name: "Reply" })).toHaveProperty("disabled", true);
  // The reply is sent without typing it again, which proves that it was kept.
  await open("Mina");
  await userEvent.click(screen.getByRole("button", { name: "Reply" }));
  // The stored text has lost the spaces around it, and the email address stands in for a display
  // name.
  await waitFor(() =>
    expect(answers("mina")).toEqual([["We send a new one.", "sadia@example.com"]]),
  );
  // The box is emptied after the reply has been sent, so this has to wait.
  await waitFor(async () => expect((await field()).value).toBe(""));
  await waitFor(() => expect(logged()).toEqual(["Replied to ticket from Mina"]));
  expect(backend.outbox.list()).toMatchObject([{ to: "Mina@example.com" }]);
});

test("a ticket is settled, and found by its status", async () => {
  await open("Mina");
  await userEvent.selectOptions(
    await screen.findByRole("combobox", { name: "Status" }),
    "Resolved",
  );
  await waitFor(() => expect(logged()).toContain("Ticket from Mina status → Resolved"));
  expect(backend.store.get("supportTickets/mina")).toMatchObject({ status: "resolved" });
  await userEvent.click(screen.getByRole("tab", { name: "In Progress" }));
  await screen.findByText('No tickets with status "In Progress".');
  // Mina's is the one resolved ticket now, hence the count of 1.
  await userEvent.click(screen.getByRole("tab", { name: "Resolved" }));
  expect(await screen.findByText("Tickets (1)")).toBeDefined();
});
