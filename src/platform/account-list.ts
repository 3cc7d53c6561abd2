import { doc, onSnapshot, serverTimestamp, setDoc } from "firebase/firestore";
import { createStore, type Store } from "../lib/store";
import { db } from "./handles";
import { subscribeAuthState } from "./session";

export type AccountList<Item> = Pick<Store<Item[]>, "get" | "subscribe"> & {
  /** Makes the next list from the present one, here and in the account. */
  change: (edit: (items: Item[]) => Item[]) => void;
};

/**
 * A list that follows the signed-in user over devices and tabs, kept in one document per account.
 * A visitor's list lives in this tab alone, and every change of user starts from an empty one.
 */
export function createAccountList<Item>({
  collection,
  field,
  tag,
}: {
  collection: string;
  field: string;
  tag: string;
}): AccountList<Item> {
  const items = createStore<Item[]>([]);
  let uid: string | null = null;
  let stop: (() => void) | undefined;
  /** Changes made before the account's list has arrived; they are applied to it then. */
  let waiting: ((items: Item[]) => Item[])[] | null = null;

  function keep() {
    if (!uid) return;
    const record = { userId: uid, [field]: items.get(), updatedAt: serverTimestamp() };
    setDoc(doc(db, collection, uid), record, { merge: true }).catch((error) =>
      console.error(`${tag} persist failed:`, error),
    );
  }

  function follow(owner: string) {
    return onSnapshot(
      doc(db, collection, owner),
      { includeMetadataChanges: true },
      (snapshot) => {
        // Offline, the platform reports a list that it hasn't seen yet as missing.
        if (waiting && snapshot.metadata.fromCache) return;
        const stored: unknown = snapshot.data()?.[field];
        const edits = waiting ?? [];
        waiting = null;
        items.set(edits.reduce((list, edit) => edit(list), Array.isArray(stored) ? stored : []));
        if (edits.length > 0) keep();
      },
      (error) => console.error(`${tag} onSnapshot failed:`, error),
    );
  }

  subscribeAuthState((user) => {
    const next = user?.uid ?? null;
    if (next === uid) return;
    uid = next;
    stop?.();
    waiting = next ? [] : null;
    items.set([]);
    stop = next ? follow(next) : undefined;
  });

  return {
    get: items.get,
    subscribe: items.subscribe,
    change(edit) {
      items.set(edit(items.get()));
      if (waiting) waiting.push(edit);
      else keep();
    },
  };
}
