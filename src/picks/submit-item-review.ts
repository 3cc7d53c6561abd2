import { asRecord, asText } from "../lib/records";
import { askWorker } from "../platform/worker";
import { itemReviewPhotoFolder } from "./item-review";

const NETWORK_ERROR = "Network error — please try again.";

/** How somebody without an account shows that an order is theirs. */
export type GuestProof = {
  orderNumber: string;
  /** The last four digits of the phone number on the order. */
  phone: string;
};

export type ReviewRight = {
  ok: boolean;
  /** Why not, for people; may be empty. */
  reason: string;
  orderNumber: string;
  customerName: string;
};

/** Whether the visitor has bought the item. */
export async function canReviewItem(itemId: string, guestProof?: GuestProof): Promise<ReviewRight> {
  const body = { itemId, ...guestProof };
  const answer = await askWorker("/can-review", { body, signedIn: true });
  const said = asRecord(answer.ok ? answer.data : answer.body);
  const isUnanswered = !answer.ok && answer.body === undefined;
  return {
    ok: said.ok === true,
    reason: isUnanswered ? NETWORK_ERROR : asText(said.reason),
    orderNumber: asText(said.orderNumber),
    customerName: asText(said.customerName),
  };
}

const extensionOf = (name: string): string =>
  name.includes(".") ? name.slice(name.lastIndexOf(".") + 1) : "jpg";

const randomCharacters = (count: number): string =>
  Array.from(crypto.getRandomValues(new Uint8Array(count)), (byte) =>
    (byte % 36).toString(36),
  ).join("");

/** Keeps a photo for a review; `onProgress` hears whole percentages. Rejects when it fails. */
export async function uploadItemReviewPhoto(
  itemId: string,
  file: File,
  onProgress: (percent: number) => void = () => {},
): Promise<{ url: string }> {
  const [{ getDownloadURL, ref, uploadBytesResumable }, { storage }] = await Promise.all([
    import("firebase/storage"),
    import("../platform/storage"),
  ]);
  const name = `${Date.now()}-${randomCharacters(6)}.${extensionOf(file.name)}`;
  const place = ref(storage, `${itemReviewPhotoFolder(itemId)}${name}`);
  const upload = uploadBytesResumable(place, file, { contentType: file.type });
  upload.on("state_changed", ({ bytesTransferred, totalBytes }) =>
    onProgress(Math.round((bytesTransferred / totalBytes) * 100)),
  );
  await upload;
  return { url: await getDownloadURL(place) };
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
}: ItemReviewDraft): Promise<{ ok: true; reviewId: string } | { ok: false; error: string }> {
  const body = { ...review, ...guestProof };
  const answer = await askWorker<Record<string, unknown>>("/submit-review", {
    body,
    signedIn: true,
  });
  if (answer.ok && answer.data.success === true) {
    return { ok: true, reviewId: asText(answer.data.reviewId) };
  }
  const isUnanswered = !answer.ok && answer.body === undefined;
  const reason = answer.ok ? "" : answer.error;
  return { ok: false, error: isUnanswered ? NETWORK_ERROR : reason || "Could not submit review." };
}
