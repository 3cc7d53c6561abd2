/*
 * Runs the inbox's timed jobs and its reactions to stored changes against a test inbox with a
 * controlled clock. Most tests write as the customer, wait until the answer is settled, move the
 * clock with pass and then look at the conversation "t". The clock starts at noon in Bangladesh,
 * so the hours passed tell whether it is night there: 12 hours lead to midnight, 21 to nine in the
 * morning. Messages usually end as a pending reply, which the staff approve or discard.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import { orderRef } from "../../../src/order/order-ref";
import { Time } from "../../platform/values";
import { openInbox, type TestInbox } from "../../testing/inbox";
import { order } from "../../testing/shop";
import { threadPath } from "../../worker/inbox/thread-store";
import { deliverChatNotices } from "./chat-notices";
import { endSnoozes, sendDueFollowups } from "./due-follow-ups";
import { sendMessengerReminders } from "./messenger-reminders";
import { sendReminders } from "./order-chat-notices";

/** Noon in Bangladesh. */
const NOON = Date.UTC(2027, 0, 12, 6);

let inbox: TestInbox;
beforeEach(() => {
  // setTimeout stays real, so asynchronous work can go on while the tests set the date.
  vi.useFakeTimers({ toFake: ["Date", "setInterval", "clearInterval"], now: NOON });
  inbox = openInbox();
});
// Closes the inbox while the timers are still faked, as they were when it was opened.
afterEach(() => {
  inbox.close();
  vi.useRealTimers();
});

/** The first answer can take seconds on a busy machine. */
const settled = () =>
  vi.waitFor(() => expect(inbox.thread("t").answerDueAt).toBe(0), { timeout: 10_000 });
const statusOfFollowups = () =>
  inbox.store.find({ collection: "agentFollowups" }).map(({ data }) => data.status);

/**
 * The customer's message comes first, so the conversation exists and has a recent message. Waiting
 * for the answer keeps it from mixing with the follow-up.
 */
async function book(hours: 3 | 12 | 20, note = "Do you still want the kettle?") {
  inbox.write("t", "ok");
  await settled();
  await inbox.ask("rumi", "followup", { threadId: "t", inHours: hours, note, kind: "message" });
}

/**
 * Moves the clock once and then runs each job once; hours in between are not simulated. Reminders
 * are queued before notices are delivered, so one pass can do both. With 0 hours it just runs the
 * jobs.
 */
function pass(hours: number) {
  vi.setSystemTime(Date.now() + hours * HOUR_MS);
  sendDueFollowups(inbox.store, inbox.outbox);
  endSnoozes(inbox.store);
  sendReminders(inbox.store);
  deliverChatNotices(inbox.store, inbox.outbox);
}

// Booked at noon for midnight, the follow-up is held back by the night. Nine hours later, at
// 09:00, it becomes a prepared reply.
test("a follow-up waits for the morning, then for approval", async () => {
  await book(12);
  pass(12);
  expect(statusOfFollowups()).toEqual(["pending"]);
  pass(9);
  expect(statusOfFollowups()).toEqual(["drafted"]);
  expect(inbox.thread("t").pending).toMatchObject({ parts: ["Do you still want the kettle?"] });
});

test("a repeated request plans one call", async () => {
  const call = { threadId: "t", note: "Ask for the size", kind: "call" } as const;
  await book(12);
  await inbox.ask("rumi", "followup", { ...call, inHours: 3 });
  await inbox.ask("rumi", "followup", { ...call, inHours: 12 });
  // One entry is the message from book, the other the call; the second request for a call added no
  // third.
  expect(statusOfFollowups()).toEqual(["pending", "pending"]);
});

// Covers three ends of a prepared follow-up: approved becomes sent, discarded becomes cancelled,
// and pushed aside by an answer to a new question becomes skipped. The rounds fall due at about
// 15:00, 18:00 and 21:00, so the night holds none of them back.
test("a prepared follow-up gets its status from what the team does with it", async () => {
  const draft = async () => {
    await book(3);
    pass(3);
    expect(statusOfFollowups()).toContain("drafted");
  };
  const settledAs = () => statusOfFollowups().filter((status) => status !== "replaced");
  await draft();
  const { parts } = inbox.thread("t").pending as { parts: string[] };
  await inbox.ask("sadia", "approve", { threadId: "t", parts, withCards: false });
  expect(settledAs()).toEqual(["sent"]);
  await draft();
  await inbox.ask("sadia", "discard", { threadId: "t" });
  expect(settledAs().sort()).toEqual(["cancelled", "sent"]);
  await draft();
  inbox.write("t", "How long does a Zem Proxy order take?");
  await settled();
  expect(settledAs().sort()).toEqual(["cancelled", "sent", "skipped"]);
});

