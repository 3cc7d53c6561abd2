/*
 * Drives a test inbox through its endpoints, as customers and staff members would, and checks what
 * the store holds afterwards. Before each test, a new inbox gets one customer message in
 * conversation `t`, which sets the assistant to work. Tests that depend on its answer await
 * `settled` before they go on. Where a state can't be reached quickly, such as a message that is a
 * day old, a test writes it to the store directly.
 */
import { setTimeout as wait } from "node:timers/promises";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import type { ThreadChange } from "../../../src/chat/inbox/agent-operations";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { openInbox, type TestInbox } from "../../testing/inbox";
import { addChat, addMessage } from "../chat-store";
import { mailUnreadAnswers } from "../mail-chat-answer";
import { threadPath } from "./thread-store";
import { chatThreadId } from "./website-chats";

let inbox: TestInbox;
// Every test gets its own inbox, so none sees another's changes. The message written here is the
// first one in `t`, which is why several tests skip it with `slice(1)`.
beforeEach(() => {
  inbox = openInbox();
  inbox.write("t", "Assalamu alaikum, how long does delivery take?");
});
afterEach(() => inbox.close());

/**
 * Sends a change as a signed-in staff member. The default, `sadia`, may make all the ordinary
 * changes; tests about permissions pass another account.
 */
const change = (changes: ThreadChange, uid = "sadia") =>
  inbox.ask(uid, "thread", { threadId: "t", ...changes });

/** The first answer can take seconds on a busy machine. */
const settled = () =>
  vi.waitFor(() => expect(inbox.thread("t").answerDueAt).toBe(0), { timeout: 10_000 });

describe("a conversation", () => {
  // A precision of -4 allows a difference of less than 10,000 / 2 = 5,000 ms, which leaves room
  // for the time that the call itself takes.
  const ahead = (ms: number) => expect.closeTo(Date.now() + ms, -4);

  // Each row holds a change, the expected fields and the logged events. The expected fields come
  // from a function so that `ahead` reads the clock after the change, not when the table is built.
  // The phone row shows the stored form: "01711-000001" loses its dash and its leading 0, and gets
  // 880 in front. The labels are trimmed, and the duplicate and the empty one are dropped.
  test.each<[ThreadChange, () => object, string[]]>([
    [{ read: true }, () => ({ unread: 0 }), []],
    [{ takeOver: true }, () => ({ humanUntil: ahead(4 * HOUR_MS) }), ["taken_over"]],
    [{ aiOff: true }, () => ({ aiOff: true }), ["ai_off"]],
    [{ status: "resolved", attention: false }, () => ({ status: "resolved" }), ["resolved"]],
    [{ snoozeHours: 20 }, () => ({ snoozeUntil: ahead(20 * HOUR_MS) }), ["snoozed"]],
    [{ assignTo: "rumi", assignName: "Rumi" }, () => ({ assignedName: "Rumi" }), ["assigned"]],
    [{ phone: "01711-000001" }, () => ({ phoneKey: "8801711000001" }), ["linked_phone"]],
    [{ labels: [" VIP ", "VIP", ""] }, () => ({ labels: ["VIP"] }), []],
  ])("is changed by %o", async (changes, expected, events) => {
    await change(changes);
    expect(inbox.thread("t")).toMatchObject(expected());
    expect(inbox.events("t")).toEqual(events);
  });

  test("shows who has taken it over, and tells the member to whom it is given", async () => {
    await change({ takeOver: true });
    expect(inbox.thread("t")).toMatchObject({ assignedTo: "sadia", assignedName: "Sadia" });
    await change({ assignTo: "rumi", assignName: "Rumi" });
    expect(inbox.store.get("staffAlerts/assigned-t")).toMatchObject({
      title: "Sadia gave you a chat",
      uids: ["rumi"],
    });
    // Giving a conversation to oneself raises no alert, so the stored one still names the member
    // of the earlier hand-over.
    await change({ assignTo: "sadia", assignName: "Sadia" });
    expect(inbox.store.get("staffAlerts/assigned-t")).toMatchObject({ uids: ["rumi"] });
  });

  test("keeps the labels that two people add at the same instant", async () => {
    // Both start from an empty list, as `seenLabels` says. Each request therefore only adds its
    // own label to what is stored by then. If the lists simply replaced each other, the later one
    // would erase "VIP".
    await Promise.all([
      change({ labels: ["VIP"], seenLabels: [] }),
      change({ labels: ["Reseller"], seenLabels: [] }, "owner"),
    ]);
    expect(inbox.thread("t")).toMatchObject({ labels: ["VIP", "Reseller"] });
  });

  test("can be read but not changed with read access, and is closed to others", async () => {
    // `rumi` has read access, which covers marking as read and linking a phone number, but none of
    // the three changes in `forManagers`.
    await change({ read: true }, "rumi");
    await change({ phone: "01711000001" }, "rumi");
    const forManagers: ThreadChange[] = [{ takeOver: true }, { labels: [] }, { attention: false }];
    for (const refused of forManagers) {
      await expect(change(refused, "rumi")).rejects.toMatchObject({ code: "permission-denied" });
    }
    // `kenta` may link a phone number and finish an order draft without being allowed to read the
    // conversation, and `mina` may not read it either. Both are refused with the same message.
    const done = { phone: "01711000002", orderDraft: "done", orderIds: [] } as const;
    await change(done, "kenta");
    await expect(change({ read: true }, "kenta")).rejects.toThrow("Your account may not");
    await expect(change({ read: true }, "mina")).rejects.toThrow("Your account may not");
  });

  test("asks before it returns to the assistant if a team member has just written", async () => {
    await inbox.ask("sadia", "send", { threadId: "t", text: "One moment" });
    // The refusal carries `needsConfirm`, so that a page can ask the member and repeat the request
    // with `force`. The forced request then ends the team's turn by setting `humanUntil` to 0.
    await expect(change({ resumeAi: true })).rejects.toMatchObject({
      details: { needsConfirm: true },
    });
    await change({ resumeAi: true, force: true });
    expect(inbox.thread("t")).toMatchObject({ humanUntil: 0 });
  });
});

