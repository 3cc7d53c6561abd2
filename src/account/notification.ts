import { isOwnPath } from "../lib/links";
import { flag, type ReadBy, record, text, time } from "../lib/record-table";

/** What has happened to a customer's or seller's things, `v4Notifications/{id}`. */
export const NOTIFICATION = record({
  userId: text(),
  type: text(),
  title: text(),
  titleBn: text(),
  body: text(),
  /** Empty in what was stored when notices were English alone. */
  bodyBn: text(),
  read: flag,
  createdAt: time,
  /** A path of this site. */
  link: (stored) => (isOwnPath(stored) ? stored : undefined),
});

export type AppNotification = ReadBy<typeof NOTIFICATION> & { id: string };
