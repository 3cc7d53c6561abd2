import { CHANNEL_META } from "../../../src/chat/inbox/channels";
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import { asNumber } from "../../../src/lib/records";
import { SECOND_MS } from "../../../src/lib/time";
import type { Outbox } from "../../outbox";
import type { Plain } from "../../platform/values";
import type { Batch, Store, StoredChange } from "../../store";
import { isFarewell } from "../zemu/farewell";
import { isBengali } from "../zemu/language";
import { lastLink } from "../zemu/links";
import { TEAM_CHECKS } from "../zemu/small-talk";
import type { Reply } from "./compose";
import { countToday } from "./day-figures";
import { deliver } from "./deliver";
import { handOver } from "./hand-over";
import { type OpenQuestions, openQuestions } from "./open-questions";
import { storedAgentSettings } from "./settings";
import { findThread, isRecentMessage, threadPath } from "./thread-store";
import { composeInWords } from "./word-reply";

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const changeIfThere = (batch: Batch, path: string, changes: Plain): void => {
  if (batch.get(path)) batch.update(path, changes);
};

type Mode = "auto" | "draft" | "off";

/**
 * The team's setting for a conversation: the assistant answers on its own, with approval, or not
 * at all.
 */
function allowedMode(store: Store, { aiOff, channel }: InboxThread): Mode {
  const { channels, paused } = storedAgentSettings(store);
  const mode = channels[channel];
  return paused || aiOff || mode === "n8n" ? "off" : mode;
}

/** The mode at this moment: "off" while a team member handles the conversation. */
function modeOf(store: Store, thread: InboxThread, now: number): Mode {
  const { humanUntil, openTicketId } = thread;
  const resumedAt = asNumber(store.get(threadPath(thread.id))?.resumedAt);
  // A team member who took over because of a ticket keeps the conversation until the ticket is
  // closed.
  const isTicketOpen = openTicketId !== null && humanUntil > 0 && resumedAt === 0;
  return humanUntil > now || isTicketOpen ? "off" : allowedMode(store, thread);
}

/** The assistant's reply to the open questions of a conversation. */
export async function composeThreadReply(
  store: Store,
  { uid, phoneKey, channel, orderDraft }: InboxThread,
  { asked, earlier, conversation, isTeamAsked }: OpenQuestions,
  now: number,
): Promise<Reply> {
  const { orderStatusReplies, styleNotes } = storedAgentSettings(store);
  // On the website, anyone could type another person's phone number.
  const customer = { uid, phoneKey: channel === "web" ? null : phoneKey };
  const reply = await composeInWords(
    {
      texts: asked.map(({ text }) => text).filter(Boolean),
      earlier,
      conversation,
      isTeamAsked,
      readsBengali: asked.at(-1)?.lang === "bn",
      takesPictures: channel !== "web",
      ...(orderStatusReplies && { customer }),
      ...(orderDraft && { order: orderDraft }),
    },
    { store, now, styleNotes },
  );
  const picture = asked.findLast(({ attachments }) => attachments.length > 0);
  if (!picture || reply.helpful.length > 0) return reply;
  const handover = { text: picture.text, reason: "They have sent a picture." };
  return { ...reply, forTeam: [...reply.forTeam, handover] };
}

/** The fields that store a reply until a team member approves it. `about` may add more fields. */
export const pendingReply = (
  { parts, goods }: Pick<Reply, "parts" | "goods">,
  { now, ...about }: { reason: string; intent: string; now: number } & Plain,
): Plain => ({
  pending: { parts, cards: goods, ...about, createdAt: now },
  pendingAt: now,
});

/** Conversations with a message that the assistant is about to answer. */
const answering = new Set<string>();

