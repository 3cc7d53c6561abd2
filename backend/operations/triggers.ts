import type { Outbox } from "../outbox";
import type { Store, StoredChange } from "../store";

/** What follows from a change, whoever has made it. */
export type Trigger = {
  /** The collection of which a new document starts it, such as "v4Orders" or "chats/*\/messages". */
  created?: string;
  /** The collection of which a changed document starts it. */
  changed?: string;
  name: string;
  run: (change: StoredChange, store: Store, outbox: Outbox) => void | Promise<void>;
};

/** What happens by itself from time to time. */
export type Schedule = {
  every: "second" | "minute";
  name: string;
  run: (store: Store, outbox: Outbox) => void | Promise<void>;
};
