import {
  documentId,
  onSnapshot,
  type Query,
  type QueryDocumentSnapshot,
  query,
  where,
} from "firebase/firestore";
import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { useStore } from "../lib/hooks";
import { asRecord, type UnknownRecord } from "../lib/records";
import { createStore } from "../lib/store";
import { MINUTE_MS, SECOND_MS } from "../lib/time";
import { type LiveList, WITH_METADATA_CHANGES } from "./live";

/** A list that is opened again within this time shows its rows at once. */
const KEPT_MS = 5 * MINUTE_MS;

/** Pause before a denied read is retried. */
const REST_MS = 20 * SECOND_MS;

/** Documents have random ids, so these bounds split a collection into parts of similar size. */
const BOUNDS = ["8", "G", "O", "W", "e", "m", "u"];

/** With fewer documents in the first part, the rest loads in one request. */
const SMALL_PART = 250;

/** Longer lists aren't stored in the browser for the next visit. */
export const MAX_CACHED_ROWS = 250;

type SharedListOptions<T> = {
  tag: string;
  sort: (a: T, b: T) => number;
  /** Not every user may read it, so the subscription ends with the last page that shows it. */
  isPrivate?: boolean;
  /** The list is always short, so it loads in one request. */
  atOnce?: boolean;
  /** Where and how the browser stores the list: the next visit shows it at once. */
  kept?: { key: string; read: (row: UnknownRecord) => T };
};

/** A hook, with functions to use the list outside of components. */
type SharedList<T> = ((listening?: boolean) => LiveList<T>) & {
  find: (id: string) => T | undefined;
};

/**
 * A live list for several pages and thousands of rows. Pages share its subscriptions, which stay
 * open for a while after the last page closes, and its rows, which no page may sort or change. It
 * loads in parts, so that a phone stays responsive. Unchanged documents keep their object
 * identity.
 */
export function sharedLiveList<T extends { id: string }>(
  source: Query,
  read: (document: QueryDocumentSnapshot) => T,
  { tag, sort, kept, isPrivate = false, atOnce = false }: SharedListOptions<T>,
): SharedList<T> {
  const unread: LiveList<T> = { rows: [], loading: true, failed: false, retry: start };
  const unasked = createStore<LiveList<T>>({ ...unread, loading: false });
  const state = createStore(unread);
  const bounds = atOnce ? [] : BOUNDS;
  const known = new Map<string, T>();
  /** The rows stored at the last visit, by id. */
  let before = new Map<string, T>();
  let stops: (() => void)[] = [];
  let isComplete = false;
  let isOpen = false;
  let readers = 0;
  let ending: ReturnType<typeof setTimeout> | undefined;
  let again: ReturnType<typeof setTimeout> | undefined;

  function get(): LiveList<T> {
    if (!isOpen) {
      isOpen = true;
      state.set(fromLastVisit());
    }
    return state.get();
  }

  function fromLastVisit(): LiveList<T> {
    const rows = kept && readJson(localStore, kept.key);
    if (!kept || !Array.isArray(rows) || rows.length > MAX_CACHED_ROWS) return unread;
    const read = rows.map(asRecord).map(kept.read).sort(sort);
    before = new Map(read.map((row) => [row.id, row]));
    return { ...unread, rows: read, loading: false };
  }

  /** Returns the previous object for an unchanged row, so that pages don't render it again. */
  function asShown(row: T): T {
    const shown = before.get(row.id);
    return shown && JSON.stringify(shown) === JSON.stringify(row) ? shown : row;
  }

  function show(rows: T[]) {
    const shown = state.get();
    const isNew = shown.loading || shown.failed || rows.length !== shown.rows.length;
    if (isNew || rows.some((row, at) => row !== shown.rows[at])) {
      state.set({ ...unread, rows, loading: false });
    }
  }

  /** Stores the list when people leave the page, because that blocks a phone for a moment. */
  function keep() {
    const { rows } = state.get();
    if (!kept || !isComplete || !document.hidden) return;
    if (rows.length > MAX_CACHED_ROWS) localStore.remove(kept.key);
    else writeJson(localStore, kept.key, rows);
  }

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
    isOpen = false;
  }

  function start() {
    end();
    follow("", bounds);
  }

  function fail() {
    stopAll();
    state.set({ ...unread, loading: false, failed: true });
    again = setTimeout(() => follow("", bounds), REST_MS);
  }

  /** Subscribes to the documents between two bounds, then to the next part. */
  function follow(from: string, [to, ...further]: string[]) {
    const range = [
      ...(from ? [where(documentId(), ">=", from)] : []),
      ...(to ? [where(documentId(), "<", to)] : []),
    ];
    let isAnswered = false;
    const stop = onSnapshot(
      query(source, ...range),
      WITH_METADATA_CHANGES,
      (snapshot) => {
        const changes = snapshot.docChanges();
        for (const { type, doc } of changes) {
          if (type === "removed") known.delete(doc.id);
          else known.set(doc.id, asShown(read(doc)));
        }
        if (isAnswered && changes.length === 0) return;
        if (!isAnswered && snapshot.metadata.fromCache) {
          // Without a connection the platform reports an empty list before the server has
          // answered.
          if (snapshot.empty && state.get().rows.length === 0) {
            state.set({ ...unread, loading: false, failed: true });
          }
          return;
        }
        if (!to) isComplete = true;
        else if (!isAnswered) follow(to, snapshot.size < SMALL_PART ? [] : further);
        isAnswered = true;
        if (isComplete) {
          show([...known.values()].sort(sort));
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
    if (state.get().failed) start();
    else if (stops.length === 0) follow("", bounds);
    if (kept) document.addEventListener("visibilitychange", keep);
    return () => {
      forget();
      readers--;
      if (readers > 0) return;
      if (isPrivate) end();
      else ending = setTimeout(end, KEPT_MS);
    };
  }

  const shared = { get, subscribe };
  return Object.assign((listening = true) => useStore(listening ? shared : unasked), {
    find: (id: string) => get().rows.find((row) => row.id === id),
  });
}
