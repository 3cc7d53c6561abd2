/*
 * Builds watches on items of the pretend shops, each with a price history that leads up to its
 * present price. A link is looked up, newWatch makes the watch from the item found, and the item's
 * id gives the path. Times count back from the moment of import, which fails if a link leads
 * nowhere.
 */
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { newWatch, watchIdOf, watchPath } from "../operations/proxy/price-watch";
import { type Plain, Time } from "../platform/values";
import { findItem } from "../pretend-japan/find-item";

const now = Date.now();

type Watched = {
  link: string;
  /**
   * Without a target, newWatch receives null.
   */
  targetJpy?: number;
  /** Earlier prices, oldest first. */
  earlier: number[];
  /**
   * Counts as 95 when left out.
   */
  checkedMinutesAgo?: number;
  /**
   * Replaces fields of the finished watch. A priceJpy in here also becomes the last price of the
   * history.
   */
  more?: Plain;
};

/**
 * Items that the team would buy at the right price. Two of them are due for a check at the first
 * start.
 */
const WATCHED: Watched[] = [
  { link: "https://www.amazon.co.jp/dp/B0C7KX2M4T", targetJpy: 11_500, earlier: [13_800, 13_200] },
  {
    link: "https://www.amazon.co.jp/dp/B0B5NVR8QJ",
    earlier: [18_400, 17_600],
    checkedMinutesAgo: 358,
    more: { priceJpy: 17_600, comparedJpy: 17_600 },
  },
  {
    link: "https://www.amazon.co.jp/dp/B0D1H6YPX3",
    targetJpy: 120_000,
    earlier: [119_800, 124_000],
  },
  { link: "https://item.rakuten.co.jp/seki-hamono/santoku-180/", earlier: [14_300] },
  { link: "https://item.rakuten.co.jp/nambu-kobo/tetsubin-065/", earlier: [6_900, 7_200] },
  {
    link: "https://jp.mercari.com/item/m19836270415",
    targetJpy: 15_000,
    earlier: [21_000, 19_500],
  },
  { link: "https://jp.mercari.com/item/m71504429037", earlier: [29_000, 28_000] },
  { link: "https://komehyo.jp/product/14806237/", targetJpy: 60_000, earlier: [69_800, 66_000] },
  {
    link: "https://www.trefac.jp/store/3012748516902/c1184602/",
    earlier: [3_490],
    more: { lastError: "The shop’s page can’t be read." },
  },
  {
    link: "https://store.shopping.yahoo.co.jp/imabari-ori/bath-towel-3.html",
    earlier: [5_480, 4_980],
    checkedMinutesAgo: 357,
    more: { available: false },
  },
];

function documentOf({ link, targetJpy = 0, earlier, checkedMinutesAgo = 95, more }: Watched) {
  const item = findItem(link, now);
  if (!item) throw new Error(`There is nothing at ${link}`);
  const checkedAt = now - checkedMinutesAgo * MINUTE_MS;
  const watch = newWatch(item, targetJpy || null, checkedAt);
  // Starts two days earlier than the number of old prices needs, so that one price a day stays in
  // the past. Two earlier prices begin 4 days ago, and the present price follows 2 days and 6
  // hours later, which is 42 hours ago.
  const begin = now - (earlier.length + 2) * DAY_MS;
  // The cap at checkedAt keeps a price from being dated after the last check.
  const history = [...earlier, Number(more?.priceJpy ?? watch.priceJpy)].map((priceJpy, at) => ({
    priceJpy,
    at: new Time(Math.min(begin + at * DAY_MS + 6 * HOUR_MS, checkedAt)),
  }));
  return [
    watchPath(watchIdOf(item)),
    { ...watch, history, createdAt: new Time(begin), ...more },
  ] as const;
}

export const priceWatchDocuments: Record<string, Plain> = Object.fromEntries(
  WATCHED.map(documentOf),
);
