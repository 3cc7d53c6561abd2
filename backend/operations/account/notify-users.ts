import type { Store } from "../../store";
import { notify, type StoredNotice } from "./notifications";

/** Skips people without an account, such as customers from a chat. */
export function notifyUsers(news: readonly StoredNotice[], store: Store): void {
  for (const notice of news) {
    if (store.get(`v4Users/${notice.userId}`)) store.write((batch) => notify(batch, notice));
  }
}
