import { SECOND_MS } from "../lib/time";
import { auth } from "../platform/handles";
import { callOperation } from "../platform/operations";
import { WORKER_URL } from "../platform/settings";
import type { Letter } from "./email-layout";
import type { RelayedEmail } from "./operations";

/** Returns the signed-in user's ID token; null for a guest. Tries twice. */
async function getCallerIdToken(): Promise<string | null> {
  await auth.authStateReady();
  const ask = async () => (await auth.currentUser?.getIdToken()) ?? null;
  try {
    return await ask();
  } catch {
    await new Promise((resolve) => setTimeout(resolve, 1.5 * SECOND_MS));
    return ask().catch(() => null);
  }
}

/** Sends a finished letter through the back end. Returns whether it was sent. */
async function relayEmail(letter: RelayedEmail): Promise<boolean> {
  const { purpose, to, subject } = letter;
  const recipient = to || "(server-derived)";
  const answer = await callOperation("relayAppEmail", letter, {
    fallback: "The email could not be sent.",
    tag: `[email] relay FAILED (purpose "${purpose}" → "${recipient}" — subject "${subject}"):`,
  });
  return answer.ok && answer.data.ok === true;
}

/** Sends a letter from staff to any address. */
export const sendRelayedEmail = (
  to: string,
  letter: Letter & { attachmentBase64?: string; attachmentName?: string },
): Promise<boolean> => relayEmail({ purpose: "admin_notify", to, ...letter });

/** Sends a letter to the signed-in user's own address. */
export const sendOwnEmail = (to: string, letter: Letter): Promise<boolean> =>
  relayEmail({ purpose: "own_email", to, ...letter });

async function postToWorker(path: string, body: object, token: string | null): Promise<Response> {
  const headers: Record<string, string> = { "Content-Type": "application/json" };
  if (token) headers.Authorization = `Bearer ${token}`;
  return fetch(WORKER_URL + path, { method: "POST", headers, body: JSON.stringify(body) });
}

/**
 * Lets the worker write and send a letter; guests may call it too. Returns whether the worker has
 * accepted it, which depends only on the response's status.
 */
export async function sendWorkerTemplateEmail(
  type: "order_received" | "guest_internal_notify",
  fields: Record<string, string | number | undefined>,
): Promise<boolean> {
  try {
    const token = await getCallerIdToken();
    return (await postToWorker("/email", { type, ...fields }, token)).ok;
  } catch (error) {
    console.error(`[email] guest template send FAILED (type "${type}"):`, error);
    return false;
  }
}

/**
 * The result of a campaign. `before` is the number of letters that an earlier attempt had already
 * sent.
 */
export type CampaignOutcome = { sent: number; total: number; failed: number; before?: number };

/**
 * Sends each subscriber their own letter. Returns null when the result is unknown. Nobody gets
 * the same `campaign` twice, even if it is sent again; leave it empty for tests.
 */
export async function sendMarketingCampaign(
  recipients: { to: string; html: string }[],
  subject: string,
  campaign = "",
): Promise<CampaignOutcome | null> {
  const token = await getCallerIdToken();
  if (!token) {
    console.error(
      "[marketing] no id token available — must be signed in as admin to send a campaign",
    );
    return null;
  }
  try {
    const response = await postToWorker(
      "/marketing-email",
      { recipients, subject, campaign },
      token,
    );
    const body = await response.json();
    if (response.ok) return body;
    console.error(`[marketing] campaign send failed (HTTP ${response.status}):`, body);
  } catch (error) {
    console.error("[marketing] network error sending campaign:", error);
  }
  return null;
}
