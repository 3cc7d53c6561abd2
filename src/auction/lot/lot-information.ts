/*
 * Builds the label and value pairs that describe a lot, with each text in English and Bangla.
 * lotInformationRows writes every possible row in display order and leaves a falsy value where a
 * detail doesn't apply; its last step drops those rows, so the helpers can signal "nothing to
 * show" with an empty string. For a lot from Japan, the delivery text is worked out from the
 * current price, and so changes as bids come in.
 */
import type { Lang } from "../../base/lang";
import { formatTaka, formatYen } from "../../lib/money";
import { type Bilingual, inBoth, type Sentence } from "../../lib/sentence";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import type { AuctionListing } from "../auction-listing";
import { AUCTION_EXTENSION_MINUTES } from "../auction-schedule";
import type { BidderLimits } from "../bidder-limits";
import {
  bdtToJpy,
  coveredBdt,
  type JapanLotDetails,
  japanDeliveryOfferText,
  splitJapanDelivery,
} from "../japan-lot";
import { auctionConditionLabel } from "../lot-condition";
import { AUCTION_DELIVERY_SERVICE_NAME, japanLotDeliveryBdt, shipDaysLabel } from "../lot-delivery";
import { lotShippingSummary, lotShippingSummaryBn } from "../shipping-summary";

/** The lot's shipping options. */
export const shippingText = (
  { shipping }: Pick<AuctionListing, "shipping">,
  lang: Pick<Lang, "named" | "place">,
): Sentence =>
  shipping
    ? { en: lotShippingSummary(shipping), bn: lotShippingSummaryBn(shipping, lang) }
    : AUCTION_DELIVERY_SERVICE_NAME;

/** The winner's delivery cost from Japan at the current price. */
function japanDeliveryText(
  pricing: MasterPricingConfig,
  japan: JapanLotDetails,
  priceBdt: number,
): Sentence {
  // The free offer is answered before any estimate is made, so it reads the same whether or not
  // the delivery cost can be calculated.
  const { deliveryOffer, itemKind, rate, weightKg } = japan;
  if (deliveryOffer === "free") {
    return {
      en: `Free — the seller pays Zem Logistics delivery (${weightKg} kg)`,
      bn: `ফ্রি — Zem Logistics ডেলিভারির খরচ বিক্রেতা দেবেন (${weightKg} কেজি)`,
    };
  }
  // The price is stored in Taka but the delivery calculation takes yen, so it is converted at the
  // lot's own rate. The result is null when there is no estimate for this kind of item.
  const estimateBdt = japanLotDeliveryBdt(pricing, itemKind, bdtToJpy(priceBdt, rate), weightKg);
  // Divides the estimate by the seller's offer. With an estimate of ৳5,000, a rate of 0.8 and
  // ¥1,000 covered, the seller pays ৳800 and the winner ৳4,200.
  const { winnerBdt, sellerBdt } = splitJapanDelivery(estimateBdt, japan);
  const isPart = deliveryOffer === "part";
  // Without an estimate no share can be calculated, so a partial offer is described by its maximum
  // instead. Both values are tested because the formatting below needs numbers, not null.
  if (winnerBdt === null || estimateBdt === null) {
    const offer = isPart ? `. ${japanDeliveryOfferText(japan)}.` : "";
    const offerBn = isPart ? `। বিক্রেতা সর্বোচ্চ ${formatTaka(coveredBdt(japan))} দেবেন।` : "";
    return {
      en: `Confirmed by Zemora after the auction (added to the winner's order)${offer}`,
      bn: `নিলামের পর Zemora জানাবে (বিজয়ীর অর্ডারে যোগ হবে)${offerBn}`,
    };
  }
  // A missing seller's share counts as 0. It is only shown for a partial offer, since the other
  // texts don't use it.
  const [winner, seller, all] = [winnerBdt, sellerBdt ?? 0, estimateBdt].map(formatTaka);
  const share = isPart ? ` (the seller pays ${seller} of ${all})` : "";
  const shareBn = isPart ? ` (${all}-এর মধ্যে ${seller} বিক্রেতা দেবেন)` : "";
  return {
    en: `≈ ${winner} by Zem Logistics (${weightKg} kg), added to the winner's order${share}`,
    bn: `≈ ${winner}, Zem Logistics দিয়ে (${weightKg} কেজি), বিজয়ীর অর্ডারে যোগ হবে${shareBn}`,
  };
}

/**
 * The Record type makes the compiler demand a text for each limit that is added to BidderLimits.
 * The order here is also the order in which the limits are listed to the reader.
 */
const LIMIT_TEXTS: Record<keyof BidderLimits, Bilingual> = {
  negativeScore: { en: "no negative rating", bn: "নেগেটিভ রেটিং থাকলে পারবেন না" },
  badRatio: { en: "not many bad ratings", bn: "খারাপ রেটিং বেশি হলে পারবেন না" },
  verifiedOnly: { en: "verified accounts only", bn: "শুধু ভেরিফাই করা অ্যাকাউন্ট" },
};

/**
 * Returns an empty string when no limit is switched on or the limits are null, which makes the row
 * "Who can bid" disappear.
 */
function limitsText(limits: BidderLimits | null): Sentence {
  // Goes through the texts instead of the stored limits, so the order is fixed and unknown stored
  // keys are ignored.
  const texts = Object.entries(LIMIT_TEXTS)
    .filter(([limit]) => limits?.[limit as keyof BidderLimits])
    .map(([, text]) => text);
  return texts.length > 0 ? inBoth((say) => texts.map(say).join(", ")) : "";
}

