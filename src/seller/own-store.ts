/*
 * Lets a seller read, save and submit their own store, one document in `STORES` under the seller's
 * ID. Saving goes through `saveEdit`, whose `write` callback decides by the stored status what may
 * be written: a new store starts as a draft, a store under review is refused, and a published one
 * must still pass its checks. Submitting only sets the status to "pending_review", which then
 * blocks further saving. Both writers run inside `attempt`, which gives them a `Result` with a
 * fallback message.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import type { ReadBy } from "../lib/record-table";
import { attempt, messageOr, Refused, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { documentRefOrNull, type LiveDocument, useLiveDocument } from "../platform/live";
import { saveEdit } from "../platform/save-edit";
import { updateNow } from "../platform/write-now";
import {
  publishedStoreProblem,
  readStore,
  type SellerStore,
  STORE_PROFILE,
  STORES,
} from "../shop/seller-store";

/** A seller's changes to their own store. Staff approve its first publication. */

type SellerStoreFields = ReadBy<typeof STORE_PROFILE>;

/**
 * Reading an empty record yields the reader's own default for each field, so this follows
 * `STORE_PROFILE` when a field is added.
 */
export const EMPTY_SELLER_STORE = STORE_PROFILE({});

/** The seller's own store, published or not. */
export const useV4SellerStore = (sellerId: string | null | undefined): LiveDocument<SellerStore> =>
  useLiveDocument(documentRefOrNull(STORES, sellerId), readStore, {
    tag: "[v4 seller store] useV4SellerStore failed:",
  });

/** Saves the store. Changes to a published store are visible immediately. */
export const saveV4SellerStoreDraft = (
  sellerId: string,
  edit: Edit<SellerStoreFields>,
): Promise<Result> =>
  attempt(
    () =>
      saveEdit(
        {
          record: doc(db, STORES, sellerId),
          // Reads only the profile fields that a seller may edit. The status isn't among them, so
          // `write` reads it from the snapshot.
          read: (store) => STORE_PROFILE(store.data()),
          write(changes, _profile, store) {
            // Both dates of a new store use this one value, so they are equal after the first
            // save.
            const updatedAt = serverTimestamp();
            if (!store.exists()) {
              const created = { sellerId, status: "draft", createdAt: updatedAt, updatedAt };
              // The order matters: defaults fill the fields left untouched, the edit goes over
              // them, and `created` comes last so that an edit can't set the owner or status.
              return { ...EMPTY_SELLER_STORE, ...changes, ...created };
            }
            const { status } = readStore(store);
            // Throwing `Refused` stops the save before anything is returned to write, and carries
            // the message for the seller.
            if (status === "pending_review") {
              throw new Refused({
                en: "This store profile is awaiting review and can’t be edited right now.",
                bn: "Zemora এখন স্টোরটি দেখছে, তাই এখনই বদলানো যাবে না।",
              });
            }
            // Only a published store is checked, because its changes are visible at once. A draft
            // may be saved incomplete.
            const problem = status === "published" && publishedStoreProblem(changes);
            if (problem) throw new Refused(problem);
            // Keeps the current status, so a rejected store stays rejected after saving while its
            // rejection note is cleared.
            return { ...changes, status, rejectionNote: "", updatedAt };
          },
          mayBeNew: true,
          evenUnchanged: true,
        },
        edit,
      ),
    {
      tag: "[v4 seller store] saveV4SellerStoreDraft failed:",
      fallback: messageOr({ en: "Could not save your store profile.", bn: "স্টোরের তথ্য সেভ হয়নি।" }),
    },
  );

/** Submits the store for review. It is hidden from customers until staff decide. */
export const submitV4SellerStoreForReview = (sellerId: string): Promise<Result> =>
  attempt(
    () =>
      updateNow(doc(db, STORES, sellerId), {
        status: "pending_review",
        rejectionNote: "",
        updatedAt: serverTimestamp(),
      }),
    {
      tag: "[v4 seller store] submitV4SellerStoreForReview failed:",
      fallback: messageOr({
        en: "Could not submit your store profile.",
        bn: "স্টোরের তথ্য জমা হয়নি।",
      }),
    },
  );
