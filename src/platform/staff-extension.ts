import { asRecord, asText } from "../lib/records";
import { messageOf } from "../lib/result";
import { STAFF_EXTENSION_ID } from "./settings";

type Messaging = {
  sendMessage?: (id: string, message: object, onReply: (reply: unknown) => void) => void;
  /** The reason why the last message wasn't delivered. */
  lastError?: unknown;
};

/** Browsers provide this only on pages that an extension has asked to receive messages from. */
const messaging = (): Messaging | undefined =>
  (globalThis as { chrome?: { runtime?: Messaging } }).chrome?.runtime;

export const canReachExtension = (): boolean =>
  STAFF_EXTENSION_ID !== "" && typeof messaging()?.sendMessage === "function";

/**
 * Sends a message only to the team's own extension. `ok` is true when the extension accepted it.
 */
export const sendToExtension = (message: object): Promise<{ ok: boolean; error: string }> =>
  new Promise<{ ok: boolean; error: string }>((resolve) => {
    messaging()?.sendMessage?.(STAFF_EXTENSION_ID, message, (reply) => {
      const error = messaging()?.lastError;
      resolve({
        ok: !error && asRecord(reply).ok === true,
        error: asText(asRecord(error).message),
      });
    });
    // Browsers throw when the id has the wrong format.
  }).catch((error) => ({ ok: false, error: messageOf(error) }));
