import { isOwnPath } from "../lib/links";
import { flag, type ReadBy, record, text, time } from "../lib/record-table";
import type { Bilingual } from "../lib/sentence";

/** A notification for a customer or seller, `v4Notifications/{id}`. */
export const NOTIFICATION = record({
  userId: text(),
  type: text(),
  title: text(),
  /** Empty when the text has no translation. */
  titleBn: text(),
  body: text(),
  bodyBn: text(),
  read: flag,
  createdAt: time,
  /** A path on this site. */
  link: (stored) => (isOwnPath(stored) ? stored : undefined),
});

/** The stored title and body of a notification. */
export const noticeTexts = (title: Bilingual, body: Bilingual) => ({
  title: title.en,
  titleBn: title.bn,
  body: body.en,
  bodyBn: body.bn,
});

export type AppNotification = ReadBy<typeof NOTIFICATION> & { id: string };
