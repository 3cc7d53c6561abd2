import { NOTIFICATION_KINDS, type NotificationKind } from "../../../src/account/notification-kinds";
import { Time } from "../../platform/values";
import { type Batch, newId } from "../../store";

export type Notice = {
  userId: string;
  type: NotificationKind;
  /** What the kind is called, unless given. */
  title?: string;
  body: string;
  /** A path of the site. */
  link: string;
};

export const titleOf = ({ title, type }: Notice): string => title ?? NOTIFICATION_KINDS[type].en;

/** Tells a user what has happened, as part of the write that makes it happen. */
export function notify(batch: Batch, notice: Notice, id = newId()): void {
  batch.set(`v4Notifications/${id}`, {
    id,
    ...notice,
    title: titleOf(notice),
    read: false,
    createdAt: new Time(Date.now()),
  });
}
