import { useEffect, useEffectEvent, useReducer, useState } from "react";
import { asNumber } from "../../lib/records";
import { attempt } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { SECOND_MS } from "../../lib/time";
import { useAuthUser } from "../../platform/session";
import { useMessageId } from "../use-message-id";
import { markChatRead, subscribeChat, subscribeChatMessages } from "./chat-service";
import { fetchGuestChat } from "./guest-chat";
import { sendAsCustomer, sendAsGuest } from "./send-general";
import { followStoredChat, readStoredChat, type StoredChat, storeChat } from "./stored-chat";
import { CHAT_UNKNOWN, type SupportChatMessage } from "./support-chat";

const NO_CHAT: StoredChat = { id: null, token: null };

const NOTHING = {
  messages: [] as SupportChatMessage[],
  unread: 0,
  typingUntil: 0,
  lastAdminEmailAt: null as number | null,
  /** The message that is being sent. */
  outgoing: null as SupportChatMessage | null,
  /** The error shown to the visitor. */
  error: "" as Sentence,
};

type Conversation = typeof NOTHING;

const NOT_SENT = {
  tag: "[chat] a message could not be sent:",
  fallback: {
    en: "Could not send the message. Check your connection and try again.",
    bn: "মেসেজ পাঠানো যায়নি। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।",
  },
};

const withLocal = (messages: SupportChatMessage[], local: SupportChatMessage) =>
  messages.some(({ id }) => local.id === `local-${id}`) ? messages : [...messages, local];

/**
 * The visitor's general chat. For a signed-in customer it reads the database live. For a guest it
 * polls the worker; after sign-in, the chat moves to the customer's account. `active` is true
 * while the chat is visible.
 */
export function useGeneralChat(active: boolean) {
  const { user, loading } = useAuthUser();
  const uid = user?.uid ?? null;
  const [chat, setChat] = useState(readStoredChat);
  const [conversation, setConversation] = useState({ ...NOTHING, uid });
  const [sentCount, countSent] = useReducer((count: number) => count + 1, 0);
  const { idOf, settle } = useMessageId();

  // The next user of the device must not see the previous user's messages.
  if (conversation.uid !== uid) setConversation({ ...NOTHING, uid });

  const change = (next: (current: Conversation) => Partial<Conversation>) =>
    setConversation((current) =>
      current.uid === uid ? { ...current, ...next(current) } : current,
    );

  const receive = useEffectEvent((news: Partial<Conversation>) => change(() => news));
  const keep = (next: StoredChat) => {
    storeChat(next);
    setChat(next);
  };
  const forget = useEffectEvent(() => {
    keep(NO_CHAT);
    change(({ outgoing, error }) => ({ ...NOTHING, outgoing, error }));
  });

  useEffect(() => followStoredChat(setChat), []);

  useEffect(() => {
    if (!uid || !chat.id || chat.token) return;
    const stopChat = subscribeChat(chat.id, (news) => {
      if (!news) return forget();
      const { unreadForCustomer: unread, lastAdminEmailAt, agentTypingUntil } = news;
      receive({ unread, lastAdminEmailAt, typingUntil: asNumber(agentTypingUntil) });
    });
    const stopMessages = subscribeChatMessages(chat.id, (messages) => receive({ messages }));
    return () => {
      stopChat();
      stopMessages();
    };
  }, [uid, chat]);

  const { unread } = conversation;
  useEffect(() => {
    if (!uid || !active || !chat.id || chat.token || unread === 0) return;
    markChatRead(chat.id, "customer").catch((error) =>
      console.error("[chat] markChatRead failed:", error),
    );
  }, [uid, active, chat, unread]);

  const receiveGuestChat = useEffectEvent((answer: Awaited<ReturnType<typeof fetchGuestChat>>) => {
    // The answer may or may not include the message that is being sent.
    if (conversation.outgoing) return;
    if (answer.ok) {
      const { messages = [], unreadForCustomer = 0, agentTypingUntil } = answer.data;
      const typingUntil = asNumber(agentTypingUntil);
      change(() => ({ messages, unread: unreadForCustomer, typingUntil, error: "" }));
      if (uid) keep({ id: chat.id, token: null });
    } else if (answer.code === CHAT_UNKNOWN) {
      forget();
    } else {
      change(() => ({ error: answer.reason }));
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: after a message went out it asks at once.
  useEffect(() => {
    const { id, token } = chat;
    if (!id || !token) return;
    let current = true;
    let asked = 0;
    let latest = 0;
    const ask = async () => {
      const count = ++asked;
      const answer = await fetchGuestChat(id, token, { markRead: active, signedIn: uid !== null });
      // On a slow connection, an older answer may come after a newer one.
      if (!current || count < latest) return;
      latest = count;
      receiveGuestChat(answer);
    };
    ask();
    const timer = setInterval(ask, (active ? 4 : 20) * SECOND_MS);
    return () => {
      current = false;
      clearInterval(timer);
    };
  }, [uid, chat, active, sentCount]);

  /** Returns true when the text was sent. */
  async function send(text: string): Promise<boolean> {
    if (loading || conversation.outgoing) return false;
    const messageId = idOf(text);
    const outgoing: SupportChatMessage = {
      id: `local-${messageId}`,
      sender: "customer",
      senderName: user?.displayName || "You",
      text,
      createdAt: Date.now(),
      read: false,
    };
    change(() => ({ outgoing, error: "" }));
    const message = { messageId, text, chat, onStart: setChat };
    const sent = await attempt(
      () =>
        // A token means that the chat hasn't moved to the account yet.
        user && !chat.token
          ? sendAsCustomer(user, conversation.lastAdminEmailAt, message)
          : sendAsGuest(message),
      NOT_SENT,
    );
    if (!sent.ok) {
      change(() => ({ outgoing: null, error: sent.reason }));
      return false;
    }
    settle();
    change(({ messages }) => ({ messages: withLocal(messages, outgoing), outgoing: null }));
    countSent();
    return true;
  }

  const { messages, outgoing, typingUntil, error } = conversation;
  return {
    messages: outgoing ? withLocal(messages, outgoing) : messages,
    /** Also true until the signed-in user is known. */
    sending: loading || outgoing !== null,
    unread,
    typing: useIsBefore(typingUntil),
    error,
    send,
  };
}

/** Returns true until the given time, then renders again. */
function useIsBefore(moment: number): boolean {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const left = moment - Date.now();
    if (left <= 0) return;
    const timer = setTimeout(drawAgain, Math.min(left + 50, 30 * SECOND_MS));
    return () => clearTimeout(timer);
  }, [moment]);
  return Date.now() < moment;
}
