import { createHmac } from "node:crypto";
import type { InboxThread } from "../../src/chat/inbox/inbox-thread";
import { asRecord, asText } from "../../src/lib/records";
import { IS_LOCAL } from "../../src/platform/settings";
import { SOCIAL_ACCOUNTS } from "../../src/platform/team-accounts";
import { profileOf } from "../pretend-meta/profiles";
import { callService } from "./call-service";

const GRAPH = "https://graph.facebook.com/v21.0";

/** The business's accounts at Meta, from the settings. */
export type MetaSender = {
  origin: string;
  token: string;
  /** Meta's id of the WhatsApp number. */
  whatsAppNumberId: string;
};

export const senderFromSettings = (): MetaSender => ({
  origin: GRAPH,
  token: process.env.META_ACCESS_TOKEN?.trim() ?? "",
  whatsAppNumberId: process.env.META_WHATSAPP_NUMBER_ID?.trim() ?? "",
});

type Channel = InboxThread["channel"];

/** Why nothing can be sent on this channel; empty if it can. */
export function metaProblem(channel: Channel = "whatsapp"): string {
  if (IS_LOCAL) return "";
  const { token, whatsAppNumberId } = senderFromSettings();
  if (!token) return "Messages can’t be sent: META_ACCESS_TOKEN is missing in the settings.";
  if (channel === "whatsapp" && !whatsAppNumberId) {
    return "WhatsApp messages can’t be sent: META_WHATSAPP_NUMBER_ID is missing in the settings.";
  }
  return "";
}

/** Proves to Meta that a call comes from the app's own server. */
function proofOf(token: string): string {
  const secret = process.env.META_APP_SECRET;
  if (!secret) return "";
  return `appsecret_proof=${createHmac("sha256", secret).update(token).digest("hex")}`;
}

/** Calls Meta's Graph API, with POST if there is something to send. */
export async function askMeta({ origin, token }: MetaSender, path: string, json?: unknown) {
  const separator = path.includes("?") ? "&" : "?";
  const proof = proofOf(token);
  const address = `${origin}/${path}${proof && separator + proof}`;
  const { ok, body } = await callService(address, {
    headers: { Authorization: `Bearer ${token}` },
    json,
  });
  const { error, ...answer } = asRecord(body);
  if (!ok) throw new Error(asText(asRecord(error).message) || "Meta has refused this.");
  return answer;
}

export type MetaMessage = {
  channel: Channel;
  /** The customer's id on the channel. */
  externalId: string;
  text: string;
  /** The approved message that WhatsApp requires after 24 hours. Its only variable is the text. */
  template?: { name: string; lang: string };
};

function whatsAppMessage({ externalId, text, template }: MetaMessage) {
  const message = { messaging_product: "whatsapp", recipient_type: "individual", to: externalId };
  if (!template) return { ...message, type: "text", text: { body: text } };
  // Templates take no line breaks.
  const variable = { type: "text", text: text.replace(/\s+/g, " ") };
  const components = [{ type: "body", parameters: [variable] }];
  const { name, lang } = template;
  return { ...message, type: "template", template: { name, language: { code: lang }, components } };
}

/** Sends a message to a customer, and returns Meta's id of it. Throws with Meta's reason. */
export async function sendByMeta(
  message: MetaMessage,
  sender: MetaSender = senderFromSettings(),
): Promise<string> {
  if (message.channel === "whatsapp") {
    const path = `${sender.whatsAppNumberId}/messages`;
    const { messages } = await askMeta(sender, path, whatsAppMessage(message));
    return asText(asRecord(Array.isArray(messages) && messages[0]).id);
  }
  const { facebookId, instagramId } = SOCIAL_ACCOUNTS;
  const account = message.channel === "instagram" ? instagramId : facebookId;
  const { message_id } = await askMeta(sender, `${account}/messages`, {
    recipient: { id: message.externalId },
    messaging_type: "RESPONSE",
    message: { text: message.text },
  });
  return asText(message_id);
}

/** The customer's name on Messenger or Instagram; empty if they hide it. */
export async function nameOnMeta(
  externalId: string,
  sender: MetaSender = senderFromSettings(),
): Promise<string> {
  if (IS_LOCAL && !sender.token) return profileOf(externalId)?.name ?? "";
  if (!sender.token || !externalId) return "";
  try {
    return asText((await askMeta(sender, `${encodeURIComponent(externalId)}?fields=name`)).name);
  } catch {
    // Meta refuses to name people who have blocked the page or left.
    return "";
  }
}
