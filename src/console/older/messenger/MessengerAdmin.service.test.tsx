/*
 * Runs the Messenger page against a test backend, through the buttons and fields that staff use.
 * Each test starts with two conversations, one message in each, and a staff member who may manage
 * Messenger. The first test delays a drafted reply while another conversation is open; the second
 * follows a reminder from the list to its dismissal.
 */
import { cleanup, fireEvent, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Plain } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { MessengerAdmin } from "./MessengerAdmin";

// Awaited at the top level, so the sign-in is done once, before the tests run.
await signInSadia();

const thread = (name: string): Plain => {
  const now = Date.now();
  return { name, channel: "messenger", lastMessage: "Hi", lastMessageAt: now, lastInboundAt: now };
};
const asked = (text: string): Plain => ({ dir: "in", by: "customer", text, at: 1 });

beforeEach(() => {
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { messenger: "manage" } }],
    ["inboxThreads/mina", thread("Mina")],
    ["inboxThreads/mina/messages/1", asked("How long does delivery take?")],
    ["inboxThreads/rafi", { ...thread("Rafi"), lastMessageAt: 1 }],
    ["inboxThreads/rafi/messages/1", asked("Thanks")],
  ]);
  openDesk("messenger", <MessengerAdmin />);
});
afterEach(cleanup);

/**
 * The pattern is anchored at the start, so it finds the row that begins with the name and not the
 * bell labelled “Set Reminder for” that name.
 */
const open = async (name: string) =>
  userEvent.click(await screen.findByRole("button", { name: new RegExp(`^${name}`) }));
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
const field = () => screen.findByRole<HTMLTextAreaElement>("textbox", { name: "Reply" });
/**
 * Reads the stored staff messages, so the tests check what was really sent and not just what the
 * page shows.
 */
const answers = (id: string) =>
  backend.store
    .find({ collection: `inboxThreads/${id}/messages` })
    .filter(({ data }) => data.by === "staff")
    .map(({ data }) => data.text);

test("a draft that comes late waits with its own customer", async () => {
  await open("Mina");
  await screen.findByText(/^Began with “How long/);
  // Kept before the spy replaces it. Calling the global fetch inside the mock would call the mock
  // again without end.
  const { fetch } = globalThis;
  // Does nothing until the draft request arrives. It is then replaced by the function that lets
  // that request continue.
  let letGo = () => {};
  vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    if (String(request[0]).endsWith("/draft-reply")) {
      await new Promise<void>((resolve) => {
        letGo = resolve;
      });
    }
    return fetch(...request);
  });
  await press("Draft Reply");
  // The draft is still held back here and is released with the second conversation open, which is
  // the moment it could land in the wrong field.
  await open("Rafi");
  letGo();
  await userEvent.type(await field(), "You are welcome");
  await press("Send");
  await waitFor(() => expect(answers("rafi")).toEqual(["You are welcome"]));
  // The field must be empty after sending, with no trace of the other customer's draft.
  await waitFor(async () => expect((await field()).value).toBe(""));
  await open("Mina");
  await waitFor(async () => expect((await field()).value).toMatch(/25–30/));
  // The draft waits in its field and has not been sent by itself.
  expect(answers("mina")).toEqual([]);
});

test("a reminder is set without opening its conversation, and dismissed for everybody", async () => {
  await userEvent.click(await screen.findByRole("button", { name: "Set Reminder for Mina" }));
  await press("Save Reminder");
  await screen.findByText("Pick a date/time.");
  // A date in the past is accepted, since the dialog checks that there is a valid time and not
  // that it lies ahead.
  fireEvent.change(screen.getByLabelText("When"), { target: { value: "2020-05-01T10:00" } });
  await press("Save Reminder");
  await waitFor(() => expect(screen.queryByLabelText("When")).toBeNull());
  // This placeholder shows that no conversation was opened along the way.
  expect(screen.getByText("Select a conversation to view the thread.")).toBeDefined();
  await userEvent.click(screen.getByRole("tab", { name: "Reminders" }));
  await screen.findByText("pending");
  // Whatever the clock of the device says.
  expect(screen.getByText("May 1, 10:00 AM")).toBeDefined();
  await press("Dismiss");
  await screen.findByText("dismissed");
  expect(screen.queryByRole("button", { name: "Dismiss" })).toBeNull();
});
