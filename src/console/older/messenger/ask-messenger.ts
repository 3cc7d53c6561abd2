import { type Result, refuse } from "../../../lib/result";
import { auth } from "../../../platform/handles";
import { callWorker, type WorkerRequest } from "../../../platform/worker";

export type MessengerConversation = {
  id: string;
  name: string;
  lastMessage: string;
  /** One or two lines; may be empty. */
  summary: string;
  /** True if there are newer messages. */
  summaryStale: boolean;
  lastContactDate: unknown;
  totalMessages: number;
  lang: string;
};

export type MessengerMessage = {
  /** "assistant" for messages by the team or the assistant; anything else is the customer. */
  role: string;
  text: string;
};

/**
 * Sends a request to the worker, which stores the conversations. `task` completes the sentence
 * "Failed to …".
 */
async function askMessenger<Data>(
  path: string,
  task: string,
  request: WorkerRequest,
): Promise<Result<Data>> {
  await auth.authStateReady();
  if (!auth.currentUser) return refuse("Not signed in.");
  const answer = await callWorker<Data>(`/messenger/${path}`, { ...request, signedIn: true });
  if (answer.ok) return answer;
  const reason = path === "send" && answer.error;
  return refuse(reason || `Failed to ${task}${answer.status ? ` (HTTP ${answer.status})` : "."}`);
}

export const fetchMessengerConversations = () =>
  askMessenger<{ conversations?: MessengerConversation[] }>("conversations", "load conversations", {
    method: "GET",
  });

export const fetchMessengerMessages = (id: string) =>
  askMessenger<{ history?: MessengerMessage[] }>("messages", "load messages", {
    method: "GET",
    query: { id },
  });

export const summarizeMessengerConversation = (conversationId: string) =>
  askMessenger<{ summary?: string }>("summarize", "summarize", { body: { conversationId } });

export const draftMessengerReply = (conversationId: string) =>
  askMessenger<{ draft?: string }>("draft-reply", "draft reply", { body: { conversationId } });

/**
 * Use the same `messageId` when sending again, so that the customer receives the message only
 * once.
 */
export const sendMessengerReply = (conversationId: string, text: string, messageId: string) =>
  askMessenger("send", "send", { body: { conversationId, text, messageId } });
