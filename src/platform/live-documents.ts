/*
 * Keeps one listener per wanted id and offers their answers as a lookup by id. An effect compares
 * the wanted ids with `stops`, which holds the function that ends each listener: new ids are
 * followed, dropped ones forgotten. Listeners write to `answers`, which renders the component
 * again; an id without an entry there is loading.
 */
import { type DocumentSnapshot, onSnapshot } from "firebase/firestore";
import { useEffect, useEffectEvent, useReducer, useRef, useState } from "react";
import { useDistinctIds } from "../lib/hooks";
import {
  documentRefOrNull,
  isMissingFromCache,
  type LiveDocument,
  listenWithRetry,
  WITH_METADATA_CHANGES,
} from "./live";

type Answer<T> = Pick<LiveDocument<T>, "value" | "failed">;

/**
 * Subscribes to the documents with these ids while the component is mounted; returns them by id.
 * When the ids change, documents that stay are not loaded again.
 */
export function useLiveDocuments<T>(
  collection: string,
  ids: readonly string[],
  read: (document: DocumentSnapshot) => T,
  { tag }: { tag: string },
): (id: string) => LiveDocument<T> {
  const [answers, setAnswers] = useState<ReadonlyMap<string, Answer<T>>>(new Map());
  const [attempt, tryAgain] = useReducer((count: number) => count + 1, 0);
  const stops = useRef(new Map<string, () => void>());
  const wanted = useDistinctIds(ids);

  // A listener keeps the `read` and `tag` of the render that started it.
  const follow = useEffectEvent((id: string) => {
    const answer = (value: T | null, failed = false) =>
      setAnswers((current) => new Map(current).set(id, { value, failed }));
    const record = documentRefOrNull(collection, id);
    // The empty stop function marks such an id as followed, so the effect doesn't take it up
    // again.
    if (!record) {
      answer(null);
      return () => {};
    }
    return listenWithRetry(
      `${tag} ${id}`,
      (onError) =>
        onSnapshot(
          record,
          WITH_METADATA_CHANGES,
          (document) => {
            if (!isMissingFromCache(document)) answer(document.exists() ? read(document) : null);
          },
          onError,
        ),
      () => answer(null, true),
    );
  });

  function forget(id: string) {
    stops.current.get(id)?.();
    stops.current.delete(id);
    setAnswers((current) => new Map([...current].filter(([known]) => known !== id)));
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt follows what was forgotten.
  useEffect(() => {
    for (const id of wanted) if (!stops.current.has(id)) stops.current.set(id, follow(id));
    for (const id of [...stops.current.keys()]) if (!wanted.includes(id)) forget(id);
  }, [wanted, attempt]);

  // Cleans up on unmount only; in the effect above, this would end every listener whenever the ids
  // change. Clearing lets the ids be followed again if React repeats the effects.
  useEffect(() => {
    const followed = stops.current;
    return () => {
      for (const stop of followed.values()) stop();
      followed.clear();
    };
  }, []);

  return (id) => ({
    value: answers.get(id)?.value ?? null,
    loading: !answers.has(id),
    failed: answers.get(id)?.failed ?? false,
    retry() {
      // Forgetting changes nothing that the effect depends on, so the new attempt has to run it.
      // It then finds no stop for this id and follows it.
      forget(id);
      tryAgain();
    },
  });
}
