import { asText } from "../../../src/lib/records";
import type { Outbox } from "../../outbox";
import type { Store } from "../../store";
import { sendLetter } from "../documents/send-letter";
import { notify, type StoredNotice, titleOf } from "./notifications";

/** `byLetter`: it is worth an e-mail too. */
export type News = StoredNotice & { byLetter?: boolean };

/** Goes to those who have an account here; a chat's customer and the service itself have none. */
export function tell(
  news: readonly News[],
  { badge, button }: { badge: string; button: string },
  store: Store,
  outbox: Outbox,
): void {
  for (const { byLetter, ...notice } of news) {
    const account = store.get(`v4Users/${notice.userId}`);
    if (!account) continue;
    store.write((batch) => notify(batch, notice));
    const to = asText(account.email);
    if (!byLetter || !to) continue;
    const headline = titleOf(notice).en;
    const subject = `${headline} | Zemora`;
    sendLetter(outbox, {
      to,
      subject,
      badge,
      headline,
      text: notice.body.en,
      path: notice.link,
      button,
    });
  }
}
