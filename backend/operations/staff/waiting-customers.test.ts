/*
 * Plays through the alerts about customers who wait for an answer, with a clock that the tests
 * move by hand. Storing a thread or a chat sets off the first alert through the shop's triggers;
 * later ones come from remindOfWaiting, which "pass" calls after moving the clock. Two members may
 * answer, and the thread is taken by one of them, so the listed uids show when an alert goes
 * beyond that member.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";
import { addChat, addMessage } from "../../worker/chat-store";
import { remindOfWaiting } from "./waiting-customers";

let shop: TestShop;
beforeEach(() => {
  // Moving the faked clock with setSystemTime fires no intervals, so a round happens only when a
  // test asks for it.
  vi.useFakeTimers({ toFake: ["Date", "setInterval", "clearInterval"] });
  const member = { status: "active", permissions: { chats: "manage", messenger: "manage" } };
  shop = openShop({ "adminUsers/sadia": member, "adminUsers/rumi": member });
});
// The shop closes while the timers are still fake, because an interval that was started under them
// must be cleared by the fake clearInterval.
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

const alerts = () => shop.store.find({ collection: "staffAlerts" }).map(({ data }) => data);

/**
 * The minutes add up from call to call, as each moves the clock on from where it stands.
 */
function pass(minutes: number): Plain[] {
  vi.setSystemTime(Date.now() + minutes * MINUTE_MS);
  remindOfWaiting(shop.store);
  return alerts();
}

const thread = {
  ...{ channel: "whatsapp", name: "Mina", lastMessage: "Is it there?", status: "open" },
  ...{ assignedTo: "rumi", lastOutboundAt: 0 },
};

test("whoever waits is told again to more and more people, until somebody answers", () => {
  const lastInboundAt = Date.now();
  shop.documents.setAll([["inboxThreads/t", { ...thread, lastInboundAt }]]);
  expect(alerts()).toMatchObject([
    { title: "New message from Mina", uids: ["rumi"], masters: false },
  ]);
  const [first] = alerts();
  // After one minute the step is still the first, which was already told for this message.
  expect(pass(1)).toEqual([first]);

  // With the minute before, these passes fall at minutes 2, 5, 10 and 30, exactly on the steps.
  const told = [1, 3, 5, 20].map((minutes) => pass(minutes)[0]);
  expect(told).toMatchObject([
    { body: "Nobody has answered Mina for 2 minutes: “Is it there?”", uids: ["rumi"] },
    { minutes: 5, uids: ["rumi", "sadia"], masters: false },
    { minutes: 10, masters: true },
    { minutes: 30, masters: true },
  ]);
  expect(alerts()).toHaveLength(1);
  // At minute 50 the last step has been told, and no further one follows.
  expect(pass(20)).toEqual([told.at(-1)]);
});

test("whoever writes again has waited since the first message", () => {
  const first = Date.now();
  const message = { dir: "in", by: "customer", text: "Is it there?", at: first };
  // The message from two hours earlier is also unanswered, but more than an hour older than the
  // newest, so the wait counts from "first".
  shop.documents.setAll([
    ["inboxThreads/t/messages/old", { ...message, at: first - 2 * HOUR_MS }],
    ["inboxThreads/t/messages/first", message],
    ["inboxThreads/t", { ...thread, lastInboundAt: first }],
  ]);
  // The customer writes again after each of the first four minutes. If the wait counted from the
  // newest message, it would never get past one minute; counted from the first, it reaches the
  // step of 2 minutes here and that of 5 in the next pass.
  for (const minutes of [1, 1, 1, 1]) {
    pass(minutes);
    const again = { lastMessage: "Hello?", lastInboundAt: Date.now() };
    shop.store.write((batch) => batch.update("inboxThreads/t", again));
  }
  expect(alerts()).toMatchObject([{ minutes: 2, uids: ["rumi"] }]);
  expect(pass(1)).toMatchObject([
    { minutes: 5, uids: ["rumi", "sadia"], body: expect.stringContaining("Hello?") },
  ]);
});

test("one question in several messages rings once, and then with the last of them", () => {
  shop.documents.setAll([["inboxThreads/t", { ...thread, lastInboundAt: Date.now() }]]);
  const told = alerts();
  // These follow 5 and 10 seconds after the first alert, within the pause of 30 seconds, and so
  // don't ring. The round at 70 seconds tells the last of them, still as a new message, since it
  // has waited for one minute only.
  for (const lastMessage of ["The camera", "The black one"]) {
    vi.setSystemTime(Date.now() + 5_000);
    const more = { lastMessage, lastInboundAt: Date.now() };
    shop.store.write((batch) => batch.update("inboxThreads/t", more));
  }
  expect(alerts()).toEqual(told);
  expect(pass(1)).toMatchObject([{ minutes: 0, body: "“The black one”" }]);
});

// Thanks ring once like any message, but count as no waiting: after 12 minutes the step is still
// 0.
test("nobody is reminded of thanks", () => {
  const thanks = { lastMessage: "Ok, thank you vai 🙏", lastInboundAt: Date.now() };
  shop.documents.setAll([["inboxThreads/t", { ...thread, ...thanks }]]);
  const told = alerts();
  expect(told).toMatchObject([{ minutes: 0, uids: ["rumi"] }]);
  expect(pass(12)).toEqual(told);
});

// Three reasons for silence: the answer is newer than the message, the thread is resolved, or the
// message is over an hour old.
test("an answer ends the reminders, and who waited before a standstill is no news", () => {
  const now = Date.now();
  shop.documents.setAll([
    ["inboxThreads/answered", { ...thread, lastInboundAt: now - 9, lastOutboundAt: now }],
    ["inboxThreads/done", { ...thread, lastInboundAt: now, status: "resolved" }],
    ["inboxThreads/old", { ...thread, lastInboundAt: now - 2 * HOUR_MS }],
  ]);
  expect(pass(3)).toEqual([]);
});

test("a chat on the website is the team's once the assistant has left it to them", () => {
  const { store } = shop;
  const customer = { name: "Mina", phone: "", email: "" };
  const chatId = store.write((batch) =>
    addChat(batch, { type: "general", orderId: null, orderNumber: null }, customer, Date.now()),
  );
  // Moves the clock by a second each time, so that no two messages share a time.
  const say = (sender: "customer" | "admin", text: string, more: Plain = {}) => {
    vi.setSystemTime(Date.now() + 1_000);
    store.write((batch) =>
      addMessage(batch, chatId, { sender, senderName: "", text, ...more }, Date.now()),
    );
  };
  say("customer", "Do you take bKash?");
  expect(alerts()).toEqual([]);
  say("admin", "Yes.", { via: "agent" });
  store.write((batch) => batch.update(`chats/${chatId}`, { answerDueAt: 0 }));
  expect(pass(5)).toEqual([]);

  // Handing the chat to the team rings with the customer's earlier question. A chat on the website
  // has no member who took it over, so both members are told.
  store.write((batch) => batch.update(`chats/${chatId}`, { teamAskedAt: Date.now() }));
  expect(alerts()).toMatchObject([{ body: "“Do you take bKash?”", uids: ["rumi", "sadia"] }]);
  // Unlike the answer above, this one is not marked as the agent's. It ends the wait, so five
  // minutes later the alert is still the first one.
  say("admin", "I have asked the shop.");
  expect(pass(5)).toMatchObject([{ minutes: 0 }]);
});
