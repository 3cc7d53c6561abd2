/*
 * Reads a customer's deal alerts live and sends searches and changes to the backend. Changes go
 * through callBidOperation and never touch the list directly; useMyDealAlerts picks them up from
 * the stored documents.
 */
import { collection, query, where } from "firebase/firestore";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { callBidOperation } from "./call-bid-operation";
import { type DealAlert, toDealAlert } from "./deal-alert";
import type { BidOperations, DealSearch } from "./operations";

/**
 * Without a uid, the query is falsy, so hooks can be called before the user is known.
 */
export const useMyDealAlerts = (uid: string | null | undefined): LiveList<DealAlert> =>
  useLiveQuery(uid && query(collection(db, "v4DealAlerts"), where("uid", "==", uid)), toDealAlert, {
    tag: "[deal alerts] useMyDealAlerts failed:",
    sort: newestFirst,
  });

/**
 * Takes the same search as saveDealAlert but is marked as a read, as it stores no alert.
 */
export const previewDealAlert = (search: DealSearch) =>
  callBidOperation(
    "previewDealAlert",
    search,
    {
      en: "Could not search right now. Try again.",
      bn: "এখন খোঁজা যায়নি। আবার চেষ্টা করুন।",
    },
    { isRead: true },
  );

export const saveDealAlert = (search: DealSearch) =>
  callBidOperation("saveDealAlert", search, {
    en: "Could not save the alert. Try again.",
    bn: "অ্যালার্ট সেভ করা যায়নি। আবার চেষ্টা করুন।",
  });

export const updateDealAlert = (step: Parameters<BidOperations["updateDealAlert"]>[0]) =>
  callBidOperation("updateDealAlert", step, {
    en: "Could not update the alert.",
    bn: "অ্যালার্ট বদলানো যায়নি।",
  });
