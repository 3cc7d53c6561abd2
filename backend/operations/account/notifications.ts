import { NOTIFICATION_KINDS, type NotificationKind } from "../../../src/account/notification-kinds";
import { inEnglish, type Sentence } from "../../../src/lib/sentence";
import { Time } from "../../platform/values";
import { type Batch, newId } from "../../store";

export type Notice = {
  userId: string;
  type: NotificationKind;
  /** What the kind is called, unless given. */
  title?: Sentence;
  body: Sentence;
  /** A path of the site. */
  link: string;
};

export const titleOf = ({ title, type }: Notice): string =>
  inEnglish(title ?? NOTIFICATION_KINDS[type]);

/** Tells a user what has happened, as part of the write that makes it happen. */
export function notify(batch: Batch, notice: Notice, id = newId()): void {
  const { title, body } = notice;
  batch.set(`v4Notifications/${id}`, {
    id,
    ...notice,
    title: titleOf(notice),
    ...(typeof title === "object" && { titleBn: title.bn }),
    body: inEnglish(body),
    ...(typeof body === "object" && { bodyBn: body.bn }),
    read: false,
    createdAt: new Time(Date.now()),
  });
}
