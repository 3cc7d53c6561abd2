import type { Outbox } from "../outbox";
import type { Store, StoredChange } from "../store";

/** Work that follows from a change to a document, whoever made it. */
export type Trigger = {
  /** Runs for new documents of this collection, such as "v4Orders" or "chats/*\/messages". */
  created?: string;
  /** Runs for changed documents of this collection. */
  changed?: string;
  name: string;
  run: (change: StoredChange, store: Store, outbox: Outbox) => void | Promise<void>;
};

/** Work that runs at regular intervals. */
export type Schedule = {
  every: "second" | "minute";
  name: string;
  run: (store: Store, outbox: Outbox) => void | Promise<void>;
};
