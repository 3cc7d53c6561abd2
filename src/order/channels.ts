import { ownValue } from "../lib/records";

/** Apps in which customers write to the team. The inbox has a row for each. */
const CHAT_APPS = ["messenger", "whatsapp", "instagram"] as const;

export type ChatApp = (typeof CHAT_APPS)[number];

/** Where an order came from, in the order in which staff see the choices. */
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

/** Where customers can accept a price for goods from Japan other than on the site. */
export const AGREED_CHANNELS = [...CHAT_APPS, "phone", "office", "other"] as const;

export type AgreedChannel = (typeof AGREED_CHANNELS)[number];

/** Older orders store "web" for "website". */
export function normalizeOrderChannel(value: unknown): OrderChannel {
  const name = String(value ?? "").toLowerCase();
  if (name === "web") return "website";
  return ownValue(ORDER_CHANNEL_LABELS, name) ? (name as OrderChannel) : "other";
}
