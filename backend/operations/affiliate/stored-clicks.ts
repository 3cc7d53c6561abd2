import { number, type ReadBy, record, text, time } from "../../../src/lib/record-table";
import type { Store } from "../../store";

/** How often a link was followed on a day, `affiliateClicks/{day|code|tag|link}`. */
const CLICKS = record({
  code: text(),
  tag: text(),
  link: text(),
  /** In Bangladesh, "YYYY-MM-DD". */
  day: text(),
  clicks: number(),
});

export type StoredClicks = ReadBy<typeof CLICKS>;

export const clicksPath = ({ day, code, tag, link }: Omit<StoredClicks, "clicks">): string =>
  `affiliateClicks/${[day, code, tag, link].join("|")}`;

export const clicksOf = ({ find }: Pick<Store, "find">, code: string): StoredClicks[] =>
  code
    ? find({
        collection: "affiliateClicks",
        where: [{ field: "code", op: "==", value: code }],
      }).map(({ data }) => CLICKS(data))
    : [];

/** Whose link a member has followed last, `affiliateTouches/{uid}`. */
const TOUCH = record({
  affiliateUid: text(),
  code: text(),
  tag: text(),
  link: text(),
  clickedAt: time,
});

export const touchPath = (uid: string): string => `affiliateTouches/${uid}`;

export function storedTouch({ get }: Pick<Store, "get">, uid: string) {
  const data = uid ? get(touchPath(uid)) : null;
  return data && TOUCH(data);
}
