/*
 * Carries the support chats of visitors over HTTP to the worker. A general chat starts with a name
 * and phone and yields a chat id and token, which the later reads and sends must present. An order
 * chat has no start step: order number and phone go with each call. One shared helper turns the
 * worker's replies into a success or a showable error.
 */
import { askWorker, type WorkerRequest } from "../platform/worker";
import type { SupportChatMessage } from "./support-chat";

/** `error` is fit to show; `code` is there when the worker gave a reason that the site knows. */
type ChatAnswer<Data> = ({ ok: true } & Data) | { ok: false; error: string; code?: string };

async function guestChatRequest<Data>(
  path: string,
  request: WorkerRequest,
): Promise<ChatAnswer<Partial<Data>>> {
  const answer = await askWorker<Partial<Data> & { success?: boolean; error?: string }>(
    path,
    request,
  );
  // Success needs both a good HTTP answer and success: true in the body. A good answer with
  // success: false and error "Closed" falls through and returns "Closed" without a code.
  if (answer.ok && answer.data?.success === true) return { ...answer.data, ok: true };
  // Status 0 means that no HTTP response arrived, so there is no reason from the worker to show.
  if (!answer.ok && answer.status === 0) {
    return { ok: false, error: "Network error — please try again." };
  }
  const reason = answer.ok ? answer.data?.error : answer.error;
  return {
    ok: false,
    error: reason || "Something went wrong. Please try again.",
    code: answer.ok ? undefined : answer.code,
  };
}

type ReadChat = { messages: SupportChatMessage[]; unreadForCustomer: number };

export const startGuestChat = (name: string, phone: string, email?: string) =>
  guestChatRequest<{ chatId: string; token: string }>("/chat-general/start", {
    body: { name, phone, email },
  });

/**
 * Spreading false adds nothing, so the mark parameter is sent only when markRead is true. Merely
 * fetching leaves it out.
 */
export const fetchGuestChat = (chatId: string, token: string, markRead = false) =>
  guestChatRequest<ReadChat & { agentTypingUntil: number }>("/chat-general", {
    method: "GET",
    query: { chatId, token, ...(markRead && { mark: "1" }) },
  });

export const sendGuestChatMessage = (chatId: string, token: string, text: string) =>
  guestChatRequest<{ shouldNotifyAdmin: boolean }>("/chat-general/send", {
    body: { chatId, token, text },
  });

/** `phone`: the last four digits of the order's mobile number. */
export const fetchOrderChat = (orderNumber: string, phone: string, markRead = false) =>
  guestChatRequest<ReadChat & { chatId: string }>("/chat-order", {
    method: "GET",
    query: { orderNumber, phone, ...(markRead && { mark: "1" }) },
  });

export const sendOrderChatMessage = (orderNumber: string, phone: string, text: string) =>
  guestChatRequest<{ chatId: string; shouldNotifyAdmin: boolean }>("/chat-order/send", {
    body: { orderNumber, phone, text },
  });
