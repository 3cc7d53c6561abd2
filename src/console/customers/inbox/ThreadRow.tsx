/*
 * Renders one conversation of the inbox list as a single button: avatar, name, time, last message,
 * unread count and a line of marks. The row keeps no state; the list tells it whether it is open
 * and whether Tab reaches it. Its button carries the thread's id as name, which the list uses to
 * give the focus back after a conversation closes.
 */
import { memo } from "react";
import { type InboxThread, needsAttention } from "../../../chat/inbox/inbox-thread";
import { threadDisplayName } from "../../../chat/inbox/thread-name";
import { formatDateTime } from "../../../lib/time-text";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREEN, GREY, RED } from "../../../staff/kit/pill-colors";
import { MoneyChips } from "../thread-badges/MoneyChips";
import { ThreadAvatar } from "../thread-badges/ThreadAvatar";

/**
 * Prefixes for the preview text. A sender without an entry here reads "AI: ". The prefix appears
 * only if something was sent and it isn't older than the last incoming message: sent at 200 and
 * received at 200 still counts as ours, sent at 100 and received at 200 gives no prefix.
 */
const SPEAKERS: Record<string, string> = { staff: "You: ", bot: "Bot: ", system: "Auto: " };

/** Who sent the last message, unless it was the customer. */
const speakerOf = ({ lastOutboundAt, lastInboundAt, lastOutboundBy }: InboxThread): string =>
  lastOutboundAt > 0 && lastOutboundAt >= lastInboundAt ? (SPEAKERS[lastOutboundBy] ?? "AI: ") : "";

/**
 * The memo compares these props one by one, by identity. The time comes as finished text rather
 * than as the current clock value, so a tick of the clock redraws only the rows whose text
 * differs.
 */
type ThreadRowProps = {
  thread: InboxThread;
  /** Time since the last message. */
  time: string;
  isOpen: boolean;
  /** True for the row that the Tab key reaches. */
  isTabStop: boolean;
  /**
   * Must keep its identity between renders of the parent; a new function each time would redraw
   * every row.
   */
  onOpen: (threadId: string) => void;
};

/** Memoized: renders again only when its own conversation changes. */
export const ThreadRow = memo(function ThreadRow({
  thread,
  time,
  isOpen,
  isTabStop,
  onOpen,
}: ThreadRowProps) {
  const { id, unread, lastMessage } = thread;
  const isUnread = unread > 0;
  return (
    <button
      type="button"
      name={id}
      aria-current={isOpen ? "true" : undefined}
      tabIndex={isTabStop ? 0 : -1}
      onClick={() => onOpen(id)}
      className="-outline-offset-2 flex w-full gap-3 px-3 py-2.5 text-left hover:bg-alt aria-[current]:bg-[#E3F1EE]"
    >
      <ThreadAvatar thread={thread} />
      <span className="min-w-0 grow">
        <span className="flex items-baseline justify-between gap-2">
          <span
            className={`truncate text-console-heading ${isUnread ? "font-bold" : "font-medium"}`}
          >
            {threadDisplayName(thread)}
          </span>
          <span
            className={`shrink-0 text-xs tabular-nums ${isUnread ? "font-semibold text-info" : "text-console-muted"}`}
          >
            {time}
          </span>
        </span>
        <span className="flex items-center justify-between gap-2">
          <span className={`truncate ${isUnread ? "text-console-heading" : "text-console-muted"}`}>
            {speakerOf(thread)}
            {lastMessage || "—"}
          </span>
          {isUnread && (
            <span className="min-w-5 shrink-0 rounded-full bg-focus px-1.5 text-center font-bold text-[11px] text-white leading-5 tabular-nums">
              {unread}
              <span className="sr-only"> unread</span>
            </span>
          )}
        </span>
        <ThreadMarks thread={thread} />
      </span>
    </button>
  );
});

/** Reason for attention, assigned member, and open balance. */
function ThreadMarks({ thread }: { thread: InboxThread }) {
  // Several marks can appear together, but the two status pills exclude each other. A pending
  // reply decides the colour and text of the attention pill, not whether it shows. Only the first
  // three labels are drawn, to keep the row short. A snooze without an end time reads just
  // "Snoozed". With no marks at all, the empty wrapper is hidden, so its top margin takes no
  // space.
  const { pending, money, labels, status, snoozeUntil, assignedTo, assignedName } = thread;
  return (
    <span className="mt-1 flex flex-wrap items-center gap-1 empty:hidden">
      {needsAttention(thread) && (
        <Pill
          {...(pending ? AMBER : RED)}
          label={pending ? "Reply to approve" : "Needs a person"}
        />
      )}
      <MoneyChips money={money} />
      {labels.slice(0, 3).map((label) => (
        <Pill key={label} label={label} {...GREY} />
      ))}
      {status === "snoozed" && (
        <Pill
          label={snoozeUntil ? `Snoozed · ${formatDateTime(snoozeUntil)}` : "Snoozed"}
          {...BLUE}
        />
      )}
      {status === "resolved" && <Pill label="Done" {...GREEN} />}
      {assignedTo && assignedName && (
        <span className="text-console-muted text-xs">{assignedName}</span>
      )}
    </span>
  );
}
