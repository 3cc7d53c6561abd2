import type { InboxMessage } from "../../../src/chat/inbox/inbox-message";
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import type { Batch, Store } from "../../store";

/** A new message, with its conversation's current state. */
export type ReceivedMessage = {
  store: Store;
  batch: Batch;
  thread: InboxThread;
  message: InboxMessage;
  /** Recorded as the author of the changes that follow. */
  by: string;
  now: number;
};
