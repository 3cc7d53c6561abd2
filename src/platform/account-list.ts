import {
  type DocumentSnapshot,
  doc,
  onSnapshot,
  serverTimestamp,
  Timestamp,
} from "firebase/firestore";
import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { useStore } from "../lib/hooks";
import { asList, asRecord } from "../lib/records";
import { createStore, type Store } from "../lib/store";
import { db } from "./handles";
import { type LiveList, listenWithRetry, WITH_METADATA_CHANGES } from "./live";
import { queueSet } from "./queued-writes";
import { subscribeAuthState } from "./session";

/**
 * Makes the next list from the current one. It runs again when the account's stored list arrives,
 * so it must set a state ("with this item"), never toggle one.
 */
type Edit<Item> = (items: Item[]) => Item[];

type Status = "loading" | "ready" | "failed";

export type AccountList<Item> = Pick<Store<Item[]>, "get" | "subscribe"> & {
  /**
   * The list and its loading state. Until the account's list has loaded, it has only this tab's
   * changes.
   */
  useList: () => LiveList<Item>;
  /** Changes the list in this tab and in the account. */
  change: (edit: Edit<Item>) => void;
};

type ListOptions<Item> = {
  collection: string;
  field: string;
  /** Reads one stored entry; null skips it. */
  read: (stored: unknown) => Item | null;
  /** Identifies an entry, whatever its other fields. */
  keyOf: (item: Item) => string;
  /** Begins the console lines of failures. */
  tag: string;
};

/**
 * A list that the signed-in user sees on all devices and tabs, stored in one document per
 * account. A visitor's list exists only in this tab. Signing in or out starts with an empty list.
 */
export function createAccountList<Item>(options: ListOptions<Item>): AccountList<Item> {
  const items = createStore<Item[]>([]);
  const status = createStore<Status>("loading");
  let uid: string | null | undefined;
  let account: ReturnType<typeof followAccount<Item>> | null = null;
  /** Changes made while the page starts and the user isn't known yet. */
  let early: Edit<Item>[] = [];

  subscribeAuthState((user) => {
    const next = user?.uid ?? null;
    if (next === uid) return;
    account?.stop();
    if (uid !== undefined) items.set([]);
    status.set(next ? "loading" : "ready");
    account = next ? followAccount(next, { items, status }, early, options) : null;
    uid = next;
    early = [];
  });

  const retry = () => account?.retry();

  return {
    get: items.get,
    subscribe: items.subscribe,
    useList() {
      const rows = useStore(items);
      const current = useStore(status);
      return { rows, loading: current === "loading", failed: current === "failed", retry };
    },
    change(edit) {
      const before = items.get();
      items.set(edit(before));
      if (account) account.keep(edit, before);
      else if (uid === undefined) early.push(edit);
    },
  };
}

/**
 * Applies what was changed between two versions of a list to a third one. Changed entries keep
 * their place.
 */
function reapply<Item>(
  list: Item[],
  before: readonly Item[],
  after: readonly Item[],
  keyOf: (item: Item) => string,
): Item[] {
  const entryIn = (items: readonly Item[], item: Item) =>
    items.find((other) => keyOf(other) === keyOf(item));
  const isChanged = (item: Item) =>
    JSON.stringify(entryIn(before, item)) !== JSON.stringify(entryIn(after, item));
  return [
    ...list.flatMap((item) => (isChanged(item) ? (entryIn(after, item) ?? []) : item)),
    ...after.filter((item) => isChanged(item) && !entryIn(list, item)),
  ];
}

const NEVER = Timestamp.fromMillis(0);

function followAccount<Item>(
  uid: string,
  { items, status }: { items: Store<Item[]>; status: Store<Status> },
  early: Edit<Item>[],
  { collection, field, read, keyOf, tag }: ListOptions<Item>,
) {
  const record = doc(db, collection, uid);
  const readAll = (stored: unknown) =>
    asList(stored)
      .map(read)
      .filter((item) => item !== null);

  /** The list on the server. */
  let heard: Item[] = [];

  // A page that is closed without a connection takes its unsent changes with it, so they are also
  // kept in the browser.
  const unsentKey = `zemora_unsent_${collection}_${uid}`;
  const keepUnsent = () => writeJson(localStore, unsentKey, { saved: heard, items: items.get() });
  const unsent = asRecord(readJson(localStore, unsentKey));
  if (unsent.items) {
    const [before, after] = [readAll(unsent.saved), readAll(unsent.items)];
    const resend: Edit<Item> = (list) => reapply(list, before, after, keyOf);
    items.set(resend(items.get()));
    early = [resend, ...early];
  }

  /** Changes made before the account's list has loaded. They are applied when it arrives. */
  let waiting: Edit<Item>[] | null = early;
  let heardAt = NEVER;
  let writes = 0;
  let writtenAt = NEVER;
  let isCurrent = true;

  async function write() {
    writes++;
    keepUnsent();
    const list = { userId: uid, [field]: items.get(), updatedAt: serverTimestamp() };
    try {
      writtenAt = await queueSet(record, list, { merge: true });
    } catch (error) {
      console.error(`${tag} persist failed:`, error);
    }
    writes--;
    if (writes === 0) localStore.remove(unsentKey);
    show();
  }

  /** Until this tab's last change has come back, its list is newer than the server's. */
  function show() {
    if (!isCurrent || waiting || writes > 0 || heardAt < writtenAt) return;
    if (JSON.stringify(heard) !== JSON.stringify(items.get())) items.set(heard);
  }

  function hear(snapshot: DocumentSnapshot) {
    // Offline, the platform reports a list that isn't cached as missing.
    if (waiting && snapshot.metadata.fromCache) return;
    heard = readAll(snapshot.data()?.[field]);
    heardAt = snapshot.get("updatedAt") ?? NEVER;
    const edits = waiting ?? [];
    waiting = null;
    if (edits.length > 0) {
      items.set(edits.reduce((list, edit) => edit(list), heard));
      write();
    }
    show();
    status.set("ready");
  }

  const listen = () =>
    listenWithRetry(
      `${tag} onSnapshot failed:`,
      (onError) => onSnapshot(record, WITH_METADATA_CHANGES, hear, onError),
      () => {
        waiting ??= [];
        status.set("failed");
      },
    );
  let stopListening = listen();

  return {
    keep(edit: Edit<Item>, before: Item[]) {
      if (waiting) {
        waiting.push(edit);
        keepUnsent();
      } else if (items.get() !== before) write();
    },
    retry() {
      stopListening();
      status.set("loading");
      stopListening = listen();
    },
    stop() {
      isCurrent = false;
      stopListening();
    },
  };
}
