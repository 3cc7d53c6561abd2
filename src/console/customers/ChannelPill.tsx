import { CHANNEL_META, type InboxChannel } from "../../chat/inbox/channels";
import { ownValue } from "../../lib/records";
import { Pill } from "../../staff/kit/Pill";
import { GREY } from "../../staff/kit/pill-colors";
import { ChannelChip } from "./thread-badges/ChannelMark";

/** Channel of a conversation. Also accepts the names that older records use. */
export const ChannelPill = ({ channel }: { channel: string }) =>
  ownValue(CHANNEL_META, channel) ? (
    <ChannelChip channel={channel as InboxChannel} />
  ) : (
    <Pill label={channel || "Chat"} {...GREY} />
  );
