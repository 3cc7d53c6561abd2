import type { Messaging } from "firebase/messaging";
import { firebaseApp } from "./handles";
import { IS_LOCAL } from "./settings";

/** Returns the push message service; null when the browser or the back end has none. */
export async function getWebMessaging(): Promise<Messaging | null> {
  if (IS_LOCAL) return null;
  const { getMessaging, isSupported } = await import("firebase/messaging");
  return (await isSupported()) ? getMessaging(firebaseApp) : null;
}
