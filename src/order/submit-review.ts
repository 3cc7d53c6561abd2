import { doc, getDoc, serverTimestamp, setDoc } from "firebase/firestore";
import { db } from "../platform/handles";
import {
  isHeicPhoto,
  PhotoError,
  prepareListingPhoto,
  randomId,
  resizeImageToJpeg,
  uploadJpeg,
} from "../seller/listing-images";
import { REVIEWS } from "./live-reviews";
import type { Order } from "./order";
import { isPaidOrder, MAX_REVIEW_PHOTOS, reviewerName, reviewPhotoFolder } from "./order-review";

export type ReviewableOrder = Pick<
  Order,
  "id" | "kind" | "status" | "buyerId" | "sellerId" | "itemId" | "itemTitle"
>;

export type ReviewDraft = { buyerName: string; rating: number; comment: string; photos?: File[] };

export type ReviewResult = { ok: true } | { ok: false; reason: string };

const LONGEST_SIDE = 1280;
const JPEG_QUALITY = 0.82;
const MAX_PHOTO_BYTES = 2.5 * 1024 * 1024;

async function uploadReviewPhoto(uid: string, orderId: string, file: File): Promise<string> {
  if (file.type && !file.type.startsWith("image/") && !isHeicPhoto(file)) {
    throw new PhotoError(`"${file.name}" is not a photo.`);
  }
  const photo = await prepareListingPhoto(file);
  const jpeg = await resizeImageToJpeg(photo, LONGEST_SIDE, JPEG_QUALITY);
  if (jpeg.size > MAX_PHOTO_BYTES) {
    throw new PhotoError(`"${file.name}" is too large even after shrinking. Try another photo.`);
  }
  return uploadJpeg(`${reviewPhotoFolder(uid)}${orderId.slice(0, 40)}-${randomId()}.jpg`, jpeg);
}

const refuse = (reason: string): ReviewResult => ({ ok: false, reason });

function failureSentence(error: unknown): string {
  if (error instanceof PhotoError) return error.message;
  console.error("[v4 reviews] submitV4Review failed:", error);
  return (error as { code?: string } | null)?.code?.startsWith("storage/")
    ? "A photo could not be uploaded. Try again, or send the review without it."
    : "Could not submit your review. Refresh and try again.";
}

/** Keeps what a buyer says of a paid order, once. It answers; it never throws. */
export async function submitV4Review(
  { uid }: { uid: string },
  order: ReviewableOrder,
  { buyerName, rating, comment, photos = [] }: ReviewDraft,
): Promise<ReviewResult> {
  if (order.buyerId !== uid) return refuse("This order is not yours.");
  if (!isPaidOrder(order)) return refuse("Only a paid order can be reviewed.");
  const record = doc(db, REVIEWS, order.id);
  try {
    if ((await getDoc(record)).exists()) return refuse("You already reviewed this order.");
    const addresses: string[] = [];
    for (const photo of photos.slice(0, MAX_REVIEW_PHOTOS)) {
      addresses.push(await uploadReviewPhoto(uid, order.id, photo));
    }
    await setDoc(record, {
      orderId: order.id,
      kind: order.kind,
      buyerId: uid,
      // Everybody may read the record, so it never holds more than is shown.
      buyerName: reviewerName(buyerName),
      sellerId: order.sellerId,
      itemId: order.itemId,
      itemTitle: order.itemTitle,
      rating,
      comment: comment.trim(),
      createdAt: serverTimestamp(),
      ...(addresses.length > 0 && { photos: addresses }),
    });
    return { ok: true };
  } catch (error) {
    return refuse(failureSentence(error));
  }
}
