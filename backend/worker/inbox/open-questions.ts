import { type InboxMessage, toInboxMessage } from "../../../src/chat/inbox/inbox-message";
import { asNumber, asText } from "../../../src/lib/records";
import type { Plain } from "../../platform/values";
import type { Store } from "../../store";
import { threadPath } from "./thread-store";

/** Messages of a conversation, oldest first, without the team's internal notes. */
export const messagesOf = ({ find }: Pick<Store, "find">, threadId: string): InboxMessage[] =>
  find({ collection: `${threadPath(threadId)}/messages`, orderBy: [{ field: "at" }] })
    .map(({ id, data }) => toInboxMessage({ id, data: () => data }))
    .filter(({ status }) => status !== "note");

const isByCustomer = ({ dir }: InboxMessage): boolean => dir === "in";
const isByStaff = ({ by }: InboxMessage): boolean => by === "staff";

/** An automatic update about an order answers no question. */
export const isAnswer = ({ dir, by }: InboxMessage): boolean => dir !== "in" && by !== "system";

export type OpenQuestions = {
  /** All messages since the last reply, or since a team member decided that none is needed. */
  asked: InboxMessage[];
  /** The customer's earlier messages. */
  earlier: string[];
  /** The last messages before, of both sides. */
  conversation: { by: string; text: string }[];
  /** The team has been asked to answer but hasn't yet. */
  isTeamAsked: boolean;
};

const MOST_REMEMBERED = 10;

/** The unanswered messages of a conversation. */
export function openQuestions(store: Store, threadId: string): OpenQuestions {
  const messages = messagesOf(store, threadId);
  const thread = store.get(threadPath(threadId));
  const start =
    messages.findLastIndex(
      (message) => isAnswer(message) || message.id === thread?.settledMessage,
    ) + 1;
  const staffWroteAt = messages.findLast(isByStaff)?.at ?? 0;
  return {
    asked: messages.slice(start).filter(isByCustomer),
    earlier: messages
      .slice(0, start)
      .filter(isByCustomer)
      .map(({ text }) => text),
    conversation: messages
      .slice(Math.max(start - MOST_REMEMBERED, 0), start)
      .map(({ dir, text }) => ({ by: dir === "in" ? "customer" : "Zemora", text })),
    isTeamAsked: asNumber(thread?.teamAskedAt) > staffWroteAt,
  };
}

/** The conversation alone proves that all is answered. Reading its messages takes much longer. */
const isSurelyAnswered = ({
  lastInboundAt,
  lastOutboundAt,
  lastOutboundBy,
  teamAskedAt,
}: Plain): boolean =>
  asNumber(lastOutboundAt) > asNumber(lastInboundAt) &&
  (lastOutboundBy === "staff" || (lastOutboundBy !== "system" && !asNumber(teamAskedAt)));

export type OpenQuestion = { text: string; at: number };

/**
 * Questions that wait for the team, starting with the message that was handed over. Empty while
 * the assistant answers or after it has answered.
 */
export function questionsForTeam(store: Store, threadId: string): OpenQuestion[] {
  const thread = store.get(threadPath(threadId)) ?? {};
  if (asNumber(thread.answerDueAt) > 0 || isSurelyAnswered(thread)) return [];
  const messages = messagesOf(store, threadId);
  const staffWroteAt = messages.findLast(isByStaff)?.at ?? 0;
  const teamAskedAt = asNumber(thread.teamAskedAt);
  const isTeamAsked = teamAskedAt > staffWroteAt;
  const isReply = (message: InboxMessage) => (isTeamAsked ? isByStaff(message) : isAnswer(message));
  return messages
    .slice(messages.findLastIndex(isReply) + 1)
    .filter(isByCustomer)
    .map(({ text, at }) => ({
      text: asText(text),
      at: Math.max(at, isTeamAsked ? teamAskedAt : 0),
    }));
}
