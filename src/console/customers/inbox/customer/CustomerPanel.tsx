/*
 * Puts together the side panel for the customer of one conversation. From the thread it derives
 * two separate keys: one requests the customer record with orders, chats and notes, the other
 * follows the assistant's memory. The sections receive these results and hand their outcomes to
 * one shared report function, whose message appears at the foot of the panel. Saving a team note
 * calls the record's retry, because the notes shown come from that record.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../../base/paths";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { useCustomerMemory } from "../../../../chat/inbox/live-inbox";
import { displayPhoneFromKey } from "../../../../chat/inbox/order-draft-handoff";
import { threadDisplayName } from "../../../../chat/inbox/thread-name";
import { timeAgo } from "../../../../lib/time-text";
import { useRequest } from "../../../../platform/use-request";
import { adminCustomer360 } from "../../../../staff/customer-tools";
import { useDeskMessage } from "../../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../../staff/kit/OutcomeText";
import { MoneyChips } from "../../thread-badges/MoneyChips";
import { ThreadAvatar } from "../../thread-badges/ThreadAvatar";
import { AssistantMemory } from "./AssistantMemory";
import { ChannelsAndLabels } from "./ChannelsAndLabels";
import { Followups } from "./Followups";
import { LinkPhone } from "./LinkPhone";
import { OrdersAndPayments } from "./OrdersAndPayments";
import { TeamNotes } from "./TeamNotes";
import { ThreadHistory } from "./ThreadHistory";

/** Key of the thread's customer for `Customer360`; null if the customer is unknown. */
function threadCustomerKey({
  uid,
  phoneKey,
}: Pick<InboxThread, "uid" | "phoneKey">): string | null {
  // The account goes before the phone number when both are known. Without an account,
  // 8801711000001 becomes phone:8801711000001, and a null phone key is passed through as null.
  if (uid) return uid;
  return phoneKey && `phone:${phoneKey}`;
}

type CustomerPanelProps = {
  /** Use the thread's id as `key`: every conversation needs its own state. */
  thread: InboxThread;
  now: number;
  /**
   * Handed on to the labels alone; the other sections do not depend on it.
   */
  canManage: boolean;
};

/** Details of the conversation's customer, and the actions for them. */
export function CustomerPanel({ thread, now, canManage }: CustomerPanelProps) {
  // One message for the whole panel: a report from any section replaces the one before, and null
  // clears it.
  const [outcome, report] = useDeskMessage();
  const key = threadCustomerKey(thread);
  // Linking another number to a thread without an account changes this key, and with it the
  // orders, chats and notes on display.
  const customer = useRequest(key, adminCustomer360);
  // Uses the thread's own customerKey and not the key above. The two are written differently, for
  // example phone-8801711000001 here and phone:8801711000001 there, so they cannot be swapped.
  const memory = useCustomerMemory(thread.customerKey);
  // While the memory is missing, both defaults are falsy and drop out of the line under the name.
  const { city = "", firstContactAt = 0 } = memory.value ?? {};
  // A first contact of 0 means unknown. It stays 0 through the && and is filtered out, so no age
  // is counted from 1970.
  const facts = [
    displayPhoneFromKey(thread.phoneKey) || "No phone yet",
    city,
    firstContactAt && `first message ${timeAgo(firstContactAt, now)}`,
  ].filter(Boolean);

  return (
    <div className="grid grid-cols-1 gap-5">
      <header className="flex flex-wrap items-center gap-3">
        <ThreadAvatar thread={thread} size={64} />
        <div className="min-w-0 grow basis-32">
          <h2 className="font-body text-base text-console-heading">
            {thread.name || customer.value?.name || threadDisplayName(thread)}
          </h2>
          <p className="text-console-muted text-xs">{facts.join(" · ")}</p>
        </div>
        <span className="flex flex-wrap gap-1 empty:hidden">
          <MoneyChips money={thread.money} full />
        </span>
      </header>
      <LinkPhone
        key={thread.phoneKey}
        threadId={thread.id}
        isLinked={thread.phoneKey !== null}
        report={report}
      />
      {key && (
        <Link
          to={consolePaths.customer(encodeURIComponent(key))}
          className="font-semibold underline underline-offset-2"
        >
          Full customer page →
        </Link>
      )}
      <ChannelsAndLabels
        thread={thread}
        chats={customer.value?.chats ?? []}
        now={now}
        canManage={canManage}
      />
      <OrdersAndPayments
        thread={thread}
        hasKey={key !== null}
        customer={customer}
        report={report}
      />
      <AssistantMemory thread={thread} memory={memory} report={report} />
      {key && customer.value && (
        <TeamNotes
          customerKey={key}
          notes={customer.value.notes}
          onSaved={customer.retry}
          report={report}
        />
      )}
      <Followups threadId={thread.id} report={report} />
      <ThreadHistory threadId={thread.id} />
      {outcome && (
        // Keep the message visible: the pressed button may be far up.
        <div className="sticky bottom-2 rounded-card border border-line bg-white px-3 py-2 shadow-md">
          <OutcomeText outcome={outcome} />
        </div>
      )}
    </div>
  );
}
