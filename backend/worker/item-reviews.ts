/*
 * Tells buyers whether they can review an item, stores their reviews, and decides whether a letter
 * about new questions is due. Both review endpoints start from requireOwnPurchase and build the
 * record's path from the order and the item, so they look at the same record. A refusal is an
 * ordinary answer in the first endpoint but an error in the second. The question check is separate
 * and relies on one rate limit shared by all callers.
 */
import { firstNameOf } from "../../src/lib/names";
import { asText, asTexts } from "../../src/lib/records";
import { MINUTE_MS } from "../../src/lib/time";
import { cutText } from "../../src/lib/words";
import { itemReviewPhotoFolder, MAX_ITEM_REVIEW_PHOTOS } from "../../src/picks/item-review";
import { storedFilePath } from "../../src/platform/stored-files";
import { PlatformError, reject } from "../errors";
import { type Plain, Time } from "../platform/values";
import { createRateLimit } from "../rate-limits";
import type { Store } from "../store";
import type { Endpoint, WorkerContext } from "./endpoint";
import { type Purchase, requireOwnPurchase } from "./purchases";

const MAX_TEXT_LENGTH = 5_000;

const ALREADY_REVIEWED = {
  en: "You have already reviewed this item.",
  bn: "এই পণ্যের রিভিউ আপনি আগেই দিয়েছেন।",
};

/** One review per order and item. */
const reviewIdOf = (itemId: string, { orderId }: Purchase): string => `${orderId}-${itemId}`;

/**
 * Throws unless the purchase is the caller's own and still without a review. Submitting doesn't
 * use this, because there a stored review may be the same one sent again, which has to succeed.
 */
function newPurchase(input: Record<string, unknown>, context: WorkerContext): Purchase {
  const purchase = requireOwnPurchase(input, context);
  if (context.store.get(`reviews/${reviewIdOf(asText(input.itemId), purchase)}`)) {
    reject("already-exists", ALREADY_REVIEWED);
  }
  return purchase;
}

/** The same review again: the first answer was lost. */
const isSame = (stored: Plain | null, { rating, text }: ReturnType<typeof readReview>): boolean =>
  stored?.rating === rating && stored.text === text;

/** Reviews are public, and the full order number could give strangers access to the order. */
const endOf = (orderNumber: string): string => `•••${orderNumber.slice(-3)}`;

function readReview(input: Record<string, unknown>) {
  // Text such as "5" becomes 5, while a missing rating becomes NaN. Neither NaN nor 4.5 is in the
  // list below, so both are refused.
  const rating = Number(input.rating);
  // Trimming comes first, so text of nothing but spaces ends up empty and is refused below. Text
  // that is too long is shortened, not refused.
  const text = cutText(asText(input.text).trim(), MAX_TEXT_LENGTH);
  const folder = itemReviewPhotoFolder(asText(input.itemId));
  const photoUrls = asTexts(input.photoUrls);
  // The first failed check wins: with no stars and no text, the buyer hears only about the stars.
  // Photos are optional, but each one given must be a stored file in this item's own folder; an
  // address without a stored path fails too.
  const problem =
    (![1, 2, 3, 4, 5].includes(rating) && {
      en: "Please select a star rating.",
      bn: "কত স্টার দেবেন, বেছে নিন।",
    }) ||
    (!text && {
      en: "Please write a few words about your experience.",
      bn: "পণ্যটি কেমন লাগল, দু-এক কথায় লিখুন।",
    }) ||
    (photoUrls.length > MAX_ITEM_REVIEW_PHOTOS && {
      en: "These are too many photos.",
      bn: "ছবি বেশি হয়ে গেছে। কয়েকটি বাদ দিন।",
    }) ||
    (!photoUrls.every((url) => storedFilePath(url)?.startsWith(folder)) && {
      en: "Please add the photos again.",
      bn: "ছবিগুলো আবার দিন।",
    });
  if (problem) reject("invalid-argument", problem);
  return { rating, text, photoUrls };
}

const letters = createRateLimit(1, 10 * MINUTE_MS);

/** A call without a new question must not use up the limit for letters to the team. */
const isJustAsked = ({ find }: Store, now: number): boolean =>
  find({
    collection: "questions",
    where: [
      { field: "status", op: "==", value: "pending" },
      { field: "createdAt", op: ">", value: new Time(now - MINUTE_MS) },
    ],
    limit: 1,
  }).length > 0;

/** Reviews of items from Japan, and letters to the team about new questions. */
export const itemReviewEndpoints: Record<string, Endpoint> = {
  "POST /can-review"(input, context) {
    // The reason for a refusal goes back as data that the page can show. Other errors are thrown
    // on, so that they are logged and answered as failures.
    try {
      const { orderNumber, customerName } = newPurchase(input, context);
      return { body: { ok: true, orderNumber, customerName: firstNameOf(customerName) } };
    } catch (error) {
      if (!(error instanceof PlatformError)) throw error;
      return { body: { ok: false, reason: error.message, ...error.details } };
    }
  },

  "POST /submit-review"(input, context) {
    const purchase = requireOwnPurchase(input, context);
    const itemId = asText(input.itemId);
    const reviewId = reviewIdOf(itemId, purchase);
    const stored = context.store.get(`reviews/${reviewId}`);
    // The review is read before the comparison because the stored text was trimmed and cut in the
    // same way. A text of 6,000 characters sent twice therefore still counts as the same.
    const review = readReview(input);
    // A repeat with the same rating and text succeeds without writing. Any other content for this
    // order and item is refused on the next line, so a stored review is not overwritten.
    if (isSame(stored, review)) return { body: { success: true, reviewId } };
    if (stored) reject("already-exists", ALREADY_REVIEWED);
    // The name and order number are shortened before they are stored: ZR-ORD-20270101-1234 becomes
    // •••234.
    context.store.write((batch) =>
      batch.set(`reviews/${reviewId}`, {
        itemId,
        ...review,
        customerName: firstNameOf(purchase.customerName),
        customerUid: context.caller.uid,
        orderNumber: endOf(purchase.orderNumber),
        status: "published",
        verified: true,
        createdAt: new Time(context.now),
      }),
    );
    return { body: { success: true, reviewId } };
  },

  "POST /question-notify-check"(_input, { store, now }) {
    // While the limit is reached, the store isn't searched at all. Otherwise a question must be
    // pending and less than a minute old. The key is the same for every call, so the ten minutes
    // between letters apply to the whole site, not to each visitor.
    const shouldNotify = !letters.isReached("", now) && isJustAsked(store, now);
    if (shouldNotify) letters.count("", now);
    return { body: { shouldNotify } };
  },
};
