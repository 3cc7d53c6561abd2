/** Browser storage that never throws: blocked or full storage reads as empty and forgets writes. */
export type SafeStorage = {
  get: (key: string) => string | null;
  /** Whether the value was kept. */
  set: (key: string, value: string) => boolean;
  remove: (key: string) => void;
};

function safeStorage(open: () => Storage): SafeStorage {
  return {
    get(key) {
      try {
        return open().getItem(key);
      } catch {
        return null;
      }
    },
    set(key, value) {
      try {
        open().setItem(key, value);
        return true;
      } catch {
        return false;
      }
    },
    remove(key) {
      try {
        open().removeItem(key);
      } catch {
        // Nothing was kept, so nothing is left to remove.
      }
    },
  };
}

/** Survives the browser's restart; shared by the tabs of one host. */
export const localStore = safeStorage(() => window.localStorage);

/** Belongs to one tab. */
export const sessionStore = safeStorage(() => window.sessionStorage);

/** A stored JSON value, or null when there is none or it can't be read. */
export function readJson(storage: SafeStorage, key: string): unknown {
  try {
    return JSON.parse(storage.get(key) ?? "null");
  } catch {
    return null;
  }
}

export const writeJson = (storage: SafeStorage, key: string, value: unknown): boolean =>
  storage.set(key, JSON.stringify(value));
