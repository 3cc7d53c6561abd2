/*
 * Puts one conversation together: header, tools, notices, transcript, pending reply and reply box.
 * It loads the messages by thread id and creates one set of thread actions, which it hands to the
 * parts that change something, so that they work on the same state. Tools and the order box appear
 * only for members who can manage; the other parts get that right as a prop. The line about who
 * answers is worked out here from the thread, the settings and the clock.
 */
import { useLayoutEffect, useRef } from "react";
import type { AgentSettings } from "../../../../chat/inbox/agent-settings";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { useThreadMessages } from "../../../../chat/inbox/live-inbox";
import { threadDisplayName } from "../../../../chat/inbox/thread-name";
import { formatDhakaClock } from "../../../../lib/dhaka-dates";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import type { InboxMember } from "../inbox-member";
import { ConversationHeader } from "./ConversationHeader";
import { MessageList } from "./MessageList";
import { OrderFromChatBox } from "./OrderFromChatBox";
import { PendingReplyApproval } from "./PendingReplyApproval";
import { ReplyBox } from "./ReplyBox";
import { ThreadNotices } from "./ThreadNotices";
import { ThreadTools } from "./ThreadTools";
import { useThreadActions } from "./use-thread-actions";

/** Says who answers this conversation at the moment. */
function assistantLine(
  { channel, aiOff, humanUntil }: Pick<InboxThread, "channel" | "aiOff" | "humanUntil">,
  { paused, channels }: Pick<AgentSettings, "paused" | "channels">,
  now: number,
): string {
  // The checks run from the widest reason to the narrowest effect, and the first match wins. A
  // pause for all chats hides everything else, then come the switch of this chat and the mode of
  // its channel. Example: in "draft" mode with humanUntil at 14:30, the line says quiet until
  // 14:30 at 14:10, and speaks of drafts from 14:30 on.
  const mode = channels[channel];
  if (paused) return "AI paused for all chats";
  if (aiOff) return "AI is off for this chat";
  if (mode === "n8n") return "Old Messenger bot answers this channel";
  if (mode === "off") return "AI is off for this channel";
  if (humanUntil > now) return `AI quiet until ${formatDhakaClock(humanUntil)} (a person replied)`;
  return mode === "draft" ? "AI writes drafts — you send" : "AI replies by itself";
}

type ConversationPaneProps = {
  /** Use the thread's id as `key`: every conversation needs its own state. */
  thread: InboxThread;
  /**
   * Has to move on while the pane is open, or the quiet period would never appear to end.
   */
  now: number;
  member: InboxMember;
  /** Null until they have loaded. */
  settings: AgentSettings | null;
  onClose: () => void;
  onShowCustomer: () => void;
};

/** A conversation with its messages, details and actions. */
export function ConversationPane({
  thread,
  now,
  member,
  settings,
  onClose,
  onShowCustomer,
}: ConversationPaneProps) {
  const { canManage } = member;
  // Both hooks get the thread's id, and the reply box and other parts may hold input of their own,
  // so the pane is mounted anew for each conversation.
  const messages = useThreadMessages(thread.id);
  const actions = useThreadActions(thread.id);
  const transcript = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls when the content changes.
  useLayoutEffect(() => {
    // In a reversed column, scroll position 0 is the bottom, where the latest message is. The
    // effect depends on the id of the last row: a new message at the end scrolls down, while a
    // change to earlier rows leaves the reader in place. A layout effect does this before the
    // browser paints, so no jump is seen.
    transcript.current?.scrollTo({ top: 0 });
  }, [messages.rows.at(-1)?.id]);

  // The scrolling box has a single child, so reversing its direction moves the starting edge
  // without turning the messages around. Until the settings have loaded, the assistant line is
  // empty rather than wrong.
  return (
    <section
      aria-label={threadDisplayName(thread)}
      className="flex min-h-0 min-w-0 grow flex-col bg-white"
    >
      <ConversationHeader
        thread={thread}
        now={now}
        canManage={canManage}
        actions={actions}
        assistant={settings ? assistantLine(thread, settings, now) : ""}
        onClose={onClose}
        onShowCustomer={onShowCustomer}
      />
      {canManage && <ThreadTools thread={thread} member={member} actions={actions} />}
      <ThreadNotices thread={thread} canManage={canManage} actions={actions} />
      {/* Reversed, so that the latest message stays visible when something appears below. */}
      <div
        ref={transcript}
        className="relative flex min-h-0 grow basis-0 flex-col-reverse overflow-y-auto overscroll-contain bg-alt"
      >
        <div className="grid grid-cols-1 gap-3 p-3">
          <div role="log" aria-label="Messages">
            <WhenLoaded
              of={messages}
              skeleton={<p className="py-8 text-center text-console-muted">Loading messages…</p>}
              failure="Could not load the messages."
              empty={<p className="py-8 text-center text-console-muted">No messages yet.</p>}
            >
              <MessageList messages={messages.rows} />
            </WhenLoaded>
          </div>
          {canManage && <OrderFromChatBox thread={thread} actions={actions} />}
          <PendingReplyApproval thread={thread} canManage={canManage} actions={actions} />
        </div>
      </div>
      <ReplyBox thread={thread} now={now} canManage={canManage} actions={actions} />
    </section>
  );
}
