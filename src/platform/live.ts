import {
  type DocumentReference,
  type DocumentSnapshot,
  doc,
  onSnapshot,
  type Query,
  type QueryDocumentSnapshot,
  queryEqual,
  refEqual,
  type SnapshotMetadata,
} from "firebase/firestore";
import { startTransition, useEffect, useEffectEvent, useReducer, useState } from "react";
import { MINUTE_MS, SECOND_MS } from "../lib/time";
import { auth, db } from "./handles";

/** Also reports when an answer changes from cached to confirmed by the server. */
export const WITH_METADATA_CHANGES = { includeMetadataChanges: true };

let reader: string | null = null;
let isMemoryShared = false;

/**
 * The platform caches what was read until the page closes. After another user signs in, that
 * cache may hold the previous user's data, so only answers from the server count.
 */
function mayBeAnothers(): boolean {
  const uid = auth.currentUser?.uid ?? null;
  isMemoryShared ||= reader !== null && reader !== uid;
  reader = uid ?? reader;
  return isMemoryShared;
}

/**
 * True for an answer without information: offline, the platform reports documents that aren't
 * cached as missing.
 */
const saysNothing = ({ fromCache }: SnapshotMetadata, isEmpty: boolean): boolean => {
  const isForeign = mayBeAnothers();
  return fromCache && (isEmpty || isForeign);
};

export const isMissingFromCache = (document: DocumentSnapshot): boolean =>
  saysNothing(document.metadata, !document.exists());

type Falsy = null | undefined | false | "";

/**
 * Returns the record with an id; null for a text that can't be an id, which may come from an
 * address.
 */
export const documentRefOrNull = (
  collection: string,
  id: string | Falsy,
): DocumentReference | null => (id && !id.includes("/") ? doc(db, collection, id) : null);

const FIRST_REST_MS = 5 * SECOND_MS;

/**
 * Keeps a listener running. The platform ends a listener for good when access is denied, though
 * the document may be readable a moment later, such as a product that its seller has just edited.
 * This restarts it with growing pauses. `tag` begins the console line of the first failure.
 */
export function listenWithRetry(
  tag: string,
  start: (onError: (error: Error) => void) => () => void,
  onError: (error: Error) => void,
): () => void {
  let rest = FIRST_REST_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stop = () => {};
  const begin = () => {
    stop = start((error) => {
      if (rest === FIRST_REST_MS) console.error(tag, error);
      onError(error);
      timer = setTimeout(begin, rest);
      rest = Math.min(rest * 2, MINUTE_MS);
    });
  };
  begin();
  return () => {
    clearTimeout(timer);
    stop();
  };
}

/** The state of a live read. Pages show it through `WhenLoaded`. */
export type LiveState = {
  /** True until the first answer: don't call anything empty or missing yet. */
  loading: boolean;
  /** The read was denied. It is retried automatically. */
  failed: boolean;
  /** The platform's error. */
  error?: Error | null;
  /** Retries at once. */
  retry: () => void;
};

/** Combines the states of several reads. */
export const combineStates = (...states: readonly LiveState[]): LiveState => ({
  loading: states.some(({ loading }) => loading),
  failed: states.some(({ failed }) => failed),
  retry() {
    for (const state of states) if (state.failed) state.retry();
  },
});

type Answer<T> = { source: unknown; attempt: number; value: T | null; error: Error | null };

/** Returns the same object as long as the query is equal. */
function useSteady<T>(next: T | null, isSame: (a: T, b: T) => boolean): T | null {
  const [steady, setSteady] = useState(next);
  if (steady === next || (steady && next && isSame(steady, next))) return steady;
  setSteady(next);
  return next;
}

function useSubscription<Source, T>(
  source: Source | null,
  tag: string,
  start: (
    source: Source,
    onValue: (value: T) => void,
    onError: (error: Error) => void,
  ) => () => void,
): { value: T | null } & LiveState {
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);
  const [answer, setAnswer] = useState<Answer<T> | null>(null);
  const subscribe = useEffectEvent((current: Source) => {
    let isFirst = true;
    return listenWithRetry(
      tag,
      (onError) =>
        start(
          current,
          (value) => {
            const set = () => setAnswer({ source: current, attempt, value, error: null });
            // The first answer may be long, so the page stays responsive while it renders.
            if (isFirst) startTransition(set);
            else set();
            isFirst = false;
          },
          onError,
        ),
      (error) => setAnswer({ source: current, attempt, value: null, error }),
    );
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt subscribes anew.
  useEffect(() => (source ? subscribe(source) : undefined), [source, attempt]);

  const current = source && answer?.source === source && answer.attempt === attempt ? answer : null;
  const error = current?.error ?? null;
  return {
    value: current?.value ?? null,
    loading: source !== null && !current,
    failed: error !== null,
    error,
    retry,
  };
}

const NOTHING: never[] = [];

export type LiveList<T> = LiveState & {
  /** Empty while loading and after a failure. */
  rows: T[];
};

/**
 * Subscribes to a query while the component is mounted. Without a query nothing is read; a new
 * query starts again. `tag` begins the console line of a failure.
 */
export function useLiveQuery<T>(
  query: Query | Falsy,
  read: (document: QueryDocumentSnapshot) => T,
  { tag, sort }: { tag: string; sort?: (a: T, b: T) => number },
): LiveList<T> {
  const { value, ...state } = useSubscription<Query, T[]>(
    useSteady<Query>(query || null, queryEqual),
    tag,
    (source, onValue, onError) => {
      // A list may have thousands of rows, so only changed ones are parsed again.
      const known = new Map<string, T>();
      let isAnswered = false;
      return onSnapshot(
        source,
        WITH_METADATA_CHANGES,
        (snapshot) => {
          const changes = snapshot.docChanges();
          for (const { type, doc: document } of changes) {
            if (type === "removed") known.delete(document.id);
            else known.set(document.id, read(document));
          }
          if (saysNothing(snapshot.metadata, snapshot.empty)) return;
          if (isAnswered && changes.length === 0) return;
          isAnswered = true;
          const rows = snapshot.docs.map(({ id }) => known.get(id) as T);
          onValue(sort ? rows.sort(sort) : rows);
        },
        onError,
      );
    },
  );
  return { rows: value ?? NOTHING, ...state };
}

export type LiveDocument<T> = LiveState & {
  /** Null while loading, after a failure, and when the document doesn't exist. */
  value: T | null;
};

/** Subscribes to one document. `read` is only called when it exists. */
export function useLiveDocument<T>(
  reference: DocumentReference | Falsy,
  read: (document: DocumentSnapshot) => T,
  { tag }: { tag: string },
): LiveDocument<T> {
  const { value, ...state } = useSubscription<DocumentReference, { data: T | null }>(
    useSteady<DocumentReference>(reference || null, refEqual),
    tag,
    (source, onValue, onError) =>
      onSnapshot(
        source,
        WITH_METADATA_CHANGES,
        (snapshot) => {
          if (!isMissingFromCache(snapshot))
            onValue({ data: snapshot.exists() ? read(snapshot) : null });
        },
        onError,
      ),
  );
  return { value: value?.data ?? null, ...state };
}
