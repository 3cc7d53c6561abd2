import type { Plain } from "../../platform/values";
import { type Conversation, conversationDocuments, type Line } from "./conversation";
import { PAST_CONVERSATIONS } from "./past-conversations";

const LINES_EACH = 150;

/** Takes `count` rows and starts over at the end of the list. */
const cycle = <T>(rows: readonly T[], from: number, count: number): T[] =>
  Array.from({ length: count }, (_, at) => rows[(from + at) % rows.length] as T);

/** More conversations that wait for the team, each with years of messages. */
export function manyConversations(count: number): [path: string, data: Plain][] {
  const lines: Line[] = PAST_CONVERSATIONS.flatMap((conversation) => conversation.lines);
  const conversation = (like: Conversation, at: number): Conversation => ({
    ...like,
    id: `one-of-many-${at}`,
    minutesAgo: at,
    state: {},
    lines: cycle(lines, at, LINES_EACH),
  });
  return cycle(PAST_CONVERSATIONS, 0, count).map(conversation).flatMap(conversationDocuments);
}
