import { DAY_MS } from "../../lib/time";
import type { ChatApp } from "../../order/channels";

/** The channels on which customers write to the team. */
export type InboxChannel = ChatApp | "web";

type ChannelMeta = {
  label: string;
  color: string;
  tint: string;
  /** The channel accepts a reply only within this time after the customer's last message. */
  answerWindowMs: number;
};

/** The channels in the order of the staff console, with the colours of their labels. */
export const CHANNEL_META: Record<InboxChannel, ChannelMeta> = {
  messenger: { label: "Messenger", color: "#0759DB", tint: "#E7F0FF", answerWindowMs: DAY_MS },
  instagram: { label: "Instagram", color: "#B02C77", tint: "#FCE7F3", answerWindowMs: DAY_MS },
  whatsapp: { label: "WhatsApp", color: "#0F7A40", tint: "#DCFCE7", answerWindowMs: DAY_MS },
  web: {
    label: "Website",
    color: "#0E5C52",
    tint: "#E3F1EE",
    answerWindowMs: Number.POSITIVE_INFINITY,
  },
};

export const INBOX_CHANNELS = Object.keys(CHANNEL_META) as InboxChannel[];

/** True for channels that are also in Meta's own inbox, which shows the customers' names. */
export const isInMetaInbox = ({ channel }: { channel: InboxChannel }): boolean =>
  channel === "messenger" || channel === "instagram";

/**
 * The channels' names in the customer-update composer, where "WhatsApp" alone means the app on
 * the user's phone.
 */
export const INBOX_CHANNEL_LABELS: Record<InboxChannel, string> = {
  messenger: "Messenger",
  instagram: "Instagram",
  whatsapp: "WhatsApp inbox",
  web: "Website chat",
};

/** Explains who answers on a channel. */
export const AGENT_MODE_LABELS = {
  n8n: "Old bot",
  off: "Off",
  draft: "AI drafts",
  auto: "AI replies",
} as const;

export type AgentMode = keyof typeof AGENT_MODE_LABELS;
