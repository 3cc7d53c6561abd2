/**
 * Browser storage that never throws. When it is blocked or full, reads return nothing and writes
 * are dropped.
 */
export type SafeStorage = {
  get: (key: string) => string | null;
  /** Returns false when the value could not be stored. */
  set: (key: string, value: string) => boolean;
  remove: (key: string) => void;
  keys: () => string[];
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
        // Nothing was stored, so there is nothing to remove.
      }
    },
    keys() {
      try {
        return Object.keys(open());
      } catch {
        return [];
      }
    },
  };
}

/** Survives a restart of the browser. All tabs of one host share it. */
export const localStore = safeStorage(() => window.localStorage);

/** Belongs to one tab. */
export const sessionStore = safeStorage(() => window.sessionStorage);

/** Returns null when there is no value or it isn't valid JSON. */
export function readJson(storage: SafeStorage, key: string): unknown {
  try {
    return JSON.parse(storage.get(key) ?? "null");
  } catch {
    return null;
  }
}

export const writeJson = (storage: SafeStorage, key: string, value: unknown): boolean =>
  storage.set(key, JSON.stringify(value));
