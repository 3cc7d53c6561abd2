import {
  type FieldReader,
  flag,
  list,
  orNull,
  type ReadBy,
  record,
  text,
  texts,
  time,
} from "../lib/record-table";
import { asList, asNumber, asRecord, asText } from "../lib/records";
import { DAY_MS } from "../lib/time";
import { AUCTION_HISTORY, AUCTION_SNAPSHOT } from "./live-auction";
import { normalizePickDiscount } from "./pick-discount";

export const MAX_DAILY_ITEM_IMAGES = 8;
export const MAX_DAILY_ITEM_IMAGE_BYTES = 10 * 1024 * 1024;

/** Numbers may be stored as the texts that were typed. */
const positive = (stored: unknown): number => Math.max(0, asNumber(Number(stored)));

/** Only the database's own times count. */
const moment: FieldReader<number> = (stored) => (typeof stored === "number" ? 0 : time(stored));

/** What a seller in Japan asks of the buyer; one that blocks keeps the item from being sold now. */
const SELLER_CONDITION = record({ key: text(), label: text(), blocks: flag });

export type SellerCondition = ReadBy<typeof SELLER_CONDITION>;

/** Something in a shop in Japan that Zemora offers to buy for customers, `dailyItems/{id}`. */
export const DAILY_ITEM = record({
  /** The item's page in Japan. */
  link: text(),
  name: text(),
  /** Its name on that page. */
  nameJa: text(),
  description: text(),
  descriptionBn: text(),
  highlights: texts,
  keywords: texts,
  /** What the buyer chooses, such as a size. */
  options: list(record({ name: text(), values: texts })),
  marketplace: text(),
  /** "available", "draft", "sold" or "unavailable". */
  status: (stored) => asText(stored) || "available",
  /** "new", "like_new", "good", "fair" or "used". */
  condition: (stored) => asText(stored) || "new",
  /** A pricing category. */
  category: text(),
  priceJPY: positive,
  /** Addresses of the photos, the main one first. */
  images: texts,
  discount: normalizePickDiscount,
  /** What shops in Bangladesh ask for one; 0 when nobody knows. */
  bdMarketBDT: positive,
  showBdCompare: (stored) => stored !== false,
  /** The page on which that price was seen. */
  bdMarketSource: text(),
  /** Customs may come on top, and staff find out before anybody pays; null while nobody has said. */
  needsCustoms: orNull(flag),
  /** Its category is delivered by weight alone. */
  isBig: flag,
  weightKg: positive,
  lengthCm: positive,
  widthCm: positive,
  heightCm: positive,
  /** A camera sold for parts. */
  junk: flag,
  withBox: flag,
  /** Delivery of one piece as staff have set it; 0 when the rules price it. */
  teamDeliveryBdt: positive,
  /** What the seller takes for sending it within Japan. */
  domesticShippingJpy: positive,

  /** The price as it was when staff saved the item, by which lists are sorted; 0 without one. */
  totalBDT: positive,
  itemBDT: positive,
  carrierBDT: positive,
  handlingBDT: positive,
  /** It could be bought at once then. */
  buyNow: flag,

  /** False once it is archived. */
  active: flag,
  showOnWebsite: flag,
  /** "pending" until staff have looked at what somebody else added, then "approved". */
  review: text(),
  /** "admin", "extension" or "automation". */
  source: text(),
  /** Everybody can read items, so this is a user id and no address. */
  addedBy: text(),
  addedByName: text(),
  addedAt: moment,
  /** The day on which it was added, "2026-01-31". */
  postDate: text(),
  soldAt: moment,
  /** "manual" or "order-time". */
  soldBy: text(),
  lastCheckedAt: moment,

  postedToFacebook: flag,
  postedToInstagram: flag,
  facebookPostId: text(),
  instagramPostId: text(),
  postedAt: moment,

  /** Of an auction, as it was looked at last; null before. */
  auctionLive: orNull(AUCTION_SNAPSHOT),
  auctionHistory: AUCTION_HISTORY,
  auctionEnded: flag,
});

export type DailyItem = ReadBy<typeof DAILY_ITEM> & {
  id: string;
  /** Where each photo is kept; empty for one that another site shows. */
  imagePaths: string[];
  /** As they were found at the last check. */
  conditions: SellerCondition[];
};

/** The place of each photo, if the list of them goes with the photos. */
function pathsOf(images: string[], { imagePaths, imagePath }: Record<string, unknown>): string[] {
  const paths = asList(imagePaths);
  return paths.length === images.length
    ? paths.map(asText)
    : images.map((_image, at) => (at === 0 ? asText(imagePath) : ""));
}

export function toDailyItem(id: string, stored: Record<string, unknown>): DailyItem {
  const item = DAILY_ITEM(stored);
  const all = item.images.length > 0 ? item.images : [asText(stored.imageUrl)].filter(Boolean);
  const images = all.slice(0, MAX_DAILY_ITEM_IMAGES);
  return {
    ...item,
    id,
    images,
    imagePaths: pathsOf(images, stored),
    conditions: asList(asRecord(stored.lastCheck).conditions).map(SELLER_CONDITION),
  };
}

/** As a browser keeps it: the item itself, or its document with times in milliseconds. */
export function toKeptDailyItem(kept: Record<string, unknown>): DailyItem {
  // An item has its conditions itself, its document in `lastCheck`.
  const item = toDailyItem(asText(kept.id), { lastCheck: kept, ...kept });
  for (const name of ["addedAt", "soldAt", "lastCheckedAt", "postedAt"] as const) {
    item[name] = asNumber(kept[name]);
  }
  return item;
}

export const isAvailable = ({ status }: Pick<DailyItem, "status">): boolean =>
  status === "available";

/** As lists narrow by condition: all others are used. */
export const isLikeNew = ({ condition }: Pick<DailyItem, "condition">): boolean =>
  condition === "new" || condition === "like_new";

export const SOLD_PICK_VISIBLE_DAYS = 30;

/** Whether lists show it: what is gone stays on the site for a while, marked as such. */
export function isDailyItemVisible(item: DailyItem, now = Date.now()): boolean {
  const goneAt = item.soldAt || item.lastCheckedAt;
  return (
    isAvailable(item) ||
    (["sold", "unavailable"].includes(item.status) &&
      now - goneAt < SOLD_PICK_VISIBLE_DAYS * DAY_MS)
  );
}

/** Sorts what can be had before all that can't. */
export const compareAvailableFirst = (a: DailyItem, b: DailyItem): number =>
  Number(isAvailable(b)) - Number(isAvailable(a));

/** Sorts by the stored price, the lowest first (1) or last (-1); items without one always come last. */
export const compareStoredPrices = (a: DailyItem, b: DailyItem, direction: 1 | -1): number =>
  a.totalBDT && b.totalBDT
    ? (a.totalBDT - b.totalBDT) * direction
    : Number(b.totalBDT > 0) - Number(a.totalBDT > 0);

export const CONDITION_LABELS: Record<string, string> = {
  new: "New",
  like_new: "Like New",
  good: "Good",
  fair: "Fair",
  used: "Used",
};
