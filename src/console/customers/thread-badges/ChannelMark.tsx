/*
 * Draws a chat channel as a round coloured icon, either alone or in a tinted chip with its name.
 * The glyph comes from a table here, while colour, tint and label come from `CHANNEL_META`.
 */
import { Camera, Globe, type LucideIcon, Phone, Zap } from "lucide-react";
import { CHANNEL_META, type InboxChannel } from "../../../chat/inbox/channels";

/**
 * Typed as a full `Record`, so a channel added to `InboxChannel` without a glyph fails to compile.
 */
const GLYPHS: Record<InboxChannel, LucideIcon> = {
  messenger: Zap,
  instagram: Camera,
  whatsapp: Phone,
  web: Globe,
};

/** A small coloured icon. Decorative: always show the channel's name beside it. */
export function ChannelMark({ channel, size = 16 }: { channel: InboxChannel; size?: number }) {
  const Glyph = GLYPHS[channel];
  // The glyph takes 58% of the circle, rounded to whole pixels: 16 gives 9, the chip's 14 gives 8.
  return (
    <span
      aria-hidden="true"
      className="inline-flex shrink-0 items-center justify-center rounded-full text-white"
      style={{ width: size, height: size, background: CHANNEL_META[channel].color }}
    >
      <Glyph size={Math.round(0.58 * size)} strokeWidth={2.5} />
    </span>
  );
}

export function ChannelChip({ channel }: { channel: InboxChannel }) {
  const { label, color, tint } = CHANNEL_META[channel];
  return (
    <span
      className="inline-flex items-center gap-1 whitespace-nowrap rounded-full py-0.5 pr-2 pl-0.5 font-semibold text-xs"
      style={{ background: tint, color }}
    >
      <ChannelMark channel={channel} size={14} />
      {label}
    </span>
  );
}
