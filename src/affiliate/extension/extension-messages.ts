import { asRecord, type UnknownRecord } from "../../lib/records";
import type { BrowserExtension } from "../extensions";

/** The account for which an extension is to act. */
type ConnectPayload = {
  uid: string;
  email: string;
  name: string;
  idToken: string;
  refreshToken: string;
};

type Message =
  { type: "PING" } | { type: "CONNECT"; payload: ConnectPayload } | { type: "DISCONNECT" };

/** An extension hears what a page sends to its own window. Nobody else may. */
export const sendExtensionMessage = (extension: BrowserExtension, message: Message): void =>
  window.postMessage({ source: extension.page, ...message }, location.origin);

/** Hears what the extension answers in this page; answers the way to stop. */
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
