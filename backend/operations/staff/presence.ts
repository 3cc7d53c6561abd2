import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { MINUTE_MS } from "../../../src/lib/time";
import type { Store } from "../../store";

/** Open consoles report every minute. */
const ONLINE_MS = 2 * MINUTE_MS;

/** The platforms of the devices that alerts reach. */
export const platformsOf = (store: Store, uid: string): string[] =>
  Object.values(asRecord(store.get(`users/${uid}`)?.fcmTokens)).map((device) =>
    asText(asRecord(device).platform),
  );

/** When somebody was last in the console, and whether they still are. */
export function lastSeen(store: Store, uid: string, now: number) {
  const lastSeenMs = asNumber(store.get(`staffPresence/${uid}`)?.at);
  return { lastSeenMs, online: now - lastSeenMs < ONLINE_MS };
}
