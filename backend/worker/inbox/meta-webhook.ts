/*
 * Answers Meta's requests to one path: a GET proves that the address is ours by returning the
 * challenge, and a POST delivers messages. A delivery is parsed only after its signature matches;
 * its messages are then stored one after another, and customers' messages are also searched for
 * proof of a payment. Whatever is thrown on the way becomes an error response.
 */
import { reject } from "../../errors";
import { parseFields, readText, type Service, sendError, sendJson } from "../../http";
import { localCommand } from "../../local-command";
import type { FileStore } from "../../platform/files";
import type { Store } from "../../store";
import { isSameSignature, metaAccount, signatureOf } from "./meta-account";
import { reportPaymentProof } from "./payment-proof";
import { readDelivery } from "./read-delivery";
import { receiveMessage } from "./receive";
import { updateWhatsAppLink } from "./whatsapp-link";

/** Path on the assistant worker. */
export const META_WEBHOOK = "/meta-webhook";

/**
 * Receives customers' messages from Messenger, Instagram and WhatsApp. Meta verifies the address
 * once, and signs every delivery.
 */
export const createMetaWebhook = ({
  store,
  files,
}: {
  store: Store;
  files: FileStore;
}): Service => ({
  matches: (path) => path === `/worker${META_WEBHOOK}`,
  async handle({ request, response, url }) {
    const account = metaAccount(store);
    try {
      if (request.method === "GET") {
        const asked = url.searchParams;
        if (!isSameSignature(asked.get("hub.verify_token") ?? "", account.verifyToken)) {
          reject("permission-denied", "This is not the verify token.");
        }
        response.writeHead(200, { "Content-Type": "text/plain" }).end(asked.get("hub.challenge"));
        return;
      }
      // The signature covers the body exactly as sent, so it is checked on the raw text; parsing
      // and serialising again could change bytes and break the match.
      const body = await readText(request);
      // A missing header becomes an empty string, which can't equal the expected signature.
      const signature = String(request.headers["x-hub-signature-256"] ?? "");
      if (request.method !== "POST" || !isSameSignature(signature, signatureOf(body, account))) {
        reject("permission-denied", "Only Meta may deliver here.");
      }
      const messages = readDelivery(parseFields(body));
      if (messages.some(({ channel }) => channel === "whatsapp")) updateWhatsAppLink(store);
      // Awaited in turn, so messages are stored in the order of the delivery, and success is
      // reported only after the last. If one fails, the earlier ones stay stored.
      for (const message of messages) {
        const threadId = await receiveMessage(store, message);
        if (threadId && message.by === "customer") {
          await reportPaymentProof({ store, files }, threadId, message);
        }
      }
      sendJson(response, { received: messages.length });
    } catch (error) {
      sendError(response, error);
    }
  },
});

/** Lets a local command sign messages as Meta would. */
export const createMetaKeys = (store: Store): Service =>
  localCommand("/local/meta-account", () => metaAccount(store));
