import { DAY_MS } from "./time";

/**
 * Files that somebody has picked and that are still to be uploaded, kept by the browser while the
 * page may be dropped and loaded again. Where it keeps nothing, they are picked again.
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

/** A name under which files are kept for a day. */
export const newDraftFilesName = (): string =>
  `${Date.now()}-${Math.random().toString(36).slice(2)}`;

/** Puts these files in the place of those that were kept under the name. */
export async function saveDraftFiles(name: string, files: readonly DraftFile[]): Promise<void> {
  await inStore("readwrite", (store) => {
    // Names begin with their time: whoever has left them behind doesn't come back for them.
    store.delete(IDBKeyRange.upperBound(String(Date.now() - DAY_MS)));
    return store.put(files, name);
  });
}

export const readDraftFiles = async (name: string): Promise<DraftFile[]> =>
  (await inStore<DraftFile[]>("readonly", (store) => store.get(name))) ?? [];