/**
 * Gives an empty string for a lot without couriers, so its row is dropped. Two couriers read like
 * "Pathao ৳120 · RedX ৳100".
 */
const courierFees = ({ shipping }: AuctionListing, named: Lang["named"]): string =>
  (shipping?.couriers ?? [])
    .map(({ name, feeBdt }) => `${named(name)} ${formatTaka(feeBdt)}`)
    .join(" · ");

/**
 * The falsy types let a row be written as `condition && text`. 0 is among them because a weight or
 * price of 0 comes through such an expression as 0.
 */
type Row = [en: string, bn: string, value: Sentence | 0 | false | null | undefined];

/**
 * All details of a lot except its description. Only its seller may pass `reserveBdt`, which is
 * secret.
 */
export function lotInformationRows(
  lot: AuctionListing,
  pricing: MasterPricingConfig,
  reserveBdt: number | null,
  lang: Pick<Lang, "named" | "place">,
): [label: Sentence, value: Sentence][] {
  const { named, place } = lang;
  const { shipping, japan, currentBidBdt } = lot;
  // The English word is written for use on its own; the row with the seller's amount puts it in
  // lower case inside brackets, as in "৳5,000 (not met yet)".
  const [reserve, reserveBn] = lot.reserveMet ? ["Met", "উঠেছে"] : ["Not met yet", "এখনো ওঠেনি"];
  // An English label. The Bangla text below cuts " days" out of it and adds its own word, so a
  // change to the label's wording must be matched there.
  const shipDays = shipDaysLabel(lot.shipDays);
  // The order of this list is the order on the page. Rows that must always appear need a truthy
  // fallback such as "—", because an empty value removes the row.
  const rows: Row[] = [
    [
      "Category",
      "ক্যাটাগরি",
      [lot.category, lot.subcategory].filter(Boolean).map(named).join(" › ") || "—",
    ],
    ["Brand", "ব্র্যান্ড", lot.brand],
    ["Model", "মডেল", lot.model],
    ["Condition", "পণ্যের অবস্থা", named(auctionConditionLabel(lot.condition))],
    ["Included items", "সাথে যা আছে", lot.includedItems],
    ["Quantity", "পরিমাণ", "1"],
    ["Item location", "পণ্য কোথায় আছে", place(lot.location) || "—"],
    ["Shipping", "ডেলিভারি", shippingText(lot, lang)],
    ["Courier fees", "কুরিয়ার চার্জ", shipping?.payer === "buyer" && courierFees(lot, named)],
    [
      "Packed weight",
      "প্যাকেটসহ ওজন",
      shipping?.weightKg && { en: `${shipping.weightKg} kg`, bn: `${shipping.weightKg} কেজি` },
    ],
    ["Seller location", "বিক্রেতার এলাকা", japan && place(`${japan.prefecture}, Japan`)],
    [
      "Delivery to Bangladesh",
      "বাংলাদেশে ডেলিভারি",
      japan && japanDeliveryText(pricing, japan, currentBidBdt),
    ],
    [
      "Current price in yen",
      "ইয়েনে এখনকার দাম",
      japan && `${formatYen(bdtToJpy(currentBidBdt, japan.rate))} (¥1 = ৳${japan.rate.toFixed(2)})`,
    ],
    [
      "Returns",
      "রিটার্ন",
      lot.returnsAccepted
        ? { en: "Accepted", bn: "নেওয়া হয়" }
        : { en: "Not accepted", bn: "নেওয়া হয় না" },
    ],
    ["Who can bid", "কারা বিড করতে পারবেন", limitsText(lot.bidderLimits)],
    [
      "Ships within",
      "কবে পাঠাবেন",
      {
        en: `${shipDays} after payment`,
        bn: `পেমেন্টের ${shipDays.replace(" days", "")} দিনের মধ্যে`,
      },
    ],
    ["Delivery notes", "ডেলিভারি নিয়ে নোট", lot.deliveryNotes],
    ["Starting price", "শুরুর দাম", formatTaka(lot.startingBidBdt)],
    ["Buy-it-now price", "এখনই কেনার দাম", lot.buyNowPriceBdt && formatTaka(lot.buyNowPriceBdt)],
    [
      "Reserve price",
      "রিজার্ভ দাম",
      lot.hasReserve &&
        (reserveBdt === null
          ? { en: reserve, bn: reserveBn }
          : {
              en: `${formatTaka(reserveBdt)} (${reserve.toLowerCase()})`,
              bn: `${formatTaka(reserveBdt)} (${reserveBn})`,
            }),
    ],
    [
      "Auto-extension",
      "শেষ মুহূর্তের বিডে সময় বাড়ে",
      lot.autoExtend
        ? {
            en: `Yes — a bid in the last ${AUCTION_EXTENSION_MINUTES} min adds ${AUCTION_EXTENSION_MINUTES} min`,
            bn: `হ্যাঁ — শেষ ${AUCTION_EXTENSION_MINUTES} মিনিটে বিড হলে আরও ${AUCTION_EXTENSION_MINUTES} মিনিট`,
          }
        : { en: "No", bn: "না" },
    ],
    [
      "Payment",
      "পেমেন্ট",
      { en: "bKash, within 3 days of winning", bn: "জেতার ৩ দিনের মধ্যে, বিকাশে" },
    ],
    ["Lot ID", "লট আইডি", lot.id],
  ];
  // Keeps a row only if its value is truthy, and joins its two labels into one bilingual label. An
  // object counts as truthy even if its texts are empty, so an optional detail must be falsy
  // itself, not an object with empty texts.
  return rows.flatMap(([en, bn, value]) => (value ? [[{ en, bn }, value]] : []));
}
