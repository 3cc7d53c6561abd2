import { groupBy } from "../../../src/lib/group-by";
import { number, type ReadBy, record, text, time } from "../../../src/lib/record-table";
import type { Store } from "../../store";

const CLICKS_AT = "affiliateClicks";

/** Clicks per day and link, `affiliateClicks/{day|code|tag|link}`. */
const CLICKS = record({
  code: text(),
  tag: text(),
  link: text(),
  /** Date in Bangladesh, "YYYY-MM-DD". */
  day: text(),
  clicks: number(),
});

export type StoredClicks = ReadBy<typeof CLICKS>;

export const clicksPath = ({ day, code, tag, link }: Omit<StoredClicks, "clicks">): string =>
  `${CLICKS_AT}/${[day, code, tag, link].join("|")}`;

export const clicksOf = ({ find }: Pick<Store, "find">, code: string): StoredClicks[] =>
  code
    ? find({
        collection: CLICKS_AT,
        where: [{ field: "code", op: "==", value: code }],
      }).map(({ data }) => CLICKS(data))
    : [];

/** The clicks of all affiliates, grouped by code, with a single read. */
export const clicksByCode = ({ find }: Pick<Store, "find">) =>
  groupBy(
    find({ collection: CLICKS_AT }).map(({ data }) => CLICKS(data)),
    ({ code }) => code,
  );

/** The affiliate link that a member followed last, `affiliateTouches/{uid}`. */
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
