import { useEffect, useMemo } from "react";
import { readJson, sessionStore } from "../lib/browser-storage";
import { asList, isRecord, type UnknownRecord } from "../lib/records";
import type { LiveDocument } from "./live";

type KnownDocuments<T> = {
  /** Where the page shell puts the document that the address names. */
  key: (id: string) => string;
  read: (row: UnknownRecord) => T;
  /** Finds it in a list that has come already. */
  find: (id: string) => T | undefined;
};

/** A document that is shown at once if anything is known of it; `known` has to stay the same object. */
export function useShownDocument<T>(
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
