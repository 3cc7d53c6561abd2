import type { AuctionListing } from "../../../src/auction/auction-listing";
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
