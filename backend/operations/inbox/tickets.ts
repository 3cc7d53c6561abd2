import { INBOX_THREADS } from "../../../src/chat/inbox/inbox-thread";
import type { Store, StoredChange } from "../../store";

const OPEN: readonly unknown[] = ["open", "in_progress"];

/** The assistant may take a conversation back once its ticket is settled. */
export function endTicket({ id, data }: StoredChange, store: Store): void {
  if (OPEN.includes(data.status)) return;
  const threads = store.find({
    collection: INBOX_THREADS,
    where: [{ field: "openTicketId", op: "==", value: id }],
  });
  store.write((batch) => {
    for (const { path } of threads) batch.update(path, { openTicketId: null });
  });
}
