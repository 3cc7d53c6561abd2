/*
 * Shows one support ticket: its messages, a reply form, the customer and the status. Messages come
 * from `useTicketMessages` and are also handed to the reply form, which needs them to tell whether
 * an earlier attempt got through. Replying and changing the status follow the same course: call
 * the server, show a problem if it refuses, and write to the activity log once it has worked. Each
 * has its own busy state and problem, so one doesn't block the other.
 */
import { useState } from "react";
import { linkifyText } from "../../../chat/linkify";
import { sendTicketReply, setTicketStatus } from "../../../chat/support/change-ticket";
import { useTicketMessages } from "../../../chat/support/live-tickets";
import {
  type SupportTicket,
  TICKET_STATUS_LABELS,
  TICKET_STATUSES,
  type TicketMessage,
  type TicketStatus,
  ticketStatusLabel,
} from "../../../chat/support/support-ticket";
import { useBusy } from "../../../lib/hooks";
import { DONE } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { formatAmericanTime } from "../../../lib/time-text";
import { logAdminActivity } from "../../../staff/activity";
import { useAdminContext } from "../../../staff/context";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { Select } from "../../../widgets/Select";
import { TextArea } from "../../../widgets/TextArea";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { useUnsent } from "../unsent";

/**
 * Stands in where a staff name is missing, both when a reply is sent and when a stored one is
 * shown.
 */
const TEAM = "Zemora Support";

export function SupportTicketDetail({ ticket }: { ticket: SupportTicket }) {
  const { customerName, customerEmail, orderNumber } = ticket;
  const messages = useTicketMessages(ticket.id);
  return (
    <div className="grid grid-cols-1 gap-4 md:grid-cols-[1fr_14rem]">
      <section aria-label="Thread" className="grid grid-cols-1 content-start gap-3">
        <h3 className="font-body font-bold text-console-heading text-sm">Thread</h3>
        <WhenLoaded
          of={messages}
          empty={<p className="py-6 text-center text-console-muted">No messages.</p>}
        >
          {/* Reversed, so that it opens at the latest message. */}
          <div className="flex max-h-96 flex-col-reverse overflow-y-auto">
            <ol className="flex flex-col gap-3">
              {messages.rows.map((message) => (
                <Said key={message.id} message={message} customerName={customerName} />
              ))}
            </ol>
          </div>
        </WhenLoaded>
        <ReplyForm ticket={ticket} messages={messages.rows} />
      </section>
      <section aria-label="Customer" className="grid grid-cols-1 content-start gap-3">
        <div className="wrap-anywhere">
          <h3 className="font-body font-bold text-console-heading text-sm">Customer</h3>
          <p>{customerName}</p>
          <p className="text-console-muted">{customerEmail}</p>
          {orderNumber && <p>Order: {orderNumber}</p>}
        </div>
        <StatusChoice ticket={ticket} />
      </section>
    </div>
  );
}

type SaidProps = { message: TicketMessage; customerName: string };

/**
 * The team's messages are on the right and everything else on the left, under the customer's name.
 * Line breaks in the text are kept.
 */
function Said({ message: { from, text, sentAt, adminName }, customerName }: SaidProps) {
  const isTeam = from === "admin";
  return (
    <li className={`grid max-w-[85%] gap-1 ${isTeam ? "self-end text-right" : "self-start"}`}>
      <p
        className={`wrap-anywhere whitespace-pre-wrap rounded-card px-3 py-2 text-left ${isTeam ? "bg-console text-white" : "border border-line bg-white"}`}
      >
        {linkifyText(text)}
      </p>
      <p className="text-console-muted text-xs">
        {isTeam ? adminName || TEAM : customerName} · {formatAmericanTime(sentAt)}
      </p>
    </li>
  );
}

type ReplyFormProps = { ticket: SupportTicket; messages: readonly TicketMessage[] };

function ReplyForm({ ticket: { id, customerName }, messages }: ReplyFormProps) {
  const { user } = useAdminContext();
  // Kept under the ticket's id, so an unsent reply stays with its ticket when another one is
  // opened.
  const { unsent, write, forget } = useUnsent(`ticket ${id}`);
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  const reply = () =>
    run(async () => {
      // The button is disabled for a blank text as well; this check also covers a call that gets
      // here without it.
      if (!unsent?.text.trim()) return;
      setProblem("");
      // The id belongs to the unsent text and not to the attempt. Trying again sends the same id,
      // which is what makes the check below possible.
      const { text, id: messageId } = unsent;
      // The message may have been sent although its answer was lost.
      const isThere = messages.some((message) => message.id === messageId);
      const adminName = user?.displayName || user?.email || TEAM;
      // A message that is already in the thread isn't sent twice. It counts as done, so the steps
      // after it still run: the log entry is written and the box is emptied.
      const sent = isThere
        ? DONE
        : await sendTicketReply({ ticketId: id, messageId, text, adminName });
      // Leaves before `forget`, so the text stays in the box for another try.
      if (!sent.ok) return setProblem(sent.reason);
      logAdminActivity({
        action: "ticket.replied",
        entityType: "supportTicket",
        entityId: id,
        summary: `Replied to ticket from ${customerName}`,
      });
      // Comes last, once the reply is known to be there. The box is read-only while busy, so
      // nothing typed in the meantime is dropped.
      forget(messageId);
    });

  return (
    <div className="grid grid-cols-1 gap-2">
      <TextArea
        rows={2}
        aria-label="Reply"
        placeholder="Type a reply…"
        value={unsent?.text ?? ""}
        readOnly={busy}
        onChange={write}
      />
      <Problem text={problem} />
      <BusyButton
        busy={busy}
        busyText="Sending…"
        disabled={!unsent?.text.trim()}
        onClick={reply}
        look={BUTTON_PRIMARY_CLASS}
        className="justify-self-start"
      >
        Reply
      </BusyButton>
    </div>
  );
}

/**
 * The list shows the ticket's own status, not the last choice. A change that fails therefore
 * leaves the old status selected, with the reason below it.
 */
function StatusChoice({ ticket: { id, customerName, status } }: { ticket: SupportTicket }) {
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  const choose = (next: TicketStatus) =>
    run(async () => {
      const changed = await setTicketStatus(id, next);
      // Success clears the problem of an earlier attempt.
      setProblem(changed.ok ? "" : changed.reason);
      if (!changed.ok) return;
      // `status` is the value from the render in which staff made the choice, so `before` holds
      // the old status even if the ticket has been updated by now.
      logAdminActivity({
        action: "ticket.status_changed",
        entityType: "supportTicket",
        entityId: id,
        summary: `Ticket from ${customerName} status → ${TICKET_STATUS_LABELS[next]}`,
        before: { status },
        after: { status: next },
      });
    });

  const known = TICKET_STATUSES.map((one) => [one, TICKET_STATUS_LABELS[one]] as const);
  // A status without a label gets an option of its own, shown as a dash. With "lost", for example,
  // the list begins with the dash, followed by the known ones; without it, the selected value
  // would match no option. It disappears once a known status is set.
  const unknown = ticketStatusLabel(status) ? [] : [[status as TicketStatus, "—"] as const];
  return (
    <>
      <Select
        label="Status"
        value={status}
        options={[...unknown, ...known]}
        onChange={choose}
        disabled={busy}
      />
      <Problem text={problem} />
    </>
  );
}
