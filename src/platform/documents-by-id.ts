import { type DocumentSnapshot, getDoc } from "firebase/firestore";
import { useEffect, useMemo } from "react";
import { useDistinctIds, useStore } from "../lib/hooks";
import { createStore } from "../lib/store";
import { documentRefOrNull } from "./live";

/** The platform refuses more than 200 reads of a page at once. */
const READ_AT_ONCE = 50;

/**
 * Creates a hook for records that others refer to, such as the products of orders. Each record is
 * read once per page load. An id has no entry while loading, and null when its record doesn't
 * exist or can't be read.
 */
export function documentsById<T>(collection: string, read: (document: DocumentSnapshot) => T) {
  const known = createStore<ReadonlyMap<string, T | null>>(new Map());
  const asked = new Set<string>();

  async function learn(id: string): Promise<[string, T | null]> {
    try {
      const record = documentRefOrNull(collection, id);
      const document = record && (await getDoc(record));
      return [id, document?.exists() ? read(document) : null];
    } catch {
      return [id, null];
    }
  }

  async function learnAll(ids: string[]): Promise<void> {
    for (const id of ids) asked.add(id);
    for (let from = 0; from < ids.length; from += READ_AT_ONCE) {
      const news = await Promise.all(ids.slice(from, from + READ_AT_ONCE).map(learn));
      known.set((map) => new Map([...map, ...news]));
    }
  }

  return (ids: readonly string[]): ReadonlyMap<string, T | null> => {
    const documents = useStore(known);
    const wanted = useDistinctIds(ids);
    useEffect(() => {
      const unknown = wanted.filter((id) => !asked.has(id));
      if (unknown.length > 0) learnAll(unknown);
    }, [wanted]);
    return useMemo(
      () => new Map([...documents].filter(([id]) => wanted.includes(id))),
      [documents, wanted],
    );
  };
}
