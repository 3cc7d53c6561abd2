import { createHash } from "node:crypto";
import { memoryKeyOf } from "../../../src/chat/inbox/customer-memory";
import { INBOX_THREADS, inboxPhoneKey } from "../../../src/chat/inbox/inbox-thread";
import { safeHttpUrl } from "../../../src/lib/links";
import { cutText } from "../../../src/lib/words";
import { metaSender, nameOnMeta } from "../../services/meta";
import type { Store } from "../../store";
import type { Delivered } from "./read-delivery";
import { addThreadMessage, newThread, threadPath } from "./thread-store";

const LONGEST_TEXT = 4_000;

/** Id of the conversation on this channel; empty before the first message. */
const threadOf = ({ find }: Pick<Store, "find">, { channel, externalId }: Delivered): string =>
  find({
    collection: INBOX_THREADS,
    where: [
      { field: "externalId", op: "==", value: externalId },
      { field: "channel", op: "==", value: channel },
    ],
    limit: 1,
  })[0]?.id ?? "";

/** Turns any text into a valid document name. */
const nameFrom = (text: string): string =>
  createHash("sha256").update(text).digest("hex").slice(0, 24);

/**
 * Stores an incoming message, only once even if it is delivered again. Returns its conversation's
 * id if the message is new.
 */
export async function receiveMessage(store: Store, message: Delivered): Promise<string | null> {
  const { channel, externalId, mid, by, replyToMid, pictures } = message;
  // On WhatsApp, the customer's id is their phone number.
  const phoneKey = channel === "whatsapp" ? inboxPhoneKey(externalId) : null;
  const id = threadOf(store, message) || `${channel}-${nameFrom(externalId)}`;
  // Meta holds messages back while this server is offline, so they may arrive late.
  const receivedAt = Date.now();
  const at = Math.min(message.at || receivedAt, receivedAt);
  const isKnown = store.get(threadPath(id)) !== null;
  const name = message.name || (isKnown ? "" : await nameOnMeta(externalId, metaSender(store)));
  const urls = pictures.flatMap((address) => safeHttpUrl(address) ?? []);
  return store.write((batch) => {
    if (!batch.get(threadPath(id))) {
      const customerKey = memoryKeyOf({ id, phoneKey });
      batch.set(
        threadPath(id),
        newThread({ channel, externalId, name, phoneKey, customerKey }, at),
      );
    }
    const isNew = addThreadMessage(
      batch,
      id,
      {
        by,
        at,
        receivedAt,
        mid,
        text: cutText(message.text, LONGEST_TEXT),
        ...(replyToMid && { replyToMid }),
        ...(urls.length > 0 && { attachments: urls.map((url) => ({ type: "image", url })) }),
      },
      nameFrom(mid),
    );
    return isNew ? id : null;
  });
}