describe("an answer of the team", () => {
  const send = (text: string, uid = "sadia") => inbox.ask(uid, "send", { threadId: "t", text });

  test("is stored as sent, under the signed-in member's name, and silences the assistant", async () => {
    // Wait until the assistant has finished, so that `pending: null` below shows that sending
    // removed its prepared answer, and not that there was none yet.
    await settled();
    await send(" 25–30 days ");
    expect(inbox.said("t").at(-1)).toEqual(["staff", "25–30 days"]);
    expect(inbox.thread("t")).toMatchObject({
      lastMessage: "25–30 days",
      lastOutboundBy: "staff",
      pending: null,
      humanUntil: expect.closeTo(Date.now() + 4 * HOUR_MS, -4),
    });
    await expect(send("Hello", "rumi")).rejects.toMatchObject({ code: "permission-denied" });
  });

  test("is refused if a colleague has answered since its writer looked, but sent at the second try", async () => {
    const text = { threadId: "t", text: "In two days" };
    // `answeredAt` is the time of the last answer that the writer had seen, and `messageId` stays
    // the same over all tries of this message.
    const seen = {
      ...text,
      answeredAt: Number(inbox.thread("t").lastOutboundAt),
      messageId: "a".repeat(36),
    };
    // This answer moves the time of the last answer on, so the `answeredAt` in `seen` is now
    // outdated and the next request is refused.
    await send("25–30 days", "owner");
    await expect(inbox.ask("sadia", "send", seen)).rejects.toThrow("has just answered");
    // Without `answeredAt` there is nothing to compare, so the second try goes through. The
    // refused one must not have used up the id.
    await inbox.ask("sadia", "send", { ...text, messageId: seen.messageId });
    // Its answer was lost, so the page sends it again.
    await inbox.ask("sadia", "send", seen);
    expect(
      inbox
        .said("t")
        .slice(1)
        .map(([, said]) => said)
        // Both may be stored in the same millisecond.
        .sort(),
    ).toEqual(["25–30 days", "In two days"]);
  });

  test("is refused a day after the customer's last message, except as a WhatsApp template", async () => {
    // One millisecond past the limit of a day.
    const late = { lastInboundAt: Date.now() - DAY_MS - 1 };
    inbox.store.write((batch) => batch.update(threadPath("t"), late));
    await expect(send("Hello")).rejects.toThrow(/24 hours old, so Messenger takes no answer/);
    // The customer's last message stays as old as before. Only the channel and the template's name
    // change, and the same text can then be sent.
    inbox.store.write((batch) => {
      batch.update(threadPath("t"), { channel: "whatsapp" });
      batch.update("agentSettings/main", { waTemplate: { name: "zemora_update" } });
    });
    await send("Hello");
    // Without a connection the send fails again, now for a different reason than the age of the
    // message.
    await inbox.ask("owner", "whatsapp", { op: "disconnect" });
    await expect(send("Hello")).rejects.toThrow("WhatsApp isn’t connected");
  });
});

