/*
 * Shows one conversation to staff, with the customer's contact details, the messages and a field
 * for the answer. `ChatThread` calls `send` with the text and learns from its boolean whether the
 * message went out, while a failure is explained below the thread. Unread messages are marked as
 * read as a side effect of having the chat open.
 */
import { ArrowLeft } from "lucide-react";
import { useEffect, useState } from "react";
import { ChatThread } from "../../../chat/support/ChatThread";
import { markChatRead, sendChatMessage, useChatMessages } from "../../../chat/support/chat-service";
import type { SupportChat } from "../../../chat/support/support-chat";
import { useMessageId } from "../../../chat/use-message-id";
import { attempt } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { Problem } from "../../../widgets/FormError";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { useUnsentText } from "../unsent";

const NOT_SENT = {
  tag: "[chats] an answer could not be sent:",
  fallback: "Could not send the message. Check your connection and try again.",
};

/** `chat` must not change while the component is mounted. */
export function OpenChat({ chat, onClose }: { chat: SupportChat; onClose: () => void }) {
  const { id, orderNumber, customer, unreadForAdmin } = chat;
  const messages = useChatMessages(id);
  // The draft lives in the shared store of unsent texts, not in this component, so it survives
  // closing the chat or switching to another.
  const typed = useUnsentText(`chat ${id}`);
  const [sending, setSending] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  const { idOf, settle } = useMessageId();

  // Runs again when the count changes, so a message that arrives while the chat is open is marked
  // too. Stopping at 0 avoids a needless write once the count is cleared. A failure is only
  // logged, as it doesn't keep staff from answering.
  useEffect(() => {
    if (unreadForAdmin === 0) return;
    markChatRead(id, "admin").catch((error) => console.error("[chats] markChatRead:", error));
  }, [id, unreadForAdmin]);

  async function send(text: string): Promise<boolean> {
    setSending(true);
    setProblem("");
    // A failure comes back as a result with `ok` false, so the next line frees the form in either
    // case.
    const sent = await attempt(
      () => sendChatMessage(id, "admin", "Zemora", text, idOf(text)),
      NOT_SENT,
    );
    setSending(false);
    if (!sent.ok) {
      setProblem(sent.reason);
      return false;
    }
    // Reached only after success. A retry after a failure asks `idOf` for the same text with no
    // `settle` in between.
    settle();
    return true;
  }

  const about = orderNumber ? `Order ${orderNumber}` : "General";
  // Drops a missing phone or email, so a single contact stands without a separator.
  const reach = [customer?.phone, customer?.email].filter(Boolean).join(" · ");
  return (
    <section aria-label="Open chat" className="flex min-w-0 grow flex-col">
      <header className="flex items-center gap-2 border-line border-b px-4 py-2">
        <button
          type="button"
          aria-label="All chats"
          onClick={onClose}
          className="-ml-3 flex size-11 shrink-0 items-center justify-center lg:hidden"
        >
          <ArrowLeft size={20} aria-hidden="true" />
        </button>
        <div className="wrap-anywhere min-w-0">
          <h2 className="text-base text-console-heading">{customer?.name || "Guest"}</h2>
          <p className="text-console-muted text-xs">
            {reach} · {about}
          </p>
        </div>
      </header>
      <div className="min-h-0 grow">
        <WhenLoaded of={messages}>
          <ChatThread
            messages={messages.rows}
            onSend={send}
            sending={sending}
            viewerIsAdmin
            typed={typed}
          />
        </WhenLoaded>
      </div>
      <Problem text={problem} className="border-line border-t px-4 py-2" />
    </section>
  );
}
