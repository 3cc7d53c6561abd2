import {
  anyNumber,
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
import type { Bilingual } from "../lib/sentence";
import { DAY_MS } from "../lib/time";
import { AUCTION_HISTORY, AUCTION_SNAPSHOT } from "./live-auction";
import { normalizePickDiscount } from "./pick-discount";

export const MAX_DAILY_ITEM_IMAGES = 8;
export const MAX_DAILY_ITEM_IMAGE_BYTES = 10 * 1024 * 1024;

/** Some numbers are stored as typed texts. */
const positive = (stored: unknown): number => Math.max(0, anyNumber(stored));

/** Ignores values that aren't times from the database. */
const moment: FieldReader<number> = (stored) => (typeof stored === "number" ? 0 : time(stored));

/** A condition of the seller in Japan. With `blocks`, the item can't be sold now. */
const SELLER_CONDITION = record({ key: text(), label: text(), blocks: flag });

export type SellerCondition = ReadBy<typeof SELLER_CONDITION>;

/** True when the seller in Japan keeps the item for somebody else. */
export const isReserved = (conditions: readonly SellerCondition[]): boolean =>
  conditions.some(({ blocks }) => blocks);

export const RESERVED: Bilingual = {
  en: "Reserved for another buyer in Japan right now — it can't be ordered at the moment.",
  bn: "দুঃখিত, জাপানে অন্য একজনের জন্য রাখা আছে, তাই এখন অর্ডার করা যাচ্ছে না।",
};

/** An item in a shop in Japan that Zemora offers to buy for customers, `dailyItems/{id}`. */
export const DAILY_ITEM = record({
  /** The URL of the item's page in Japan. */
  link: text(),
  name: text(),
  /** The item's name on that page. */
  nameJa: text(),
  description: text(),
  descriptionBn: text(),
  highlights: texts,
  keywords: texts,
  /** The options for the buyer, such as sizes. */
  options: list(record({ name: text(), values: texts })),
  marketplace: text(),
  /** "available", "draft", "sold" or "unavailable". */
  status: (stored) => asText(stored) || "available",
  /** "new", "like_new", "good", "fair" or "used". */
  condition: (stored) => asText(stored) || "new",
  /** A pricing category. */
  category: text(),
  priceJPY: positive,
  /** The URLs of the photos, the main one first. */
  images: texts,
  discount: normalizePickDiscount,
  /** The price in shops in Bangladesh; 0 when unknown. */
  bdMarketBDT: positive,
  showBdCompare: (stored) => stored !== false,
  /** The page with that price. */
  bdMarketSource: text(),
  /** Whether staff must check the customs charge before payment; null when that isn't decided. */
  needsCustoms: orNull(flag),
  /** The item is large: its delivery price depends only on its weight. */
  isBig: flag,
  weightKg: positive,
  lengthCm: positive,
  widthCm: positive,
  heightCm: positive,
  /** A camera sold for parts. */
  junk: flag,
  withBox: flag,
  /** The delivery price per piece set by staff; 0 to use the pricing rules. */
  teamDeliveryBdt: positive,
  /** The seller's shipping cost within Japan. */
  domesticShippingJpy: positive,

  /** The price when staff saved the item; 0 without one. Customers pay `withPriceToday`. */
  totalBDT: positive,
  itemBDT: positive,
  carrierBDT: positive,
  handlingBDT: positive,
  /** Whether the item could be ordered immediately at that time. */
  buyNow: flag,

  /** False when archived. */
  active: flag,
  showOnWebsite: flag,
  /** "pending" until staff approve an item that somebody else added, then "approved". */
  review: text(),
  /** "admin", "extension" or "automation". */
  source: text(),
  /** A user id. Not an email address, because everybody can read items. */
  addedBy: text(),
  addedByName: text(),
  addedAt: moment,
  /** The day on which the item was added, such as "2026-01-31". */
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

  /** The last check of an auction; null before the first one. */
  auctionLive: orNull(AUCTION_SNAPSHOT),
  auctionHistory: AUCTION_HISTORY,
  auctionEnded: flag,
});

export type DailyItem = ReadBy<typeof DAILY_ITEM> & {
  id: string;
  /** The storage path of each photo; empty for photos on other sites. */
  imagePaths: string[];
  /** The seller's conditions at the last check. */
  conditions: SellerCondition[];
};

/** The storage path of each photo, if the stored list matches the photos. */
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

/**
 * Reads an item cached in the browser: either a complete item, or its stored document with times
 * in milliseconds.
 */
export function toKeptDailyItem(kept: Record<string, unknown>): DailyItem {
  // A complete item has its conditions at the top level, a document in `lastCheck`.
  const item = toDailyItem(asText(kept.id), { lastCheck: kept, ...kept });
  for (const name of ["addedAt", "soldAt", "lastCheckedAt", "postedAt"] as const) {
    item[name] = asNumber(kept[name]);
  }
  return item;
}

export const isAvailable = ({ status }: Pick<DailyItem, "status">): boolean =>
  status === "available";

/** For filters by condition, which count everything else as used. */
export const isLikeNew = ({ condition }: Pick<DailyItem, "condition">): boolean =>
  condition === "new" || condition === "like_new";

export const SOLD_PICK_VISIBLE_DAYS = 30;

/** Whether lists show the item. Sold items stay visible for a while, marked as sold. */
export function isDailyItemVisible(item: DailyItem, now = Date.now()): boolean {
  const goneAt = item.soldAt || item.lastCheckedAt;
  return (
    isAvailable(item) ||
    (["sold", "unavailable"].includes(item.status) &&
      now - goneAt < SOLD_PICK_VISIBLE_DAYS * DAY_MS)
  );
}

/** Sorts available items first. */
export const compareAvailableFirst = (a: DailyItem, b: DailyItem): number =>
  Number(isAvailable(b)) - Number(isAvailable(a));

/** Sorts by price, ascending (1) or descending (-1). Items without a price always come last. */
export const comparePrices = (a: DailyItem, b: DailyItem, direction: 1 | -1): number =>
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