describe("the assistant", () => {
  test("prepares an answer, which is sent once with the team member's edits", async () => {
    await settled();
    expect(inbox.thread("t").pending).toMatchObject({
      parts: [expect.stringMatching(/^Wa alaikum assalam!.*25–30 days/s)],
      reason: "sent by hand on Messenger",
    });
    // The member's parts replace the prepared ones. The blank second part is dropped, so the
    // customer gets a single message, stored as the assistant's.
    const approved = { threadId: "t", parts: ["25 to 30 days.", " "], withCards: true };
    await inbox.ask("sadia", "approve", approved);
    expect(inbox.said("t").slice(1)).toEqual([["ai", "25 to 30 days."]]);
    expect(inbox.thread("t")).toMatchObject({ pending: null, pendingAt: 0 });
    expect(inbox.events("t")).toEqual(["approved"]);
    // Approving has cleared the prepared answer, so a second click can't send it twice.
    await expect(inbox.ask("sadia", "approve", approved)).rejects.toThrow("already");
  });

  test("drops its prepared answer when the team resolves the conversation", async () => {
    await settled();
    // Without this check, the `null` at the end would prove nothing, because it could also mean
    // that no answer was ever prepared.
    expect(inbox.thread("t").pending).not.toBeNull();
    await change({ status: "resolved", attention: false });
    expect(inbox.thread("t")).toMatchObject({ pending: null, attention: false });
  });

  test("recommends products with their cards", async () => {
    await settled();
    inbox.write("t", "Do you have a kettle?");
    await settled();
    expect(inbox.thread("t").pending).toMatchObject({ cards: ["kettle"] });
    const approved = { threadId: "t", parts: ["Yes!"], withCards: true };
    // The team member had read an earlier reply, with other products.
    const earlier = inbox.ask("sadia", "approve", { ...approved, createdAt: 1 });
    // A `createdAt` that doesn't match the waiting reply is refused, so nobody approves products
    // that they haven't seen. The request after it leaves `createdAt` out and is accepted.
    await expect(earlier).rejects.toThrow("a new reply meanwhile");
    await inbox.ask("sadia", "approve", approved);
    // Messages without cards add nothing to the flattened list, so the first entry is the card of
    // the approved reply.
    const [card] = inbox.store
      .find({ collection: "inboxThreads/t/messages" })
      .flatMap(({ data }) => (data.cards as object[] | undefined) ?? []);
    expect(card).toMatchObject({ id: "kettle", title: "Kettle", priceBdt: 1_000 });
  });

  test("asks for a screenshot of a page that it can't read, and alerts the team", async () => {
    await settled();
    inbox.write("t", "https://other.example.jp/fountain-pen");
    await settled();
    // `parts` must have exactly two entries, because `toMatchObject` compares the length of
    // arrays. Only the second one, which asks for the screenshot, is checked for its words.
    expect(inbox.thread("t")).toMatchObject({
      attentionReason: "They have sent a link that the AI can’t read.",
      pending: { parts: [expect.any(String), expect.stringContaining("screenshot")] },
    });
  });

  test("hands over unknown questions and stores them", async () => {
    await settled();
    // The two wordings count as one question, stored as it was first asked with a count of 2.
    // Discarding the reply in each round keeps an old one from waiting when the next message
    // comes.
    for (const text of ["Do you repair bicycles?", "do you repair a bicycle"]) {
      inbox.write("t", text);
      await settled();
      await inbox.ask("sadia", "discard", { threadId: "t" });
    }
    // The quotation marks belong to the check: they show that the reason quotes the latest
    // question alone, not both rounds joined together.
    expect(inbox.thread("t")).toMatchObject({
      attentionReason: expect.stringContaining("“do you repair a bicycle”"),
    });
    expect(inbox.store.find({ collection: "agentUnanswered" })).toMatchObject([
      { data: { question: "Do you repair bicycles?", count: 2, status: "open" } },
    ]);
  });

  test("hands over the question of a message that it can't answer, and answers the other", async () => {
    await settled();
    inbox.write("t", "Do you take bKash and do you fix violins?");
    await settled();
    // The message is split in two. The unknown half is quoted without its question mark and goes
    // to the team, while the other half is answered as usual. `arrayContaining` lets the reply
    // have further parts.
    expect(inbox.thread("t")).toMatchObject({
      attentionReason: expect.stringContaining("“do you fix violins”"),
      pending: { parts: expect.arrayContaining([expect.stringMatching(/^You can pay by bKash/)]) },
    });
  });

  test("stays silent when it is paused or switched off, or a team member writes", async () => {
    await settled();
    // Discards what is waiting before it asks, so a reply found afterwards must belong to the new
    // question. Discarding also has to work when nothing waits, as in the third call.
    const asks = async () => {
      await inbox.ask("sadia", "discard", { threadId: "t" });
      inbox.write("t", "Do you take bKash?");
      await settled();
      return inbox.thread("t").pending;
    };
    // Shows that the question does get an answer when nothing holds the assistant back. Otherwise
    // the two `null` results below would mean little.
    expect(await asks()).not.toBeNull();
    await change({ aiOff: true });
    expect(await asks()).toBeNull();
    // Switched on again first, so that only the takeover can explain the silence that follows.
    await change({ aiOff: false });
    await change({ takeOver: true });
    expect(await asks()).toBeNull();
  });

  test("prepares the price of a link for the team member who handles the conversation", async () => {
    await settled();
    await change({ takeOver: true });
    await inbox.ask("sadia", "discard", { threadId: "t" });
    inbox.write("t", "Do you take bKash? https://www.amazon.co.jp/dp/B0C7KX2M4T");
    await settled();
    // `parts` has one entry, the price. The question about bKash is left to the member who has
    // taken over, and no attention is asked for.
    expect(inbox.thread("t")).toMatchObject({
      pending: { intent: "quotation", parts: [expect.stringMatching(/^¥12,400 .* about ৳/)] },
      attention: false,
    });
    // These are the customer's own two messages: the price was only prepared, not sent.
    expect(inbox.said("t")).toHaveLength(2);
  });

  test("answers open questions when it takes the conversation back", async () => {
    await change({ takeOver: true });
    await inbox.ask("sadia", "discard", { threadId: "t" });
    inbox.write("t", "Do you take bKash?");
    await settled();
    expect(inbox.thread("t").pending).toBeNull();
    // No `force` is needed, because the member took the conversation over without writing in it.
    // The question asked meanwhile is then answered without a new message from the customer.
    await change({ resumeAi: true });
    await vi.waitFor(() =>
      expect(inbox.thread("t").pending).toMatchObject({ parts: [expect.stringMatching(/bKash/)] }),
    );
  });

  test("opens a ticket for a complaint, which keeps the conversation with the team", async () => {
    await settled();
    inbox.write("t", "The cup arrived broken");
    await settled();
    const { openTicketId } = inbox.thread("t");
    const ticket = `supportTickets/${openTicketId}`;
    expect(inbox.store.get(ticket)).toMatchObject({
      customerName: "Mina",
      subject: "The cup arrived broken",
      status: "open",
    });
    // An open ticket blocks the return to the assistant, whether or not a member has written.
    await expect(change({ resumeAi: true })).rejects.toThrow("support ticket");
    // The thread is read right after this write, without waiting, so the link to the ticket must
    // be gone by the time that `write` returns.
    inbox.store.write((batch) => batch.update(ticket, { status: "resolved" }));
    expect(inbox.thread("t")).toMatchObject({ openTicketId: null });
  });

  test("suggests a reply on request, even without an answer", async () => {
    await settled();
    await inbox.ask("sadia", "discard", { threadId: "t" });
    inbox.write("t", "Do you repair bicycles?");
    await settled();
    // Read access is enough to ask for a suggestion. As the assistant has no answer, it words a
    // reply that says it is asking the team.
    await inbox.ask("rumi", "suggest", { threadId: "t" });
    expect(inbox.thread("t").pending).toMatchObject({
      parts: [expect.stringContaining("asking our team")],
    });
  });
});

