/*
 * Plays a customer who talks to the worker through requests, then compares the replies with what
 * the backend has stored. Zemu answers some time after a message is sent, so most tests wait with
 * replyTo until the chat has reached a given length. That length counts both sides: a question and
 * its answer make two. Some tests write to the store directly, to set up times, ids or amounts
 * that requests would not give them.
 */
import { waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { CHAT_UNKNOWN, newMessage } from "../../src/chat/support/support-chat";
import { MINUTE_MS } from "../../src/lib/time";
import { WORKER_URL } from "../../src/platform/settings";
import { type Plain, Time } from "../platform/values";
import { addMessage } from "./chat-store";
import { answerForgottenCustomers } from "./inbox/answer-customer";
import { chatThreadId } from "./inbox/website-chats";

type Answer = Plain & { status: number; messages: Plain[] };

async function ask(path: string, input: Record<string, string>): Promise<Answer> {
  // These two paths read a chat by GET, with the input in the query; all others get it as JSON by
  // POST.
  const isRead = ["/chat-general", "/chat-order"].includes(path);
  const response = await (isRead
    ? fetch(`${WORKER_URL}${path}?${new URLSearchParams(input)}`)
    : fetch(`${WORKER_URL}${path}`, { method: "POST", body: JSON.stringify(input) }));
  // The HTTP status goes in last and wins over a field of that name in the body, so one
  // expectation can check both.
  return { ...(await response.json()), status: response.status };
}

/**
 * Starts as a guest without name or phone number. Tests spread the returned pair into later
 * requests, as the token is what opens the chat again.
 */
async function startChat() {
  const { chatId, token } = await ask("/chat-general/start", { name: "", phone: "" });
  return { chatId: String(chatId), token: String(token) };
}

/**
 * Asks again until the chat has exactly this many messages, then gives the last one. It is content
 * as soon as the number is reached, so a surplus message shows only in a later check.
 */
const replyTo = async (chat: { chatId: string; token: string }, count: number) =>
  waitFor(async () => {
    const { messages } = await ask("/chat-general", chat);
    expect(messages).toHaveLength(count);
    return messages.at(-1);
  });

// Silences the error log but keeps its calls, which the test about the token reads.
beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.documents.setAll([["agentSettings/main", { channels: { web: "auto" } }]]);
});

test("a guest writes, Zemu answers, and the team gets one email", async () => {
  const chat = await startChat();
  expect(
    await ask("/chat-general/send", { ...chat, text: " do you accept bkash? " }),
  ).toMatchObject({
    success: true,
    shouldNotifyAdmin: true,
  });
  // The text was sent with spaces around it and is stored without them.
  expect(backend.store.get(`chats/${chat.chatId}`)).toMatchObject({
    type: "general",
    lastMessage: "do you accept bkash?",
    unreadForAdmin: 1,
  });
  // Must be awaited before the reply: the typing time lies in the future only while an answer is
  // on its way.
  await waitFor(async () =>
    expect((await ask("/chat-general", chat)).agentTypingUntil).toBeGreaterThan(Date.now()),
  );
  expect(await replyTo(chat, 2)).toMatchObject({
    sender: "admin",
    via: "agent",
    senderName: "Zemu",
  });

  const again = await ask("/chat-general/send", { ...chat, text: "Thanks!" });
  // The first message has just caused an email, so the second one doesn't.
  expect(again.shouldNotifyAdmin).toBe(false);
  await replyTo(chat, 4);
  expect(await ask("/chat-general", { ...chat, mark: "1" })).toMatchObject({
    unreadForCustomer: 0,
  });
  // The response could say 0 without anything being saved, so the stored chat is checked as well.
  expect(backend.store.get(`chats/${chat.chatId}`)).toMatchObject({ unreadForCustomer: 0 });
});

test("a customer who wants a linked item is asked for an address, then thanked", async () => {
  const chat = await startChat();
  // The count is the chat's length after Zemu's reply. Waiting for it keeps the steps apart:
  // without it, the next message could arrive before the answer on which it builds.
  const say = async (text: string, count: number) => {
    await ask("/chat-general/send", { ...chat, text });
    return (await replyTo(chat, count))?.text;
  };
  await say("How much? https://jp.mercari.com/item/m38412075561", 2);
  // Names no item, so it makes sense only together with the link sent before.
  expect(await say("I'll take it", 4)).toMatch(/^To order it here, write your name/);
  expect(await say("Rubina Akter, 01755998877, House 9, Uttara, Dhaka", 6)).toMatch(/^Thank you!/);
  // Once the order is in, an ordinary question gets its ordinary answer again and isn't taken for
  // part of an address.
  expect(await say("Do you accept bKash?", 8)).toMatch(/^You can pay by bKash/);
});

