/** Where customers write to the team, with the colours of each place's mark. */
export const CHANNEL_META = {
  messenger: { label: "Messenger", color: "#0759DB", tint: "#E7F0FF" },
  instagram: { label: "Instagram", color: "#B02C77", tint: "#FCE7F3" },
  whatsapp: { label: "WhatsApp", color: "#0F7A40", tint: "#DCFCE7" },
  web: { label: "Website", color: "#0E5C52", tint: "#E3F1EE" },
} as const;

export type InboxChannel = keyof typeof CHANNEL_META;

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
