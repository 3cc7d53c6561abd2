/*
 * Renders one conversation as a button across the whole row, with its kind, unread count,
 * customer, age and last message. It keeps no state: the parent supplies the clock and the
 * selection, and a click hands the chat's id back to it.
 */
import { MessageCircleQuestionMark, Package } from "lucide-react";
import type { SupportChat } from "../../../chat/support/support-chat";
import { CountBadge } from "../../../widgets/CountBadge";
import { chatTimeAgo } from "./chat-list";

type ChatRowProps = {
  chat: SupportChat;
  /**
   * Current time in milliseconds. It comes from the parent so that the rows of a list measure ages
   * against the same moment.
   */
  now: number;
  isOpen: boolean;
  onOpen: (chatId: string) => void;
};

export function ChatRow({ chat, now, isOpen, onOpen }: ChatRowProps) {
  const { id, type, customer, orderNumber, unreadForAdmin, lastMessage, lastMessageAt } = chat;
  // Every type other than "order" gets the question icon, which matches how `filterChats`
  // separates the two kinds.
  const isOrder = type === "order";
  const Icon = isOrder ? Package : MessageCircleQuestionMark;
  return (
    <li>
      <button
        type="button"
        aria-current={isOpen}
        onClick={() => onOpen(id)}
        className={`flex w-full gap-3 border-line border-b px-4 py-3 text-left ${isOpen ? "bg-alt" : "hover:bg-[#F9FAFB]"}`}
      >
        <span className="relative mt-0.5 shrink-0 self-start text-console-muted">
          <Icon size={18} role="img" aria-label={isOrder ? "Order" : "General question"} />
          <CountBadge count={unreadForAdmin} />
        </span>
        <span className="min-w-0 grow">
          <span className="flex items-baseline gap-2">
            <b className="truncate font-semibold text-console-heading">
              {customer?.name || "Guest"}
            </b>
            <span className="ml-auto shrink-0 text-console-muted text-xs">
              {chatTimeAgo(lastMessageAt, now)}
            </span>
          </span>
          {orderNumber && (
            <span className="block truncate text-console-muted text-xs">{orderNumber}</span>
          )}
          <span className="block truncate text-console-muted">
            {lastMessage || "No messages yet"}
          </span>
        </span>
      </button>
    </li>
  );
}