test("who answers a price with name, phone number and address has ordered", async () => {
  const chat = await startChat();
  const say = async (text: string, count: number) => {
    await ask("/chat-general/send", { ...chat, text });
    return (await replyTo(chat, count))?.text;
  };
  await say("How much? https://jp.mercari.com/item/m38412075561", 2);
  expect(await say("Rubina Akter, 01755998877, House 9, Uttara, Dhaka", 4)).toMatch(/^Thank you!/);
});

test("hundreds of simultaneous messages get one answer", async () => {
  const chat = await startChat();
  // 21 characters 200 times are 4,200 for each message, and 300 of those are stored in a single
  // batch.
  const text = "Do you accept bKash? ".repeat(200);
  backend.store.write((batch) => {
    for (let count = 0; count < 300; count++) {
      const message = newMessage("customer", "Mina", text, Date.now());
      batch.add(`chats/${chat.chatId}/messages`, message);
    }
  });
  // 300 questions and one reply make 301.
  expect(await replyTo(chat, 301)).toMatchObject({ via: "agent" });
});

test("a question is answered after a restart that interrupted it", async () => {
  const chat = await startChat();
  // Dated back, so that the message looks like one from before the restart.
  const asked = Date.now() - 2 * MINUTE_MS;
  backend.store.write((batch) => {
    const message = newMessage("customer", "Mina", "do you accept bkash?", asked);
    batch.add(`chats/${chat.chatId}/messages`, message);
  });
  const thread = `inboxThreads/${chatThreadId(chat.chatId)}`;
  // Sets by hand the mark that an unfinished answer leaves behind.
  backend.store.write((batch) => batch.update(thread, { answerDueAt: asked }));
  await answerForgottenCustomers(backend.store, backend.outbox);
  expect(await replyTo(chat, 2)).toMatchObject({ via: "agent" });
  // Back at 0, the chat no longer counts as waiting for an answer.
  expect(backend.store.get(thread)).toMatchObject({ answerDueAt: 0 });
});

test("while the team is expected, Zemu answers what it knows and leaves the rest to them", async () => {
  const chat = await startChat();
  const write = (text: string) => ask("/chat-general/send", { ...chat, text });
  // Somebody's own payment goes to the team, and from here on the team is expected. The next
  // question has a help text and is still answered; a request for a person and an unknown question
  // both get the note that the team knows.
  await write("i paid 500 taka");
  expect(await replyTo(chat, 2)).toMatchObject({ text: expect.stringMatching(/^Your own/) });
  await write("How does Zem Proxy work?");
  expect(await replyTo(chat, 4)).toMatchObject({ text: expect.stringMatching(/^Send us/) });
  await write("Talk to a person");
  expect(await replyTo(chat, 6)).toMatchObject({ text: expect.stringMatching(/^Our team has/) });

  await write("Is the weather fine?");
  expect(await replyTo(chat, 8)).toMatchObject({ text: expect.stringMatching(/^Our team has/) });

  // Has no via: "agent", which is what tells a person's reply from one by Zemu.
  const reply = { sender: "admin", senderName: "Sadia", text: "Hello!" } as const;
  backend.store.write((batch) => addMessage(batch, chat.chatId, reply, Date.now()));
  await write("How does Zem Proxy work?");
  // Silence can't be waited for with replyTo, so the test lets a fixed time pass.
  await new Promise((resolve) => setTimeout(resolve, 1_500));
  const { messages, agentTypingUntil } = await ask("/chat-general", chat);
  // Eight messages so far, Sadia's and the last question make 10. The typing time of 0 shows that
  // no reply is on its way either.
  expect([messages.length, agentTypingUntil]).toEqual([10, 0]);
});

test("two quick questions get two answers, in the site's language", async () => {
  const chat = await startChat();
  // None of the three texts is in Bengali script; lang carries the language of the site.
  const write = (text: string) => ask("/chat-general/send", { ...chat, text, lang: "bn" });
  await Promise.all([
    write("Assalamu alaikum"),
    write("bkash"),
    write("https://shop.example.jp/1"),
  ]);
  await replyTo(chat, 5);
  const { messages } = await ask("/chat-general", chat);
  // Skips the customer's three messages. Only two answers remain, because the greeting gets none
  // of its own: it is returned at the start of the first.
  const texts = messages.slice(3).map(({ text }) => text);
  expect(texts[0]).toMatch(/^ওয়ালাইকুম আসসালাম! /);
  // Joined, so that either answer may come first.
  expect(texts.join()).toMatch(/বিকাশ, নগদ/);
  expect(texts.join()).toMatch(/ওই শপের পেজ/);
});

test("two simultaneous questions both get an answer", async () => {
  const chat = await startChat();
  // Both messages share this one time, so createdAt can't tell which came later.
  const now = new Time(Date.now());
  // Sorted by id, the later message would come first.
  for (const [id, text] of [
    ["b", "do you accept bkash?"],
    ["a", "How does Zem Proxy work?"],
  ] as const) {
    const message = newMessage("customer", "Mina", text, now);
    backend.store.write((batch) => batch.set(`chats/${chat.chatId}/messages/${id}`, message));
    // Lets the work on the first message begin before the second is stored.
    await new Promise((resolve) => setTimeout(resolve));
  }
  await replyTo(chat, 4);
});

