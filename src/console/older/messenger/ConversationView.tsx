/*
 * Shows one conversation as a thread with a reply form, next to a card about the contact.
 * useConversation supplies the messages, the summary and a flag for a summary in progress. A sent
 * reply goes from ReplyForm to the hook's add function, and the thread is drawn from the messages
 * the hook returns. Closing and setting reminders are left to the parent.
 */
import { ArrowLeft } from "lucide-react";
import { toMillis } from "../../../lib/time";
import { formatAmericanTime } from "../../../lib/time-text";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { panelClass } from "../../../staff/kit/panel-class";
import type { MessengerConversation, MessengerMessage } from "./ask-messenger";
import { ReplyForm } from "./ReplyForm";
import { useConversation } from "./use-conversation";

type ConversationViewProps = {
  conversation: MessengerConversation;
  /**
   * Called by the “All conversations” button, which is hidden on large screens because the list
   * stays visible there.
   */
  onClose: () => void;
  onRemind: () => void;
};

export function ConversationView({ conversation, onClose, onRemind }: ConversationViewProps) {
  // These values come from the list's record. The message count is therefore not a count of the
  // loaded messages, and the two can differ.
  const { name, lastContactDate, totalMessages, lang } = conversation;
  const { messages, summary, isSummarizing, add } = useConversation(conversation);
  return (
    <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-[1fr_14rem]">
      <AdminCard className="grid grid-cols-1 gap-3 p-4">
        <Button onClick={onClose} className="justify-self-start lg:hidden">
          <ArrowLeft size={15} aria-hidden="true" />
          All conversations
        </Button>
        <h2 className="font-body font-bold text-console-heading text-sm">
          Thread
          {isSummarizing && (
            <span className="ml-2 font-normal text-console-muted">Summarizing…</span>
          )}
        </h2>
        {summary && <p className={`wrap-anywhere ${panelClass()}`}>{summary}</p>}
        <Messages messages={messages} />
        <ReplyForm conversation={conversation} onSent={add} />
      </AdminCard>
      <AdminCard className="wrap-anywhere grid grid-cols-1 gap-1 p-4 max-xl:order-first">
        <h2 className="font-body font-bold text-console-heading text-sm">Contact</h2>
        <p>{name}</p>
        <p className="text-console-muted">Last: {formatAmericanTime(toMillis(lastContactDate))}</p>
        <p className="text-console-muted">
          {totalMessages} message(s) · {lang.toUpperCase()}
        </p>
        <Button onClick={onRemind} className="mt-2 justify-self-start">
          Set Reminder
        </Button>
      </AdminCard>
    </div>
  );
}

/**
 * Draws the bubbles in the order of the array, with the assistant's on the right and those of
 * other roles on the left.
 */
function Messages({ messages }: { messages: MessengerMessage[] | null }) {
  // Null means the messages are still loading and an empty array means there are none. Both end
  // here, so the code below has at least one message.
  if (!messages?.length) {
    return (
      <p role="status" className="py-10 text-center text-console-muted">
        {messages ? "No messages." : "Loading…"}
      </p>
    );
  }
  // The reversed box has the whole list as its single child, so the scroll position starts at the
  // bottom while the messages still read from top to bottom.
  return (
    // Reversed, so that it opens at the latest message.
    <div className="flex max-h-[28rem] flex-col-reverse overflow-y-auto">
      <ol className="flex flex-col gap-2">
        {messages.map(({ role, text }, at) => (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: messages keep their order.
            key={at}
            className={`wrap-anywhere max-w-[85%] whitespace-pre-wrap rounded-card px-3 py-2 ${
              role === "assistant"
                ? "self-end bg-console text-white"
                : "self-start border border-line bg-white"
            }`}
          >
            {text}
          </li>
        ))}
      </ol>
    </div>
  );
}
