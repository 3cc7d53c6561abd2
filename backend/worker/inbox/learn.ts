/*
 * Collects the team's past replies, each with the customer message before it, and turns them into
 * knowledge drafts and style notes. Replies arrive in two ways: a corrected reply is stored at
 * once, while old Messenger conversations are read a few at a time. That reading keeps its
 * position in one stored progress row, so "start" must come before "step", and a caller repeats
 * "step" until `done` is true. The style endpoint works from the replies saved so far and rejects
 * if there are none.
 */
import { INBOX_THREADS } from "../../../src/chat/inbox/inbox-thread";
import { AGENT_KNOWLEDGE, LONGEST_TITLE } from "../../../src/chat/inbox/knowledge";
import type { LEARN_SKIP_LABELS, LearnState } from "../../../src/chat/inbox/learning";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { DAY_MS } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import { reject } from "../../errors";
import { requireMaster, requireViewer } from "../../operations/staff-call";
import { type Plain, Time } from "../../platform/values";
import type { Batch, Store, StoredRow } from "../../store";
import type { Endpoint } from "../endpoint";
import { mentionsMoney } from "../zemu/mentions-money";
import { describeStyle } from "./describe-style";
import { messagesOf } from "./open-questions";
import { groupQuestions } from "./unanswered";

/** The team's past answers, `agentLearned/{id}`. Browsers can't read them. */
const LEARNED = "agentLearned";
/** How many past chats have been read. */
const PROGRESS = "agentWorker/learning";

const CHATS_A_STEP = 20;

type SkipReason = keyof typeof LEARN_SKIP_LABELS;

const LONGEST = 600;

/** Why a reply can't serve as an example, or null if it can. */
function skipReason(text: string): SkipReason | null {
  const hasLetters = /\p{L}/u.test(text);
  if (!text.trim()) return "media_only";
  if (mentionsMoney(text)) return "money";
  // Spaces and hyphens go first, so that digits written in groups count as one number: "12 34-5"
  // becomes "12345" and is skipped, while "1234" passes.
  if (/\d{5,}/.test(text.replace(/[\s-]/g, ""))) return "numbers";
  if (text.length > LONGEST) return "too_long";
  // Blank text has left above as media only, so what fails here has characters but no letter, such
  // as a lone "👍".
  return hasLetters ? null : "too_short";
}

type Learned = { question: string; reply: string; at: number };

/** Learns the team's style from its corrections of a reply. */
export function learnFromEdit(
  store: Store,
  threadId: string,
  parts: readonly string[],
  now: number,
): void {
  const question = messagesOf(store, threadId).findLast(({ dir }) => dir === "in")?.text ?? "";
  const reply = parts.join("\n");
  // Corrections pass the same filter as old replies, so neither way stores an answer about money
  // or one with a long number.
  if (skipReason(reply)) return;
  store.write((batch) => batch.add(LEARNED, { question, reply, at: now } satisfies Learned));
}

const NO_PROGRESS: LearnState = {
  conversations: 0,
  saved: 0,
  skipped: {},
  done: false,
  sinceMs: 0,
  startedAt: 0,
  updatedAt: 0,
  error: "",
};

/**
 * Null until the first "start". That call saves no `readTo`, so the 0 given here sends the first
 * step to the oldest chat; later the stored value overrides it.
 */
const storedProgress = ({ get }: Pick<Store, "get">): (LearnState & { readTo: number }) | null => {
  const stored = get(PROGRESS);
  return stored && { ...NO_PROGRESS, readTo: 0, ...(stored as Partial<LearnState>) };
};

/**
 * Learns from one conversation. Counts the answers that it takes, and the reasons for skipping
 * others.
 */
function readConversation(store: Store, batch: Batch, threadId: string, progress: LearnState) {
  const skip = (reason: SkipReason) => {
    progress.skipped[reason] = (progress.skipped[reason] ?? 0) + 1;
  };
  // Carries over to the replies that follow: after two customer messages in a row only the second
  // is kept, and two staff replies in a row share it.
  let question = "";
  for (const { id, dir, by, text, at } of messagesOf(store, threadId)) {
    if (dir === "in") question = text;
    else if (by === "bot") skip("old_bot");
    if (by !== "staff") continue;
    // The path is built from the conversation and message ids, so another run over the same
    // history finds the answer here and counts it as already known instead of saving it twice.
    const path = `${LEARNED}/${threadId}-${id}`;
    const reason = batch.get(path) ? "already_known" : skipReason(text);
    if (reason) {
      skip(reason);
      continue;
    }
    batch.set(path, { question, reply: text, at } satisfies Learned);
    progress.saved += 1;
  }
}

