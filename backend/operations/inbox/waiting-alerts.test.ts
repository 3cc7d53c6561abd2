/*
 * Checks when the team is alerted about an unanswered customer, whom each alert reaches and what
 * ends the series. Messages are written into a fresh test shop, the clock is moved by hand, and
 * the repeating pass is called directly, so each test controls the minute at which a step falls
 * due. Expectations read the stored alerts, where a later alert for the same conversation replaces
 * the earlier one, so the list keeps one entry. The clock must be faked before the shop opens, and
 * the shop closed before real time returns.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HOUR_MS, MINUTE_MS, SECOND_MS } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";
import { addChat, addMessage } from "../../worker/chat-store";
import { addThreadMessage, newThread } from "../../worker/inbox/thread-store";
import { chatThreadId } from "../../worker/inbox/website-chats";
import { repeatWaitingAlerts } from "./waiting-alerts";

const member = { status: "active", permissions: { chats: "manage", messenger: "manage" } };

let shop: TestShop;
beforeEach(() => {
  // Promises and setTimeout stay real, so the awaits in these tests still finish while the date
  // stands still.
  vi.useFakeTimers({ toFake: ["Date", "setInterval", "clearInterval"] });
  shop = openShop({
    "adminUsers/sadia": { ...member, name: "Sadia Rahman" },
    "adminUsers/rumi": { ...member, name: "Rumi" },
  });
});
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

const alerts = () => shop.store.find({ collection: "staffAlerts" }).map(({ data }) => data);

/**
 * Setting the system time fires no intervals, so the pass is run by hand after each jump. Minutes
 * add up across calls: pass(1) and then pass(3) end four minutes after the start.
 */
function pass(minutes: number): Plain[] {
  vi.setSystemTime(Date.now() + minutes * MINUTE_MS);
  repeatWaitingAlerts(shop.store);
  return alerts();
}

/** Adds a message that only the team can answer. */
async function write(text: string, more: Plain = {}, by: "customer" | "staff" = "customer") {
  const now = Date.now();
  const thread = { channel: "whatsapp", name: "Mina", assignedTo: "rumi", aiOff: true, ...more };
  shop.store.write((batch) => {
    // The thread's fields count just for the first message. Later calls leave an existing
    // assignment alone, whatever they hand over in `more`.
    if (!batch.get("inboxThreads/t")) batch.set("inboxThreads/t", newThread(thread, now));
    addThreadMessage(batch, "t", { by, text, at: now });
  });
  // Gives promise callbacks that the write has queued two turns to run before the caller goes on.
  await Promise.resolve();
  await Promise.resolve();
}

test("alerts about a waiting customer reach more and more people until someone answers", async () => {
  await write("Is it there?");
  expect(alerts()).toMatchObject([
    { title: "New message from Mina", uids: ["rumi"], masters: false },
  ]);
  const [first] = alerts();
  expect(pass(1)).toEqual([first]);

  // With the minute already passed, these jumps land on 2, 5, 10 and 30 minutes, exactly where the
  // steps begin.
  const told = [1, 3, 5, 20].map((minutes) => pass(minutes)[0]);
  expect(told).toMatchObject([
    { body: "Nobody has answered Mina for 2 minutes: “Is it there?”", uids: ["rumi"] },
    { minutes: 5, uids: ["rumi", "sadia"], masters: false },
    { minutes: 10, masters: true },
    { minutes: 30, masters: true },
  ]);
  expect(alerts()).toHaveLength(1);
  expect(pass(20)).toEqual([told.at(-1)]);
});

test("the messages are read again only when an alert is due", async () => {
  const find = vi.spyOn(shop.store, "find");
  // Taking the recorded calls out with splice makes each check cover just the time since the
  // previous one. Results that nobody uses below discard the reads caused by writing a message.
  const hasReadMessages = () =>
    find.mock.calls.splice(0).some(([{ collection }]) => collection.endsWith("/messages"));
  await write("Is it there?");
  hasReadMessages();
  // The jumps land on minutes 1, 2, 3 and 5. Steps begin at 2 and 5, so the other two passes can
  // stop at the stored alert.
  const read = [1, 1, 1, 2].map((minutes) => {
    pass(minutes);
    return hasReadMessages();
  });
  expect(read).toEqual([false, true, false, true]);
  await write("Yes, it is.", {}, "staff");
  hasReadMessages();
  pass(5);
  expect(hasReadMessages()).toBe(false);
});