test("only the token opens a guest's chat, and it is neither stored nor logged", async () => {
  const chat = await startChat();
  const other = await startChat();
  // Another chat's token, no token, and an id that would lead out of the chats collection. All get
  // the same refusal, for reading and for writing.
  for (const stranger of [
    { ...chat, token: other.token },
    { ...chat, token: "" },
    { chatId: "../users/u1", token: chat.token },
  ]) {
    const refusal = { success: false, status: 404, code: CHAT_UNKNOWN };
    expect(await ask("/chat-general", stranger)).toMatchObject(refusal);
    expect(await ask("/chat-general/send", { ...stranger, text: "Hi" })).toMatchObject(refusal);
  }

  // Breaks off as JSON exactly at the token, since a parser's error message may quote the text
  // around the fault.
  const body = `{"chatId": "${chat.chatId}", ${chat.token}`;
  const broken = await fetch(`${WORKER_URL}/chat-general/send`, { method: "POST", body });
  expect(broken.status).toBe(400);
  const everything = JSON.stringify([...backend.documents]);
  expect(everything).not.toContain(chat.token);
  // Looks for the first five characters only, because such a message may quote just a part.
  expect(JSON.stringify(vi.mocked(console.error).mock.calls)).not.toContain(chat.token.slice(0, 5));
});

const ORDER = {
  orderNumber: "ZR-ORD-20261001-1234",
  customer: { name: "Mina", mobile: "01711-000077", email: "mina@example.com" },
  userId: null,
  createdAt: 1,
};

test("the last four digits of its phone number open an order's chat", async () => {
  const { orderNumber } = ORDER;
  backend.store.write((batch) => batch.set("orders/o1", ORDER));
  // The last four digits of 01711-000077.
  const proof = { orderNumber, phone: "0077" };
  // Reading alone creates no chat; the first message does, and takes the customer's name from the
  // order.
  expect(await ask("/chat-order", proof)).toMatchObject({ chatId: null, messages: [] });
  const { chatId } = await ask("/chat-order/send", { ...proof, text: "Any news?" });
  expect(backend.store.get(`chats/${chatId}`)).toMatchObject({
    type: "order",
    orderId: "o1",
    orderNumber,
    customer: { name: "Mina" },
  });
  expect(await ask("/chat-order", proof)).toMatchObject({
    chatId,
    messages: [{ text: "Any news?" }],
  });

  const unknown = await ask("/chat-order", { orderNumber: "ZR-ORD-20261001-9999", phone: "0077" });
  expect(unknown).toMatchObject({ status: 404, error: "Order not found." });
  for (let digits = 1000; digits < 1007; digits++) {
    // Compares the whole response: wrong digits must look just like an order number that doesn't
    // exist.
    expect(await ask("/chat-order", { orderNumber, phone: String(digits) })).toEqual(unknown);
  }
  // After too many wrong tries, even the right digits are refused.
  expect(await ask("/chat-order", proof)).toMatchObject({ success: false, status: 429 });
});

test("a person with a closed account gets no answer", async () => {
  const { idToken, localId } = await backend.accounts.signUp("closed@example.com", "secret1");
  const start = () =>
    fetch(`${WORKER_URL}/chat-general/start`, {
      method: "POST",
      headers: { authorization: `Bearer ${idToken}` },
    });
  expect((await start()).status).toBe(200);
  // The token stays the same, so the refusal has to come from the stored status, not from the
  // sign-in.
  backend.store.write((batch) => batch.set(`users/${localId}`, { status: "banned" }));
  expect((await start()).status).toBe(403);
});

test("a letter to the team can't go elsewhere, and is limited", async () => {
  // The to field and the line break in the name each try to bring in another recipient.
  const note = {
    type: "guest_internal_notify",
    noteType: "chat_message",
    to: "victim@example.com",
    name: "Eve\nBcc: victim@example.com",
    message: "<img src=x> Hello",
  };
  // Refused before it is counted, so ten letters are still free afterwards.
  expect((await ask("/email", { ...note, type: "password_reset" })).status).toBe(400);
  for (let count = 0; count < 10; count++) {
    // A different phone number each time doesn't help: the limit goes by the sender.
    expect((await ask("/email", { ...note, phone: String(count) })).status).toBe(200);
  }
  expect((await ask("/email", note)).status).toBe(429);

  const [letter] = backend.outbox.list();
  expect(letter).toMatchObject({
    to: "support@zemora.example",
    subject: "New chat message from Eve Bcc: victim@example.com",
  });
  expect(letter?.html).toContain("&lt;img src=x&gt; Hello");
  // Neither of the two refused requests left a letter.
  expect(backend.outbox.list()).toHaveLength(10);
});
