/*
 * Serves the older desk's requests for Messenger conversations: listing, reading, summarising,
 * drafting and sending. Requests that name a conversation first pass through messengerThread,
 * which rejects other channels, and then work on the same stored threads and messages as the rest
 * of the inbox. Summaries are built from the messages without the assistant and saved on the
 * thread, where the list picks them up. Drafting and sending are handed to the shared reply code.
 */
import {
  INBOX_THREADS,
  type InboxThread,
  toInboxThread,
} from "../../../src/chat/inbox/inbox-thread";
import { asNumber, asText } from "../../../src/lib/records";
import { clipText, counted } from "../../../src/lib/words";
import { reject } from "../../errors";
import { requireManager, requireViewer } from "../../operations/staff-call";
import type { Store } from "../../store";
import type { Endpoint } from "../endpoint";
import { composeThreadReply } from "./answer-customer";
import { messagesOf, openQuestions } from "./open-questions";
import { sendEndpoint } from "./replies";
import { storedThread, threadPath } from "./thread-store";

const MOST_LISTED = 100;

/** Finds a conversation on Messenger, the only channel of the older desk. */
function messengerThread(store: Store, id: unknown): InboxThread {
  const thread = storedThread(store, asText(id));
  if (thread.channel !== "messenger") reject("not-found", "This conversation is not on Messenger.");
  return thread;
}

/** Summarises a conversation in a line or two. */
function summarize(store: Store, threadId: string): string {
  const messages = messagesOf(store, threadId);
  // Clipped before the comparison below, so two long messages that begin alike count as the same
  // and the "now about" part is dropped.
  const asked = messages.filter(({ dir }) => dir === "in").map(({ text }) => clipText(text, 80));
  const [first] = asked;
  if (!first) return "The customer has not written anything yet.";
  const last = asked.at(-1);
  // Internal notes are missing from `messages`, so a note written after the customer's last
  // message still leaves the conversation waiting. An automatic order update does count as the
  // last message and makes it "answered".
  const isOpen = messages.at(-1)?.dir === "in";
  return [
    `Began with “${first}”`,
    last !== first && `, now about “${last}”`,
    `. ${counted(messages.length, "message")}, ${isOpen ? "waits for an answer" : "answered"}.`,
  ]
    .filter(Boolean)
    .join("");
}

export const messengerDeskEndpoints: Record<string, Endpoint> = {
  "GET /messenger/conversations"(_input, { caller, store }) {
    requireViewer(caller, "messenger", "see conversations");
    const conversations = store
      .find({
        collection: INBOX_THREADS,
        where: [{ field: "channel", op: "==", value: "messenger" }],
      })
      .sort((a, b) => asNumber(b.data.lastMessageAt) - asNumber(a.data.lastMessageAt))
      .slice(0, MOST_LISTED)
      .map(({ id, data }) => {
        // A summary is stale once a message is newer than it: with `summaryAt` 100 and
        // `lastMessageAt` 150 it is, with both at 150 it isn't.
        const { name, lastMessage, lastMessageAt, lang } = toInboxThread({ id, data: () => data });
        return {
          id,
          name: name || "Messenger customer",
          lastMessage,
          lang,
          summary: asText(data.summary),
          summaryStale: asNumber(data.summaryAt) < lastMessageAt,
          lastContactDate: lastMessageAt,
          totalMessages: messagesOf(store, id).length,
        };
      });
    return { body: { conversations } };
  },

  "GET /messenger/messages"({ id }, { caller, store }) {
    requireViewer(caller, "messenger", "see conversations");
    // Replies by staff and by the assistant both get the role "assistant", since only the
    // direction is looked at.
    const history = messagesOf(store, messengerThread(store, id).id).map(({ dir, text }) => ({
      role: dir === "out" ? "assistant" : "user",
      text,
    }));
    return { body: { history } };
  },

  "POST /messenger/summarize"({ conversationId }, { caller, store, now }) {
    requireViewer(caller, "messenger", "see conversations");
    const { id } = messengerThread(store, conversationId);
    const summary = summarize(store, id);
    // `summaryAt` must be saved together with the text, because the list compares it with the last
    // message to tell whether the summary is stale.
    store.write((batch) => batch.update(threadPath(id), { summary, summaryAt: now }));
    return { body: { summary } };
  },

  async "POST /messenger/draft-reply"({ conversationId }, { caller, store, now }) {
    requireViewer(caller, "messenger", "ask for a reply");
    const thread = messengerThread(store, conversationId);
    // Composes from the messages still unanswered. The text goes back to the caller as a draft,
    // and sending it takes a separate request.
    const reply = await composeThreadReply(store, thread, openQuestions(store, thread.id), now);
    return { body: { draft: reply.helpful.join("\n\n") } };
  },

  "POST /messenger/send"({ conversationId, text, messageId }, context) {
    requireManager(context.caller, "messenger", "write to customers");
    // The channel is checked before the shared endpoint takes over, as that one is handed only a
    // thread id.
    const { id: threadId } = messengerThread(context.store, conversationId);
    return sendEndpoint({ threadId, text, messageId }, context);
  },
};
