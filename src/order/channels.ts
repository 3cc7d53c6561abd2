import { ownValue } from "../lib/records";

/** Apps in which customers write to the team; the inbox has a row for each, too. */
const CHAT_APPS = ["messenger", "whatsapp", "instagram"] as const;

export type ChatApp = (typeof CHAT_APPS)[number];

/** Where an order came from, in the order in which staff choose. */
export const ORDER_CHANNELS = [
  ...CHAT_APPS,
  "facebook",
  "phone",
  "office",
  "website",
  "other",
] as const;

export type OrderChannel = (typeof ORDER_CHANNELS)[number];

export const ORDER_CHANNEL_LABELS: Record<OrderChannel, string> = {
  messenger: "Messenger",
  whatsapp: "WhatsApp",
  instagram: "Instagram",
  facebook: "Facebook comment",
  phone: "Phone call",
  office: "Office / walk-in",
  website: "Website chat",
  other: "Other",
};

/** Where customers agree to buy what they have asked for in Japan, without the site's own button. */
export const AGREED_CHANNELS = [...CHAT_APPS, "phone", "office", "other"] as const;

export type AgreedChannel = (typeof AGREED_CHANNELS)[number];

/** "web" is an older name of "website". */
export function normalizeOrderChannel(value: unknown): OrderChannel {
  const name = String(value ?? "").toLowerCase();
  if (name === "web") return "website";
  return ownValue(ORDER_CHANNEL_LABELS, name) ? (name as OrderChannel) : "other";
}
