/*
 * Lists seller stores by status for staff and carries out their decision on a store that waits for
 * review. The lists are live queries on `STORES` that can be switched off with `listening`. Both
 * decisions go through `review`, which hands `decide` the new status and note together with a
 * notification for the seller. Approval leads from `pending_review` to `published`, and a store
 * that is sent back becomes a `draft` again.
 */
import { collection, doc, query, where } from "firebase/firestore";
import type { NotificationKind } from "../account/notification-kinds";
import { newV4Notification } from "../account/notifications";
import { decide } from "../account/staff-decision";
import { sellerPaths } from "../base/paths";
import { messageOr, type Result } from "../lib/result";
import { type Bilingual, untranslated } from "../lib/sentence";
import { oldestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { readStore, type SellerStore, STORES } from "../shop/seller-store";

/**
 * The query has no order of its own. The list of pending stores gets its order from `oldestFirst`.
 */
const storesWith = (status: SellerStore["status"]) =>
  query(collection(db, STORES), where("status", "==", status));

/** The ids of sellers with a published store. */
export const useAdminPublishedSellerStores = (listening = true): LiveList<string> =>
  useLiveQuery(listening && storesWith("published"), ({ id }) => id, {
    tag: "[v4 seller store] useAdminPublishedSellerStores failed:",
  });

/** The stores waiting for review, oldest first. */
export const useAdminPendingSellerStores = (listening = true): LiveList<SellerStore> =>
  useLiveQuery(listening && storesWith("pending_review"), readStore, {
    tag: "[v4 seller store] useAdminPendingSellerStores failed:",
    sort: oldestFirst,
  });

/**
 * Describes the decision to `decide`: the field that holds the state, the one value that is still
 * open, and the words for each outcome. The keys of `done` are the statuses that the two functions
 * below write, so a new outcome needs an entry here too.
 */
const REVIEWED_STORE = {
  name: "store profile",
  field: "status",
  waiting: "pending_review",
  done: { published: "published it", draft: "sent it back" },
};

/** Stores the decision and the seller's notification in the same write. */
const review = (
  sellerId: string,
  changes: Pick<SellerStore, "status" | "rejectionNote">,
  notice: [type: NotificationKind, title: Bilingual, body: Bilingual],
  saying: { tag: string; fallback: string },
): Promise<Result> =>
  decide(
    REVIEWED_STORE,
    doc(db, STORES, sellerId),
    {
      changes: () => changes,
      // `newV4Notification` returns the arguments for `set`. Written through the same transaction,
      // the notification is stored only if the decision is, and a failed decision notifies nobody.
      alsoWrite: (transaction) =>
        transaction.set(...newV4Notification(sellerId, ...notice, sellerPaths.store)),
    },
    { tag: saying.tag, fallback: messageOr(saying.fallback) },
  );

/**
 * Publishing also empties `rejectionNote`, so that the note of an earlier round doesn't stay on a
 * live store.
 */
export const approveV4SellerStore = (sellerId: string): Promise<Result> =>
  review(
    sellerId,
    { status: "published", rejectionNote: "" },
    [
      "store_published",
      { en: "Your Zem Shop store is live", bn: "আপনার Zem Shop স্টোর এখন চালু" },
      {
        en: "Zemora approved your store profile. It is now visible to customers.",
        bn: "Zemora আপনার স্টোরের প্রোফাইল কনফার্ম করেছে। কাস্টমাররা এখন দেখতে পাচ্ছেন।",
      },
    ],
    {
      tag: "[v4 seller store] approveV4SellerStore failed:",
      fallback: "Could not publish this store.",
    },
  );

/** Returns the store to the seller with a note. */
export const rejectV4SellerStore = (sellerId: string, note: string): Promise<Result> =>
  review(
    sellerId,
    { status: "draft", rejectionNote: note.trim() },
    [
      "store_rejected",
      { en: "Store profile needs changes", bn: "স্টোরের প্রোফাইলে কিছু বদলাতে হবে" },
      note.trim()
        ? untranslated(note.trim())
        : {
            en: "Zemora sent your store profile back for changes before it can go live.",
            bn: "চালু হওয়ার আগে কিছু বদলানোর জন্য Zemora আপনার স্টোরের প্রোফাইল ফেরত দিয়েছে।",
          },
    ],
    {
      tag: "[v4 seller store] rejectV4SellerStore failed:",
      fallback: "Could not send this store back.",
    },
  );
