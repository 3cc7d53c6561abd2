/*
 * Decides whether a submitted product goes on sale at once or waits for staff, and tells the
 * seller about it. reviewProduct gathers reasons from the product itself and from the seller's
 * recent rejections; without any, it sets the product on sale, otherwise it stores them as flags.
 * Both functions for stored changes also see the writes made here, so they compare the states
 * before and after to act on the right ones. notifyOfReview reports the outcome, whether it came
 * from this check or from staff.
 */
import { sellerPaths, shopPaths } from "../../../src/base/paths";
import { asRecord, asTexts } from "../../../src/lib/records";
import {
  type Bilingual,
  inBengali,
  inEnglish,
  joinSentences,
  storedSentence,
  untranslated,
} from "../../../src/lib/sentence";
import { DAY_MS, toMillis } from "../../../src/lib/time";
import { productTitle } from "../../../src/shop/product-texts";
import { type ShopProduct, toShopProduct } from "../../../src/shop/shop-product";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { notify } from "../account/notifications";
import { ADD_PHOTO, textReviewReasons } from "../check-texts";

const TURNED_DOWN = {
  en: "The team turned it down before.",
  bn: "টিম এটি আগে একবার ফেরত দিয়েছে।",
};

/** Reasons why staff must review a product before it is sold. The seller sees them too. */
function productReviewReasons(product: ShopProduct): Bilingual[] {
  const { title, brand, model, description, handlingNotes, deliveryNotes, variants } = product;
  // Colours and sizes are free text as well, so they go through the same check as the title and
  // the descriptions.
  const options = variants.flatMap(({ color, size }) => [color, size]);
  // Null means not rejected, while an empty note means rejected without a stated reason. A test
  // for a truthy note would let the second kind go on sale.
  const { rejectionNote: note } = product;
  return [
    // Otherwise, a rejected product could go on sale by submitting it again unchanged.
    ...(note === null ? [] : [joinSentences(TURNED_DOWN, note && `“${note}”`)]),
    ...(product.images.length === 0 ? [ADD_PHOTO] : []),
    ...textReviewReasons([
      title,
      brand,
      model,
      description,
      handlingNotes,
      deliveryNotes,
      ...options,
    ]),
  ];
}

const CAREFUL_MS = 30 * DAY_MS;

/**
 * For a while after a rejection, staff review all of the seller's new products, so that the
 * rejected one can't return as another.
 */
function sellerReviewReasons({ before, data }: StoredChange, { find }: Store): Bilingual[] {
  // Only new products and submitted drafts are held back for this reason. A product that was
  // already on sale can change its price without waiting for staff.
  if (before && before.status !== "draft") return [];
  // Looks for a rejection note, even an empty one, on a product of this seller that was updated
  // within the last 30 days.
  const isTurnedDown = find({
    collection: "v4SellerProducts",
    where: [{ field: "sellerId", op: "==", value: data.sellerId }],
  })
    .map((stored) => toShopProduct(stored.id, stored.data))
    .some((other) => other.rejectionNote !== null && other.updatedAt > Date.now() - CAREFUL_MS);
  return isTurnedDown
    ? [
        {
          en: "The team has lately turned down another product of yours.",
          bn: "টিম সম্প্রতি আপনার আরেকটি পণ্য ফেরত দিয়েছে।",
        },
      ]
    : [];
}

/** True for a seller's new submission, false for this check's own write. */
const isSubmission = ({ before, data }: StoredChange): boolean =>
  data.status === "pending_review" &&
  (before?.status !== "pending_review" || toMillis(before.updatedAt) !== toMillis(data.updatedAt));

/** Puts a submitted product on sale, unless staff must review it first. */
export function reviewProduct(change: StoredChange, store: Store): void {
  // Storing flags triggers this function again. That write keeps both the status and updatedAt, so
  // it stops here instead of running in circles.
  if (!isSubmission(change)) return;
  const { id, path, before, data } = change;
  const product = toShopProduct(id, data);
  const findings = [...productReviewReasons(product), ...sellerReviewReasons(change, store)];
  const flags = findings.map(inEnglish);
  if (flags.length === 0) {
    // A product without stock passes the review too, but starts as sold out.
    const status = product.stock > 0 ? "active" : "sold_out";
    const updatedAt = new Time(Date.now());
    store.write((batch) =>
      batch.update(path, {
        "moderation.flags": [],
        "moderation.flagsBn": [],
        status,
        updatedAt,
      }),
    );
    return;
  }
  // Flags count as known only if the product was already waiting. One that comes back from a draft
  // or a rejection may carry old flags, and its seller should hear about them again.
  const known = before?.status === "pending_review" ? asTexts(asRecord(data.moderation).flags) : [];
  const name = `"${productTitle(product)}"`;
  store.write((batch) => {
    // Leaves updatedAt alone on purpose: with a new time, isSubmission would take this write for
    // another submission.
    batch.update(path, {
      "moderation.flags": flags,
      "moderation.flagsBn": findings.map(inBengali),
    });
    // The flags are stored in any case, but the seller is told only if they differ. Sending a
    // waiting product again with the same missing photo gives no second notice.
    if (known.join() === flags.join()) return;
    notify(batch, {
      userId: product.sellerId,
      type: "product_checked",
      body: joinSentences(
        {
          en: `The Zemora team takes a closer look at ${name}, usually within 24 hours.`,
          bn: `${name}: Zemora টিম আরেকটু দেখে নিচ্ছে, সাধারণত ২৪ ঘণ্টার মধ্যে।`,
        },
        ...findings,
      ),
      link: sellerPaths.editProduct(id),
    });
  });
}

/** Notifies the seller about the result of the review, and when staff remove a product. */
export function notifyOfReview({ id, before, data }: StoredChange, store: Store): void {
  const product = toShopProduct(id, data);
  const { status, sellerId: userId, rejectionNote, moderationFlags, moderationFlagsBn } = product;
  // Changes that keep the status, such as a new price, are no result, and neither is a product
  // that still waits or is a draft.
  if (status === before?.status || status === "pending_review" || status === "draft") return;
  const isTurnedDown = status === "delisted";
  // Any result counts when the product was waiting. Otherwise only a removal with a rejection note
  // does: going from active to sold out sends nothing here.
  if (before?.status !== "pending_review" && !(isTurnedDown && rejectionNote !== null)) return;
  const name = `"${productTitle(product)}"`;
  // The words of the staff come first. With an empty or missing note, the stored flags give the
  // reason, in both languages.
  const reason = rejectionNote
    ? untranslated(rejectionNote)
    : storedSentence(moderationFlags.join(" "), moderationFlagsBn.join(" "));
  store.write((batch) =>
    notify(
      batch,
      isTurnedDown
        ? {
            userId,
            type: "product_rejected",
            byLetter: true,
            body: joinSentences(
              {
                en: `${name} was not approved for Zem Shop.`,
                bn: `${name}: Zem Shop-এর জন্য কনফার্ম হয়নি।`,
              },
              reason.en && { en: `Zemora says: “${reason.en}”`, bn: `কারণ: “${reason.bn}”` },
              { en: "Change it and submit it again.", bn: "বদলে আবার জমা দিন।" },
            ),
            link: sellerPaths.editProduct(id),
          }
        : {
            userId,
            type: "product_approved",
            body: { en: `${name} is in Zem Shop now.`, bn: `${name}: এখন Zem Shop-এ আছে।` },
            link: shopPaths.product(id),
          },
    ),
  );
}
