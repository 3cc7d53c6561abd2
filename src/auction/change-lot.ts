import { collection, doc, serverTimestamp, Timestamp } from "firebase/firestore";
import { decide } from "../account/staff-decision";
import { mergeNames } from "../lib/record-edit";
import { attempt, messageOr, type Result, refuse } from "../lib/result";
import { cutText } from "../lib/words";
import { db } from "../platform/handles";
import { runTransaction } from "../platform/transaction";
import { writeMany } from "../platform/write-many";
import { updateNow } from "../platform/write-now";
import type { AuctionListing } from "./auction-listing";
import { auctionClosesAt, closesAtOnApproval } from "./auction-schedule";
import { CATEGORIES, LOTS, offeredCategories } from "./live-lots";

const lotRef = (id: string) => doc(db, LOTS, id);

/** The fields that a seller enters. */
export type NewAuctionLot = Pick<
  AuctionListing,
  | ("title" | "category" | "subcategory" | "description" | "brand" | "model" | "images")
  | ("location" | "condition" | "conditionNotes" | "includedItems")
  | ("shipping" | "japan" | "deliveryNotes" | "shippingMethod" | "shipDays" | "returnsAccepted")
  | ("startingBidBdt" | "buyNowPriceBdt" | "hasReserve" | "bidderLimits")
  | ("autoExtend" | "autoRelistTimes")
> & { durationDays: number; endHourBst: number };

/** Creates an id before the lot is saved. */
export const newAuctionLotId = (): string => doc(collection(db, LOTS)).id;

const cancelled = (cancelledBy: "seller" | "admin", reason: string) => ({
  status: "cancelled",
  cancelledBy,
  cancelReason: cutText(reason.trim(), 500),
  cancelledAt: serverTimestamp(),
  updatedAt: serverTimestamp(),
});

/** The statuses in which a seller can withdraw a lot without bids. */
const CANCELLABLE = ["draft", "pending_review", "open"];

/**
 * The id to save a lot under. `earlierIds` are ids of earlier versions that were sent without an
 * answer.
 */
export type LotIds = { id: string; earlierIds: readonly string[] };

/**
 * Saves a lot with its hidden reserve price, as a draft or submitted. Sending the same `id`
 * again, after a lost answer, doesn't create a second lot. Earlier versions without bids are
 * replaced. Rejects on failure.
 */
export const createAuctionListing = (
  sellerId: string,
  fields: NewAuctionLot,
  submit: boolean,
  reservePriceBdt: number | null,
  { id, earlierIds }: LotIds = { id: newAuctionLotId(), earlierIds: [] },
): Promise<string> =>
  runTransaction(db, async (transaction) => {
    if ((await transaction.get(lotRef(id))).exists()) return id;
    const earlier = await Promise.all(earlierIds.map((lot) => transaction.get(lotRef(lot))));
    for (const lot of earlier) {
      const { status, bidCount } = lot.data() ?? {};
      if (!CANCELLABLE.includes(status) || bidCount) continue;
      transaction.update(lot.ref, cancelled("seller", "Sent again with changes."));
    }
    const closesAt = auctionClosesAt(Date.now(), fields.durationDays, fields.endHourBst);
    transaction.set(lotRef(id), {
      ...fields,
      sellerId,
      currentBidBdt: fields.startingBidBdt,
      currentBidderId: null,
      bidCount: 0,
      status: submit ? "pending_review" : "draft",
      closesAt: Timestamp.fromMillis(closesAt),
      createdAt: serverTimestamp(),
      updatedAt: serverTimestamp(),
    });
    if (fields.hasReserve && reservePriceBdt !== null) {
      transaction.set(doc(db, "v4AuctionReserves", id), {
        listingId: id,
        sellerId,
        reservePriceBdt,
        updatedAt: serverTimestamp(),
      });
    }
    return id;
  });

/** Rejects on failure. */
export const submitAuctionListingForReview = (id: string): Promise<void> =>
  updateNow(lotRef(id), { status: "pending_review", updatedAt: serverTimestamp() });

const cancel = (id: string, cancelledBy: "seller" | "admin", reason: string): Promise<void> =>
  updateNow(lotRef(id), cancelled(cancelledBy, reason));

