/*
 * Writes the signed-in member's current time and short name to their presence document while the
 * page is visible. It does so on mount, each minute and when the page comes back into view.
 * Nothing is written on leaving, so the last time simply grows old.
 */
import { doc } from "firebase/firestore";
import { useEffect } from "react";
import { MINUTE_MS } from "../../../lib/time";
import { cutText } from "../../../lib/words";
import { auth, db } from "../../../platform/handles";
import { queueSet } from "../../../platform/queued-writes";

/** Reports that the member is online. */
function beat(): void {
  const user = auth.currentUser;
  if (!user || document.visibilityState !== "visible") return;
  // Takes the first word of a name, or the part of an email before the @: "Ana Maria" gives "Ana".
  const name = (user.displayName || user.email || "Team").trim().split(/[\s@]/)[0] || "Team";
  const presence = { at: Date.now(), name: cutText(name, 60) };
  queueSet(doc(db, "staffPresence", user.uid), presence).catch(() => {});
}

export function usePresenceHeartbeat(enabled: boolean): void {
  useEffect(() => {
    if (!enabled) return;
    beat();
    const timer = setInterval(beat, MINUTE_MS);
    document.addEventListener("visibilitychange", beat);
    return () => {
      clearInterval(timer);
      document.removeEventListener("visibilitychange", beat);
    };
  }, [enabled]);
}
