import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { MINUTE_MS } from "../../../src/lib/time";
import type { Store } from "../../store";

/** Open consoles report every minute. */
const ONLINE_MS = 2 * MINUTE_MS;

/** Platforms of the member's devices that receive alerts. */
export const platformsOf = (store: Store, uid: string): string[] =>
  Object.values(asRecord(store.get(`users/${uid}`)?.fcmTokens)).map((device) =>
    asText(asRecord(device).platform),
  );

/** When the member last used the console, and whether they are online. */
export function lastSeen(store: Store, uid: string, now: number) {
  const lastSeenMs = asNumber(store.get(`staffPresence/${uid}`)?.at);
  return { lastSeenMs, online: now - lastSeenMs < ONLINE_MS };
}
