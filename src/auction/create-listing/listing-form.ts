import type { Bilingual } from "../../lib/sentence";
import { parseTypedYen } from "../../lib/typed-numbers";
import type { ListingPhoto } from "../../widgets/listing-photos";
import { DEFAULT_AUCTION_DURATION_DAYS, DEFAULT_AUCTION_END_HOUR_BST } from "../auction-schedule";
import { DEFAULT_BIDDER_LIMITS } from "../bidder-limits";
import { jpyToBdt } from "../japan-lot";
import { AUCTION_CONDITIONS, type AuctionCondition } from "../lot-condition";
import { SHIP_DAYS, type ShipDays } from "../lot-delivery";
import { DEFAULT_LOT_SHIPPING } from "../lot-shipping";
import { EMPTY_JAPAN_LOT_FIELDS } from "./japan-fields";

export const LISTING_LOCATIONS = ["Japan", "Bangladesh"] as const;

export const LISTING_TITLE_MAX = 65;

export const SHIP_DAYS_OPTIONS = Object.entries(SHIP_DAYS) as [ShipDays, string][];

export const AUTO_RELIST_CHOICES = [0, 1, 2, 3];

export const AUCTION_CONDITION_HINTS: Record<AuctionCondition, Bilingual> = {
  Unused: {
    en: "New and never used. Opened packaging is fine.",
    bn: "নতুন, কখনো ব্যবহার হয়নি। প্যাকেট খোলা থাকলেও চলবে।",
  },
  "Almost unused": {
    en: "Used only a few times, with no visible wear.",
    bn: "মাত্র কয়েকবার ব্যবহার হয়েছে, দেখে বোঝা যায় না।",
  },
  "No noticeable scratches or dirt": {
    en: "Used, but no scratches or marks you would notice at a glance.",
    bn: "ব্যবহৃত, তবে প্রথম দেখায় কোনো দাগ চোখে পড়ে না।",
  },
  "Some scratches or dirt": {
    en: "Light scratches or marks you can see if you look closely.",
    bn: "হালকা দাগ আছে, খেয়াল করলে দেখা যায়।",
  },
  "Scratches or dirt": {
    en: "Clear scratches, marks or wear. Describe them in the condition notes.",
    bn: "স্পষ্ট দাগ বা ক্ষয় আছে। অবস্থার নোটে লিখুন।",
  },
  "Poor overall condition": {
    en: "Heavy wear, damage or parts not working. Describe it in the condition notes.",
    bn: "অনেক ক্ষয়, ভাঙা বা কিছু অংশ কাজ করে না। অবস্থার নোটে লিখুন।",
  },
};

const CONDITIONS_NEEDING_NOTES: readonly string[] = AUCTION_CONDITIONS.slice(-2);

export const needsConditionNotes = (condition: string): boolean =>
  CONDITIONS_NEEDING_NOTES.includes(condition);

/** The initial values. Prices are stored as typed. */
export const LISTING_FORM_DEFAULTS = {
  /** The first photo is the cover. */
  photos: [] as readonly ListingPhoto[],

  title: "",
  category: "",
  subcategory: "",
  brand: "",
  model: "",
  condition: "",
  conditionNotes: "",
  description: "",
  includedItems: "",

  /** One of `LISTING_LOCATIONS`; empty until selected. */
  location: "",
  shipDays: "2-3",
  deliveryNotes: "",
  /** Only used for a lot in Bangladesh. */
  shipping: DEFAULT_LOT_SHIPPING,
  /** Only used for a lot in Japan. */
  japan: EMPTY_JAPAN_LOT_FIELDS,

  startingBidBdt: "",
  /** Whether the section is open. The price in a closed section is kept, but not saved. */
  hasBuyNow: false,
  buyNowPriceBdt: "",
  /** The same for the reserve price, below which the lot isn't sold. */
  hasReserve: false,
  reservePriceBdt: "",
  durationDays: DEFAULT_AUCTION_DURATION_DAYS,
  endHourBst: DEFAULT_AUCTION_END_HOUR_BST,
  autoExtend: true,
  autoRelistTimes: 0,

  bidderLimits: DEFAULT_BIDDER_LIMITS,
  returnsAccepted: false,
  accuracyDeclared: false,
};

/** The form's values. */
export type ListingFormValues = typeof LISTING_FORM_DEFAULTS;

/** Converts the prices in yen to Taka, unless the seller changed the Taka prices. */
function followYen(values: ListingFormValues): ListingFormValues {
  const { rate, startingBidJpy, buyNowJpy } = values.japan;
  const toTaka = (typed: string) => {
    const jpy = parseTypedYen(typed);
    return jpy ? String(jpyToBdt(jpy, rate)) : "";
  };
  return {
    ...values,
    startingBidBdt: toTaka(startingBidJpy) || values.startingBidBdt,
    buyNowPriceBdt: toTaka(buyNowJpy),
    hasBuyNow: Boolean(parseTypedYen(buyNowJpy)),
  };
}

/** Applies a change to the form, and updates the values that depend on it. */
export function changeListing(
  before: ListingFormValues,
  changes: Partial<ListingFormValues>,
): ListingFormValues {
  const after = { ...before, ...changes };
  if (after.category !== before.category && changes.subcategory === undefined) {
    after.subcategory = "";
  }
  const isInYen = after.location === "Japan" && after.japan.rate > 0;
  const isRepriced =
    after.location !== before.location ||
    after.japan.rate !== before.japan.rate ||
    after.japan.startingBidJpy !== before.japan.startingBidJpy ||
    after.japan.buyNowJpy !== before.japan.buyNowJpy;
  return isInYen && isRepriced ? followYen(after) : after;
}
