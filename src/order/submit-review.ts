/*
 * Takes a buyer's review from draft to stored record. Ownership and status are checked first,
 * without a request; then comes the search for an earlier review, then the photos, and the record
 * is written last, so a photo that fails leaves no review without it. Steps that know what is
 * wrong throw Refused with their own sentence, and failureSentence words the other errors.
 */
import { doc, getDoc, serverTimestamp } from "firebase/firestore";
import { isHeicPhoto, resizeImageToJpeg } from "../lib/photos";
import {
  attempt,
  Refused,
  type Result,
  refuse,
  unansweredText,
  wasForbidden,
  wasUnanswered,
} from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { db } from "../platform/handles";
import { randomId, uploadJpeg } from "../platform/upload-images";
import { setNow } from "../platform/write-now";
import { REVIEWS } from "./live-reviews";
import type { Order } from "./order";
import {
  isReviewable,
  MAX_REVIEW_PHOTOS,
  ORDER_REVIEW,
  reviewerName,
  reviewPhotoFolder,
} from "./order-review";

export type ReviewableOrder = Pick<
  Order,
  "id" | "kind" | "status" | "buyerId" | "sellerId" | "itemId" | "itemTitle"
>;

type ReviewDraft = { buyerName: string; rating: number; comment: string; photos?: File[] };

const LONGEST_SIDE = 1280;
const JPEG_QUALITY = 0.82;
/**
 * Applies to the shrunk JPEG, not to the chosen file, so a 10 MB photo is fine if it shrinks
 * enough.
 */
const MAX_PHOTO_BYTES = 2.5 * 1024 * 1024;

async function uploadReviewPhoto(uid: string, orderId: string, file: File): Promise<string> {
  // Browsers leave the type empty when they don't know it, so only a known type that isn't an
  // image is refused here.
  if (file.type && !file.type.startsWith("image/") && !isHeicPhoto(file)) {
    throw new Refused({ en: `"${file.name}" is not a photo.`, bn: `“${file.name}” কোনো ছবি নয়।` });
  }
  const jpeg = await resizeImageToJpeg(file, LONGEST_SIDE, JPEG_QUALITY);
  if (jpeg.size > MAX_PHOTO_BYTES) {
    throw new Refused({
      en: `"${file.name}" is too large even after shrinking. Try another photo.`,
      bn: `“${file.name}” ছোট করার পরও অনেক বড়। অন্য একটি ছবি দিন।`,
    });
  }
  // The random part keeps photos of the same order from getting the same name.
  return uploadJpeg(`${reviewPhotoFolder(uid)}${orderId.slice(0, 40)}-${randomId()}.jpg`, jpeg);
}

/**
 * The first match wins, so the storage sentence is only for errors that are neither forbidden nor
 * unanswered. A thrown null or an error without a code gets the last sentence.
 */
function failureSentence(error: unknown): Sentence {
  if (wasForbidden(error)) {
    return {
      en: "Your review can't be taken: the seller has the same phone number or address as you. Is that a mistake? Write to us.",
      bn: "দুঃখিত, রিভিউটি নেওয়া যায়নি: বিক্রেতার আর আপনার ফোন নম্বর বা ঠিকানা একই। ভুল মনে হলে আমাদের লিখুন।",
    };
  }
  if (wasUnanswered(error)) return unansweredText();
  return (error as { code?: string } | null)?.code?.startsWith("storage/")
    ? {
        en: "A photo could not be uploaded. Try again, or send the review without it.",
        bn: "একটি ছবি আপলোড হয়নি। আবার চেষ্টা করুন, অথবা ছবি ছাড়াই রিভিউ পাঠান।",
      }
    : {
        en: "Could not submit your review. Refresh and try again.",
        bn: "রিভিউ পাঠানো যায়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
      };
}

/**
 * Stores a buyer's review of a delivered order; it can't be changed later. Returns errors and never
 * throws.
 */
export async function submitV4Review(
  { uid }: { uid: string },
  order: ReviewableOrder,
  { buyerName, rating, comment, photos = [] }: ReviewDraft,
): Promise<Result> {
  if (order.buyerId !== uid)
    return refuse({ en: "This order is not yours.", bn: "এই অর্ডারটি আপনার নয়।" });
  if (!isReviewable(order))
    return refuse({
      en: "You can review this order after its delivery.",
      bn: "ডেলিভারির পর রিভিউ দিতে পারবেন।",
    });
  return attempt(
    async () => {
      // The order's id is also the review's id, which limits each order to one review and lets a
      // repeated sending find the first.
      const record = doc(db, REVIEWS, order.id);
      // The comment is brought into its stored form before the comparison; otherwise " Good. "
      // sent twice would differ from the stored "Good." and be refused.
      const said = { rating, comment: ORDER_REVIEW.fields.comment(comment.trim()) };
      const stored = (await getDoc(record)).data();
      // The same review was sent again, because the answer got lost.
      if (stored?.rating === said.rating && stored.comment === said.comment) return;
      // Refusing here, before the loop, avoids uploading photos for a review that can't be stored.
      if (stored)
        throw new Refused({
          en: "You already reviewed this order.",
          bn: "এই অর্ডারের রিভিউ আপনি আগেই দিয়েছেন।",
        });
      const addresses: string[] = [];
      // One after another, which keeps the buyer's sequence and stops at the first photo that is
      // refused.
      for (const photo of photos.slice(0, MAX_REVIEW_PHOTOS)) {
        addresses.push(await uploadReviewPhoto(uid, order.id, photo));
      }
      // Without photos the record has no `photos` field at all, as spreading `false` adds nothing.
      await setNow(record, {
        orderId: order.id,
        kind: order.kind,
        buyerId: uid,
        // Everybody can read the record, so it only contains the displayed name.
        buyerName: reviewerName(buyerName),
        sellerId: order.sellerId,
        itemId: order.itemId,
        itemTitle: order.itemTitle,
        ...said,
        createdAt: serverTimestamp(),
        ...(addresses.length > 0 && { photos: addresses }),
      });
    },
    { tag: "[v4 reviews] submitV4Review failed:", fallback: failureSentence },
  );
}
