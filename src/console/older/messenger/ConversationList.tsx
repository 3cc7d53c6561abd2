/*
 * Lists the Messenger conversations, each with a button that opens it and a bell that sets a
 * reminder. The list keeps no state: the parent says which conversation is open and receives the
 * presses. The two buttons sit side by side, since a button may not contain another, and so the
 * bell doesn't open the conversation.
 */
import { Bell } from "lucide-react";
import { toMillis } from "../../../lib/time";
import { formatAmericanTime } from "../../../lib/time-text";
import type { MessengerConversation } from "./ask-messenger";

type ConversationListProps = {
  conversations: readonly MessengerConversation[];
  /**
   * Compared with the id of each row. If it matches none, no row is highlighted.
   */
  openId: string;
  onOpen: (id: string) => void;
  /**
   * Receives the whole conversation, not just its id, because the reminder dialog needs its name
   * as well.
   */
  onRemind: (conversation: MessengerConversation) => void;
};

export const ConversationList = ({
  conversations,
  openId,
  onOpen,
  onRemind,
}: ConversationListProps) => (
  <ul className="overflow-hidden rounded-2xl border border-line bg-white lg:max-h-[calc(100dvh-15rem)] lg:min-h-96 lg:overflow-y-auto">
    {conversations.map((conversation) => {
      // An empty last message shows a dash, while an empty summary takes no line at all.
      const { id, name, lastMessage, summary, lastContactDate } = conversation;
      return (
        <li
          key={id}
          className={`flex border-line border-b last:border-0 ${id === openId ? "bg-alt" : ""}`}
        >
          <button
            type="button"
            aria-current={id === openId}
            onClick={() => onOpen(id)}
            className="min-w-0 grow py-3 pl-4 text-left"
          >
            <b className="block truncate font-semibold text-console-heading">{name}</b>
            <span className="block truncate">{lastMessage || "—"}</span>
            {summary && (
              <span className="wrap-anywhere line-clamp-2 text-console-muted text-xs">
                {summary}
              </span>
            )}
            <span className="block text-console-muted text-xs">
              {formatAmericanTime(toMillis(lastContactDate))}
            </span>
          </button>
          <button
            type="button"
            title="Set Reminder"
            aria-label={`Set Reminder for ${name}`}
            onClick={() => onRemind(conversation)}
            className="flex size-11 shrink-0 items-center justify-center text-console-muted hover:text-console-heading"
          >
            <Bell size={16} aria-hidden="true" />
          </button>
        </li>
      );
    })}
  </ul>
);
