/*
 * Renders two neighbouring sections of the customer panel: the channels on which the customer
 * talks to the shop, and the labels of the open conversation. The open thread is listed first as
 * plain text, drawn from its own data, so the section has content even when the customer record
 * brings no chats. The remaining chats become links that open them in the inbox.
 */
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../../base/paths";
import { CHANNEL_META, type InboxChannel } from "../../../../chat/inbox/channels";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { ownValue } from "../../../../lib/records";
import { timeAgo } from "../../../../lib/time-text";
import type { Customer360 } from "../../../../staff/customer-record";
import { ChannelMark } from "../../thread-badges/ChannelMark";
import { Labels } from "./Labels";
import { PanelSection } from "./PanelSection";

/**
 * The record can come without chats, so the missing case is stripped before the element type is
 * taken.
 */
type Chat = NonNullable<Customer360["chats"]>[number];

type ChannelsAndLabelsProps = {
  thread: InboxThread;
  /** All conversations of the customer, including this one. */
  chats: readonly Chat[];
  /**
   * Time in milliseconds from which the age of each chat is counted.
   */
  now: number;
  canManage: boolean;
};

/**
 * The open thread is also part of chats, so it is filtered out by id; otherwise it would be listed
 * twice. The hint about phone numbers appears only while the thread has neither a phone key nor an
 * account.
 */
export const ChannelsAndLabels = ({ thread, chats, now, canManage }: ChannelsAndLabelsProps) => (
  <>
    <PanelSection title="Where they talk to you">
      <ul className="grid grid-cols-1 gap-1">
        <li className="flex items-center gap-2 py-1">
          <ChannelMark channel={thread.channel} />
          {CHANNEL_META[thread.channel].label}
          <span className="text-console-muted">· this chat</span>
        </li>
        {chats
          .filter(({ id }) => id !== thread.id)
          .map((chat) => (
            <li key={chat.id}>
              <OtherChat chat={chat} now={now} />
            </li>
          ))}
      </ul>
      {!thread.phoneKey && !thread.uid && (
        <p className="text-console-muted text-xs">
          When they type a phone number, chats with the same number and name are joined, so the AI
          knows them everywhere.
        </p>
      )}
    </PanelSection>
    <Labels thread={thread} canManage={canManage} />
  </>
);

function OtherChat({
  chat: { id, channel, name, lastMessageAtMs },
  now,
}: {
  chat: Chat;
  now: number;
}) {
  // A channel that has no entry in CHANNEL_META is shown as Messenger, because reading the label
  // of a missing entry would throw and take the panel down.
  const known: InboxChannel = ownValue(CHANNEL_META, channel)
    ? (channel as InboxChannel)
    : "messenger";
  return (
    <Link
      to={withQuery(consolePaths.inbox, { t: id })}
      className="-mx-1 flex items-center gap-2 rounded-[6px] px-1 py-1 hover:bg-alt pointer-coarse:min-h-11"
    >
      <ChannelMark channel={known} />
      <span className="min-w-0 grow truncate">
        <span className="underline underline-offset-2">{CHANNEL_META[known].label}</span>
        {name && <span className="text-console-muted"> · {name}</span>}
      </span>
      <span className="shrink-0 text-console-muted text-xs">{timeAgo(lastMessageAtMs, now)}</span>
    </Link>
  );
}
