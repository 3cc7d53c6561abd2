import { flag, type ReadBy, record, text, texts, time } from "../lib/record-table";
import { asList, asNumber, asRecord, asText } from "../lib/records";
import { toMillis } from "../lib/time";
import { normalizePickDiscount } from "./pick-discount";

const MAX_IMAGES = 8;

/** Numbers may be stored as the texts that were typed. */
const positive = (stored: unknown): number => Math.max(0, asNumber(Number(stored)));

/** What a seller in Japan asks of the buyer; one that blocks keeps the item from being sold now. */
const SELLER_CONDITION = record({ key: text(), label: text(), blocks: flag });

export type SellerCondition = ReadBy<typeof SELLER_CONDITION>;

/** Something in a shop in Japan that Zemora offers to buy for customers, `dailyItems/{id}`. */
const DAILY_ITEM = record({
  /** The item's page in Japan. */
  link: text(),
  name: text(),
  /** Its name on that page. */
  nameJa: text(),
  descriptionBn: text(),
  highlights: texts,
  keywords: texts,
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
  /** Customs may come on top, and staff find out before anybody pays. */
  needsCustoms: flag,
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
  addedAt: time,
});

export type DailyItem = ReadBy<typeof DAILY_ITEM> & {
  id: string;
  /** As they were found at the last check. */
  conditions: SellerCondition[];
  /** When it was sold, or found to be gone. */
  goneAt: number;
};

export function toDailyItem(id: string, stored: Record<string, unknown>): DailyItem {
  const item = DAILY_ITEM(stored);
  const { imageUrl, lastCheck, lastCheckedAt, soldAt } = stored;
  const images = item.images.length > 0 ? item.images : [asText(imageUrl)].filter(Boolean);
  return {
    ...item,
    id,
    images: images.slice(0, MAX_IMAGES),
    conditions: asList(asRecord(lastCheck).conditions).map(SELLER_CONDITION),
    goneAt: toMillis(soldAt) || toMillis(lastCheckedAt),
  };
}

export const isAvailable = ({ status }: Pick<DailyItem, "status">): boolean =>
  status === "available";

export const CONDITION_LABELS: Record<string, string> = {
  new: "New",
  like_new: "Like New",
  good: "Good",
  fair: "Fair",
  used: "Used",
};
