import { noticeTexts } from "../../../src/account/notification";
import { NOTIFICATION_KINDS, type NotificationKind } from "../../../src/account/notification-kinds";
import type { Bilingual } from "../../../src/lib/sentence";
import { Time } from "../../platform/values";
import { type Batch, newId } from "../../store";

export type StoredNotice = {
  userId: string;
  type: NotificationKind;
  /** By default, the name of the notice's type. */
  title?: Bilingual;
  body: Bilingual;
  /** A path on the site. */
  link: string;
};

export const noticeTitle = ({ title, type }: StoredNotice): Bilingual =>
  title ?? NOTIFICATION_KINDS[type];

/** Adds a notice for a user, in the same write as the change that it reports. */
export function notify(batch: Batch, notice: StoredNotice, id = newId()): void {
  const { userId, type, body, link } = notice;
  batch.set(`v4Notifications/${id}`, {
    id,
    userId,
    type,
    ...noticeTexts(noticeTitle(notice), body),
    link,
    read: false,
    createdAt: new Time(Date.now()),
  });
}
