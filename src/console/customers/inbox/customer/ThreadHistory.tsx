/*
 * Shows the events of one conversation as short lines with their time. The rows come from
 * useThreadEvents, each type is turned into words through the label table, and the name of a
 * receiver follows after an arrow if there is one.
 */
import type { InboxEventType } from "../../../../chat/inbox/inbox-message";
import { useThreadEvents } from "../../../../chat/inbox/live-inbox";
import { ownValue } from "../../../../lib/records";
import { formatDateTime } from "../../../../lib/time-text";
import { PanelSection } from "./PanelSection";

/**
 * Typed as a full Record, so an event type added to the union doesn't compile without a label
 * here. A type in the data that has no label is shown by its raw name.
 */
const INBOX_EVENT_LABELS: Record<InboxEventType, string> = {
  assigned: "Assigned",
  taken_over: "Team took over",
  resumed: "AI back on",
  ai_off: "AI turned off",
  ai_on: "AI turned on",
  resolved: "Resolved",
  reopened: "Reopened",
  snoozed: "Snoozed",
  unsnoozed: "Snooze ended",
  ticket_opened: "Support ticket opened",
  approved: "AI reply approved",
  discarded: "AI reply discarded",
  linked_phone: "Phone linked",
  opted_out: "Customer opted out of follow-ups",
};

/**
 * Rows are cut after the first eight, in the order in which the hook returns them.
 */
const MOST_SHOWN = 8;

/** Recent events in the conversation. Renders nothing without any. */
export function ThreadHistory({ threadId }: { threadId: string }) {
  const { rows } = useThreadEvents(threadId);
  if (rows.length === 0) return null;
  return (
    <PanelSection title="History">
      <ul className="grid grid-cols-1 gap-1 text-xs">
        {rows.slice(0, MOST_SHOWN).map(({ id, type, toName, at }) => (
          <li key={id}>
            {ownValue<string>(INBOX_EVENT_LABELS, type) ?? type}
            {toName && ` → ${toName}`}
            <span className="text-console-muted"> · {formatDateTime(at)}</span>
          </li>
        ))}
      </ul>
    </PanelSection>
  );
}
