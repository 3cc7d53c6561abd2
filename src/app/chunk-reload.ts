import { sessionStore } from "../lib/browser-storage";
import { isSiteReachable, waitForConnection } from "../lib/connection";
import { createStore } from "../lib/store";
import { SECOND_MS } from "../lib/time";

/**
 * After a new release, open pages may request modules that no longer exist. Opening another page
 * then reloads the site, but only once: a module that is missing for good would cause endless
 * reloads. When a button needs the module, the visitor decides about the reload, because it could
 * lose their work.
 */

/** True when the page needs a reload to load a missing module. */
export const needsReload = createStore(false);

let pagesAwaited = 0;

/** True while a page takes longer than a moment to load. */
export const isPageLate = createStore(false);

const LATE_MS = 400;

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

/** True when a module or style sheet could not be loaded. */
export const isChunkLoadError = (error: unknown): boolean =>
  CHUNK_LOAD_ERROR.test(
    error instanceof Error ? `${error.name} ${error.message}` : String(error ?? ""),
  );

/**
 * True when the missing file belongs to an older release. After a moment without network it is
 * still there. Safari doesn't name the file, so this page's own script is checked.
 */
async function isGone(error: unknown): Promise<boolean> {
  const [file = import.meta.url] = /(https?:\/)?\/\S+/.exec(String(error)) ?? [];
  return fetch(file, { method: "HEAD", cache: "no-store" }).then(
    ({ status }) => status === 404,
    () => false,
  );
}

/** Reloads the page, unless it did so a moment ago. Returns whether it reloads. */
export function reloadAfterChunkError(now = Date.now()): boolean {
  // Offline, a reload would lose the page and everything typed on it.
  if (!navigator.onLine) return false;
  const last = Number(sessionStore.get(CHUNK_RELOAD_KEY) ?? 0);
  if (now - last < CHUNK_RELOAD_MIN_INTERVAL_MS) return false;
  // If the time can't be stored, nothing would prevent endless reloads.
  if (!sessionStore.set(CHUNK_RELOAD_KEY, String(now))) return false;
  location.reload();
  return true;
}

let answering: Promise<boolean> | null = null;

/** Reloads the site if it can be reached. Returns whether it reloads. */
function answerMissingModule(): Promise<boolean> {
  answering ??= isSiteReachable()
    .then((inReach) => inReach && reloadAfterChunkError())
    .finally(() => {
      answering = null;
    });
  return answering;
}

export function installPreloadGuard(): void {
  window.addEventListener("vite:preloadError", async ({ payload }) => {
    if (pagesAwaited === 0 && (await isGone(payload))) needsReload.set(true);
  });
}

/**
 * Loads a page's module. Without a connection it waits for one, and the previous page stays
 * visible.
 */
export async function fetchWhenOnline<T>(fetch: () => Promise<T>, isRetry = false): Promise<T> {
  pagesAwaited++;
  const timer = setTimeout(() => isPageLate.set(true), LATE_MS);
  try {
    return await fetch();
  } catch (error) {
    if (!isChunkLoadError(error)) throw error;
    if (await waitForConnection()) return fetchWhenOnline(fetch);
    if (!isRetry && !(await isGone(error))) return fetchWhenOnline(fetch, true);
    // Never resolves, so that nothing renders while the site reloads.
    if (await answerMissingModule()) await new Promise(() => {});
    throw error;
  } finally {
    clearTimeout(timer);
    if (--pagesAwaited === 0) isPageLate.set(false);
  }
}
