import { type InboxMessage, toInboxMessage } from "../../../src/chat/inbox/inbox-message";
import { asNumber, asText } from "../../../src/lib/records";
import type { Store } from "../../store";
import { threadPath } from "./thread-store";

/** What has been said in a conversation, oldest first; the team's own lines are left out. */
export const messagesOf = ({ find }: Pick<Store, "find">, threadId: string): InboxMessage[] =>
  find({ collection: `${threadPath(threadId)}/messages`, orderBy: [{ field: "at" }] })
    .map(({ id, data }) => toInboxMessage({ id, data: () => data }))
    .filter(({ status }) => status !== "note");

const isByCustomer = ({ dir }: InboxMessage): boolean => dir === "in";
const isByStaff = ({ by }: InboxMessage): boolean => by === "staff";

export type OpenQuestions = {
  /** Each message since the last reply, or since somebody decided that none is needed. */
  asked: InboxMessage[];
  /** What the customer has written before. */
  earlier: string[];
  /** The team was asked to answer, and has not done so yet. */
  isTeamAsked: boolean;
};

/** What nobody has answered yet in a conversation. */
export function openQuestions(store: Store, threadId: string): OpenQuestions {
  const messages = messagesOf(store, threadId);
  const thread = store.get(threadPath(threadId));
  const start =
    messages.findLastIndex(
      (message) => !isByCustomer(message) || message.id === thread?.settledMessage,
    ) + 1;
  const staffWroteAt = messages.findLast(isByStaff)?.at ?? 0;
  return {
    asked: messages.slice(start),
    earlier: messages
      .slice(0, start)
      .filter(isByCustomer)
      .map(({ text }) => text),
    isTeamAsked: asNumber(thread?.teamAskedAt) > staffWroteAt,
  };
}

export type OpenQuestion = { text: string; at: number };

/**
 * What a customer waits for the team with, from the moment on that it is the team's; nothing while
 * the assistant answers, or has answered.
 */
export function questionsForTeam(store: Store, threadId: string): OpenQuestion[] {
  const thread = store.get(threadPath(threadId));
  if (asNumber(thread?.answerDueAt) > 0) return [];
  const messages = messagesOf(store, threadId);
  const staffWroteAt = messages.findLast(isByStaff)?.at ?? 0;
  const teamAskedAt = asNumber(thread?.teamAskedAt);
  const isTeamAsked = teamAskedAt > staffWroteAt;
  const isReply = (message: InboxMessage) =>
    isTeamAsked ? isByStaff(message) : !isByCustomer(message);
  return messages
    .slice(messages.findLastIndex(isReply) + 1)
    .filter(isByCustomer)
    .map(({ text, at }) => ({
      text: asText(text),
      at: Math.max(at, isTeamAsked ? teamAskedAt : 0),
    }));
}
