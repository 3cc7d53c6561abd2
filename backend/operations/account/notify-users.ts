import { asText } from "../../../src/lib/records";
import type { Outbox } from "../../outbox";
import type { Store } from "../../store";
import { sendLetter } from "../documents/send-letter";
import { noticeTitle, notify, type StoredNotice } from "./notifications";

/** With `byLetter`, the user also gets an email. */
export type UserNotice = StoredNotice & { byLetter?: boolean };

/** Skips people without an account, such as customers from a chat. */
export function notifyUsers(
  news: readonly UserNotice[],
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
    const headline = noticeTitle(notice).en;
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