/** Reads the next Messenger conversations, oldest first. */
function readNext(store: Store, now: number): void {
  const progress = storedProgress(store);
  if (!progress || progress.done) return;
  const { readTo, sinceMs } = progress;
  const chats: StoredRow[] = store
    .find({
      collection: INBOX_THREADS,
      where: [{ field: "channel", op: "==", value: "messenger" }],
    })
    .filter(({ data }) => asNumber(data.lastMessageAt) >= sinceMs)
    .sort((a, b) => asNumber(a.data.createdAt) - asNumber(b.data.createdAt));
  // With 45 chats, three steps take 20, 20 and 5; the third moves `readTo` to 45 and sets `done`.
  // Without any chats, the first step is already the last.
  const next = chats.slice(readTo, readTo + CHATS_A_STEP);
  store.write((batch) => {
    // readConversation counts in place, so it gets a copy with its own `skipped` and the loaded
    // progress stays unchanged.
    const state = { ...progress, skipped: { ...progress.skipped } };
    for (const { id } of next) readConversation(store, batch, id, state);
    batch.set(PROGRESS, {
      ...state,
      conversations: readTo + next.length,
      readTo: readTo + next.length,
      done: readTo + next.length >= chats.length,
      updatedAt: now,
    });
  });
}

export const learnHistoryEndpoint: Endpoint = (input, { caller, store, now }) => {
  requireViewer(caller, "messenger", "see this");
  const op = asText(input.op);
  if (op !== "status") requireMaster(caller);
  if (op === "start") {
    const days = asNumber(input.sinceDays);
    const sinceMs = days > 0 ? now - days * DAY_MS : 0;
    // Earlier answers still count, because they aren't read again.
    const saved = store.find({ collection: LEARNED }).length;
    store.write((batch) => batch.set(PROGRESS, { ...NO_PROGRESS, saved, sinceMs, startedAt: now }));
  }
  // Starting also reads the first chats, so its response already carries counts.
  if (op === "start" || op === "step") readNext(store, now);
  const progress = storedProgress(store);
  if (!progress) return { body: { state: null } };
  const { readTo: _readTo, ...state } = progress;
  return { body: { state } };
};

/** How many customers must ask a question to make it a common one. */
const COMMON = 3;

/** Suggests a writing style and new knowledge for the assistant, based on the team's answers. */
export const learnStyleEndpoint: Endpoint = (_input, { caller, store, now }) => {
  requireMaster(caller);
  const learned = store
    .find({ collection: LEARNED })
    .map(({ data }) => asRecord(data) as Learned)
    .sort((a, b) => b.at - a.at);
  if (learned.length === 0) {
    reject("failed-precondition", "Read past chats first: there is nothing to learn from yet.");
  }
  const titles = new Set(
    store.find({ collection: AGENT_KNOWLEDGE }).map(({ data }) => asText(data.title)),
  );
  // Each group gives at most its first entry. The question is cut before the comparison because
  // titles are stored cut; otherwise a long one would be drafted again on the next run.
  const common = groupQuestions(learned)
    .filter(({ length }) => length >= COMMON)
    .flatMap(([latest]) => latest ?? [])
    .filter(({ question }) => !titles.has(cutText(question, LONGEST_TITLE)));
  const time = new Time(now);
  store.write((batch) => {
    for (const { question, reply } of common) {
      const content = { title: cutText(question, LONGEST_TITLE), body: reply, tags: [] };
      batch.add(AGENT_KNOWLEDGE, {
        ...content,
        status: "draft",
        version: 0,
        history: [],
        createdBy: "ai",
        draft: { ...content, by: "ai", at: now },
        createdAt: time,
        updatedAt: time,
      } satisfies Plain);
    }
  });
  // These notes are only returned, whereas the drafts above are already stored.
  const styleNotes = describeStyle(learned.map(({ reply }) => reply));
  return { body: { styleNotes, drafts: common.length, basedOn: learned.length } };
};