/** Lets the assistant answer a customer's new messages. */
export async function answerCustomer(
  { path, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): Promise<void> {
  const threadId = path.split("/")[1] ?? "";
  // Hundreds of messages may be stored at once.
  if (data.dir !== "in" || !isRecentMessage(data) || answering.has(threadId)) return;
  answering.add(threadId);
  await Promise.resolve();
  answering.delete(threadId);
  await answerThread(store, outbox, threadId);
}

/** Answers customers whose reply was interrupted by a restart. */
export async function answerForgottenCustomers(store: Store, outbox: Outbox): Promise<void> {
  const forgotten = store.find({
    collection: "inboxThreads",
    where: [
      { field: "answerDueAt", op: ">", value: 0 },
      { field: "answerDueAt", op: "<", value: Date.now() - 10 * SECOND_MS },
    ],
  });
  await Promise.all(forgotten.map(({ id }) => answerThread(store, outbox, id)));
}

/** Answers the open questions of a conversation, if the assistant may. */
export async function answerThread(store: Store, outbox: Outbox, id: string): Promise<void> {
  const thread = findThread(store, id);
  if (!thread) return;
  const now = Date.now();
  const finish = (changes: Plain = {}) =>
    store.write((batch) => {
      changeIfThere(batch, threadPath(id), { answerDueAt: 0, ...changes });
    });
  try {
    const open = openQuestions(store, id);
    const mode = open.asked.length > 0 ? modeOf(store, thread, now) : "off";
    if (mode === "off") {
      return finish(await preparePrice(store, thread, open, now));
    }
    const reply = await composeThreadReply(store, thread, open, now);
    if (mode === "auto" && !reply.toApprove)
      return await sendAnswer(store, outbox, thread, open, reply);
    const latest = openQuestions(store, id).asked.at(-1);
    // The team has answered in the meantime.
    if (!latest) return finish();
    // A new message gets a reply of its own, which also answers the others.
    if (latest.id !== open.asked.at(-1)?.id) return;
    finish(prepareReply(store, thread, open, reply, now));
    if (mode === "auto" && !thread.pending) announceCheck(store, outbox, thread, open, now);
  } catch (error) {
    countToday(store, id, now, { figure: "aiFailures" });
    finish();
    throw error;
  }
}

/** Tells the customer why an answer takes longer: a team member reads it first. */
function announceCheck(
  store: Store,
  outbox: Outbox,
  thread: InboxThread,
  { asked }: OpenQuestions,
  now: number,
): void {
  const last = asked.at(-1);
  const isInBengali = isBengali(last?.text ?? "") ?? last?.lang === "bn";
  const text = TEAM_CHECKS[isInBengali ? "bn" : "en"];
  deliver(store, outbox, thread, [{ by: "system", byName: "Zemora", text }], now);
}

/**
 * Prepares a price for a link even while a team member handles the conversation, so that they
 * only have to send it.
 */
async function preparePrice(
  store: Store,
  thread: InboxThread,
  open: OpenQuestions,
  now: number,
): Promise<Plain> {
  const mayHelp = storedAgentSettings(store).priceHelp && allowedMode(store, thread) !== "off";
  const asked = open.asked.filter(({ text }) => lastLink(text));
  if (!mayHelp || asked.length === 0) return {};
  const questions = { ...open, asked };
  const { helpful, forTeam, goods } = await composeThreadReply(store, thread, questions, now);
  if (helpful.length === 0 || forTeam.length > 0) return {};
  countToday(store, thread.id, now, { figure: "approvalsQueued" });
  const about = { reason: "the price of their link", intent: "quotation", now };
  return pendingReply({ parts: helpful, goods }, about);
}

/**
 * Prepares a reply for approval if the assistant has a useful one, and hands the rest to the
 * team.
 */
function prepareReply(
  store: Store,
  thread: InboxThread,
  open: OpenQuestions,
  reply: Reply,
  now: number,
): Plain {
  const handedOver = handOver(store, thread, open, reply, now);
  const needsNone = open.asked.every(({ text }) => isFarewell(text));
  if (needsNone || reply.helpful.length === 0) return handedOver;
  countToday(store, thread.id, now, { figure: "approvalsQueued" });
  const reason = reply.toApprove || `sent by hand on ${CHANNEL_META[thread.channel].label}`;
  const parts = { ...reply, parts: reply.helpful };
  return { ...handedOver, ...pendingReply(parts, { reason, intent: "answer", now }) };
}

/** Answers on the website, after a short typing delay. */
async function sendAnswer(
  store: Store,
  outbox: Outbox,
  { id, chatId }: InboxThread,
  open: OpenQuestions,
  reply: Reply,
): Promise<void> {
  const done = { answerDueAt: 0 };
  const chat = `chats/${chatId}`;
  if (reply.parts.length > 0) {
    const length = reply.parts.join("").length;
    const pause = Math.min(800 + length * 8, 2.5 * SECOND_MS);
    const agentTypingUntil = Date.now() + pause + SECOND_MS;
    store.write((batch) => changeIfThere(batch, chat, { agentTypingUntil }));
    await wait(pause);
  }
  // If the customer wrote again in the meantime, one reply answers all messages.
  const thread = findThread(store, id);
  const latest = openQuestions(store, id);
  const known = new Set(open.asked.map((message) => message.id));
  if (latest.asked.some((message) => !known.has(message.id))) return;
  const now = Date.now();
  const isStill = thread && latest.asked.length > 0 && modeOf(store, thread, now) === "auto";
  const messages = isStill
    ? reply.parts.map((text) => ({ by: "ai", byName: "Zemu", text }) as const)
    : [];
  if (!thread || !store.get(chat)) return;
  const handedOver = isStill ? handOver(store, thread, latest, reply, now) : {};
  deliver(store, outbox, thread, messages, now, (batch) => {
    batch.update(threadPath(id), { ...done, ...handedOver });
    batch.update(chat, { agentTypingUntil: 0 });
  });
}
