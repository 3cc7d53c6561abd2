import { asNumber, asText } from "../../src/lib/records";
import { HOUR_MS, MINUTE_MS, SECOND_MS, toMillis } from "../../src/lib/time";
import type { Plain } from "../platform/values";
import type { Store, StoredChange } from "../store";
import { addMessage, readMessages } from "./chat-store";
import { type Answer, answerTo } from "./zemu/answer";
import { isBengali } from "./zemu/language";
import { hasSalam, SALAM_BACK, TEAM_KNOWS } from "./zemu/small-talk";

/** After a reply by the team the assistant keeps out of a chat for so long. */
const QUIET_AFTER_STAFF_MS = 4 * HOUR_MS;

/** Whoever sends more at once gets an answer to the last ones. */
const MAX_QUESTIONS = 5;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const isByStaff = ({ sender, via }: Plain) => sender === "admin" && via !== "agent";

const textOf = (message: Plain): string => asText(message.text);

type OpenQuestions = {
  /** Each message since the last reply. */
  asked: Plain[];
  earlier: Plain[];
  /** The team was asked to answer, and has not done so yet. */
  isTeamAsked: boolean;
};

/** What waits for an answer; nothing while a person is on the chat. */
function openQuestions(store: Store, chatId: string): OpenQuestions | null {
  const chat = store.get(`chats/${chatId}`);
  if (!chat) return null;
  const messages = readMessages(store, chatId);
  const staffWroteAt = asNumber(messages.findLast(isByStaff)?.createdAt);
  if (Date.now() - staffWroteAt < QUIET_AFTER_STAFF_MS) return null;
  const start = messages.findLastIndex(({ sender }) => sender === "admin") + 1;
  const asked = messages.slice(start);
  if (asked.length === 0) return null;
  const earlier = messages.slice(0, start).filter(({ sender }) => sender === "customer");
  return { asked, earlier, isTeamAsked: asNumber(chat.teamAskedAt) > staffWroteAt };
}

export type OpenQuestion = { text: string; at: number };

/**
 * What a customer waits for the team with, from the moment on that it is the team's; nothing while
 * the assistant answers, or has answered.
 */
export function questionsForTeam(store: Store, chatId: string): OpenQuestion[] {
  const chat = store.get(`chats/${chatId}`);
  if (asNumber(chat?.answerDueAt) > 0) return [];
  const messages = readMessages(store, chatId);
  const staffWroteAt = asNumber(messages.findLast(isByStaff)?.createdAt);
  const teamAskedAt = asNumber(chat?.teamAskedAt);
  const isTeamAsked = teamAskedAt > staffWroteAt;
  const isReply = isTeamAsked ? isByStaff : ({ sender }: Plain) => sender === "admin";
  return messages
    .slice(messages.findLastIndex(isReply) + 1)
    .filter(({ sender }) => sender === "customer")
    .map((message) => ({
      text: textOf(message),
      at: Math.max(asNumber(message.createdAt), isTeamAsked ? teamAskedAt : 0),
    }));
}

/** The language of a customer whose message could be in either. */
function readsBengali({ asked, earlier }: OpenQuestions): boolean {
  const told = [...earlier, ...asked].map((message) => isBengali(textOf(message)));
  return told.findLast((bengali) => bengali !== null) ?? asked.at(-1)?.lang === "bn";
}

/** One answer for each question; "Hello" and what Zemu doesn't know need none beside others. */
function answersTo(open: OpenQuestions, store: Store): Answer[] {
  const { asked, earlier, isTeamAsked } = open;
  const bengali = readsBengali(open);
  const before = earlier.slice(-MAX_QUESTIONS).map(textOf).join("\n");
  const answer = (text: string) => {
    const question = { text, earlier: before, store, now: Date.now() };
    return answerTo(question, bengali);
  };
  const texts = [...new Set(asked.slice(-MAX_QUESTIONS).map(textOf))];
  const known = texts.map(answer).filter(({ kind }) => kind === "known");
  // Some people write one question in several messages.
  const together = known[0] ?? answer(texts.join("\n"));
  const best = known.length > 0 ? known : [together];
  const answers = best
    .filter(({ text }, at) => best.findIndex((other) => other.text === text) === at)
    .filter(({ kind }) => !(isTeamAsked && kind === "unknown"))
    .map((one) => (isTeamAsked && one.forTeam ? { ...one, text: TEAM_KNOWS[one.language] } : one));
  const [first, ...others] = answers;
  if (first?.kind !== "known" || !texts.some(hasSalam)) return answers;
  return [{ ...first, text: `${SALAM_BACK[first.language]} ${first.text}` }, ...others];
}

/** Chats of which a message was stored just now. */
const heard = new Set<string>();

/** Zemu answers a customer's new messages, after a moment of typing. */
export async function answerCustomer({ path, data }: StoredChange, store: Store): Promise<void> {
  const isNew = Date.now() - toMillis(data.createdAt) < MINUTE_MS;
  const chatId = path.split("/")[1] ?? "";
  // Somebody may store hundreds of messages at once.
  if (data.sender !== "customer" || !isNew || heard.has(chatId)) return;
  heard.add(chatId);
  // Stored with the message, so that a question is answered even if the server ends before that.
  changeChat(store, chatId, { answerDueAt: Date.now() });
  await Promise.resolve();
  heard.delete(chatId);
  await answerChat(store, chatId);
}

/** Answers whoever still waits because the server ended in the middle of an answer. */
export async function answerForgottenCustomers(store: Store): Promise<void> {
  const forgotten = store.find({
    collection: "chats",
    where: [
      { field: "answerDueAt", op: ">", value: 0 },
      { field: "answerDueAt", op: "<", value: Date.now() - 10 * SECOND_MS },
    ],
  });
  await Promise.all(forgotten.map(({ id }) => answerChat(store, id)));
}

const changeChat = (store: Store, chatId: string, changes: Plain) =>
  store.write((batch) => {
    if (batch.get(`chats/${chatId}`)) batch.update(`chats/${chatId}`, changes);
  });

async function answerChat(store: Store, chatId: string): Promise<void> {
  const open = openQuestions(store, chatId);
  const answers = open ? answersTo(open, store) : [];
  if (answers.length === 0) return changeChat(store, chatId, { answerDueAt: 0 });
  const length = answers.reduce((sum, { text }) => sum + text.length, 0);
  const pause = Math.min(800 + length * 8, 2.5 * SECOND_MS);
  changeChat(store, chatId, { agentTypingUntil: Date.now() + pause + SECOND_MS });
  await wait(pause);

  // Who wrote again in the meantime gets all answers after the last message.
  const latest = openQuestions(store, chatId);
  const known = new Set(open?.asked.map(({ id }) => id));
  if (latest?.asked.some(({ id }) => !known.has(id))) return;
  store.write((batch) => {
    const chat = `chats/${chatId}`;
    if (!batch.get(chat)) return;
    const now = Date.now();
    const isForTeam = latest && answers.some(({ forTeam }) => forTeam);
    const done = { agentTypingUntil: 0, answerDueAt: 0 };
    batch.update(chat, { ...done, ...(isForTeam && { teamAskedAt: now }) });
    if (!latest) return;
    for (const [at, { text }] of answers.entries()) {
      const reply = { sender: "admin", senderName: "Zemu", text, via: "agent" } as const;
      addMessage(batch, chatId, reply, now + at);
    }
  });
}