/** Lets the seller withdraw a lot without bids. */
export async function cancelAuctionListing(
  { id, status, bidCount, currentBidderId }: AuctionListing,
  reason: string,
): Promise<Result> {
  if (bidCount > 0 || currentBidderId) {
    return refuse({
      en: "This lot already has bids, so only Zemora can cancel it. Contact support.",
      bn: "এই লটে বিড হয়ে গেছে, তাই এখন শুধু Zemora বাতিল করতে পারে। আমাদের লিখুন।",
    });
  }
  if (!CANCELLABLE.includes(status)) {
    return refuse({
      en: "This lot can no longer be cancelled.",
      bn: "এই লট আর বাতিল করা যাবে না।",
    });
  }
  return attempt(() => cancel(id, "seller", reason), {
    tag: "[v4 auction] cancel failed:",
    fallback: {
      en: "Could not cancel — someone may have just placed a bid. Refresh and try again.",
      bn: "বাতিল করা যায়নি — এইমাত্র কেউ বিড করে থাকতে পারেন। পেজটি আবার লোড করে চেষ্টা করুন।",
    },
  });
}

export const staffCancelAuctionListing = (id: string, reason: string): Promise<Result> =>
  attempt(() => cancel(id, "admin", reason), {
    tag: "[v4 auction] admin cancel failed:",
    fallback: "Could not cancel this lot (staff access required).",
  });

const REVIEWED_LOT = {
  name: "lot",
  field: "status",
  waiting: "pending_review",
  done: { open: "put it live", draft: "sent it back to the seller" },
};

const saying = (step: string, fallback: string) => ({
  tag: `[v4 auction] ${step} failed:`,
  fallback: messageOr(fallback),
});

/** Opens the lot for bids; its duration starts now. */
export const approveAuctionListing = (id: string): Promise<Result> =>
  decide(
    REVIEWED_LOT,
    lotRef(id),
    {
      changes({ durationDays, endHourBst }) {
        const closesAt = closesAtOnApproval({ durationDays, endHourBst }, Date.now());
        return { status: "open", closesAt: Timestamp.fromMillis(closesAt) };
      },
    },
    saying("approve", "Could not approve this listing."),
  );

export const rejectAuctionListing = (id: string): Promise<Result> =>
  decide(
    REVIEWED_LOT,
    lotRef(id),
    { changes: () => ({ status: "draft" }) },
    saying("reject", "Could not reject this listing."),
  );

/** Returns a lot to its seller with a request for changes. */
export async function askSellerToChange(id: string, message: string): Promise<Result> {
  const text = cutText(message.trim(), 700);
  if (text.length < 5) return refuse("Write what the seller should change.");
  const requestId = Date.now().toString(36) + Math.random().toString(36).slice(2, 8).padEnd(6, "0");
  const askSeller = { id: requestId, text, at: serverTimestamp() };
  return decide(
    REVIEWED_LOT,
    lotRef(id),
    { changes: () => ({ status: "draft", "moderation.askSeller": askSeller }) },
    saying("askSellerToChange", "Could not send it back to the seller."),
  );
}

/** Marks lots as seen, which reduces the count of new ones. Rejects when a write fails. */
export const markAuctionListingsSeen = (ids: readonly string[]): Promise<void> =>
  writeMany(ids, (batch, id) => batch.update(lotRef(id), { staffSeenAt: serverTimestamp() }));

/** Whether a lot waits for staff and changed since they last opened it. */
export const isListingUnseenByStaff = ({
  status,
  staffSeenAtMs,
  createdAt,
  updatedAt,
}: Pick<AuctionListing, "status" | "staffSeenAtMs" | "createdAt" | "updatedAt">): boolean =>
  status === "pending_review" && staffSeenAtMs < (updatedAt || createdAt);

/**
 * Sets the categories offered as filters. `seen` is the list as staff loaded it, so that a
 * category added by a colleague is kept.
 */
export async function setV4AuctionCategories(
  names: readonly string[],
  seen: readonly string[],
): Promise<Result> {
  const categories = [...new Set(names.map((name) => name.trim()).filter(Boolean))];
  if (categories.length === 0) return refuse("Enter at least one category.");
  return attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const stored = await transaction.get(doc(db, CATEGORIES));
        const next = mergeNames(offeredCategories(stored), seen, categories);
        const fields = { categories: next, updatedAt: serverTimestamp() };
        transaction.set(stored.ref, fields, { merge: true });
      }),
    {
      tag: "[v4 auction] setV4AuctionCategories failed:",
      fallback: "Could not save the category list. Refresh and try again.",
    },
  );
}
