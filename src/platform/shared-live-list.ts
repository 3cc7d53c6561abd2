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
import { type LiveList, WITH_SOURCE } from "./live";

/** Who comes back to a list within this time finds it as it was. */
const KEPT_MS = 5 * MINUTE_MS;

/** After a refusal the list asks again by itself. */
const REST_MS = 20 * SECOND_MS;

/** Documents have random ids, so these divide a collection into parts of about the same size. */
const BOUNDS = ["8", "G", "O", "W", "e", "m", "u"];

/** With fewer documents in the first part, all others come at once. */
const SMALL_PART = 250;

/** Of longer lists the browser keeps nothing for the next visit. */
export const MOST_KEPT = 250;

type SharedListOptions<T> = {
  tag: string;
  sort: (a: T, b: T) => number;
  /** Not everybody may read it, so it ends with the last page that shows it. */
  isPrivate?: boolean;
  /** It is never so long that it must come in parts. */
  atOnce?: boolean;
  /** Where the browser keeps the list, and how it is read there: the next visit begins with it. */
  kept?: { key: string; read: (row: UnknownRecord) => T };
};

/** A hook, and what may be asked of the list without it. */
type SharedList<T> = ((listening?: boolean) => LiveList<T>) & {
  find: (id: string) => T | undefined;
  isThere: () => boolean;
};

/**
 * A live list for several pages and thousands of rows. Pages share its subscriptions, which stay open
 * for a while after the last page, and its rows, which no page may sort or change. It loads in parts, so
 * that a phone stays responsive. Unchanged documents stay the same objects.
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
  /** What the last visit saw, by id. */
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
    if (!kept || !Array.isArray(rows) || rows.length > MOST_KEPT) return unread;
    const read = rows.map(asRecord).map(kept.read).sort(sort);
    before = new Map(read.map((row) => [row.id, row]));
    return { ...unread, rows: read, loading: false };
  }

  /** What is still as it was shown stays the same object, which pages needn't draw again. */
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

  /** When people leave, for it takes a phone a moment. */
  function keep() {
    const { rows } = state.get();
    if (!kept || !isComplete || !document.hidden) return;
    if (rows.length > MOST_KEPT) localStore.remove(kept.key);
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
          else known.set(doc.id, asShown(read(doc)));
        }
        if (isAnswered && changes.length === 0) return;
        if (!isAnswered && snapshot.metadata.fromCache) {
          // Without a connection the platform calls the list empty, though nobody has answered yet.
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
    isThere: () => isOpen && !state.get().loading,
  });
}