// A message from the customer settles the first follow-up at once, before a job runs.
test("a follow-up is dropped if the customer writes first or has opted out, and becomes a call after a day", async () => {
  await book(20);
  inbox.write("t", "I take the kettle");
  expect(statusOfFollowups()).toEqual(["skipped"]);

  await book(20);
  // Together with the next pass, 25 hours go by since the customer's last message. The follow-up
  // is due after 20, but by then it can't be delivered and goes to the team.
  vi.setSystemTime(Date.now() + 5 * HOUR_MS);
  pass(20);
  expect(statusOfFollowups()).toContain("needs_human");
  expect(inbox.thread("t")).toMatchObject({ attention: true });
  const [call] = inbox.store.find({
    collection: "agentFollowups",
    where: [{ field: "status", op: "==", value: "needs_human" }],
  });
  const done = { threadId: "t", followupId: call?.id ?? "", outcome: "Orders on Friday" };
  // Recording the outcome of the call also takes the mark off the conversation.
  await inbox.ask("rumi", "followup-done", done);
  expect(inbox.thread("t")).toMatchObject({ attention: false });

  inbox.write("t", "STOP");
  expect(inbox.thread("t")).toMatchObject({ optOut: true });
  expect(inbox.events("t")).toContain("opted_out");
  // The "ok" that book writes after "STOP" doesn't undo the opt-out, so the request is still
  // refused.
  await expect(book(12)).rejects.toThrow("asked not to get follow-ups");
});

test("a customer who wants to think about it gets a follow-up the next day", () => {
  inbox.write("t", "pore janabo");
  // The customer's words alone plan the follow-up; no member asks for it. Nothing moves the clock
  // in this test, so the due time can be compared exactly.
  expect(inbox.store.find({ collection: "agentFollowups" })).toMatchObject([
    { data: { createdBy: "ai", status: "pending", dueAt: Date.now() + 20 * HOUR_MS } },
  ]);
});

test("a snooze ends on time, or when the customer writes", async () => {
  inbox.write("t", "Hello");
  const snooze = () => inbox.ask("sadia", "thread", { threadId: "t", snoozeHours: 1 });
  await snooze();
  pass(0.5);
  expect(inbox.thread("t").status).toBe("snoozed");
  // The second half hour reaches the end of the snooze exactly, and that moment already counts as
  // over.
  pass(0.5);
  expect(inbox.thread("t").status).toBe("open");
  await snooze();
  inbox.write("t", "Are you there?");
  expect(inbox.thread("t")).toMatchObject({ status: "open", unread: 2 });
});

// Follows one unpaid order from noon: nothing at 23:00 or at 01:00, a reminder at 10:00, nothing
// new at 11:00 after it was discarded, and the alert at 01:00 the night after, 37 hours after the
// order. Marking the conversation for the team doesn't wait for the morning, unlike a question to
// the customer.
test("an unpaid order causes two reminders in the chat, then an alert", async () => {
  const [orderId = ""] = await order(inbox);
  inbox.write("t", "Ok, thanks", { uid: "mina" });
  await settled();
  pass(11);
  expect(inbox.thread("t").pending).toBeFalsy();
  // It is night in Bangladesh.
  pass(2);
  expect(inbox.thread("t").pending).toBeFalsy();
  pass(9);
  expect(inbox.thread("t").pending).toMatchObject({
    parts: [expect.stringContaining("A friendly reminder: ৳")],
    reason: expect.stringContaining("payment reminder"),
  });
  await inbox.ask("sadia", "discard", { threadId: "t" });
  pass(1);
  expect(inbox.thread("t").pending).toBeNull();
  pass(14);
  expect(inbox.thread("t")).toMatchObject({
    attentionReason: expect.stringContaining("still unpaid after two reminders"),
  });

  // The change of status clears the mark and the pending reply immediately, without a job.
  inbox.store.write((batch) => batch.update(`v4Orders/${orderId}`, { status: "shipped" }));
  expect(inbox.thread("t")).toMatchObject({ attention: false, pending: null });
  // No time needs to pass for the update on the shipped order. It asks the customer for nothing,
  // so it is prepared even at night.
  pass(0);
  expect(inbox.thread("t").pending).toMatchObject({
    reason: expect.stringContaining("order update"),
  });
});

