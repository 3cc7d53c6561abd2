import type { AuctionListing } from "../../../src/auction/auction-listing";
import { japanSaleFields } from "../../../src/auction/auction-order";
import { asNumber, asRecord } from "../../../src/lib/records";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { findingsInTexts } from "../check-texts";

const MAX_TITLE_LENGTH = 65;

/** Why a person has to look at a lot before it goes live; sellers read it, too. */
export function findingsOn(lot: AuctionListing): string[] {
  const { title, brand, model, description, conditionNotes, includedItems, deliveryNotes } = lot;
  const texts = [title, brand, model, description, conditionNotes, includedItems, deliveryNotes];
  const findings = [
    lot.images.length === 0 && "Add at least one photo.",
    !title.trim() && "Give it a title.",
    title.length > MAX_TITLE_LENGTH && `Keep the title to ${MAX_TITLE_LENGTH} characters.`,
    !description.trim() && "Describe the item.",
    !lot.condition && "Say what condition it is in.",
    !lot.shipping && !lot.japan && "Say how it reaches the winner.",
    lot.buyNowPriceBdt !== null &&
      lot.buyNowPriceBdt <= lot.startingBidBdt &&
      "The buy-it-now price must be higher than the starting bid.",
    ...findingsInTexts(texts),
  ];
  return findings.filter((finding) => finding !== false);
}

/**
 * Sellers in Japan pay the delivery that they offer out of what the lot brings: sold at its starting price,
 * it has to bring as much, or Zemora would carry heavy things for next to nothing.
 */
export function findingsOnDelivery(lot: AuctionListing, pricing: MasterPricingConfig): string[] {
  const { japan, startingBidBdt: totalBdt } = lot;
  if (!japan || japan.deliveryOffer === "winner") return [];
  const sale = japanSaleFields(lot, { totalBdt, sellerPayoutBdt: totalBdt }, pricing);
  if (sale.japanDeliveryPending) return ["The team looks up the delivery that you pay."];
  return asNumber(asRecord(sale.japanSale).sellerNetJpy) > 0
    ? []
    : ["The starting price has to be higher than the delivery that you pay."];
}
