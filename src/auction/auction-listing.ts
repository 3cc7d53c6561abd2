import {
  anyNumber,
  type FieldReader,
  flag,
  list,
  number,
  orNull,
  type ReadBy,
  record,
  seenTime,
  text,
  texts,
  time,
  whole,
  word,
} from "../lib/record-table";
import { asRecord, asText } from "../lib/records";
import { type Sentence, storedSentence } from "../lib/sentence";
import { HOUR_MS, MINUTE_MS } from "../lib/time";
import { counted } from "../lib/words";
import { isValidAuctionDuration, isValidAuctionEndHour } from "./auction-schedule";
import { normaliseBidderLimits } from "./bidder-limits";
import { normaliseAuctionCategory } from "./categories";
import { validateJapanLot } from "./japan-lot";
import { validateLotShipping } from "./lot-shipping";

export const AUCTION_LOT_STATUSES = [
  "draft",
  "pending_review",
  "open",
  "sold",
  "expired_unsold",
  "cancelled",
] as const;

export type AuctionLotStatus = (typeof AUCTION_LOT_STATUSES)[number];

/** The delivery method of every lot. */
export const ZEM_LOGISTICS_METHOD = "zem_logistics";

const taka = whole(0);

/** Reads a stored value with a validation; null when it is invalid. */
const valid =
  <T>(isValid: (stored: unknown) => stored is T): FieldReader<T | null> =>
  (stored) =>
    isValid(stored) ? stored : null;

/** A note that the seller added to the description later. */
const ADDENDUM = record({ text: text(), atMs: anyNumber });

export type LotAddendum = ReadBy<typeof ADDENDUM>;

/** The result of a lot's automatic review. */
const AI_REVIEW = record({
  verdict: (stored) =>
    stored === "approve" || stored === "hold" ? stored : ("no_answer" as const),
  problems: texts,
  sellerMessage: text(),
  model: orNull(text()),
  photosChecked: flag,
  checkedAtMs: number(),
});

const ASKED_CHANGE = record({ id: text(), text: text(), at: time });

/** An auction lot, `v4AuctionListings/{id}`. Sums are whole Taka. */
export const AUCTION_LISTING = record({
  status: word<AuctionLotStatus>(),
  sellerId: text(),

  title: text(),
  category: text(),
  subcategory: text(),
  description: text(),
  brand: text(),
  model: text(),
  /** "Japan" or "Bangladesh". */
  location: text(),
  condition: text(),
  conditionNotes: text(),
  includedItems: text(),
  keywords: list(String, 15),
  /** The URLs of the photos, the cover first. */
  images: texts,
  addenda: (stored) =>
    (Array.isArray(stored) ? stored : [])
      .filter((note) => typeof asRecord(note).text === "string")
      .map(ADDENDUM),

  /** Null for a lot in Japan. */
  shipping: (stored) => validateLotShipping(stored).value,
  /** Null for a lot in Bangladesh. */
  japan: (stored) => validateJapanLot(stored).value,
  deliveryNotes: text(),
  shippingMethod: (stored) => asText(stored) || ZEM_LOGISTICS_METHOD,
  /** The days from payment to shipping: "1-2", "2-3" or "3-7". */
  shipDays: (stored) => (typeof stored === "string" ? stored : "2-3"),
  returnsAccepted: flag,
  bidderLimits: orNull(normaliseBidderLimits),

  startingBidBdt: taka,
  /** The starting bid until there is a bid. */
  currentBidBdt: taka,
  /** The highest bidder, or the winner. */
  currentBidderId: orNull(text()),
  bidCount: taka,
  /** Null for a lot without an immediate purchase. */
  buyNowPriceBdt: (stored) => taka(stored) || null,
  hasReserve: flag,
  reserveMet: flag,
  watchCount: number(),

  durationDays: valid(isValidAuctionDuration),
  endHourBst: valid(isValidAuctionEndHour),
  /** Late bids extend the auction. */
  autoExtend: flag,
  autoRelistTimes: whole(0, 3),
  relistCount: number(),

  /** "buy_now" or "reserve_not_met"; any other value means that there were no bids. */
  endedReason: orNull(text()),
  soldAt: time,
  finalPriceBdt: taka,
  /** Winners who didn't pay, so that the lot was offered to the next bidder. */
  passedOverBidderIds: texts,
  cancelledBy: orNull(word<"seller" | "admin">()),
  cancelReason: text(),
  /** Empty when a person wrote the reason. */
  cancelReasonBn: text(),
  cancelledAt: time,

  moderation: record({
    /** Why the automatic check held the lot back. */
    flags: texts,
    flagsBn: texts,
    ai: (stored) => (typeof asRecord(stored).verdict === "string" ? AI_REVIEW(stored) : null),
    askSeller: (stored) => (asText(asRecord(stored).text) ? ASKED_CHANGE(stored) : null),
  }),
  /** When staff last opened the lot. */
  staffSeenAt: seenTime,

  closesAt: time,
  createdAt: time,
  updatedAt: time,
});

/** Reads a stored lot. Older lots are assigned to today's categories. */
export function toAuctionListing(id: string, stored: unknown) {
  const { moderation, staffSeenAt, japan, createdAt, ...lot } = AUCTION_LISTING(stored);
  const { flags, flagsBn, ai, askSeller } = moderation;
  return {
    ...lot,
    ...normaliseAuctionCategory(lot.category, lot.subcategory),
    id,
    japan: lot.location === "Japan" ? japan : null,
    createdAt: createdAt || lot.updatedAt,
    staffSeenAtMs: staffSeenAt,
    moderationFlags: flags,
    /** The same in both languages, for the seller. */
    heldBecause: storedSentence(flags.join(" "), flagsBn.join(" ")),
    moderationAi: ai,
    /** The change that staff ask the seller to make. */
    askSeller: askSeller && { text: askSeller.text, atMs: askSeller.at },
  };
}

export type AuctionListing = ReturnType<typeof toAuctionListing>;

/** What staff ask the seller of a held lot, unless they write something else. */
export const suggestedRequest = (flags: string): string =>
  `Please fix this and send the lot again: ${flags}`;

/** What the seller should change. It has a translation if staff sent the suggested text. */
export function requestedChange({ askSeller, heldBecause }: AuctionListing): Sentence {
  if (!askSeller) return heldBecause;
  const { text } = askSeller;
  return text === suggestedRequest(heldBecause.en) ? { en: text, bn: heldBecause.bn } : text;
}

/** All texts of a lot that a search looks at. */
export const lotText = (lot: AuctionListing): string => {
  const { title, description, brand, model, category, keywords } = lot;
  return [title, description, brand, model, category, ...keywords].join(" ");
};

/** Such as "59 min", "1 hour" or "3 days"; "Ended" after the end. */
export function lotTimeLeftText(closesAt: number, now: number, bn = false): string {
  const minutes = Math.floor((closesAt - now) / MINUTE_MS);
  if (closesAt <= now) return bn ? "শেষ" : "Ended";
  if (minutes < 60) return `${Math.max(1, minutes)} ${bn ? "মিনিট" : "min"}`;
  const hours = Math.floor((closesAt - now) / HOUR_MS);
  const [count, unit] = hours < 24 ? [hours, "hour"] : [Math.floor(hours / 24), "day"];
  if (bn) return `${count} ${unit === "day" ? "দিন" : "ঘণ্টা"}`;
  return counted(count, unit);
}
