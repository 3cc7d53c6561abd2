import { DAY_MS } from "./time";

/** How long unsaved texts and files stay on the device. */
export const DRAFT_KEPT_MS = 7 * DAY_MS;

/**
 * IndexedDB keeps picked files until they are uploaded: phones may unload the page while the
 * camera is open.
 */
const DATABASE = "zemora-files";
const STORE = "files";

const answerOf = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

async function inStore<T>(
  mode: IDBTransactionMode,
  act: (store: IDBObjectStore) => IDBRequest<T>,
): Promise<T | null> {
  try {
    const opening = indexedDB.open(DATABASE);
    opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
    const database = await answerOf(opening);
    try {
      return await answerOf(act(database.transaction(STORE, mode).objectStore(STORE)));
    } finally {
      database.close();
    }
  } catch {
    return null;
  }
}

export type DraftFile = { id: string; file: File };

/** Creates a name for `saveDraftFiles`. */
export const newDraftFilesName = (): string =>
  `${Date.now()}-${Math.random().toString(36).slice(2)}`;

/** Replaces all files saved under this name. Returns false when the browser can't store them. */
export async function saveDraftFiles(name: string, files: readonly DraftFile[]): Promise<boolean> {
  const stored = await inStore("readwrite", (store) => {
    // Names begin with their creation time, so this deletes all outdated files.
    store.delete(IDBKeyRange.upperBound(String(Date.now() - DRAFT_KEPT_MS)));
    return store.put(files, name);
  });
  return stored !== null;
}

export const readDraftFiles = async (name: string): Promise<DraftFile[]> =>
  (await inStore<DraftFile[]>("readonly", (store) => store.get(name))) ?? [];

export const deleteDraftFiles = () => inStore("readwrite", (store) => store.clear());
