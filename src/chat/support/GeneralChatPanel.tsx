/*
 * Joins the chat's state to the thread on screen and tells the parent what happens in it.
 * Messages, typing and errors come from `useGeneralChat` and go down to `ChatThread`, while
 * effects pass changes on to the optional callbacks. A text takes the opposite way, from the
 * thread through `send`, whose result decides whether the parent hears of it.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { useLang } from "../../base/lang";
import { Problem } from "../../widgets/FormError";
import { ChatThread } from "./ChatThread";
import { useGeneralChat } from "./use-general-chat";

const ASSISTANT_INTRO = {
  en: `Hi! I’m Zemu, Zemora’s AI assistant 👋
Ask me about prices, orders or delivery — or paste a Japanese product link and I’ll tell you the price in Taka.
আপনি বাংলায়ও লিখতে পারেন।`,
  bn: `হাই! আমি Zemu, Zemora-র AI সহকারী 👋
দাম, অর্ডার বা ডেলিভারি নিয়ে জিজ্ঞেস করুন — অথবা জাপানি পণ্যের লিংক দিন, টাকায় দাম বলে দেব।`,
};

const ASSISTANT_SUGGESTIONS = [
  { en: "Track my order", bn: "আমার অর্ডার কোথায়?" },
  { en: "Price for a Japanese link", bn: "জাপানি লিংকের দাম" },
  { en: "How does Zem Proxy work?", bn: "Zem Proxy কীভাবে কাজ করে?" },
  { en: "Talk to a person", bn: "প্রতিনিধির সাথে কথা বলব" },
];

type GeneralChatPanelProps = {
  /** True while the chat is visible. */
  active?: boolean;
  /**
   * Also called with the current number when the panel mounts, not only after a change.
   */
  onUnreadChange?: (count: number) => void;
  onTypingChange?: (typing: boolean) => void;
  /** Called after a message was sent. */
  onSent?: () => void;
  /** Called once for each new message from the other side. */
  onReply?: (text: string) => void;
};

/** The visitor's chat with the assistant and the team. */
export function GeneralChatPanel({
  active = false,
  onUnreadChange,
  onTypingChange,
  onSent,
  onReply,
}: GeneralChatPanelProps) {
  const { t, say } = useLang();
  const { messages, sending, unread, typing, error, send } = useGeneralChat(active);

  // Effect events call the parent's latest callback without being a dependency, so a new function
  // on each render doesn't repeat a report.
  const reportUnread = useEffectEvent((count: number) => onUnreadChange?.(count));
  const reportTyping = useEffectEvent((isTyping: boolean) => onTypingChange?.(isTyping));
  const reportReply = useEffectEvent((text: string) => onReply?.(text));

  useEffect(() => {
    reportUnread(unread);
  }, [unread]);
  useEffect(() => {
    reportTyping(typing);
  }, [typing]);

  /** The id of the latest reply: null without one, undefined before the first message. */
  const seenReply = useRef<string | null>(undefined);
  // For example, an empty list leaves undefined, a list with only the customer's message gives
  // null, and a reply "r1" after that differs from null and is reported. If the first list already
  // contains "r1", it is only remembered, so a reload announces nothing.
  useEffect(() => {
    const reply = messages.findLast(({ sender }) => sender !== "customer");
    const isNew = seenReply.current !== undefined && reply && reply.id !== seenReply.current;
    if (isNew && reply.text) reportReply(reply.text);
    // An emptied chat goes back to undefined, so the history of the next chat isn't announced
    // either.
    seenReply.current = messages.length === 0 ? undefined : (reply?.id ?? null);
  }, [messages]);

  return (
    <div className="flex h-full min-h-0 flex-col">
      <Problem text={error} className="shrink-0 bg-live/10 px-4 py-2" />
      <div className="min-h-0 flex-1">
        <ChatThread
          messages={messages}
          onSend={async (text) => {
            // The thread gets the result too, so it can tell a sent text from a failed one.
            const wasSent = await send(text);
            if (wasSent) onSent?.();
            return wasSent;
          }}
          sending={sending}
          compact
          typing={typing}
          intro={messages.length === 0 ? say(ASSISTANT_INTRO) : undefined}
          suggestions={ASSISTANT_SUGGESTIONS.map(say)}
          replyNote={false}
          otherName="Zemu"
          placeholder={t("Message Zemu", "Zemu-কে লিখুন")}
        />
      </div>
    </div>
  );
}