test("an unassigned conversation goes to an online member, and to the next after ten minutes", async () => {
  const assigned = () => shop.store.get("inboxThreads/t");
  // The presence lies an hour ahead, so it does not grow old while the test moves the clock.
  const isHere = (uid: string) =>
    shop.documents.setAll([[`staffPresence/${uid}`, { at: Date.now() + HOUR_MS }]]);
  await write("Is it there?", { assignedTo: null });
  expect(alerts()).toMatchObject([{ uids: ["rumi", "sadia"] }]);
  isHere("sadia");
  expect(pass(2)).toMatchObject([{ minutes: 2, uids: ["sadia"] }]);
  expect(assigned()).toMatchObject({ assignedTo: "sadia", assignedName: "Sadia" });
  isHere("rumi");
  // At ten minutes the conversation is handed on although Sadia already has it, whereas the step
  // at two minutes fills just an empty place.
  expect(pass(8)).toMatchObject([{ minutes: 10, uids: ["rumi", "sadia"], masters: true }]);
  expect(assigned()).toMatchObject({ assignedTo: "rumi" });
});

test("the waiting time starts with the customer's first message", async () => {
  await write("Is it there?");
  // Messages arrive at minutes 0 to 4. If each one restarted the waiting time, the step would stay
  // at 0 instead of reaching 2 and then 5.
  for (const minutes of [1, 1, 1, 1]) {
    pass(minutes);
    await write("Hello?");
  }
  expect(alerts()).toMatchObject([{ minutes: 2, uids: ["rumi"] }]);
  expect(pass(1)).toMatchObject([
    { minutes: 5, uids: ["rumi", "sadia"], body: expect.stringContaining("Hello?") },
  ]);
});

test("a question split over several messages causes one alert, then another with the last message", async () => {
  await write("Hello");
  const told = alerts();
  // These messages come 5 and 10 seconds after the first alert, within the pause of 30 seconds, so
  // the stored alert stays unchanged.
  for (const text of ["The camera", "The black one"]) {
    vi.setSystemTime(Date.now() + 5 * SECOND_MS);
    await write(text);
  }
  expect(alerts()).toEqual(told);
  expect(pass(1)).toMatchObject([{ minutes: 0, body: "“The black one”" }]);
});

test("a thank-you message causes no alert", async () => {
  await write("Ok, thank you vai 🙏");
  const told = alerts();
  // The message itself is announced once, but a farewell starts no waiting time, so twelve minutes
  // later the step is still 0.
  expect(told).toMatchObject([{ minutes: 0, uids: ["rumi"] }]);
  expect(pass(12)).toEqual(told);
});

test("an answer ends the alerts, and old messages cause none after a restart", async () => {
  await write("Is it there?");
  const told = alerts();
  vi.setSystemTime(Date.now() + SECOND_MS);
  await write("Yes", {}, "staff");
  expect(pass(5)).toEqual(told);
  await write("Lovely, I take it");
  // After two hours the message is older than the one-hour limit, so the pass no longer finds the
  // thread and the first alert remains.
  expect(pass(2 * 60)).toMatchObject([{ minutes: 0 }]);
});

test("a chat on the website causes one alert, once the assistant has handed it over", () => {
  const { store } = shop;
  const customer = { name: "Mina", phone: "", email: "" };
  const chatId = store.write((batch) =>
    addChat(batch, { type: "general", orderId: null, orderNumber: null }, customer, Date.now()),
  );
  const thread = `inboxThreads/${chatThreadId(chatId)}`;
  const say = (sender: "customer" | "admin", text: string, more: Plain = {}) => {
    // Moves the clock on by a second, so that no two messages share a time.
    vi.setSystemTime(Date.now() + 1_000);
    store.write((batch) =>
      addMessage(batch, chatId, { sender, senderName: "", text, ...more }, Date.now()),
    );
  };
  say("customer", "Do you take bKash?");
  expect(alerts()).toEqual([]);
  say("admin", "Yes.", { via: "agent" });
  store.write((batch) => batch.update(thread, { answerDueAt: 0 }));
  expect(pass(5)).toEqual([]);

  // This field alone triggers the alert: the question is the one asked earlier, and no new message
  // is written.
  store.write((batch) => batch.update(thread, { teamAskedAt: Date.now() }));
  expect(alerts()).toMatchObject([{ body: "“Do you take bKash?”", uids: ["rumi", "sadia"] }]);
  say("admin", "I have asked the shop.");
  expect(pass(5)).toMatchObject([{ minutes: 0 }]);
});
