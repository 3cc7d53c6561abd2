import { asList, asNumber, asRecord, asText, asTexts } from "../lib/records";
import { toMillis } from "../lib/time";
import { normalizePickDiscount, type PickDiscount } from "./pick-discount";

const MAX_IMAGES = 8;

/** What a seller in Japan asks of the buyer; one that blocks keeps the item from being sold now. */
export type SellerCondition = { key: string; label: string; blocks: boolean };

/** Something in a shop in Japan that Zemora offers to buy for customers, `dailyItems/{id}`. */
export type DailyItem = {
  id: string;
  /** The item's page in Japan. */
  link: string;
  name: string;
  /** Its name on that page. */
  nameJa: string;
  descriptionBn: string;
  highlights: string[];
  keywords: string[];
  marketplace: string;
  /** "available", "draft", "sold" or "unavailable". */
  status: string;
  /** "new", "like_new", "good", "fair" or "used". */
  condition: string;
  /** A pricing category. */
  category: string;
  priceJPY: number;
  /** Addresses of the photos, the main one first. */
  images: string[];
  discount: PickDiscount | null;
  /** What shops in Bangladesh ask for one; 0 when nobody knows. */
  bdMarketBDT: number;
  showBdCompare: boolean;
  /** Customs may come on top, and staff find out before anybody pays. */
  needsCustoms: boolean;
  weightKg: number;
  lengthCm: number;
  widthCm: number;
  heightCm: number;
  /** A camera sold for parts. */
  junk: boolean;
  withBox: boolean;
  /** Delivery of one piece as staff have set it; 0 when the rules price it. */
  teamDeliveryBdt: number;
  /** What the seller takes for sending it within Japan. */
  domesticShippingJpy: number;
  /** As they were found at the last check. */
  conditions: SellerCondition[];
  /** Milliseconds; 0 for a time that is missing. */
  addedAt: number;
  /** When it was sold, or found to be gone. */
  goneAt: number;
};

/** Numbers may be stored as the texts that were typed. */
const positive = (stored: unknown): number => Math.max(0, asNumber(Number(stored)));

/** Reads a stored item; what is missing or of the wrong kind gets a harmless value. */
export function toDailyItem(id: string, data: Record<string, unknown>): DailyItem {
  const images = asTexts(data.images);
  const single = asText(data.imageUrl);
  return {
    id,
    link: asText(data.link),
    name: asText(data.name),
    nameJa: asText(data.nameJa),
    descriptionBn: asText(data.descriptionBn),
    highlights: asTexts(data.highlights),
    keywords: asTexts(data.keywords),
    marketplace: asText(data.marketplace),
    status: asText(data.status) || "available",
    condition: asText(data.condition) || "new",
    category: asText(data.category),
    priceJPY: positive(data.priceJPY),
    images: images.length > 0 ? images.slice(0, MAX_IMAGES) : [single].filter(Boolean),
    discount: normalizePickDiscount(data.discount),
    bdMarketBDT: positive(data.bdMarketBDT),
    showBdCompare: data.showBdCompare !== false,
    needsCustoms: data.needsCustoms === true,
    weightKg: positive(data.weightKg),
    lengthCm: positive(data.lengthCm),
    widthCm: positive(data.widthCm),
    heightCm: positive(data.heightCm),
    junk: data.junk === true,
    withBox: data.withBox === true,
    teamDeliveryBdt: positive(data.teamDeliveryBdt),
    domesticShippingJpy: positive(data.domesticShippingJpy),
    conditions: asList(asRecord(data.lastCheck).conditions)
      .map(asRecord)
      .map(({ key, label, blocks }) => ({
        key: asText(key),
        label: asText(label),
        blocks: blocks === true,
      })),
    addedAt: toMillis(data.addedAt),
    goneAt: toMillis(data.soldAt) || toMillis(data.lastCheckedAt),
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
