import {
  localStore,
  readJson,
  type SafeStorage,
  sessionStore,
  writeJson,
} from "../lib/browser-storage";
import { DRAFT_KEPT_MS, deleteDraftFiles } from "../lib/draft-files";
import { asRecord } from "../lib/records";
import { auth } from "./handles";

/**
 * Stores what is typed in forms but not saved. Each tab has its own drafts. Those of a signed-in
 * user are also stored on the device, so that another tab can continue after this one was closed.
 */

const PREFIX = "zemora.draft.";
const TAB_KEY = "zemora.tab";

type Draft = {
  /** Null when the user wasn't signed in. */
  uid: string | null;
  tab: string;
  savedAtMs: number;
  value: unknown;
};

const lockOf = (tab: string): string => `${TAB_KEY}.${tab}`;

let ownTab = "";

/** Returns this tab's id. While the tab is open, it holds a lock with this id. */
function tabId(): string {
  if (!ownTab) {
    ownTab = sessionStore.get(TAB_KEY) ?? crypto.randomUUID();
    sessionStore.set(TAB_KEY, ownTab);
    navigator.locks?.request(lockOf(ownTab), () => new Promise(() => {}));
  }
  return ownTab;
}

async function isTabOpen(tab: string): Promise<boolean> {
  if (tab === tabId()) return true;
  const locks = await navigator.locks?.query();
  return (locks?.held ?? []).some(({ name }) => name === lockOf(tab));
}

function readStored(storage: SafeStorage, place: string): Draft | null {
  const draft = asRecord(readJson(storage, PREFIX + place)) as Partial<Draft>;
  const isCurrent = Date.now() - (draft.savedAtMs ?? 0) < DRAFT_KEPT_MS;
  return isCurrent ? (draft as Draft) : null;
}

/** Returns what was typed at this place in this tab, or null. */
export function readDraft(place: string): unknown {
  const draft = readStored(sessionStore, place);
  const uid = auth.currentUser?.uid;
  return draft && (!uid || !draft.uid || draft.uid === uid) ? draft.value : null;
}

/** Returns what the user typed at this place in a tab that is closed now, or null. */
export async function readLeftDraft(place: string): Promise<unknown> {
  const draft = readStored(localStore, place);
  if (!draft || readStored(sessionStore, place)) return null;
  await auth.authStateReady();
  const isOwn = draft.uid === auth.currentUser?.uid;
  return isOwn && !(await isTabOpen(draft.tab)) ? draft.value : null;
}

/** Returns false when the browser can't store it. */
export function saveDraft(place: string, value: unknown): boolean {
  const uid = auth.currentUser?.uid ?? null;
  const draft: Draft = { uid, tab: tabId(), savedAtMs: Date.now(), value };
  if (uid) writeJson(localStore, PREFIX + place, draft);
  return writeJson(sessionStore, PREFIX + place, draft);
}

export function deleteDraft(place: string): void {
  sessionStore.remove(PREFIX + place);
  // A tab that is still open may have a newer draft here.
  if (readStored(localStore, place)?.tab === tabId()) localStore.remove(PREFIX + place);
}

/**
 * Call it when the user changes. Drafts from before signing in now belong to the user; those of
 * other users are deleted.
 */
export function claimDrafts(uid: string | null): void {
  let hasForeign = false;
  for (const storage of [localStore, sessionStore]) {
    for (const key of storage.keys().filter((key) => key.startsWith(PREFIX))) {
      const draft = readStored(storage, key.slice(PREFIX.length));
      const isForeign = draft !== null && draft.uid !== null && draft.uid !== uid;
      hasForeign ||= isForeign;
      if (!draft || isForeign) storage.remove(key);
      else if (!draft.uid && uid) writeJson(storage, key, { ...draft, uid });
    }
  }
  if (hasForeign) deleteDraftFiles();
}
