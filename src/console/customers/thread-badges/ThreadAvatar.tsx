/*
 * Shows a customer as a round picture, falling back to initials and then to a plain person icon,
 * with the channel's icon over the lower right corner. A picture that fails to load is remembered
 * in state, which renders the fallback in its place. The outer span is one image to screen
 * readers, so its label has to name both customer and channel.
 */
import { User } from "lucide-react";
import { useState } from "react";
import { CHANNEL_META } from "../../../chat/inbox/channels";
import type { InboxThread } from "../../../chat/inbox/inbox-thread";
import { threadDisplayName, threadInitials } from "../../../chat/inbox/thread-name";
import { resolveHttpUrl } from "../../../lib/links";
import { ChannelMark } from "./ChannelMark";

/** The customer's picture or initials, with an icon of the channel. */
export function ThreadAvatar({ thread, size = 40 }: { thread: InboxThread; size?: number }) {
  const { channel, avatar, name, orderDraft } = thread;
  // Picture addresses from the channels expire after some days.
  const [missing, setMissing] = useState("");
  // Compares with the address that failed instead of keeping a flag, so a renewed address for the
  // same thread is tried again.
  const picture = avatar !== missing && resolveHttpUrl(avatar, location.origin);
  return (
    <span
      role="img"
      aria-label={`${threadDisplayName(thread)} on ${CHANNEL_META[channel].label}`}
      className="relative inline-flex shrink-0 items-center justify-center rounded-full bg-[#E5E7EB] font-bold text-console-text"
      style={{ width: size, height: size, fontSize: Math.round(0.36 * size) }}
    >
      {picture ? (
        <img
          src={picture}
          alt=""
          loading="lazy"
          onError={() => setMissing(avatar ?? "")}
          className="size-full rounded-full object-cover"
        />
      ) : (
        threadInitials(name || orderDraft?.name || "") || (
          <User size={size / 2} aria-hidden="true" className="text-console-muted" />
        )
      )}
      <span className="absolute -right-0.5 -bottom-0.5 flex rounded-full ring-2 ring-white">
        <ChannelMark channel={channel} size={Math.max(15, Math.round(0.42 * size))} />
      </span>
    </span>
  );
}