const setStatus = (orderId: string, status: string) =>
  inbox.store.write((batch) => batch.update(`v4Orders/${orderId}`, { status }));

test("all items of a checkout share each message about them", async () => {
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  const orderIds = await order(inbox, { items });
  inbox.write("t", "Ok, thanks", { uid: "mina" });
  await settled();
  const prepared = () => String((inbox.thread("t").pending as { parts: string[] } | null)?.parts);
  pass(21);
  // The amount is the sum for both orders, and the second item is just counted in the text.
  expect(prepared()).toMatch(/and 1 more item\n.*৳1,530 is still due/);
  for (const id of orderIds) setStatus(id, "shipped");
  pass(0);
  expect(prepared()).toMatch(/and 1 more item\nYour items have been shipped/);
  await inbox.ask("sadia", "discard", { threadId: "t" });
  // Both orders were shipped, yet after the shared message is discarded no second one follows.
  pass(0);
  expect(inbox.thread("t").pending).toBeNull();
});

// Paying must stop a reminder at either stage. After 14 hours it is 02:00, when questions are held
// back; after 22 it is 10:00, and a reminder is already prepared. Nine hours later it is day in
// both cases, so the night can't be what keeps the chat empty.
test.each([
  ["while Bangladesh sleeps", 14],
  ["before somebody has sent the reminder", 22],
])("a customer who pays %s gets no more reminders", async (_when, hours) => {
  const [orderId = ""] = await order(inbox);
  inbox.write("t", "Ok, thanks", { uid: "mina" });
  await settled();
  pass(hours);
  setStatus(orderId, "processing");
  pass(9);
  expect(inbox.thread("t").pending).toBeFalsy();
});

// A buyer with an account gets a link to the orders page, while one known by a chat id is asked to
// reply in the chat. The third case shows that the question follows the language of the customer's
// message.
test.each([
  ["mina", "Ok, thanks", /A 2-minute review .*\/account\/orders/],
  ["chat_1", "Ok, thanks", /finding “Kettle”\? Just reply here/],
  ["chat_1", "ওকে, ধন্যবাদ", /“Kettle” কেমন লাগছে/],
])(
  "two days after a delivery, %s, who wrote “%s”, is asked for a review",
  async (buyerId, said, asked) => {
    // The conversation has no uid, so the phone number links it to the order below.
    inbox.write("t", said, { phoneKey: "8801711000001" });
    await settled();
    // Read after the wait, so that the 47 and 48 hours below count from the delivery exactly.
    const deliveredAt = Date.now();
    inbox.documents.setAll([
      [
        "v4Orders/kettle-order",
        {
          buyerId,
          buyerPhone: "01711000001",
          kind: "shop",
          status: "delivered",
          itemTitle: "Kettle",
          totalBdt: 1_060,
          tracking: { deliveredAt },
        },
      ],
    ]);
    pass(47);
    expect(inbox.thread("t").pending).toBeFalsy();
    pass(1);
    expect(inbox.thread("t").pending).toMatchObject({ parts: [expect.stringMatching(asked)] });
  },
);

// The shipping notice is prepared first, then the answer to the question takes its place.
// requeueChatNotice sets the notice back to waiting, and once the answer is approved the next run
// prepares it again.
test("an unsent notice waits until the customer's question is answered", async () => {
  const [orderId = ""] = await order(inbox);
  inbox.write("t", "ok", { uid: "mina" });
  await settled();
  setStatus(orderId, "shipped");
  pass(0);
  inbox.write("t", "How long does a Zem Proxy order take?");
  await settled();
  const { parts, intent } = inbox.thread("t").pending as { parts: string[]; intent: string };
  expect(intent).toBe("answer");
  await inbox.ask("sadia", "approve", { threadId: "t", parts, withCards: false });
  pass(0);
  expect(inbox.thread("t").pending).toMatchObject({
    reason: expect.stringContaining("order update"),
  });
  // Discarding leaves no other reply in its place, so this time the notice isn't queued again.
  await inbox.ask("sadia", "discard", { threadId: "t" });
  pass(0);
  expect(inbox.thread("t").pending).toBeNull();
});

