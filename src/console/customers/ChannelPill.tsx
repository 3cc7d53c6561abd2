import { CHANNEL_META } from "../../chat/inbox/channels";
import { ownValue } from "../../lib/records";
import { Pill } from "../../staff/kit/Pill";
import { GREY } from "../../staff/kit/pill-colors";

/** Where a conversation is held. */
export function ChannelPill({ channel }: { channel: string }) {
  const known = ownValue(CHANNEL_META, channel);
  return known ? (
    <Pill label={known.label} bg={known.tint} color={known.color} />
  ) : (
    <Pill label={channel || "Chat"} {...GREY} />
  );
}
