import { createHmac } from "node:crypto";
import type { InboxThread } from "../../src/chat/inbox/inbox-thread";
import { asList, asRecord, asText } from "../../src/lib/records";
import { IS_LOCAL } from "../../src/platform/settings";
import { SOCIAL_ACCOUNTS } from "../../src/platform/team-accounts";
import { profileOf } from "../pretend-meta/profiles";
import type { Store } from "../store";
import { callService } from "./call-service";

const GRAPH = "https://graph.facebook.com/v21.0";

/** The business's accounts at Meta. */
export type MetaSender = {
  origin: string;
  token: string;
  /** The WhatsApp number, which may have a token of its own. */
  whatsApp: { token: string; numberId: string };
};

/** What Meta's own sign-up gives for the WhatsApp number. Browsers can't read it. */
const WHATSAPP = "secrets/whatsapp";

const setting = (name: string): string => process.env[name]?.trim() ?? "";

/** Takes the accounts from the settings, and a WhatsApp number that was connected in the inbox. */
export function metaSender({ get }: Pick<Store, "get">): MetaSender {
  const token = setting("META_ACCESS_TOKEN");
  const connected = get(WHATSAPP);
  return {
    origin: GRAPH,
    token,
    whatsApp: {
      token: asText(connected?.token) || token,
      numberId: asText(connected?.numberId) || setting("META_WHATSAPP_NUMBER_ID"),
    },
  };
}

type Channel = InboxThread["channel"];

/** Why nothing can be sent on this channel; empty if it can. */
export function metaProblem(store: Pick<Store, "get">, channel: Channel): string {
  if (IS_LOCAL) return "";
  const { token, whatsApp } = metaSender(store);
  if (channel === "whatsapp") {
    return whatsApp.token && whatsApp.numberId
      ? ""
      : "WhatsApp takes no messages from here. The owner can connect it in the AI settings.";
  }
  return token ? "" : "Messages can’t be sent: META_ACCESS_TOKEN is missing in the settings.";
}

/** Proves to Meta that a call comes from the app's own server. */
function proofOf(token: string): string {
  const secret = process.env.META_APP_SECRET;
  if (!secret) return "";
  return `appsecret_proof=${createHmac("sha256", secret).update(token).digest("hex")}`;
}

/** Calls Meta's Graph API, with POST if there is something to send. */
export async function askMeta(
  { origin, token }: Pick<MetaSender, "origin" | "token">,
  path: string,
  json?: unknown,
) {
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
export async function sendByMeta(message: MetaMessage, sender: MetaSender): Promise<string> {
  if (message.channel === "whatsapp") {
    const { numberId, token } = sender.whatsApp;
    const account = { ...sender, token };
    const { messages } = await askMeta(account, `${numberId}/messages`, whatsAppMessage(message));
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
export async function nameOnMeta(externalId: string, sender: MetaSender): Promise<string> {
  if (IS_LOCAL && !sender.token) return profileOf(externalId)?.name ?? "";
  if (!sender.token || !externalId) return "";
  try {
    return asText((await askMeta(sender, `${encodeURIComponent(externalId)}?fields=name`)).name);
  } catch {
    // Meta refuses to name people who have blocked the page or left.
    return "";
  }
}

type SignUp = { code: string; wabaId: string; phoneNumberId: string };

/** Asks for the chats and contacts that the WhatsApp app on the phone has so far. */
export async function requestPhoneHistory({ origin, whatsApp }: MetaSender): Promise<void> {
  const { token, numberId } = whatsApp;
  for (const sync_type of ["smb_app_state_sync", "history"]) {
    const wanted = { messaging_product: "whatsapp", sync_type };
    await askMeta({ origin, token }, `${numberId}/smb_app_data`, wanted);
  }
}

/**
 * Completes Meta's own sign-up: from now on, the number's messages arrive here, and the inbox can
 * answer them.
 */
export async function connectWhatsApp(
  store: Store,
  { code, wabaId, phoneNumberId }: SignUp,
  { origin }: Pick<MetaSender, "origin"> = metaSender(store),
): Promise<void> {
  const { body, ok } = await callService(`${origin}/oauth/access_token`, {
    json: {
      client_id: setting("META_APP_ID"),
      client_secret: setting("META_APP_SECRET"),
      grant_type: "authorization_code",
      code,
    },
  });
  const token = asText(asRecord(body).access_token);
  if (!ok || !token) throw new Error("Meta has not accepted the sign-up.");
  const account = { origin, token };
  await askMeta(account, `${wabaId}/subscribed_apps`, {});
  const { data } = phoneNumberId ? {} : await askMeta(account, `${wabaId}/phone_numbers`);
  const numberId = phoneNumberId || asText(asRecord(asList(data)[0]).id);
  store.write((batch) => batch.set(WHATSAPP, { token, numberId }));
  await requestPhoneHistory({ ...account, whatsApp: { token, numberId } });
}

export const forgetWhatsApp = (store: Store): void =>
  store.write((batch) => batch.delete(WHATSAPP));
