/*
 * Saves the form as a draft or a submitted lot. saveListing first brings the photos into the
 * seller's folder, then converts the values with toNewLot and creates the lot with the resulting
 * URLs. An error on the way skips the remaining steps and goes to attempt, which also gets the
 * sentence for the seller.
 */
import { attempt, type Result } from "../../lib/result";
import { isListingPhotoOf } from "../../platform/stored-files";
import { uploadListingImage } from "../../platform/upload-images";
import type { ListingPhoto } from "../../widgets/listing-photos";
import { ZEM_LOGISTICS_METHOD } from "../auction-listing";
import { createAuctionListing, type LotIds, type NewAuctionLot } from "../change-lot";
import { validateJapanLot } from "../japan-lot";
import { validateLotShipping } from "../lot-shipping";
import { toJapanLotInput } from "./japan-fields";
import { parseWholeTaka } from "./listing-checks";
import type { ListingFormValues } from "./listing-form";

/**
 * Null if the section is closed, blank or unreadable. The stored flag and the separate amount both
 * come from here, so they can't disagree.
 */
const reserveOf = ({ hasReserve, reservePriceBdt }: ListingFormValues): number | null =>
  hasReserve ? parseWholeTaka(reservePriceBdt) : null;

/** Converts the form to the stored fields; `images` are the URLs of its photos. */
export function toNewLot(values: ListingFormValues, images: string[]): NewAuctionLot {
  const { location, category, subcategory, condition, shipDays, durationDays, endHourBst } = values;
  const { autoExtend, autoRelistTimes, bidderLimits, returnsAccepted } = values;
  // Refuses nothing, since drafts may be unfinished: an unreadable starting bid becomes 0, an
  // unreadable buy-it-now price null.
  return {
    location,
    category,
    subcategory,
    condition,
    shipDays,
    durationDays,
    endHourBst,
    autoExtend,
    autoRelistTimes,
    bidderLimits,
    returnsAccepted,
    images,
    title: values.title.trim(),
    description: values.description.trim(),
    brand: values.brand.trim(),
    model: values.model.trim(),
    conditionNotes: values.conditionNotes.trim(),
    includedItems: values.includedItems.trim(),
    deliveryNotes: values.deliveryNotes.trim(),
    shippingMethod: ZEM_LOGISTICS_METHOD,
    shipping: location === "Bangladesh" ? validateLotShipping(values.shipping).value : null,
    japan: location === "Japan" ? validateJapanLot(toJapanLotInput(values.japan)).value : null,
    startingBidBdt: parseWholeTaka(values.startingBidBdt) ?? 0,
    buyNowPriceBdt: values.hasBuyNow ? parseWholeTaka(values.buyNowPriceBdt) : null,
    hasReserve: reserveOf(values) !== null,
  };
}

/**
 * Returns the address of a photo in the seller's own folder. A relisted lot may have photos from
 * elsewhere: they are copied, because those could change after the review.
 */
async function storePhoto(uid: string, { file, name, url }: ListingPhoto): Promise<string> {
  if (file) return uploadListingImage(uid, file);
  // Already in the seller's folder, so a second copy isn't needed.
  if (isListingPhotoOf(uid, url)) return url;
  const response = await fetch(url);
  // fetch doesn't reject on a status such as 404; without this test the error page would be stored
  // as a photo.
  if (!response.ok) throw new Error(`${url} answered with ${response.status}`);
  return uploadListingImage(uid, new File([await response.blob()], name));
}

/** Uploads the photos, then saves the lot as a draft or submits it. */
export const saveListing = (
  uid: string,
  place: LotIds,
  values: ListingFormValues,
  submit: boolean,
): Promise<Result<string>> =>
  attempt(
    async () => {
      const images: string[] = [];
      // One at a time, so the URLs keep the order of the photos and the cover stays first.
      for (const photo of values.photos) images.push(await storePhoto(uid, photo));
      // The lot itself only says whether there is a reserve; the amount travels as a separate
      // argument.
      return createAuctionListing(uid, toNewLot(values, images), submit, reserveOf(values), place);
    },
    {
      tag: "[v4 auction] saving a listing failed:",
      fallback: submit
        ? {
            en: "Could not submit this listing. Check your connection and try again.",
            bn: "লটটি জমা দেওয়া যায়নি। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।",
          }
        : {
            en: "Could not save this draft. Check your connection and try again.",
            bn: "ড্রাফট সেভ করা যায়নি। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।",
          },
    },
  );
