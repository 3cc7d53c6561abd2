import { CHANNEL_META, type InboxChannel } from "../../chat/inbox/channels";
import { ChannelChip } from "../../chat/inbox/marks/ChannelMark";
import { ownValue } from "../../lib/records";
import { Pill } from "../../staff/kit/Pill";
import { GREY } from "../../staff/kit/pill-colors";

/** Where a conversation is held, as a record names it that may be older than the inbox. */
export const ChannelPill = ({ channel }: { channel: string }) =>
  ownValue(CHANNEL_META, channel) ? (
    <ChannelChip channel={channel as InboxChannel} />
  ) : (
    <Pill label={channel || "Chat"} {...GREY} />
  );
