/*
 * Finds what keeps a lot from opening without staff. Both functions return reasons in English and
 * Bangla, and an empty list means that they found nothing. The first looks only at the lot's own
 * fields; the second also needs the pricing, because it works out a sale.
 */
import type { AuctionListing } from "../../../src/auction/auction-listing";
import { japanSaleFields } from "../../../src/auction/auction-order";
import { asNumber, asRecord } from "../../../src/lib/records";
import type { Bilingual } from "../../../src/lib/sentence";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { ADD_PHOTO, textReviewReasons } from "../check-texts";

/**
 * Compared with the untrimmed `length`, so spaces at the ends count, and so does each Bangla vowel
 * sign.
 */
const MAX_TITLE_LENGTH = 65;

/** Reasons why staff must review a lot before it opens. The seller sees them too. */
export function lotReviewReasons(lot: AuctionListing): Bilingual[] {
  const { title, brand, model, description, conditionNotes, includedItems, deliveryNotes } = lot;
  const texts = [title, brand, model, description, conditionNotes, includedItems, deliveryNotes];
  // Each check gives `false` or a reason, and none stops the others, so the seller learns of
  // everything at once.
  const findings = [
    lot.images.length === 0 && ADD_PHOTO,
    !title.trim() && { en: "Give it a title.", bn: "একটি নাম দিন।" },
    title.length > MAX_TITLE_LENGTH && {
      en: `Keep the title to ${MAX_TITLE_LENGTH} characters.`,
      bn: `নাম ${MAX_TITLE_LENGTH} অক্ষরের মধ্যে রাখুন।`,
    },
    !description.trim() && { en: "Describe the item.", bn: "পণ্যটির বর্ণনা লিখুন।" },
    !lot.condition && { en: "Say what condition it is in.", bn: "পণ্যটি কী অবস্থায় আছে, জানান।" },
    !lot.shipping &&
      !lot.japan && {
        en: "Say how it reaches the winner.",
        bn: "বিজয়ীর কাছে কীভাবে পৌঁছাবে, জানান।",
      },
    lot.buyNowPriceBdt !== null &&
      lot.buyNowPriceBdt <= lot.startingBidBdt && {
        en: "The buy-it-now price must be higher than the starting bid.",
        bn: "সরাসরি কেনার দাম শুরুর বিডের চেয়ে বেশি হতে হবে।",
      },
    ...textReviewReasons(texts),
  ];
  return findings.filter((finding) => finding !== false);
}

/**
 * Sellers in Japan pay the delivery that they offer from the lot's price. The starting price must
 * cover it, or Zemora would pay for heavy items.
 */
export function deliveryReviewReasons(
  lot: AuctionListing,
  pricing: MasterPricingConfig,
): Bilingual[] {
  const { japan, startingBidBdt: totalBdt } = lot;
  if (!japan || japan.deliveryOffer === "winner") return [];
  // Works out the sale at the starting price, the lowest that bidding can reach, with nothing
  // taken off the payout beforehand.
  const sale = japanSaleFields(lot, { totalBdt, sellerPayoutBdt: totalBdt }, pricing);
  if (sale.japanDeliveryPending) {
    return [
      {
        en: "The team looks up the delivery that you pay.",
        bn: "আপনি যে ডেলিভারি চার্জ দেবেন, টিম সেটি দেখে নিচ্ছে।",
      },
    ];
  }
  // A net of exactly 0 is refused as well: the seller has to have something left after the
  // delivery.
  return asNumber(asRecord(sale.japanSale).sellerNetJpy) > 0
    ? []
    : [
        {
          en: "The starting price has to be higher than the delivery that you pay.",
          bn: "শুরুর দাম আপনার ডেলিভারি চার্জের চেয়ে বেশি হতে হবে।",
        },
      ];
}
