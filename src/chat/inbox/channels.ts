import type { ChatApp } from "../../order/channels";

/** Where customers write to the team. */
export type InboxChannel = ChatApp | "web";

type ChannelMeta = { label: string; color: string; tint: string };

/** With the colours of each channel's mark, in the order in which staff see them. */
export const CHANNEL_META: Record<InboxChannel, ChannelMeta> = {
  messenger: { label: "Messenger", color: "#0759DB", tint: "#E7F0FF" },
  instagram: { label: "Instagram", color: "#B02C77", tint: "#FCE7F3" },
  whatsapp: { label: "WhatsApp", color: "#0F7A40", tint: "#DCFCE7" },
  web: { label: "Website", color: "#0E5C52", tint: "#E3F1EE" },
};

export const INBOX_CHANNELS = Object.keys(CHANNEL_META) as InboxChannel[];

/** Meta's own inbox has these conversations, too, and tells the names of their customers. */
export const isInMetaInbox = ({ channel }: { channel: InboxChannel }): boolean =>
  channel === "messenger" || channel === "instagram";

/** As the customer-update composer names them, where "WhatsApp" alone means the app on one's phone. */
export const INBOX_CHANNEL_LABELS: Record<InboxChannel, string> = {
  messenger: "Messenger",
  instagram: "Instagram",
  whatsapp: "WhatsApp inbox",
  web: "Website chat",
};

/** Who answers a channel. */
export const AGENT_MODE_LABELS = {
  n8n: "Old bot",
  off: "Off",
  draft: "AI drafts",
  auto: "AI replies",
} as const;

export type AgentMode = keyof typeof AGENT_MODE_LABELS;
