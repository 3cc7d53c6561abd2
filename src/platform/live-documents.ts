import { type DocumentSnapshot, onSnapshot } from "firebase/firestore";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useDistinctIds } from "../lib/hooks";
import { isUnseen, keepListening, recordAt, WITH_SOURCE } from "./live";

/**
 * Follows the documents with these ids, for as long as the component is shown. An id has no entry
 * until its first answer, and null when there is no such document or it can't be read.
 */
export function useLiveDocuments<T>(
  collection: string,
  ids: readonly string[],
  read: (document: DocumentSnapshot) => T,
  { tag }: { tag: string },
): ReadonlyMap<string, T | null> {
  const [answers, setAnswers] = useState<ReadonlyMap<string, T | null>>(new Map());
  const stops = useRef(new Map<string, () => void>());
  const wanted = useDistinctIds(ids);

  const follow = useEffectEvent((id: string) => {
    const answer = (value: T | null) => setAnswers((current) => new Map(current).set(id, value));
    const record = recordAt(collection, id);
    if (!record) {
      answer(null);
      return () => {};
    }
    return keepListening(
      `${tag} ${id}`,
      (onError) =>
        onSnapshot(
          record,
          WITH_SOURCE,
          (document) => {
            if (!isUnseen(document)) answer(document.exists() ? read(document) : null);
          },
          onError,
        ),
      () => answer(null),
    );
  });

  useEffect(() => {
    for (const id of wanted) if (!stops.current.has(id)) stops.current.set(id, follow(id));
    for (const [id, stop] of stops.current) {
      if (wanted.includes(id)) continue;
      stop();
      stops.current.delete(id);
      setAnswers((current) => new Map([...current].filter(([known]) => known !== id)));
    }
  }, [wanted]);

  useEffect(() => {
    const followed = stops.current;
    return () => {
      for (const stop of followed.values()) stop();
      followed.clear();
    };
  }, []);

  return answers;
}
