import { collection, doc, runTransaction, serverTimestamp, Timestamp } from "firebase/firestore";
import { decide } from "../account/staff-decision";
import { mergeNames } from "../lib/record-edit";
import { attempt, messageOr, type Result, refuse } from "../lib/result";
import { db } from "../platform/handles";
import { writeMany } from "../platform/write-many";
import { updateNow } from "../platform/write-now";
import type { AuctionListing } from "./auction-listing";
import { auctionClosesAt, closesAtOnApproval } from "./auction-schedule";
import { CATEGORIES, LOTS, offeredCategories } from "./live-lots";

const lotRef = (id: string) => doc(db, LOTS, id);

/** What a seller says of a lot. */
export type NewAuctionLot = Pick<
  AuctionListing,
  | ("title" | "category" | "subcategory" | "description" | "brand" | "model" | "images")
  | ("location" | "condition" | "conditionNotes" | "includedItems")
  | ("shipping" | "japan" | "deliveryNotes" | "shippingMethod" | "shipDays" | "returnsAccepted")
  | ("startingBidBdt" | "buyNowPriceBdt" | "hasReserve" | "bidderLimits")
  | ("autoExtend" | "autoRelistTimes")
> & { durationDays: number; endHourBst: number };

/** A name for a lot that is still to be saved. */
export const newAuctionLotId = (): string => doc(collection(db, LOTS)).id;

const cancelled = (cancelledBy: "seller" | "admin", reason: string) => ({
  status: "cancelled",
  cancelledBy,
  cancelReason: reason.trim().slice(0, 500),
  cancelledAt: serverTimestamp(),
  updatedAt: serverTimestamp(),
});

/** Its seller may take it back while nobody has bid on it. */
const CANCELLABLE = ["draft", "pending_review", "open"];

/** A name for the lot, and those under which its answer was lost before the seller changed it. */
export type LotPlace = { id: string; earlierIds: readonly string[] };

/**
 * Saves a lot as a draft, or submits it, together with its hidden reserve price. Who gives the same
 * `id` again, because the answer was lost, saves nothing twice; the lot takes the place of earlier ones
 * that nobody has bid on. Rejects when it can't be saved.
 */
export const createAuctionListing = (
  sellerId: string,
  fields: NewAuctionLot,
  submit: boolean,
  reservePriceBdt: number | null,
  { id, earlierIds }: LotPlace = { id: newAuctionLotId(), earlierIds: [] },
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

/** Rejects when the lot can't be submitted. */
export const submitAuctionListingForReview = (id: string): Promise<void> =>
  updateNow(lotRef(id), { status: "pending_review", updatedAt: serverTimestamp() });

const cancel = (id: string, cancelledBy: "seller" | "admin", reason: string): Promise<void> =>
  updateNow(lotRef(id), cancelled(cancelledBy, reason));

/** The seller takes a lot back that nobody has bid on. */
export async function cancelAuctionListing(
  { id, status, bidCount, currentBidderId }: AuctionListing,
  reason: string,
): Promise<Result> {
  if (bidCount > 0 || currentBidderId) {
    return refuse("This lot already has bids, so only Zemora can cancel it. Contact support.");
  }
  if (!CANCELLABLE.includes(status)) {
    return refuse("This lot can no longer be cancelled.");
  }
  return attempt(() => cancel(id, "seller", reason), {
    tag: "[v4 auction] cancel failed:",
    fallback: "Could not cancel — someone may have just placed a bid. Refresh and try again.",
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

/** Bidding begins, and the lot's days are counted from now. */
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

/** Gives the lot back to its seller, who is told what to change. */
export async function askSellerToChange(id: string, message: string): Promise<Result> {
  const text = message.trim().slice(0, 700);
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

/** Takes lots off the count of new ones. It rejects when a write fails. */
export const markAuctionListingsSeen = (ids: readonly string[]): Promise<void> =>
  writeMany(ids, (batch, id) => batch.update(lotRef(id), { staffSeenAt: serverTimestamp() }));

/** Whether it waits for staff, and none of them has looked at it since it last changed. */
export const isListingUnseenByStaff = ({
  status,
  staffSeenAtMs,
  createdAt,
  updatedAt,
}: Pick<AuctionListing, "status" | "staffSeenAtMs" | "createdAt" | "updatedAt">): boolean =>
  status === "pending_review" && staffSeenAtMs < (updatedAt || createdAt);

/**
 * Staff choose the categories by which buyers filter the auction pages. `seen` are those that they have
 * made them of: what a colleague has added since stays.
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
