/*
 * Checks the extra details of a lot that is sold from Japan and works out who pays how much of its
 * delivery. `validateJapanLot` turns unknown input into normalized details or a list of errors in
 * two languages. The delivery functions take the rate and the offer from such details and convert
 * the seller's share from yen to taka. The split and the descriptive text both use `coveredBdt`,
 * so bidders read the same limit that is applied.
 */
import { formatTaka, roundHalfUp, roundTo } from "../lib/money";
import { asRecord, asText } from "../lib/records";
import type { Bilingual } from "../lib/sentence";
import { type Checked, weightWithin } from "./lot-shipping";
import { JP_PREFECTURES } from "./prefectures";

/** Who pays for the delivery of a lot from Japan to Bangladesh. */
export const JAPAN_DELIVERY_OFFERS = [
  ["winner", { en: "The winner pays delivery", bn: "ডেলিভারি চার্জ বিজয়ী দেবেন" }],
  ["free", { en: "Free delivery — I pay it", bn: "ফ্রি ডেলিভারি — আমি দেব" }],
  ["part", { en: "I pay part of it", bn: "কিছুটা আমি দেব" }],
] as const;

/**
 * Derived from the list above, so an offer added there also has to get a text in
 * `japanDeliveryOfferText` before the code compiles.
 */
export type JapanDeliveryOffer = (typeof JAPAN_DELIVERY_OFFERS)[number][0];

/** The additional details of a lot in Japan. Its seller sets prices in yen and is paid in yen. */
export type JapanLotDetails = {
  /** Taka per yen on the day of listing. */
  rate: number;
  startingBidJpy: number;
  /**
   * Null when the lot can't be bought at once; otherwise above the starting bid.
   */
  buyNowJpy: number | null;
  prefecture: string;
  /** Including the packaging. */
  weightKg: number;
  /** The category that determines the delivery cost. */
  itemKind: string;
  deliveryOffer: JapanDeliveryOffer;
  /** Null unless the seller pays a part. */
  sellerCoversJpy: number | null;
};

/** The form's exchange rate is missing. */
export const NO_RATE: Bilingual = {
  en: "Today's rate could not be loaded — reload the page.",
  bn: "আজকের রেট পাওয়া যায়নি — পেজটি আবার লোড করুন।",
};

const MAX_WEIGHT_KG = 30;

/**
 * Whole yen from a number or a typed text. A null becomes NaN here, whereas `Number(null)` would
 * give 0 and pass for an entered amount.
 */
const wholeYen = (given: unknown): number => roundHalfUp(Number(given ?? Number.NaN));

