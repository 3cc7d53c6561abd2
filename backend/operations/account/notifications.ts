import { noticeTexts } from "../../../src/account/notification";
import { NOTIFICATION_KINDS, type NotificationKind } from "../../../src/account/notification-kinds";
import type { Bilingual } from "../../../src/lib/sentence";
import { Time } from "../../platform/values";
import { type Batch, newId } from "../../store";
import { type LetterDetails, queueLetter } from "./letter-queue";

export type StoredNotice = LetterDetails & {
  userId: string;
  type: NotificationKind;
  /** By default, the name of the notice's type. */
  title?: Bilingual | undefined;
  body: Bilingual;
  /** A path on the site. */
  link: string;
  /** The user also gets an email. */
  byLetter?: boolean;
};

/** Adds a notice for a user, in the same write as the change that it reports. */
export function notify(batch: Batch, notice: StoredNotice, id = newId()): void {
  const { userId, type, title = NOTIFICATION_KINDS[type], body, link, byLetter } = notice;
  batch.set(`v4Notifications/${id}`, {
    id,
    userId,
    type,
    ...noticeTexts(title, body),
    link,
    read: false,
    createdAt: new Time(Date.now()),
  });
  if (byLetter) queueLetter(batch, { ...notice, title });
}
