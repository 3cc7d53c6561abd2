/*
 * Refills the listing form from a lot that ended unsold or was cancelled, so that its seller can
 * list it again. Stored choices are matched against the current ones, and an unknown location or
 * condition becomes empty, which the checks then refuse until the seller chooses. The photos carry
 * only a URL, which saveListing later keeps or copies. The rate is set to 0, so changeListing
 * leaves the Taka prices alone until a real rate arrives. The declaration and the automatic
 * relisting start from their defaults.
 */
import { cutText } from "../../lib/words";
import { MAX_LISTING_PHOTOS } from "../../platform/stored-files";
import type { AuctionListing } from "../auction-listing";
import { DEFAULT_AUCTION_DURATION_DAYS, DEFAULT_AUCTION_END_HOUR_BST } from "../auction-schedule";
import { DEFAULT_BIDDER_LIMITS } from "../bidder-limits";
import type { JapanLotDetails } from "../japan-lot";
import { AUCTION_CONDITIONS, auctionConditionLabel } from "../lot-condition";
import { DEFAULT_LOT_SHIPPING } from "../lot-shipping";
import { EMPTY_JAPAN_LOT_FIELDS, type JapanLotFieldValues } from "./japan-fields";
import {
  LISTING_FORM_DEFAULTS,
  LISTING_LOCATIONS,
  LISTING_TITLE_MAX,
  type ListingFormValues,
  SHIP_DAYS_OPTIONS,
} from "./listing-form";

/** Whether the seller can list an unsold lot again. */
export const canRelist = (
  { status, sellerId }: Pick<AuctionListing, "status" | "sellerId">,
  uid: string | undefined,
): boolean => sellerId === uid && (status === "expired_unsold" || status === "cancelled");

/** The stored value if it is still a valid choice; `otherwise` if not. */
const chosenOf = <Choice extends string>(
  choices: readonly Choice[],
  stored: string,
  otherwise = "",
): string => choices.find((choice) => choice === stored) ?? otherwise;

/**
 * Turns a stored amount back into the text of a price field. Null and 0 both become blank:
 * toNewLot stores a missing starting bid as 0, and a "0" in the field would look like a price that
 * someone had typed. For example, 500 gives "500", without separators or currency sign.
 */
const typed = (amount: number | null): string => (amount ? String(amount) : "");

/** Leaves the exchange rate out, so that today's is loaded. */
const japanFieldsOf = (details: JapanLotDetails): JapanLotFieldValues => ({
  ...details,
  startingBidJpy: typed(details.startingBidJpy),
  buyNowJpy: typed(details.buyNowJpy),
  weightKg: details.weightKg || null,
  sellerCoversJpy: typed(details.sellerCoversJpy),
  rate: 0,
});

/** Fills the form from an ended lot. */
export const listingFromLot = (
  lot: AuctionListing,
  reservePriceBdt: number | null,
): ListingFormValues => ({
  ...LISTING_FORM_DEFAULTS,
  photos: lot.images
    .slice(0, MAX_LISTING_PHOTOS)
    .map((url, at) => ({ id: `relist-${at}`, name: `Photo ${at + 1}`, url })),

  title: cutText(lot.title, LISTING_TITLE_MAX),
  category: lot.category,
  subcategory: lot.subcategory,
  brand: lot.brand,
  model: lot.model,
  condition: chosenOf(AUCTION_CONDITIONS, auctionConditionLabel(lot.condition)),
  conditionNotes: lot.conditionNotes,
  description: lot.description,
  includedItems: lot.includedItems,

  location: chosenOf(LISTING_LOCATIONS, lot.location),
  shipDays: chosenOf(
    SHIP_DAYS_OPTIONS.map(([days]) => days),
    lot.shipDays,
    LISTING_FORM_DEFAULTS.shipDays,
  ),
  deliveryNotes: lot.deliveryNotes,
  shipping: lot.shipping ?? DEFAULT_LOT_SHIPPING,
  japan: lot.japan ? japanFieldsOf(lot.japan) : EMPTY_JAPAN_LOT_FIELDS,

  startingBidBdt: typed(lot.startingBidBdt),
  hasBuyNow: lot.buyNowPriceBdt !== null,
  buyNowPriceBdt: typed(lot.buyNowPriceBdt),
  hasReserve: reservePriceBdt !== null,
  reservePriceBdt: typed(reservePriceBdt),
  durationDays: lot.durationDays ?? DEFAULT_AUCTION_DURATION_DAYS,
  endHourBst: lot.endHourBst ?? DEFAULT_AUCTION_END_HOUR_BST,
  autoExtend: lot.autoExtend,

  bidderLimits: lot.bidderLimits ?? DEFAULT_BIDDER_LIMITS,
  returnsAccepted: lot.returnsAccepted,
});