/** Validates and normalizes details that a seller typed or that are stored. */
export function validateJapanLot(details: unknown): Checked<JapanLotDetails> {
  const given = asRecord(details);
  const rate = Number(given.rate);
  const startingBidJpy = wholeYen(given.startingBidJpy);
  // Missing, null and an empty field all mean that no such price is wanted. A typed 0 is
  // different: it is kept as a price and then refused for not exceeding the starting bid.
  const buyNowJpy = (given.buyNowJpy ?? "") === "" ? null : wholeYen(given.buyNowJpy);
  // Only an exact match counts, including upper and lower case; anything else becomes an empty
  // text, which is reported below.
  const prefecture = JP_PREFECTURES.find((name) => name === given.prefecture) ?? "";
  const weightKg = weightWithin(given.weightKg, MAX_WEIGHT_KG);
  const offer = JAPAN_DELIVERY_OFFERS.find(([value]) => value === given.deliveryOffer);
  // A missing or unknown offer is not an error but falls back to the winner paying.
  const deliveryOffer = offer?.[0] ?? "winner";
  const covers = wholeYen(given.sellerCoversJpy);
  const isPart = deliveryOffer === "part";

  // The ranges are written as negated conditions because every comparison with NaN is false.
  // `!(rate > 0.3 && rate < 3)` therefore catches a missing rate, which `rate <= 0.3 || rate >= 3`
  // would let through.
  const errors = [
    !(rate > 0.3 && rate < 3) && NO_RATE,
    !(startingBidJpy >= 100 && startingBidJpy <= 50_000_000) && {
      en: "Enter the starting price in yen (¥100 or more).",
      bn: "শুরুর দাম ইয়েনে লিখুন (¥100 বা বেশি)।",
    },
    buyNowJpy !== null &&
      !(buyNowJpy > startingBidJpy) && {
        en: "The buy-it-now price must be higher than the starting price.",
        bn: "এখনই কেনার দাম শুরুর দামের চেয়ে বেশি হতে হবে।",
      },
    !prefecture && {
      en: "Choose the prefecture the item is in.",
      bn: "পণ্যটি কোন প্রিফেকচারে আছে বেছে নিন।",
    },
    weightKg === null && {
      en: "Enter the packed weight in kg (up to 30 kg).",
      bn: "প্যাকেটসহ ওজন কেজিতে লিখুন (সর্বোচ্চ ৩০ কেজি)।",
    },
    isPart &&
      !(covers >= 100 && covers <= 100_000) && {
        en: "Enter how much of the delivery you pay, in yen (¥100–¥100,000).",
        bn: "ডেলিভারি চার্জের কত ইয়েন আপনি দেবেন লিখুন (¥100–¥100,000)।",
      },
  ].filter((error) => error !== false);
  // A null weight has already added an error; naming it again lets TypeScript treat the weight as
  // a number below.
  if (errors.length > 0 || weightKg === null) return { value: null, errors };
  return {
    value: {
      rate: roundTo(rate, 4),
      startingBidJpy,
      buyNowJpy,
      prefecture,
      weightKg,
      itemKind: asText(given.itemKind) || "default",
      deliveryOffer,
      sellerCoversJpy: isPart ? covers : null,
    },
    errors,
  };
}

export const jpyToBdt = (jpy: number, rate: number): number => roundHalfUp(jpy * rate);

/**
 * A rate of zero, below zero or NaN gives 0 instead of an infinite or meaningless price.
 */
export const bdtToJpy = (bdt: number, rate: number): number =>
  rate > 0 ? roundHalfUp(bdt / rate) : 0;

type DeliveryTerms = Pick<JapanLotDetails, "rate" | "deliveryOffer" | "sellerCoversJpy">;

/**
 * A share that is null, negative or not a number counts as 0. For example, ¥5,000 at a rate of 0.8
 * covers ৳4,000.
 */
export const coveredBdt = ({ rate, sellerCoversJpy }: DeliveryTerms): number =>
  jpyToBdt(Math.max(0, Number(sellerCoversJpy) || 0), rate);

/** Splits the delivery cost between winner and seller; null while the cost isn't known. */
export function splitJapanDelivery(
  estimateBdt: number | null,
  details: DeliveryTerms,
): { winnerBdt: number | null; sellerBdt: number | null } {
  // The winner's part is 0 here even while the cost is unknown; only the seller's part then stays
  // null.
  if (details.deliveryOffer === "free") return { winnerBdt: 0, sellerBdt: estimateBdt };
  if (details.deliveryOffer !== "part") return { winnerBdt: estimateBdt, sellerBdt: 0 };
  if (estimateBdt === null) return { winnerBdt: null, sellerBdt: null };
  // The seller never pays more than the delivery costs. With ৳4,000 covered, a cost of ৳6,000
  // leaves the winner ৳2,000, and a cost of ৳2,000 leaves 0 rather than a negative amount.
  const sellerBdt = Math.min(estimateBdt, coveredBdt(details));
  return { winnerBdt: estimateBdt - sellerBdt, sellerBdt };
}

/**
 * All three texts are built on each call, so `coveredBdt` also runs for offers without a seller's
 * share and has to accept null.
 */
export function japanDeliveryOfferText(details: DeliveryTerms): string {
  const texts: Record<JapanDeliveryOffer, string> = {
    free: "Free delivery to Bangladesh — the seller pays it",
    part: `The seller pays up to ${formatTaka(coveredBdt(details))} of the delivery`,
    winner: "The winner pays delivery to Bangladesh",
  };
  return texts[details.deliveryOffer] ?? texts.winner;
}
