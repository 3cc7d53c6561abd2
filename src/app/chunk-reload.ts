import { sessionStore } from "../lib/browser-storage";
import { isSiteReachable, waitForConnection } from "../lib/connection";
import { createStore } from "../lib/store";
import { SECOND_MS } from "../lib/time";

/**
 * After a new release, a page that has been open for a while asks for modules that are gone. Loading
 * the site anew helps, but once: were the module missing for good, the page would never rest. Whoever
 * opens another page loses nothing by it; a button that needs a module leaves it to them.
 */

/** Whether something on this page can't be had before it is loaded anew. */
export const needsReload = createStore(false);

let pagesAwaited = 0;

const CHUNK_RELOAD_KEY = "zemora:chunk-reload-at";
const CHUNK_RELOAD_MIN_INTERVAL_MS = 30 * SECOND_MS;

const CHUNK_LOAD_ERROR = new RegExp(
  [
    "Failed to fetch dynamically imported module",
    "Importing a module script failed",
    "error loading dynamically imported module",
    "ChunkLoadError",
    "Loading chunk [\\w-]+ failed",
    "Unable to preload CSS",
  ].join("|"),
  "i",
);

/** Whether a page's module or style sheet could not be fetched. */
export const isChunkLoadError = (error: unknown): boolean =>
  CHUNK_LOAD_ERROR.test(
    error instanceof Error ? `${error.name} ${error.message}` : String(error ?? ""),
  );

/** Loads the page anew unless it did so a moment ago; answers whether it does. */
export function reloadAfterChunkError(now = Date.now()): boolean {
  // Offline, nothing would be left of the page, nor of what was typed.
  if (!navigator.onLine) return false;
  const last = Number(sessionStore.get(CHUNK_RELOAD_KEY) ?? 0);
  if (now - last < CHUNK_RELOAD_MIN_INTERVAL_MS) return false;
  // Without this note nothing would keep the page from loading over and over.
  if (!sessionStore.set(CHUNK_RELOAD_KEY, String(now))) return false;
  location.reload();
  return true;
}

let answering: Promise<boolean> | null = null;

/** Loads the site anew if it is in reach at all; answers whether it does. */
function answerMissingModule(): Promise<boolean> {
  answering ??= isSiteReachable()
    .then((inReach) => inReach && reloadAfterChunkError())
    .finally(() => {
      answering = null;
    });
  return answering;
}

export function installPreloadGuard(): void {
  window.addEventListener("vite:preloadError", async () => {
    if (pagesAwaited === 0 && (await isSiteReachable())) needsReload.set(true);
  });
}

/** Loads a page's module. Without a connection it waits for one, and the previous page stays. */
export async function fetchWhenOnline<T>(fetch: () => Promise<T>): Promise<T> {
  pagesAwaited++;
  try {
    return await fetch();
  } catch (error) {
    if (!isChunkLoadError(error)) throw error;
    // Nothing is to be drawn any more while the site is loaded anew.
    if (await answerMissingModule()) await new Promise(() => {});
    if (!(await waitForConnection())) throw error;
    return fetchWhenOnline(fetch);
  } finally {
    pagesAwaited--;
  }
}
