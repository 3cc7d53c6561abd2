/*
 * Sends changes to bid requests and lots to the backend, for customers and for staff. Most
 * functions go through callBidOperation, which marks the call as repeatable, and pass a fallback
 * sentence for the case that it fails. adminBidAction uses callOperation directly because it
 * decides about repeating step by step. Marking as seen and deleting call no operation but write
 * straight to the documents in BID_REQUESTS.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import { attempt, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { callOperation } from "../platform/operations";
import { writeMany } from "../platform/write-many";
import { deleteNow } from "../platform/write-now";
import { callBidOperation } from "./call-bid-operation";
import { BID_REQUESTS } from "./live-bid-requests";
import type { LiveLotStep, NewBidRequest, StaffBidStep } from "./operations";

/**
 * Marked as a read, since it only looks up the lot that the text refers to; callBidOperation would
 * otherwise treat it as a change. The text is trimmed because pasted links often carry spaces or
 * line breaks.
 */
export const readAuctionLot = (text: string) =>
  callBidOperation(
    "readAuctionLot",
    { text: text.trim() },
    {
      en: "Could not read this auction. Check the link and try again.",
      bn: "এই নিলামটি পড়া যায়নি। লিংক দেখে আবার চেষ্টা করুন।",
    },
    { isRead: true },
  );

export const createBidRequest = (wish: NewBidRequest) =>
  callBidOperation("createBidRequest", wish, {
    en: "Could not send your bid request. Please try again.",
    bn: "আপনার বিডের রিকোয়েস্ট পাঠানো যায়নি। আবার চেষ্টা করুন।",
  });

/**
 * Sends the new maximum itself, not the increase: the call may be repeated, and an increase would
 * then be added twice. Shares the operation updateBidRequest with cancelBidRequest; the action
 * tells them apart.
 */
export const raiseBidRequestMax = (id: string, maxBidJpy: number) =>
  callBidOperation(
    "updateBidRequest",
    { id, action: "raise", maxBidJpy },
    { en: "Could not raise your max bid.", bn: "আপনার ম্যাক্স বিড বাড়ানো যায়নি।" },
  );

export const cancelBidRequest = (id: string) =>
  callBidOperation(
    "updateBidRequest",
    { id, action: "cancel" },
    { en: "Could not cancel.", bn: "বাতিল করা যায়নি।" },
  );

export const refreshBidRequest = (id: string) =>
  callBidOperation(
    "refreshBidRequest",
    { id },
    {
      en: "Could not check the auction right now.",
      bn: "এখন নিলামের দাম দেখা যায়নি।",
    },
    { isRead: true },
  );

/**
 * Takes just the id, as payBidDepositFromWallet does; the amount isn't part of the payload, so
 * callers can't choose it.
 */
export const bidRefundToWallet = (id: string) =>
  callBidOperation(
    "bidRefundToWallet",
    { id },
    {
      en: "Could not move the deposit to your Zem Wallet.",
      bn: "ডিপোজিট আপনার Zem Wallet-এ নেওয়া যায়নি।",
    },
  );

export const payBidDepositFromWallet = (id: string) =>
  callBidOperation(
    "payBidDepositFromWallet",
    { id },
    {
      en: "Could not pay from your Zem Wallet.",
      bn: "আপনার Zem Wallet থেকে দেওয়া যায়নি।",
    },
  );

/** Records an event of a bid request, for staff. */
export const adminBidAction = (step: StaffBidStep) =>
  callOperation("adminBidAction", step, {
    fallback: "Could not save.",
    // Not these two: a customer who is notified of them may raise the maximum before a retry
    // arrives.
    isRepeatable: step.action !== "bid_placed" && step.action !== "outbid",
  });

/** Lets staff open a lot for bidding among customers, update it or remove it. */
export const adminZemBidLot = (step: LiveLotStep) =>
  callBidOperation("adminZemBidLot", step, "Could not save. Try again.");

/** Marks requests as seen by staff. Rejects when a write fails. */
export const markBidRequestsSeen = (ids: readonly string[]): Promise<void> =>
  writeMany(ids, (batch, id) =>
    batch.update(doc(db, BID_REQUESTS, id), { staffSeenAt: serverTimestamp() }),
  );

/**
 * Unlike markBidRequestsSeen, this gives a failure back as a Result, so callers have to look at it
 * instead of catching. The request's status isn't examined here; the fallback tells staff when
 * deleting is possible.
 */
export const deleteBidRequest = (id: string): Promise<Result> =>
  attempt(() => deleteNow(doc(db, BID_REQUESTS, id)), {
    tag: "[bid requests] deleteBidRequest failed:",
    fallback:
      "Could not delete — only lost, cancelled or expired requests with no refund due can be deleted.",
  });