test("an outdated list can't replace what the assistant remembers", async () => {
  const keep = (facts: string[]) => inbox.ask("rumi", "memory", { threadId: "t", facts });
  await keep(["VIP"]);
  await keep(["Lives in Sylhet", "VIP"]);
  // Two facts are remembered by now, and a list that lacks both is taken as outdated. The list
  // after these two lacks only one, so it counts as a deliberate removal and is accepted.
  await expect(keep([])).rejects.toMatchObject({ code: "aborted" });
  await expect(keep(["Likes tea"])).rejects.toMatchObject({ code: "aborted" });
  await keep(["VIP"]);
  const memory = () => inbox.store.get("customerProfiles/thread-t");
  expect(memory()).toMatchObject({ facts: ["VIP"] });
  // Linking a phone number moves the memory from a profile of the thread to one of the phone
  // number, which also lists the thread.
  await change({ phone: "01711000001" });
  expect(inbox.store.get("customerProfiles/phone-8801711000001")).toMatchObject({
    facts: ["VIP"],
    threads: ["t"],
  });
});

test("a conversation's facts move with it to the right customer", async () => {
  const memoryOf = (phone: string) => inbox.store.get(`customerProfiles/phone-880${phone}`);
  // This customer is already known from another conversation, so the profile holds a fact that
  // doesn't come from `t`.
  inbox.documents.setAll([
    ["customerProfiles/phone-8801711000001", { facts: ["Pays at once"], threads: ["other"] }],
  ]);
  await inbox.ask("rumi", "memory", { threadId: "t", facts: ["Lives in Sylhet"] });
  await change({ phone: "01711000001" });
  expect(memoryOf("1711000001")?.facts).toEqual(["Pays at once", "Lives in Sylhet"]);
  // Correcting the number takes along only what was learned in `t`. The first profile keeps its
  // own fact and its other thread, so each fact's origin has to survive the merge.
  await change({ phone: "01711000002" });
  expect(memoryOf("1711000001")).toMatchObject({ facts: ["Pays at once"], threads: ["other"] });
  expect(memoryOf("1711000002")).toMatchObject({ facts: ["Lives in Sylhet"], threads: ["t"] });
});