test("the search finds a conversation by its customer's numbers and orders", async () => {
  const [orderId = ""] = await order(inbox);
  inbox.write("t", "Hello", { uid: "mina", phoneKey: "8801711000001" });
  inbox.store.write((batch) => batch.update(threadPath("t"), { orderIds: [orderId] }));
  expect(inbox.thread("t").searchWords).toEqual(
    expect.arrayContaining(["mina", "01711000001", orderId.toLowerCase()]),
  );
  expect(inbox.thread("t").money).toMatchObject({ orders: 1 });
  expect(Date.now() - NOON).toBeLessThan(DAY_MS);

  // Unicode has two spellings of this letter.
  inbox.store.write((batch) => batch.update(threadPath("t"), { name: "Mina রা\u09dfহান" }));
  // The name is stored with the single character U+09DF but must be found as U+09AF followed by
  // U+09BC, the form that Unicode normalisation gives.
  expect(inbox.thread("t").searchWords).toContain("রা\u09af\u09bcহান");

  // Orders on the site itself count too.
  const [later = ""] = await order(inbox, { items: [{ productId: "lamp", quantity: 1 }] });
  // This order isn't in the conversation's orderIds, so its number has to come from the customer's
  // orders. That update runs a moment after the order is written, hence the wait.
  await vi.waitFor(() =>
    expect(inbox.thread("t").searchWords).toContain(orderRef(later).toLowerCase()),
  );
});

test("the support desk's answer arrives in the chat, by email or by phone", async () => {
  const { store, outbox } = inbox;
  // The ticket is written before its message, so it is there when the message causes a reaction.
  const answer = (id: string, text: string, customerEmail = "") => {
    const ticket = { threadId: "t", customerEmail, subject: "Broken cup", status: "open" };
    store.write((batch) => batch.set(`supportTickets/${id}`, ticket));
    const message = { from: "admin", text, adminName: "Mitu", sentAt: new Time(Date.now()) };
    store.write((batch) => batch.set(`supportTickets/${id}/messages/1`, message));
  };
  inbox.write("t", "ok");
  await settled();
  answer("a", "We send a new one.");
  await vi.waitFor(() => expect(inbox.said("t")).toContainEqual(["staff", "We send a new one."]));

  // Two days after the customer's last message the answer no longer goes into the chat. With an
  // email address it is mailed; without one, as in the third answer, the conversation is marked
  // for the team.
  vi.setSystemTime(Date.now() + 2 * DAY_MS);
  answer("b", "It is on its way.", "mina@example.com");
  await vi.waitFor(() =>
    expect(outbox.list()).toContainEqual(expect.objectContaining({ to: "mina@example.com" })),
  );
  expect(inbox.thread("t").attention).toBe(false);
  answer("c", "Did it arrive?");
  await vi.waitFor(() => expect(inbox.thread("t").attention).toBe(true));
});

// Copies go both ways between chat and ticket, so a copied message must not be copied back.
test("messages of a chat are copied to its open ticket, and not sent twice", async () => {
  const { store } = inbox;
  const inTicket = () =>
    store
      .find({ collection: "supportTickets/cup/messages", orderBy: [{ field: "sentAt" }] })
      .map(({ data }) => [data.from, data.text]);
  const setTicket = (status: string) =>
    store.write((batch) => batch.set("supportTickets/cup", { threadId: "t", status }));
  inbox.write("t", "ok");
  await settled();
  setTicket("resolved");
  // Written while the ticket is resolved, so it is missing from the copied messages below.
  inbox.write("t", "Thanks");
  setTicket("open");
  expect(inbox.thread("t")).toMatchObject({ openTicketId: "cup" });

  // The ticket's messages are read in order of sentAt, so each gets its own second.
  vi.setSystemTime(Date.now() + 1_000);
  inbox.write("t", "It is broken again");
  vi.setSystemTime(Date.now() + 1_000);
  await inbox.ask("sadia", "send", { threadId: "t", text: "Please send a photo" });
  expect(inTicket()).toEqual([
    ["customer", "It is broken again"],
    ["admin", "Please send a photo"],
  ]);
  vi.setSystemTime(Date.now() + 1_000);
  const sentAt = new Time(Date.now());
  const answer = { from: "admin", text: "We send a new one", adminName: "Mitu", sentAt };
  store.write((batch) => batch.set("supportTickets/cup/messages/desk", answer));
  await vi.waitFor(() => expect(inbox.said("t").at(-1)).toEqual(["staff", "We send a new one"]));
  // The desk's answer is in the ticket once: its copy in the chat didn't return as a fourth
  // message.
  expect(inTicket()).toHaveLength(3);
  expect(inbox.said("t").filter(([by]) => by === "staff")).toHaveLength(2);
});

