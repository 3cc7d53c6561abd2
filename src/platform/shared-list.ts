import {
  documentId,
  onSnapshot,
  type Query,
  type QueryDocumentSnapshot,
  query,
  where,
} from "firebase/firestore";
import { useStore } from "../lib/hooks";
import { createStore } from "../lib/store";
import { MINUTE_MS, SECOND_MS } from "../lib/time";
import { type LiveList, WITH_SOURCE } from "./live";

/** Who comes back to a list within this time finds it as it was. */
const KEPT_MS = 5 * MINUTE_MS;

/** After a refusal the list asks again by itself. */
const REST_MS = 20 * SECOND_MS;

/** Documents have random ids, so these divide a collection into parts of about the same size. */
const BOUNDS = ["8", "G", "O", "W", "e", "m", "u"];

/** With fewer documents in the first part, all others come at once. */
const SMALL_PART = 250;

/**
 * A list of perhaps thousands that several pages show. They share its subscriptions, which outlive
 * them for a while. It arrives part by part, since a phone would stand still over all of it, and only
 * documents that have changed are read again: the others stay the same objects.
 */
export function sharedList<T>(
  source: Query,
  read: (document: QueryDocumentSnapshot) => T,
  { tag, sort }: { tag: string; sort: (a: T, b: T) => number },
): () => LiveList<T> {
  const unread: LiveList<T> = { rows: [], loading: true, failed: false, retry: start };
  const state = createStore(unread);
  const known = new Map<string, T>();
  let stops: (() => void)[] = [];
  let isComplete = false;
  let readers = 0;
  let ending: ReturnType<typeof setTimeout> | undefined;
  let again: ReturnType<typeof setTimeout> | undefined;

  function stopAll() {
    clearTimeout(again);
    for (const stop of stops) stop();
    stops = [];
    isComplete = false;
    known.clear();
  }

  function end() {
    stopAll();
    state.set(unread);
  }

  function start() {
    end();
    follow("", BOUNDS);
  }

  function fail() {
    stopAll();
    state.set({ ...unread, loading: false, failed: true });
    again = setTimeout(() => follow("", BOUNDS), REST_MS);
  }

  /** Follows the documents from one id to the first of the bounds, and then the next part. */
  function follow(from: string, [to, ...further]: string[]) {
    const range = [
      ...(from ? [where(documentId(), ">=", from)] : []),
      ...(to ? [where(documentId(), "<", to)] : []),
    ];
    let isAnswered = false;
    const stop = onSnapshot(
      query(source, ...range),
      WITH_SOURCE,
      (snapshot) => {
        const changes = snapshot.docChanges();
        for (const { type, doc } of changes) {
          if (type === "removed") known.delete(doc.id);
          else known.set(doc.id, read(doc));
        }
        if (isAnswered && changes.length === 0) return;
        if (!isAnswered && snapshot.metadata.fromCache) {
          // Without a connection the platform calls the list empty, though nobody has answered yet.
          if (snapshot.empty) state.set({ ...unread, loading: false, failed: true });
          return;
        }
        if (!to) isComplete = true;
        else if (!isAnswered) follow(to, snapshot.size < SMALL_PART ? [] : further);
        isAnswered = true;
        if (isComplete) {
          state.set({ ...unread, rows: [...known.values()].sort(sort), loading: false });
        }
      },
      (error) => {
        console.error(tag, error);
        fail();
      },
    );
    stops.push(stop);
  }

  function subscribe(listener: () => void) {
    const forget = state.subscribe(listener);
    clearTimeout(ending);
    readers++;
    if (stops.length === 0) start();
    return () => {
      forget();
      readers--;
      if (readers === 0) ending = setTimeout(end, KEPT_MS);
    };
  }

  const shared = { get: state.get, subscribe };
  return () => useStore(shared);
}
