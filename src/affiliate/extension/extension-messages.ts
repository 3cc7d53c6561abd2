import { asRecord, type UnknownRecord } from "../../lib/records";
import type { BrowserExtension } from "../extensions";

/** The account that the extension will use. */
type ConnectPayload = {
  uid: string;
  email: string;
  name: string;
  idToken: string;
  refreshToken: string;
};

type Message =
  { type: "PING" } | { type: "CONNECT"; payload: ConnectPayload } | { type: "DISCONNECT" };

/**
 * Sends a message to the extension through the page's own window, so that no other site receives
 * it.
 */
export const sendExtensionMessage = (extension: BrowserExtension, message: Message): void =>
  window.postMessage({ source: extension.page, ...message }, location.origin);

/** Listens for the extension's messages in this page; returns a function that stops listening. */
export function onExtensionMessage(
  extension: BrowserExtension,
  hear: (message: UnknownRecord) => void,
): () => void {
  const onMessage = ({ source, origin, data }: MessageEvent) => {
    const message = asRecord(data);
    const isOwn = source === window && origin === location.origin;
    if (isOwn && message.source === extension.name) hear(message);
  };
  window.addEventListener("message", onMessage);
  return () => window.removeEventListener("message", onMessage);
}
