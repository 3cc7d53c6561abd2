import { asRecord, asText } from "../lib/records";
import { messageOf } from "../lib/result";
import { STAFF_EXTENSION_ID } from "./settings";

type Messaging = {
  sendMessage?: (id: string, message: object, onReply: (reply: unknown) => void) => void;
  /** Why the last message did not arrive. */
  lastError?: unknown;
};

/** Browsers have it on pages that one of their extensions wants to hear from. */
const messaging = (): Messaging | undefined =>
  (globalThis as { chrome?: { runtime?: Messaging } }).chrome?.runtime;

export const canReachExtension = (): boolean =>
  STAFF_EXTENSION_ID !== "" && typeof messaging()?.sendMessage === "function";

/** Sends a message to the team's own extension and to no other; it tells whether that took it. */
export const sendToExtension = (message: object): Promise<{ ok: boolean; error: string }> =>
  new Promise<{ ok: boolean; error: string }>((resolve) => {
    messaging()?.sendMessage?.(STAFF_EXTENSION_ID, message, (reply) => {
      const error = messaging()?.lastError;
      resolve({
        ok: !error && asRecord(reply).ok === true,
        error: asText(asRecord(error).message),
      });
    });
    // A browser throws at an id that can't be one.
  }).catch((error) => ({ ok: false, error: messageOf(error) }));
