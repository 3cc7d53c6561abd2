/*
 * Turns changes of stored affiliates and payouts into notices in English and Bengali. Both
 * exported functions compare the record before and after a write, so a write that leaves the
 * watched fields alone tells nobody anything. They add the recipient, the link and the letter flag
 * to the texts and pass the result to notifyUsers.
 */
import { AFFILIATE_PAYOUT } from "../../../src/affiliate/commission";
import { accountPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { joinSentences } from "../../../src/lib/sentence";
import { endSentence } from "../../../src/lib/words";
import type { Store, StoredChange } from "../../store";
import type { StoredNotice } from "../account/notifications";
import { notifyUsers } from "../account/notify-users";
import { toAffiliate } from "./stored-affiliates";

/**
 * The part of a notice that depends on what happened. The callers add the rest, which is the same
 * for all their notices.
 */
type Told = Pick<StoredNotice, "type" | "body">;

/** Notices about staff's decisions on an affiliate's account. */
function statusNotices({ id, before, data }: StoredChange): Told[] {
  // Both versions go through the same parser. A new record has no earlier version, so an empty
  // object stands in for it and the comparisons below need no null checks.
  const [now, then] = [toAffiliate({ id, data }), toAffiliate({ id, data: before ?? {} })];
  // The checks below are independent, so one write can bring several notices: approving an
  // affiliate and switching the API on together gives two.
  const news: Told[] = [];
  // After a pause, an affiliate doesn't need the introduction again.
  if (now.status === "approved" && ["pending", "rejected"].includes(then.status)) {
    news.push({
      type: "affiliate_approved",
      body: {
        en: `Welcome, ${now.name}! Your code is ${now.code}. Share any page of Zemora with your link, and earn on what people order.`,
        bn: `স্বাগতম, ${now.name}! আপনার কোড ${now.code}। Zemora-র যেকোনো পেজ আপনার লিংক দিয়ে শেয়ার করুন, কেউ অর্ডার করলে আয় পাবেন।`,
      },
    });
  }
  // Rejecting an application that was still pending counts here. A move from approved to rejected
  // sends nothing.
  if (now.status === "rejected" && then.status === "pending") {
    news.push({
      type: "affiliate_rejected",
      body: joinSentences(endSentence(now.rejectReason), {
        en: "You can change your details and apply again.",
        bn: "তথ্য বদলে আবার রিকোয়েস্ট পাঠাতে পারেন।",
      }),
    });
  }
  // Compares both versions, so that later edits to an account with the API on don't repeat the
  // notice.
  if (now.apiEnabled && !then.apiEnabled) {
    news.push({
      type: "affiliate_api",
      body: {
        en: "You can make a key on your dashboard now, and show Zemora’s products on your own website or app.",
        bn: "এখন ড্যাশবোর্ডে API key তৈরি করে নিজের ওয়েবসাইট বা অ্যাপে Zemora-র পণ্য দেখাতে পারেন।",
      },
    });
  }
  return news;
}

export function notifyOfAffiliateStatus(change: StoredChange, store: Store): void {
  const to = { userId: change.id, link: accountPaths.affiliate, byLetter: true };
  // With no news this passes an empty list.
  notifyUsers(
    statusNotices(change).map((news) => ({ ...to, ...news })),
    store,
  );
}

export function notifyOfAffiliatePayout({ before, data }: StoredChange, store: Store): void {
  const { affiliateUid, amountBdt, status, trxId, reason } = AFFILIATE_PAYOUT(data);
  // Edits that keep the status, such as a corrected TrxID, must not announce the same payout
  // twice.
  if (status === before?.status) return;
  const amount = formatTakaRounded(amountBdt);
  const to = { userId: affiliateUid, link: accountPaths.affiliate, byLetter: true };
  // A payout that was closed as rejected can still be marked paid later. The affiliate then gets
  // the paid notice after the earlier one about the returned money.
  const news: Told =
    status === "paid"
      ? {
          type: "affiliate_payout_sent",
          body: {
            en: `${amount} was sent to your bKash. TrxID ${trxId}`,
            bn: `${amount} আপনার বিকাশ অ্যাকাউন্টে পাঠানো হয়েছে। TrxID ${trxId}`,
          },
        }
      : {
          type: "affiliate_payout_returned",
          body: {
            en: `${amount} is back in your balance: ${reason}`,
            bn: `${amount} আপনার Zem Affiliate ব্যালান্সে ফেরত এসেছে: ${reason}`,
          },
        };
  notifyUsers([{ ...to, ...news }], store);
}
