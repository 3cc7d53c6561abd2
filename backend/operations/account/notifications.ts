import { noticeTexts } from "../../../src/account/notification";
import { NOTIFICATION_KINDS, type NotificationKind } from "../../../src/account/notification-kinds";
import type { Bilingual } from "../../../src/lib/sentence";
import { Time } from "../../platform/values";
import { type Batch, newId } from "../../store";

export type StoredNotice = {
  userId: string;
  type: NotificationKind;
  /** What the kind is called, unless given. */
  title?: Bilingual;
  body: Bilingual;
  /** A path of the site. */
  link: string;
};

export const titleOf = ({ title, type }: StoredNotice): Bilingual =>
  title ?? NOTIFICATION_KINDS[type];

/** Tells a user what has happened, as part of the write that makes it happen. */
export function notify(batch: Batch, notice: StoredNotice, id = newId()): void {
  const { userId, type, body, link } = notice;
  batch.set(`v4Notifications/${id}`, {
    id,
    userId,
    type,
    ...noticeTexts(titleOf(notice), body),
    link,
    read: false,
    createdAt: new Time(Date.now()),
  });
}
