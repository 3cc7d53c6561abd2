import type { Store } from "../../store";
import { notify, type StoredNotice } from "./notifications";

/** The profile is missing if the connection was lost just after registering. */
const hasAccount = ({ get }: Pick<Store, "get">, uid: string): boolean =>
  Boolean(get(`v4Users/${uid}`) ?? get(`users/${uid}`));

/** Skips people without an account, such as customers from a chat. */
export function notifyUsers(news: readonly StoredNotice[], store: Store): void {
  for (const notice of news) {
    if (hasAccount(store, notice.userId)) store.write((batch) => notify(batch, notice));
  }
}
