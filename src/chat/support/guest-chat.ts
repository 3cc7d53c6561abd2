import { pageLanguage } from "../../base/lang";
import { asList, asRecord, asText } from "../../lib/records";
import { type Result, refuse } from "../../lib/result";
import { callWorker, type WorkerRequest } from "../../platform/worker";
import { type SupportChatMessage, toChatMessage } from "./support-chat";

const NO_ANSWER = {
  en: "Network error — please try again.",
  bn: "ইন্টারনেট সংযোগে সমস্যা হয়েছে। আবার চেষ্টা করুন।",
};
const NO_REASON = {
  en: "Something went wrong. Please try again.",
  bn: "দুঃখিত, একটা সমস্যা হয়েছে। আবার চেষ্টা করুন।",
};

/** `code` is set when the worker returned a known reason. */
async function guestChatRequest<Data>(
  path: string,
  request: WorkerRequest,
): Promise<Result<Partial<Data>>> {
  const answer = await callWorker<Partial<Data> & { success?: boolean; error?: string }>(
    path,
    request,
  );
  if (!answer.ok) {
    return refuse(answer.body ? answer.error || NO_REASON : NO_ANSWER, answer.code);
  }
  return answer.data?.success === true ? answer : refuse(answer.data?.error || NO_REASON);
}

type ReadChat = { messages: SupportChatMessage[]; unreadForCustomer: number };

type ReadOptions = {
  /** True when the visitor has the chat open. */
  markRead?: boolean;
  /** Moves the chat to the signed-in account, which can then read it in the database. */
  signedIn?: boolean;
};

async function readGuestChat<Data>(
  path: string,
  query: Record<string, string>,
  { markRead = false, signedIn = false }: ReadOptions,
): Promise<Result<Partial<ReadChat & Data>>> {
  const answer = await guestChatRequest<ReadChat & Data>(path, {
    method: "GET",
    query: { ...query, ...(markRead && { mark: "1" }) },
    signedIn,
  });
  if (!answer.ok) return answer;
  // The worker's answers have times in other formats than the database.
  const messages = asList(answer.data.messages)
    .map(asRecord)
    .map((message) => toChatMessage(asText(message.id), message));
  return { ok: true, data: { ...answer.data, messages } };
}

export const startGuestChat = (name: string, phone: string, email?: string) =>
  guestChatRequest<{ chatId: string; token: string }>("/chat-general/start", {
    body: { name, phone, email },
  });

export const fetchGuestChat = (chatId: string, token: string, options: ReadOptions = {}) =>
  readGuestChat<{ agentTypingUntil: number }>("/chat-general", { chatId, token }, options);

/** With the same `messageId`, the message is stored only once. */
export const sendGuestChatMessage = (
  chatId: string,
  token: string,
  text: string,
  messageId?: string,
) =>
  guestChatRequest<{ shouldNotifyAdmin: boolean }>("/chat-general/send", {
    body: { chatId, token, text, messageId, lang: pageLanguage() },
    isRepeatable: messageId !== undefined,
  });

/** `phone` is the last four digits of the order's mobile number. */
export const fetchOrderChat = (orderNumber: string, phone: string, markRead = false) =>
  readGuestChat<{ chatId: string }>("/chat-order", { orderNumber, phone }, { markRead });

export const sendOrderChatMessage = (
  orderNumber: string,
  phone: string,
  text: string,
  messageId?: string,
) =>
  guestChatRequest<{ chatId: string; shouldNotifyAdmin: boolean }>("/chat-order/send", {
    body: { orderNumber, phone, text, messageId },
    isRepeatable: messageId !== undefined,
  });
