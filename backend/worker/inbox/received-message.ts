import type { InboxMessage } from "../../../src/chat/inbox/inbox-message";
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import type { Batch, Store } from "../../store";

/** Something that was said just now, with the conversation as it stands. */
export type ReceivedMessage = {
  store: Store;
  batch: Batch;
  thread: InboxThread;
  message: InboxMessage;
  /** Who did what follows from it. */
  by: string;
  now: number;
};