test("a chat on the website is one conversation on both pages", async () => {
  const { store } = inbox;
  const customer = { name: "Rupa", phone: "", email: "rupa@example.com" };
  const chatId = store.write((batch) =>
    addChat(batch, { type: "general", orderId: null, orderNumber: null }, customer, Date.now()),
  );
  const id = chatThreadId(chatId);
  // Opening a chat creates no conversation in the inbox. The customer's first message does.
  expect(store.get(threadPath(id))).toBeNull();
  const ask = (text: string) =>
    store.write((batch) =>
      addMessage(batch, chatId, { sender: "customer", senderName: "Rupa", text }, Date.now()),
    );
  ask("Talk to a person");
  expect(inbox.thread(id)).toMatchObject({ channel: "web", name: "Rupa", unread: 1 });
  // On the website the assistant's answer is sent without approval, so the test waits for a second
  // message instead of a prepared reply.
  await vi.waitFor(() => expect(inbox.said(id)).toHaveLength(2), { timeout: 25_000 });
  expect(inbox.said(id).at(-1)).toEqual(["ai", expect.stringMatching(/^Of course/)]);
  expect(inbox.thread(id)).toMatchObject({ attentionReason: "They want to talk to a person." });

  await inbox.ask("sadia", "thread", { threadId: id, read: true });
  // Marking the conversation as read in the inbox also resets the count that the chat itself
  // keeps.
  expect(store.get(`chats/${chatId}`)).toMatchObject({ unreadForAdmin: 0 });
  await inbox.ask("sadia", "send", { threadId: id, text: "Sadia here!" });
  expect(inbox.said(id).at(-1)).toEqual(["staff", "Sadia here!"]);
  const messages = store.find({ collection: `chats/${chatId}/messages` });
  // The customer sees the member's full name, taken from the account. The names are sorted because
  // the order of the messages doesn't matter here.
  expect(messages.map(({ data }) => data.senderName).sort()).toEqual([
    "Rupa",
    "Sadia Rahman",
    "Zemu",
  ]);

  // Messages of the same millisecond have no order.
  await wait(2);
  // The customer gets one letter with all answers that they haven't read for some minutes.
  await inbox.ask("sadia", "send", { threadId: id, text: "Which colour?" });
  // The answers are only moments old, so no letter goes out yet. The call below passes a time five
  // minutes later instead of waiting.
  mailUnreadAnswers(store, inbox.outbox);
  expect(inbox.outbox.list()).toEqual([]);
  mailUnreadAnswers(store, inbox.outbox, Date.now() + 5 * MINUTE_MS);
  const [letter, ...others] = inbox.outbox.list();
  expect(others).toEqual([]);
  expect(letter).toMatchObject({
    to: "rupa@example.com",
    links: [expect.stringMatching(/#chat$/)],
  });
  expect(letter?.text).toContain("Sadia here!\nWhich colour?");
  await inbox.ask("sadia", "send", { threadId: id, text: "Blue or red?" });
  // With the unread count at 0, the newest answer needs no letter, and the outbox still holds just
  // the first one.
  store.write((batch) => batch.update(`chats/${chatId}`, { unreadForCustomer: 0 }));
  mailUnreadAnswers(store, inbox.outbox, Date.now() + 5 * MINUTE_MS);
  expect(inbox.outbox.list()).toHaveLength(1);
});

describe("what the assistant knows", () => {
  const entry = {
    title: "Bicycle repairs",
    body: "We repair bicycles in Dhaka.",
    tags: ["bicycle"],
    status: "active",
    version: 1,
  };
  // Tries sample questions with read access. Entries in `knowledge` count for this call only, and
  // `replaceIds` names stored entries that they stand in for.
  const preview = async (
    samples: string[],
    more: Partial<Parameters<typeof inbox.ask<"preview">>[2]> = {},
  ) => {
    const tried = { samples, knowledge: [], replaceIds: [], ...more };
    return (await inbox.ask("rumi", "preview", tried)).results;
  };

  test("answers the next customer once it is live, but needs approval if it names a price", async () => {
    const question = ["Do you repair a bicycle?"];
    expect(await preview(question)).toMatchObject([{ unanswered: question[0] }]);
    const { title, body, tags } = entry;
    const tried = { knowledge: [{ title, body, tags }] };
    expect(await preview(question, tried)).toMatchObject([{ parts: [body], unanswered: "" }]);
    // Until here the entry was only tried. Now it is stored as active, and the same question is
    // answered without passing any knowledge along.
    inbox.documents.setAll([["agentKnowledge/bike", entry]]);
    expect(await preview(question)).toMatchObject([{ parts: [body], needsApproval: false }]);
    // The tried entry takes the place of the stored one, so its text is the whole answer. The
    // price in it is what makes approval necessary.
    const dear = { knowledge: [{ title, tags, body: "From ৳500." }], replaceIds: ["bike"] };
    expect(await preview(question, dear)).toMatchObject([
      { parts: ["From ৳500."], needsApproval: true },
    ]);
  });

  test("follows the style notes", async () => {
    const styleNotes = "Only one sentence. End with “Thank you!”";
    const [result] = await preview(["How long does delivery take?"], { styleNotes });
    // The pattern allows no full stop before the closing words, so the answer is cut to one
    // sentence. The requested ending comes on top of that limit.
    expect(result?.parts).toEqual([
      expect.stringMatching(/^Usually 25–30 days [^.]+\. Thank you!$/),
    ]);
  });

  test("grows with the team's answers", async () => {
    await expect(inbox.ask("owner", "learn-style", {})).rejects.toThrow("Read past chats first");
    // Two answers can be learned from. The other two contain a phone number and a price, and are
    // skipped.
    const answers = ["We open at 9.", "At 9 apu 🙂", "bKash 01711000001", "It costs ৳500"];
    for (const [at, text] of answers.entries()) {
      inbox.write(`past${at}`, "When do you open?");
      await inbox.ask("sadia", "send", { threadId: `past${at}`, text });
    }
    await expect(inbox.ask("sadia", "learn-history", { op: "start" })).rejects.toThrow("master");
    const { state } = await inbox.ask("owner", "learn-history", { op: "start" });
    // The five conversations are the four written here and `t`, which has no answer from the team.
    // Of the four answers, two are saved and two skipped.
    expect(state).toMatchObject({
      conversations: 5,
      saved: 2,
      done: true,
      skipped: { money: 1, numbers: 1 },
    });
    const learned = await inbox.ask("owner", "learn-style", {});
    // The style rests on the two saved answers. Both are a single sentence, hence the limit in the
    // notes.
    expect(learned).toMatchObject({ basedOn: 2, drafts: 0 });
    expect(learned.styleNotes).toMatch(/^Friendly and short, at most one sentence\./);
  });
});
