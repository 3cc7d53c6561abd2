import { collection, serverTimestamp } from "firebase/firestore";
import { useEffect } from "react";
import { localStore } from "../lib/browser-storage";
import { auth, db } from "../platform/handles";
import { queueAdd } from "../platform/queued-writes";

const SESSION_KEY = "zemora_search_session_id";

/** Returns an id that connects the searches of one browser. */
export function searchSessionId(): string {
  const known = localStore.get(SESSION_KEY);
  if (known) return known;
  const id = crypto.randomUUID();
  return localStore.set(SESSION_KEY, id) ? id : "no-storage";
}

/** The searches stored since the page loaded, in lower case. */
const logged = new Set<string>();

/** Stores a search once per page load. Never throws. */
export async function logSearchQuery(text: string): Promise<void> {
  const query = text.trim();
  const key = query.toLowerCase();
  if (!query || logged.has(key)) return;
  logged.add(key);
  try {
    // Right after a page load, the signed-in user isn't known yet.
    await auth.authStateReady();
    await queueAdd(collection(db, "searchLogs"), {
      query,
      sessionId: searchSessionId(),
      userId: auth.currentUser?.uid ?? null,
      timestamp: serverTimestamp(),
    });
  } catch (error) {
    console.warn("[search] failed to log query (non-fatal):", error);
  }
}

/** A pause this long means that the search is typed completely. */
const LOG_DELAY_MS = 800;

/** Stores a page's search when the reader stops typing. */
export function useSearchLog(query: string): void {
  useEffect(() => {
    const timer = setTimeout(() => logSearchQuery(query), LOG_DELAY_MS);
    return () => clearTimeout(timer);
  }, [query]);
}
