import { isOwnPath } from "../lib/links";
import { flag, type ReadBy, record, text, time } from "../lib/record-table";
import type { Bilingual } from "../lib/sentence";

/** What has happened to a customer's or seller's things, `v4Notifications/{id}`. */
export const NOTIFICATION = record({
  userId: text(),
  type: text(),
  title: text(),
  /** The Bengali is missing in what was stored when notices were English alone. */
  titleBn: text(),
  body: text(),
  bodyBn: text(),
  read: flag,
  createdAt: time,
  /** A path of this site. */
  link: (stored) => (isOwnPath(stored) ? stored : undefined),
});

/** What a notice says, as it is stored. */
export const noticeTexts = (title: Bilingual, body: Bilingual) => ({
  title: title.en,
  titleBn: title.bn,
  body: body.en,
  bodyBn: body.bn,
});

export type AppNotification = ReadBy<typeof NOTIFICATION> & { id: string };