test("a notice for a deleted chat doesn't delay others", () => {
  const news = (threadId: string, createdAt: number) => ({
    threadId,
    createdAt,
    text: "It is on its way",
    about: "order",
    status: "waiting",
  });
  const now = Date.now();
  inbox.write("gone", "Hello", { channel: "web", chatId: "gone" });
  inbox.write("t", "ok");
  // Notices are handled oldest first, so the one for the deleted chat comes before the other. It
  // must be dropped without ending the run.
  inbox.documents.setAll([
    ["agentNews/first", news("gone", now - 2)],
    ["agentNews/second", news("t", now - 1)],
  ]);
  deliverChatNotices(inbox.store, inbox.outbox, now);
  expect(inbox.store.get("agentNews/first")).toMatchObject({ status: "dropped" });
  expect(inbox.thread("t").pending).toMatchObject({ parts: ["It is on its way"] });
});

test("a reminder reaches its member on time, or the team if the member has left", () => {
  const reminder = (createdByUid: string, inHours: number) => ({
    conversationId: "t",
    contactName: "Mina",
    note: "Ask for the colour",
    createdByUid,
    status: "pending",
    reminderAt: new Time(NOON + inHours * HOUR_MS),
  });
  inbox.documents.setAll([
    ["messengerReminders/due", reminder("rumi", 0)],
    ["messengerReminders/later", reminder("rumi", 1)],
    ["messengerReminders/left", reminder("somebody", -48)],
  ]);
  sendMessengerReminders(inbox.store, NOON);
  // The second run finds the same reminders but must add no alerts; the exact list of two below
  // proves it.
  sendMessengerReminders(inbox.store, NOON);
  const statusOf = (id: string) => inbox.store.get(`messengerReminders/${id}`)?.status;
  expect(["due", "later", "left"].map(statusOf)).toEqual(["notified", "pending", "notified"]);
  const alerts = inbox.store.find({ collection: "staffAlerts" }).map(({ data }) => data);
  // Rumi gets the reminder that is due now. The one from a uid outside the team is two days late
  // and goes to Sadia instead.
  expect(alerts).toMatchObject([
    { title: "Reminder: Mina", body: "Ask for the colour", uids: ["rumi"] },
    { uids: ["sadia"] },
  ]);
});

// The phone number matches the order, but on the website the customer typed it, so it doesn't
// count as proof. An order id stored on the conversation does, and then the next change of status
// queues a notice.
test("typing another person's phone number on the website reveals none of their orders", async () => {
  const [id = ""] = await order(inbox);
  const typed = { channel: "web", chatId: "c", phoneKey: "8801711000001", orderIds: [] };
  inbox.documents.setAll([
    ["chats/c", {}],
    [threadPath("t"), typed],
  ]);
  const news = () => inbox.store.find({ collection: "agentNews" }).length;
  setStatus(id, "shipped");
  expect(news()).toBe(0);
  // The order was created in this chat.
  inbox.store.write((batch) => batch.update(threadPath("t"), { orderIds: [id] }));
  setStatus(id, "delivered");
  expect(news()).toBe(1);
});

test("typing another person's phone number on Messenger reveals none of their orders", async () => {
  const [id = ""] = await order(inbox);
  inbox.write("t", "My number is 01711-000001, where is my order?", { name: "Mina Rahman" });
  // A number found in a message is kept as a suggestion. While phoneKey is null, the customer's
  // orders aren't connected with the conversation.
  expect(inbox.thread("t")).toMatchObject({ phoneKey: null, suggestedPhone: "8801711000001" });
  const news = () => inbox.store.find({ collection: "agentNews" }).length;
  setStatus(id, "shipped");
  expect(news()).toBe(0);
  // When a member enters the number the conversation is linked, and the next change of status
  // queues its notice. The earlier shipping notice isn't made up for, so the count is 1.
  await inbox.ask("sadia", "thread", { threadId: "t", phone: "01711000001" });
  setStatus(id, "delivered");
  expect(news()).toBe(1);
});
