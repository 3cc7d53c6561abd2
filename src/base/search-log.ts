import { collection, serverTimestamp } from "firebase/firestore";
import { useEffect } from "react";
import { localStore } from "../lib/browser-storage";
import { auth, db } from "../platform/handles";
import { addLater } from "../platform/write-later";

const SESSION_KEY = "zemora_search_session_id";

/** Ties the searches of one browser together. */
export function searchSessionId(): string {
  const known = localStore.get(SESSION_KEY);
  if (known) return known;
  const id = crypto.randomUUID();
  return localStore.set(SESSION_KEY, id) ? id : "no-storage";
}

/** In small letters. */
const logged = new Set<string>();

/** Remembers what somebody looked for, once for each page load. Never fails. */
export async function logSearchQuery(text: string): Promise<void> {
  const query = text.trim();
  const key = query.toLowerCase();
  if (!query || logged.has(key)) return;
  logged.add(key);
  try {
    // A page that was just opened does not know yet who is signed in.
    await auth.authStateReady();
    await addLater(collection(db, "searchLogs"), {
      query,
      sessionId: searchSessionId(),
      userId: auth.currentUser?.uid ?? null,
      timestamp: serverTimestamp(),
    });
  } catch (error) {
    console.warn("[search] failed to log query (non-fatal):", error);
  }
}

/** Whoever rests so long has typed what they look for. */
const LOG_DELAY_MS = 800;

/** Remembers what is looked for on a page, once its reader has typed it. */
export function useSearchLog(query: string): void {
  useEffect(() => {
    const timer = setTimeout(() => logSearchQuery(query), LOG_DELAY_MS);
    return () => clearTimeout(timer);
  }, [query]);
}
