import { randomCharacters } from "../lib/random";
import { asRecord, asText } from "../lib/records";
import { attempt, type Refusal, type Result, refuse } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { extensionOf, uploadFile } from "../platform/upload-file";
import { callWorker, type WorkerAnswer } from "../platform/worker";
import { itemReviewPhotoFolder } from "./item-review";

/** The details that prove an order to be a guest's. */
export type GuestProof = {
  orderNumber: string;
  /** The last four digits of the phone number on the order. */
  phone: string;
};

/** The worker returns its own reasons for a refusal. */
function refusalOf(answer: WorkerAnswer<unknown>, fallback: Sentence): Refusal {
  if (!answer.ok && answer.body === undefined)
    return refuse({
      en: "Network error — please try again.",
      bn: "ইন্টারনেট সংযোগে সমস্যা হয়েছে। আবার চেষ্টা করুন।",
    });
  if (!answer.ok) return refuse(answer.error || fallback);
  const { reason, error, messageBn } = asRecord(answer.data);
  const en = asText(reason) || asText(error);
  return refuse(en ? { en, bn: asText(messageBn) || en } : fallback);
}

/** Whether the visitor bought the item, as a signed-in user or as a guest. */
export async function canReviewItem(
  itemId: string,
  guestProof?: GuestProof,
): Promise<Result<{ orderNumber: string; customerName: string }>> {
  const body = { itemId, ...guestProof };
  const answer = await callWorker<Record<string, unknown>>("/can-review", { body, signedIn: true });
  if (!answer.ok || answer.data.ok !== true) return refusalOf(answer, "");
  const { orderNumber, customerName } = answer.data;
  return {
    ok: true,
    data: { orderNumber: asText(orderNumber), customerName: asText(customerName) },
  };
}

/** Uploads a photo for a review; `onProgress` receives whole percentages. Rejects on failure. */
export async function uploadItemReviewPhoto(
  itemId: string,
  file: File,
  onProgress?: (percent: number) => void,
): Promise<{ url: string }> {
  const name = `${Date.now()}-${randomCharacters(6)}.${extensionOf(file.name)}`;
  return { url: await uploadFile(`${itemReviewPhotoFolder(itemId)}${name}`, file, onProgress) };
}

type ItemReviewDraft = {
  itemId: string;
  rating: number;
  text: string;
  photoUrls: string[];
  guestProof?: GuestProof | null;
};

export async function submitItemReview({
  guestProof,
  ...review
}: ItemReviewDraft): Promise<Result<{ reviewId: string }>> {
  const body = { ...review, ...guestProof };
  const answer = await callWorker<Record<string, unknown>>("/submit-review", {
    body,
    signedIn: true,
  });
  return answer.ok && answer.data.success === true
    ? { ok: true, data: { reviewId: asText(answer.data.reviewId) } }
    : refusalOf(answer, { en: "Could not submit review.", bn: "রিভিউ পাঠানো যায়নি।" });
}

type WrittenReview = Omit<ItemReviewDraft, "photoUrls"> & { photos: readonly File[] };

/** Uploads the photos, then sends the review. */
export async function sendItemReview({
  photos,
  ...review
}: WrittenReview): Promise<Result<{ reviewId: string }>> {
  const kept = await attempt(() => keepPhotos(review.itemId, photos), {
    tag: "[picks] sendItemReview failed:",
    fallback: {
      en: "Could not submit review. Please try again.",
      bn: "রিভিউ পাঠানো যায়নি। আবার চেষ্টা করুন।",
    },
  });
  return kept.ok ? submitItemReview({ ...review, photoUrls: kept.data }) : kept;
}

async function keepPhotos(itemId: string, photos: readonly File[]): Promise<string[]> {
  if (photos.length === 0) return [];
  // Few browsers can show an iPhone's photo format.
  const { readablePhoto, isHeicPhoto } = await import("../lib/photos");
  const urls: string[] = [];
  for (const photo of photos) {
    const shown = isHeicPhoto(photo) ? await readablePhoto(photo) : photo;
    urls.push((await uploadItemReviewPhoto(itemId, shown)).url);
  }
  return urls;
}
