/*
 * Runs the chat page on the test backend as a signed-in staff member and follows an answer from
 * the text field to the stored message, the unread counts and the letter to the customer. The
 * documents are replaced before the page is mounted, so it starts with one unread message in each
 * of two chats.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { mailUnreadAnswers } from "../../../../backend/worker/mail-chat-answer";
import { GENERAL_SUBJECT, newChat } from "../../../chat/support/support-chat";
import { HOUR_MS } from "../../../lib/time";
import { ChatsAdmin } from "./ChatsAdmin";

await signInSadia();

const chat = (name: string, at: number): Plain => ({
  ...newChat(GENERAL_SUBJECT, { name, phone: "", email: `${name}@example.com` }, new Time(at)),
  lastMessage: `Hello from ${name}`,
  unreadForAdmin: 1,
});

const member = (status: string): [string, Plain] => [
  "adminUsers/sadia",
  { status, permissions: { chats: "view" } },
];

beforeEach(() => {
  backend.documents.setAll([
    member("active"),
    ["chats/a", chat("Mina", 2)],
    ["chats/b", chat("Rafi", 1)],
  ]);
  openDesk("chats", <ChatsAdmin />);
});
afterEach(cleanup);

const open = async (name: string) =>
  userEvent.click(await screen.findByRole("button", { name: new RegExp(name) }));
const field = () => screen.findByRole<HTMLTextAreaElement>("textbox", { name: "Message" });
/**
 * Reads the saved texts from the backend's store, so it proves what was stored and not what the
 * page displays.
 */
const said = (id: string) =>
  backend.store.find({ collection: `chats/${id}/messages` }).map(({ data }) => data.text);

test("an answer goes to whom it was written, with a letter, and marks the chat as read", async () => {
  await screen.findByText(/2 threads unread\.$/);
  await open("Mina");
  await userEvent.type(await field(), "For Mina");
  await open("Rafi");
  // Mina's text is still unsent here. An empty field shows that drafts are kept apart for each
  // chat.
  expect((await field()).value).toBe("");
  await userEvent.type(await field(), "For Rafi{Enter}");
  await waitFor(() => expect(said("b")).toEqual(["For Rafi"]));
  expect(said("a")).toEqual([]);
  // Passes a time one hour ahead instead of waiting. Mina gets no letter, since nothing was sent
  // to her.
  mailUnreadAnswers(backend.store, backend.outbox, Date.now() + HOUR_MS);
  expect(backend.outbox.list()).toMatchObject([{ to: "Rafi@example.com" }]);
  expect(backend.store.get("chats/b")).toMatchObject({ unreadForAdmin: 0, unreadForCustomer: 1 });
  await open("Mina");
  expect((await field()).value).toBe("For Mina");
});
