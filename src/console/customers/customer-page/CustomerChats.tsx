/*
 * Lists the customer's chats, each linking to its conversation in the inbox, or says how to link
 * one if there are none.
 */
import { consolePaths, withQuery } from "../../../base/paths";
import { formatDateTime } from "../../../lib/time-text";
import type { Customer360 } from "../../../staff/customer-record";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREY } from "../../../staff/kit/pill-colors";
import { ChannelPill } from "../ChannelPill";
import { RecordList } from "../RecordList";
import { RecordRow } from "../RecordRow";

/**
 * The rest in "state" holds the flags that become pills. Unread is compared with 0 because React
 * would print a bare 0. An open chat gets no status pill, and any other status is shown as it is
 * stored.
 */
export const CustomerChats = ({ chats }: { chats: NonNullable<Customer360["chats"]> }) => (
  <RecordList
    title={`Chats (${chats.length})`}
    empty={
      chats.length === 0 &&
      "No chat linked to this phone or account yet. Link one from the inbox (Customer → phone)."
    }
  >
    {chats.map(({ id, channel, name, lastMessage, lastMessageAtMs, ...state }) => (
      <RecordRow
        key={id}
        to={withQuery(consolePaths.inbox, { t: id })}
        title={
          <span className="flex flex-wrap items-center gap-1.5">
            <ChannelPill channel={channel} />
            {name || "Customer"}
          </span>
        }
        facts={[formatDateTime(lastMessageAtMs), lastMessage || "—"]}
      >
        {state.unread > 0 && <Pill label={`${state.unread} unread`} {...BLUE} />}
        {state.attention && <Pill label="Needs you" {...AMBER} />}
        {state.optOut && <Pill label="Said STOP" {...GREY} />}
        {state.status !== "open" && <Pill label={state.status} {...GREY} />}
      </RecordRow>
    ))}
  </RecordList>
);
