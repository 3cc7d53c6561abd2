/*
 * Checks the form that writes to a customer about an order: its language and template, the
 * conversations it offers, and what is stored after sending. A staff member signs in once, while
 * permissions and conversations are set again before each test. Three conversations cover three
 * ways of belonging to a customer: by phone and order, by user id, and by another order.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { callInboxAgent } from "../../chat/inbox/call-inbox-agent";
import { HOUR_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../staff/rules";
import { CustomerUpdate } from "./CustomerUpdate";

const email = "sadia@example.com";
// The account has to exist before the sign-in below. What this person may do comes from the
// adminUsers record, which is written before each test.
await backend.accounts.create({ uid: "sadia", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");

/**
 * Turns an age into a time, so 30 means that the customer last wrote 30 hours before now. Fields
 * given by the caller come last and win.
 */
const thread = (channel: string, hoursAgo: number, fields: object) =>
  ({ channel, name: "Mina", lastInboundAt: Date.now() - hoursAgo * HOUR_MS, ...fields }) as const;

const setAll = (documents: Record<string, object>) =>
  backend.documents.setAll(Object.entries(documents) as never);

/**
 * Nothing is paid yet, so the amount due equals the total of 12,448.
 */
const facts = {
  name: "Mina Rahman",
  ref: "AB12CD34",
  title: "Camera",
  quantity: 1,
  totalBdt: 12_448,
  paidBdt: 0,
  dueBdt: 12_448,
};
/**
 * The defaults fit the WhatsApp conversation through both phone and order. An empty phone with the
 * order "alone" avoids it and fits the web conversation instead.
 */
const open = (phone = "01712-345678", orderId = "order") => (
  <CustomerUpdate
    facts={facts}
    phone={phone}
    orderId={orderId}
    buyerId="mina"
    kind="order_created"
    highlight="Order created"
  />
);
/**
 * Reads the box anew at each call, so it gives the text as it stands at that moment.
 */
const message = () => screen.getByLabelText<HTMLTextAreaElement>("Message").value;
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
const messagesIn = (id: string) =>
  backend.store.find({ collection: `inboxThreads/${id}/messages` }).map(({ data }) => data);

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // WhatsApp was last written to by the customer 2 hours ago and Messenger 30 hours ago, which
  // puts them on either side of the 24-hour limit tested below.
  setAll({
    "adminUsers/sadia": { status: "active", name: "Sadia", permissions: ALL_MANAGE_PERMISSIONS },
    "config/orderSettings": { bkashNumber: "01811555010" },
    "inboxThreads/whatsapp": thread("whatsapp", 2, {
      phoneKey: "8801712345678",
      orderIds: ["order"],
    }),
    "inboxThreads/messenger": thread("messenger", 30, { uid: "mina" }),
    "inboxThreads/web": thread("web", 1, { orderIds: ["alone"] }),
  });
});
afterEach(cleanup);

test("the message is in the language in which the customer reads the site, or another", async () => {
  setAll({ "v4Users/mina": { uid: "mina", language: "bn" } });
  render(open());
  // Waits, because the customer's language and the payment number are read from the backend. The s
  // flag lets the pattern run across line breaks.
  await vi.waitFor(() => expect(message()).toMatch(/^আসসালামু আলাইকুম Mina,.*01811555010/s));
  await userEvent.selectOptions(screen.getByLabelText("Language"), "English");
  expect(message()).toMatch(/^Hello Mina,/);
  // The setup before each test doesn't touch this record, so it is removed here to keep later
  // messages in English.
  backend.store.write((batch) => batch.delete("v4Users/mina"));
});

test("the message goes into the conversation that staff choose", async () => {
  render(open());
  await screen.findByRole("button", { name: "Send in WhatsApp inbox" });
  expect(screen.queryByRole("link", { name: /open Messenger/ })).toBeNull();
  // The payment number has to be in the text before sending, since the stored message is compared
  // with the box.
  expect(await screen.findByDisplayValue(/Nagad to 01811555010/)).toBeDefined();

  await press("Send in WhatsApp inbox");
  expect(await screen.findByText("Sent in WhatsApp inbox.")).toBeDefined();
  expect(messagesIn("whatsapp")).toMatchObject([{ dir: "out", byName: "Sadia", text: message() }]);
  expect(backend.outbox.list()[0]).toMatchObject({ to: "Mina (WhatsApp inbox)", text: message() });

  // The last message there is 30 hours old, so sending is refused and nothing may be stored.
  await press("Send in Messenger");
  expect(await screen.findByText(/24 hours old.* Use WhatsApp or Copy instead\.$/)).toBeDefined();
  expect(messagesIn("messenger")).toEqual([]);
});

test("only another template takes the place of what was typed", async () => {
  // Typing starts from the template of the first kind, which is kept in a constant for the last
  // comparison.
  const { rerender } = render(open("", "alone"));
  const ready = message();
  await userEvent.type(screen.getByLabelText("Message"), " Thanks!");
  // A new kind from outside must not discard typed text; choosing a template by hand, as below,
  // does replace it.
  rerender(<CustomerUpdate {...open("", "alone").props} kind="paid_full" />);
  expect(message()).toContain(" Thanks!");
  await userEvent.selectOptions(screen.getByLabelText("Which update"), "Delivered");
  expect(message()).toContain("has been delivered");
  expect(ready).toContain("Hello Mina,");

  expect(screen.getByText("No phone number for WhatsApp")).toBeDefined();
});

test("who is only known from the website's chat is written to on Messenger by hand", async () => {
  // Written without a uid, so this conversation no longer belongs to the buyer and can't be
  // offered for sending.
  setAll({ "inboxThreads/messenger": thread("messenger", 1, {}) });
  render(open("", "alone"));
  expect(await screen.findByRole("link", { name: "Copy & open Messenger" })).toBeDefined();
  expect(screen.queryByRole("button", { name: /^Send in/ })).toBeNull();
});

test("a message whose answer was lost is said once, and only by the team", async () => {
  const said = { threadId: "whatsapp", text: "Hello", messageId: "message-1" };
  // Earlier tests may have left messages here, so the count is relative.
  const before = messagesIn("whatsapp").length;
  // Repeating the same messageId stands for a retry after a lost answer: both calls succeed, but
  // one message is stored.
  for (const _try of [1, 2]) expect(await callInboxAgent("send", said)).toMatchObject({ ok: true });
  expect(messagesIn("whatsapp")).toHaveLength(before + 1);

  // Without permission even the repeat of a stored message is refused, so knowing its id doesn't
  // get round the check.
  setAll({ "adminUsers/sadia": { status: "active", permissions: NO_PERMISSIONS } });
  expect(await callInboxAgent("send", said)).toMatchObject({
    reason: "Your account may not write to customers.",
  });
});
