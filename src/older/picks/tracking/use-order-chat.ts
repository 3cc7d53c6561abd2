/*
 * Supplies the chat about an order in one shape from two sources. The owner's hook first makes
 * sure that the chat exists, then subscribes to it and to its messages. The guest's hook asks for
 * the whole chat at intervals, with the order number and the phone digits. Both send a message
 * under an id, settle that id only after success, and may then notify the staff.
 */
import { useEffect, useReducer, useState } from "react";
import {
  ensureOrderChat,
  markAdminEmailed,
  markChatRead,
  notifyStaffOfChatMessage,
  sendChatMessage,
  subscribeChat,
  subscribeChatMessages,
} from "../../../chat/support/chat-service";
import { fetchOrderChat, sendOrderChatMessage } from "../../../chat/support/guest-chat";
import {
  CUSTOMER_NAME,
  isStaffEmailDue,
  type SupportChatMessage,
} from "../../../chat/support/support-chat";
import { useMessageId } from "../../../chat/use-message-id";
import { attempt } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { SECOND_MS } from "../../../lib/time";
import { useRequest } from "../../../platform/use-request";
import { lastDigitsOf, type PicksOrder } from "../picks-order";

export type OrderChat = {
  messages: SupportChatMessage[];
  unread: number;
  problem: Sentence;
  /** While loading, messages wait in the queue. */
  loading: boolean;
  /** Returns true when the text was sent. */
  send: (text: string) => Promise<boolean>;
};

/**
 * Reshapes the customer for the notification, where mobile becomes phone. Nothing is returned, so
 * senders do not wait for it.
 */
const notifyStaff = (id: string, { orderNumber, customer }: PicksOrder, text: string) => {
  const { name, mobile: phone, email } = customer;
  notifyStaffOfChatMessage(
    { id, type: "order", orderNumber, customer: { name, phone, email } },
    text,
  );
};

const NOT_SENT = "Could not send message.";

/** The chat about the user's own order, read live from the database. */
export function useOwnerChat(order: PicksOrder, isOpen: boolean): OrderChat {
  const { customer, orderNumber, userId } = order;
  const opened = useRequest(order.id, (id) =>
    attempt(
      () =>
        ensureOrderChat(orderNumber, id, {
          name: customer.name,
          phone: customer.mobile,
          email: customer.email,
          ...(userId && { uid: userId }),
        }),
      { tag: "[picks orders] chat failed:", fallback: "Could not load chat." },
    ),
  );
  const [messages, setMessages] = useState<SupportChatMessage[]>([]);
  const [chat, setChat] = useState({ unread: 0, emailedAt: null as number | null });
  const [problem, setProblem] = useState<Sentence>("");
  const { value: chatId } = opened;
  const { idOf, settle } = useMessageId();

  useEffect(() => {
    // There is no id while the chat is being opened or after that failed. The effect runs again
    // once the id arrives.
    if (!chatId) return;
    const stopChat = subscribeChat(chatId, (news) => {
      if (news) setChat({ unread: news.unreadForCustomer, emailedAt: news.lastAdminEmailAt });
    });
    const stopMessages = subscribeChatMessages(chatId, setMessages);
    return () => {
      stopChat();
      stopMessages();
    };
  }, [chatId]);

  useEffect(() => {
    // Runs again when the count changes, so a message that arrives while the panel is open is
    // marked as read too. The test for 0 avoids a write when there is nothing to mark.
    if (!chatId || !isOpen || chat.unread === 0) return;
    markChatRead(chatId, "customer").catch((error) =>
      console.error("[picks orders] markChatRead failed:", error),
    );
  }, [chatId, isOpen, chat.unread]);

  async function send(text: string): Promise<boolean> {
    if (!chatId) return false;
    setProblem("");
    const sent = await attempt(
      () => sendChatMessage(chatId, "customer", customer.name || CUSTOMER_NAME, text, idOf(text)),
      { tag: "[picks orders] message failed:", fallback: NOT_SENT },
    );
    if (!sent.ok) {
      setProblem(sent.reason);
      return false;
    }
    // A failed send returns above, with its id still unsettled.
    settle();
    // The time of the last staff email comes from the subscription and decides whether another is
    // due. A failure to mark the chat does not change the result, because the message has already
    // gone out.
    if (isStaffEmailDue(chat.emailedAt, Date.now())) {
      notifyStaff(chatId, order, text);
      markAdminEmailed(chatId).catch(() => {});
    }
    return true;
  }

  // A problem with sending is shown before one with opening the chat.
  return {
    messages,
    unread: chat.unread,
    problem: problem || opened.reason,
    loading: opened.loading,
    send,
  };
}

/**
 * The same for a guest who has opened the order by phone number. It polls the worker every few
 * seconds.
 */
export function useGuestChat(order: PicksOrder, isOpen: boolean): OrderChat {
  const { orderNumber, customer } = order;
  const digits = lastDigitsOf(customer);
  const [chat, setChat] = useState({ id: "", messages: [] as SupportChatMessage[], unread: 0 });
  const [problem, setProblem] = useState<Sentence>("");
  // Serves only as a dependency of the effect below: a sent message changes the count, which
  // restarts the polling with an immediate request.
  const [sentCount, countSent] = useReducer((count: number) => count + 1, 0);
  const { idOf, settle } = useMessageId();

  // biome-ignore lint/correctness/useExhaustiveDependencies: after a message went out it asks at once.
  useEffect(() => {
    // Belongs to one run of the effect. The cleanup turns it off, so a late answer, for example
    // one asked for while the panel was closed, cannot overwrite newer state.
    let isCurrent = true;
    const ask = async () => {
      const answer = await fetchOrderChat(orderNumber, digits, isOpen);
      if (!isCurrent) return;
      setProblem(answer.ok ? "" : answer.reason || "Could not load chat.");
      if (!answer.ok) return;
      // The defaults turn an answer without a chat into an empty one with nothing unread.
      const { chatId, messages = [], unreadForCustomer = 0 } = answer.data;
      setChat({ id: chatId ?? "", messages, unread: unreadForCustomer });
    };
    ask();
    // Asks every 4 seconds while the panel is open and every 20 while it is closed, when only the
    // badge depends on the answer.
    const timer = setInterval(ask, (isOpen ? 4 : 20) * SECOND_MS);
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [orderNumber, digits, isOpen, sentCount]);

  async function send(text: string): Promise<boolean> {
    const messageId = idOf(text);
    const sent = await sendOrderChatMessage(orderNumber, digits, text, messageId);
    if (!sent.ok) {
      setProblem(sent.reason || NOT_SENT);
      return false;
    }
    settle();
    // Stands in for the sent message until the next successful poll. That poll replaces the whole
    // list, so the local copy goes away by itself.
    const own: SupportChatMessage = {
      id: `local-${messageId}`,
      sender: "customer",
      text,
      createdAt: 0,
      read: false,
      senderName: customer.name || CUSTOMER_NAME,
    };
    setChat((current) => ({ ...current, messages: [...current.messages, own] }));
    // Here the answer to the send decides whether staff are notified. Its chat id comes first,
    // because chat.id is empty until a poll has brought one.
    if (sent.data.shouldNotifyAdmin) notifyStaff(sent.data.chatId ?? chat.id, order, text);
    countSent();
    return true;
  }

  return { messages: chat.messages, unread: chat.unread, problem, loading: false, send };
}
