import { useEffect, useMemo } from "react";
import { readJson, sessionStore } from "../lib/browser-storage";
import { asList, isRecord, type UnknownRecord } from "../lib/records";
import type { LiveDocument } from "./live";

type KnownDocuments<T> = {
  /** The key under which the page shell preloads the document of this address. */
  key: (id: string) => string;
  read: (row: UnknownRecord) => T;
  /** Finds the document in a list that has already loaded. */
  find: (id: string) => T | undefined;
};

/**
 * Returns a document, at once if a preload or a loaded list has it. `known` must be a stable
 * object.
 */
export function usePreloadedDocument<T>(
  live: LiveDocument<T>,
  id: string | undefined,
  known: KnownDocuments<T>,
): LiveDocument<T> {
  const value = useMemo(() => {
    if (!id) return null;
    const [early] = asList(readJson(sessionStore, known.key(id)));
    return isRecord(early) ? known.read(early) : (known.find(id) ?? null);
  }, [id, known]);
  useEffect(() => {
    if (id && !live.loading) sessionStore.remove(known.key(id));
  }, [id, known, live.loading]);
  return live.loading && value ? { ...live, value, loading: false } : live;
}
