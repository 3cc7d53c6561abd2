/*
 * Keeps the state of the WhatsApp connection in one stored record, and lets the team see and
 * change it through an endpoint. A request runs at most one step and then gets the status read
 * afresh, so the answer already shows the step's effect. Steps that need Meta ask it first and
 * record the result afterwards, so a failed call skips that write. Arriving messages also update
 * the record, but they don't undo an owner's disconnection.
 */
import type { WhatsAppLinkStatus } from "../../../src/chat/inbox/agent-operations";
import { INBOX_THREADS } from "../../../src/chat/inbox/inbox-thread";
import { readablePhone } from "../../../src/lib/phone";
import { anyNumber, flag, type ReadBy, record, text } from "../../../src/lib/record-table";
import { asText, ownValue } from "../../../src/lib/records";
import { messageOf } from "../../../src/lib/result";
import { SUPPORT_WHATSAPP_JP } from "../../../src/order/support-numbers";
import { IS_LOCAL } from "../../../src/platform/settings";
import { reject } from "../../errors";
import { requireMaster, requireViewer } from "../../operations/staff-call";
import {
  connectWhatsApp,
  forgetWhatsApp,
  metaSender,
  requestPhoneHistory,
} from "../../services/meta";
import type { Store } from "../../store";
import type { Endpoint } from "../endpoint";

/** The connection of the business's WhatsApp number to the inbox. Browsers can't read it. */
const LINK = "agentWorker/whatsapp";

const toLink = record({
  connected: flag,
  /** "signup" if the connection was made through Meta's own sign-up. */
  via: text(),
  configId: text(),
  lastWebhookAt: anyNumber,
  /** When Meta was asked for the phone's earlier chats. */
  syncedAt: anyNumber,
});

type Link = ReadBy<typeof toLink>;

const storedLink = ({ get }: Pick<Store, "get">): Link => toLink(get(LINK));

/**
 * Sets the whole record, so the stored fields are read through the same batch and merged in;
 * otherwise a change to one field would drop the others.
 */
const changeLink = (store: Store, changes: Partial<Link>): void =>
  store.write((batch) => batch.set(LINK, { ...storedLink(batch), ...changes }));

/** Whether an owner has disconnected the number from the inbox. */
export const isWhatsAppOff = ({ get }: Pick<Store, "get">): boolean =>
  get(LINK)?.connected === false;

/** The first message proves that the connection works, however it was made. */
export const updateWhatsAppLink = (store: Store): void =>
  changeLink(store, { lastWebhookAt: Date.now(), connected: !isWhatsAppOff(store) });

function statusOf(store: Store): WhatsAppLinkStatus {
  const { connected, via, configId, lastWebhookAt, syncedAt } = storedLink(store);
  // While disconnected, nothing is searched and the three counts below are 0, whatever
  // conversations are stored.
  const chats = connected
    ? store.find({
        collection: INBOX_THREADS,
        where: [{ field: "channel", op: "==", value: "whatsapp" }],
      })
    : [];
  // Counts conversations whose latest outgoing message came from the team, not single replies.
  const byTeam = chats.filter(({ data }) => data.lastOutboundBy === "staff");
  return {
    connected,
    via,
    configId,
    lastWebhookAt,
    error: "",
    display: readablePhone(SUPPORT_WHATSAPP_JP),
    verifiedName: "Zemora",
    isOnBizApp: true,
    appId: process.env.META_APP_ID || "local",
    historyChats: chats.length,
    historyReplies: byTeam.length,
    contacts: new Set(chats.map(({ data }) => data.phoneKey)).size,
    sync: syncedAt > 0 ? { history: "complete", contacts: "complete" } : {},
  };
}

type Step = (store: Store, input: Record<string, unknown>, now: number) => void | Promise<void>;

/** The local site has nobody to ask. */
async function askWhatsApp(work: () => Promise<void>): Promise<void> {
  // Returns without doing the work, so on the local site connect and sync go on to record success.
  if (IS_LOCAL) return;
  try {
    await work();
  } catch (error) {
    // Rejecting ends the step before its changeLink, and shows the service's message to the
    // caller.
    reject("failed-precondition", messageOf(error));
  }
}

/** Steps for owners only. */
const STEPS: Record<string, Step> = {
  "set-config"(store, { configId }) {
    // Tolerates pasted extras: "ID: 123 456" becomes "123456". Input without digits becomes empty
    // and is refused.
    const id = asText(configId).replace(/\D/g, "").slice(0, 40);
    if (!id) reject("invalid-argument", "Paste the configuration id: it has only digits.");
    changeLink(store, { configId: id });
  },
  async connect(store, sent, now) {
    const [code, wabaId, phoneNumberId] = [sent.code, sent.wabaId, sent.phoneNumberId].map(
      asText,
    ) as [string, string, string];
    if (!code) reject("invalid-argument", "Meta has sent no code. Connect once more.");
    await askWhatsApp(() => connectWhatsApp(store, { code, wabaId, phoneNumberId }));
    changeLink(store, { connected: true, via: "signup", syncedAt: now });
  },
  async sync(store, _input, now) {
    // Checked before Meta is asked, so a disconnected number causes no request.
    if (!storedLink(store).connected) reject("failed-precondition", "Connect WhatsApp first.");
    await askWhatsApp(() => requestPhoneHistory(metaSender(store)));
    changeLink(store, { syncedAt: now });
  },
  disconnect(store) {
    forgetWhatsApp(store);
    // Stores an explicit false, since isWhatsAppOff compares with false and a missing record
    // doesn't count as off. The configuration id stays for the next connection.
    changeLink(store, { connected: false, via: "", syncedAt: 0 });
  },
};

export const whatsAppEndpoint: Endpoint = async (input, { caller, store, now }) => {
  const op = asText(input.op);
  // Everyone who may see the inbox gets the status; every other operation must also pass
  // requireMaster below before its step runs.
  requireViewer(caller, "messenger", "see this");
  if (op !== "status") {
    const step = ownValue(STEPS, op) ?? reject("invalid-argument", "This can’t be done.");
    requireMaster(caller);
    await step(store, input, now);
  }
  return { body: statusOf(store) };
};
