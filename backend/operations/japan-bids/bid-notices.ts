/*
 * Turns a stored change to a bid request into at most one notice for its buyer, in English and
 * Bengali. The states before and after the change are parsed and compared, and the first matching
 * case decides: a refund that was sent, then a new status, then a lost lead. Texts for a status
 * come from a table of functions, to which the deposit's fate and the note of the latest history
 * entry may be added. Changes that match no case stay silent.
 */
import { auctionPaths } from "../../../src/base/paths";
import { type BidRequest, parseBidRequest } from "../../../src/japan-bids/bid-request";
import { isOpenBid } from "../../../src/japan-bids/bid-steps";
import { formatTakaRounded, formatYenRounded } from "../../../src/lib/money";
import {
  type Bilingual,
  inBoth,
  joinSentences,
  type Sentence,
  storedSentence,
} from "../../../src/lib/sentence";
import { cutText } from "../../../src/lib/words";
import type { BidStatus } from "../../../src/pricing/bid-pricing";
import type { Store, StoredChange } from "../../store";
import { notifyUsers } from "../account/notify-users";

type Words = { title: Bilingual; body: Bilingual; byLetter?: boolean };

/**
 * Titles are cut to 60 characters, so that a long lot name does not crowd out the rest of the
 * sentence.
 */
const nameOf = ({ title }: BidRequest): string => `"${cutText(title, 60)}"`;

/** Tells what happens to the deposit of an ended request. */
function depositSentence({ depositBdt, depositPaid, refundDue }: BidRequest): Sentence {
  // Without a paid deposit there is nothing to give back, so the sentence stays empty and the
  // notice does not mention money.
  if (!depositPaid) return "";
  const deposit = formatTakaRounded(depositBdt);
  return refundDue
    ? {
        en: `Your ${deposit} deposit comes back within 24 hours, or at once into your Zem Wallet.`,
        bn: `আপনার ${deposit} ডিপোজিট ২৪ ঘণ্টার মধ্যে ফেরত পাবেন, চাইলে এখনই Zem Wallet-এ নিতে পারেন।`,
      }
    : {
        en: `Your ${deposit} deposit is in your Zem Wallet.`,
        bn: `আপনার ${deposit} ডিপোজিট Zem Wallet-এ আছে।`,
      };
}

const maximumOf = ({ maxBidJpy }: BidRequest): string => formatYenRounded(maxBidJpy);

/**
 * A status without an entry, such as "awaiting_deposit", causes no notice. The functions run when
 * a notice is due, so amounts and names come from the bid as it is after the change.
 */
const WORDS: Partial<Record<BidStatus, (bid: BidRequest) => Words>> = {
  active: (bid) => ({
    title: { en: "Deposit received", bn: "ডিপোজিট পেয়েছি" },
    body: {
      en: `Zemora will bid up to ${maximumOf(bid)} for ${nameOf(bid)}.`,
      bn: `${nameOf(bid)}: Zemora আপনার জন্য ${maximumOf(bid)} পর্যন্ত বিড করবে।`,
    },
  }),
  bid_placed: (bid) => ({
    title: { en: "Zemora is bidding for you", bn: "Zemora আপনার জন্য বিড করছে" },
    body: {
      en: `We have placed your bid on ${nameOf(bid)}, up to ${maximumOf(bid)}.`,
      bn: `${nameOf(bid)}: আপনার বিড করেছি, সর্বোচ্চ ${maximumOf(bid)}।`,
    },
  }),
  outbid: (bid) => ({
    title: { en: "You've been outbid in Japan", bn: "জাপানে আপনার চেয়ে বেশি বিড এসেছে" },
    body: {
      en: `Somebody bid more than your ${maximumOf(bid)} for ${nameOf(bid)}. Raise your max to stay in.`,
      bn: `${nameOf(bid)}: আপনার ${maximumOf(bid)}-এর চেয়ে বেশি বিড এসেছে। টিকে থাকতে ম্যাক্স বিড বাড়ান।`,
    },
    byLetter: true,
  }),
  won(bid) {
    // Both amounts can be missing in a bid, in which case they are written as zero.
    const price = formatYenRounded(bid.wonPriceJpy ?? 0);
    const due = formatTakaRounded(bid.finalDueBdt ?? 0);
    return {
      title: { en: "You won in Japan!", bn: "জাপানের নিলামে আপনি জিতেছেন!" },
      body: {
        en: `${nameOf(bid)} is yours for ${price}. With your deposit taken off, ${due} is left to pay.`,
        bn: `${nameOf(bid)}: ${price} দামে আপনি জিতেছেন। ডিপোজিট বাদে বাকি আছে ${due}।`,
      },
      byLetter: true,
    };
  },
  lost: (bid) => ({
    title: { en: "Not won this time", bn: "এবার জেতা হয়নি" },
    body: joinSentences(
      { en: `${nameOf(bid)} went to somebody else.`, bn: `${nameOf(bid)}: এবার অন্য একজন জিতেছেন।` },
      depositSentence(bid),
    ),
    byLetter: true,
  }),
  cancelled: (bid) => ({
    title: { en: "Your bid was cancelled", bn: "আপনার বিড বাতিল হয়েছে" },
    body: joinSentences(
      {
        en: `Zemora does not bid for ${nameOf(bid)} any more.`,
        bn: `${nameOf(bid)}: Zemora আর বিড করছে না।`,
      },
      depositSentence(bid),
    ),
    byLetter: true,
  }),
  expired: (bid) => ({
    title: {
      en: "The auction closed before your deposit came",
      bn: "আপনার ডিপোজিট আসার আগেই নিলাম শেষ হয়েছে",
    },
    body: joinSentences(
      {
        en: `Zemora did not bid for ${nameOf(bid)}.`,
        bn: `${nameOf(bid)}: Zemora বিড করতে পারেনি।`,
      },
      depositSentence(bid),
    ),
  }),
};

/**
 * Replaces the table's text whenever a bid leaves "won", whatever its new status is, because the
 * buyer was told to pay and must learn that this no longer holds.
 */
const notWonYet = (bid: BidRequest): Words => ({
  title: { en: "You haven't won this lot yet", bn: "লটটি এখনো জেতেননি" },
  body: {
    en: `We are sorry: the win of ${nameOf(bid)} was written down by mistake. You don't have to pay for it, and your bid stands as before.`,
    bn: `${nameOf(bid)}: দুঃখিত, ভুল করে জেতার খবর দিয়েছি। এর জন্য পেমেন্ট করতে হবে না, আপনার বিড আগের মতোই আছে।`,
  },
  byLetter: true,
});

/**
 * The order of the cases matters, since the first match returns. If one change both sends the
 * refund and alters the status, the buyer hears of the refund alone.
 */
function noticeFor(bid: BidRequest, earlier: BidRequest): Words | undefined {
  // The latest history entry tells who made the change and why. Without any history `by` is empty,
  // which does not count as the customer, so the notice still goes out.
  const { by, note, noteBn } = bid.history.at(-1) ?? { by: "", note: "", noteBn: "" };
  const refund = formatTakaRounded(bid.depositBdt);
  // If a win was undone, no refund is due any more, although nothing was sent.
  const isSent = bid.refundedTo !== "" && bid.refundedTo !== "wallet";
  // A deposit in the wallet also counts as owed, since it can still be sent out from there. Once
  // `refundedTo` names another way and nothing is due, later changes fail this test, so the notice
  // is not repeated.
  const wasOwed = earlier.refundDue || earlier.refundedTo === "wallet";
  if (wasOwed && !bid.refundDue && isSent) {
    return {
      title: { en: "Your deposit is on its way back", bn: "আপনার ডিপোজিট ফেরত আসছে" },
      body: {
        en: `We have sent your ${refund} deposit for ${nameOf(bid)} back to you.`,
        bn: `${nameOf(bid)}: আপনার ${refund} ডিপোজিট ফেরত পাঠিয়েছি।`,
      },
      byLetter: true,
    };
  }
  if (bid.status !== earlier.status) {
    // Customers need no notice about their own actions.
    const wordsOf = earlier.status === "won" ? notWonYet : WORDS[bid.status];
    // Stays undefined if the customer made the change or the new status has no text.
    const words = by === "customer" ? undefined : wordsOf?.(bid);
    // The note starts with the price, which the notice already contains.
    const more = inBoth((say) => {
      const text = say(storedSentence(note, noteBn));
      // A note "¥9,000 · Pay by Friday · Thanks" becomes "Pay by Friday · Thanks", and a note with
      // just the price becomes empty. For other statuses the whole note is kept.
      return bid.status === "won" ? text.split(" · ").slice(1).join(" · ") : text;
    });
    // Without words the note is dropped too; it does not make a notice by itself.
    return words && { ...words, body: joinSentences(words.body, more) };
  }
  // Reached only with an unchanged status. The bid must still be open, because the text asks the
  // customer to raise their maximum.
  if (earlier.liveLeading && !bid.liveLeading && isOpenBid(bid)) {
    return {
      title: { en: "You are not leading any more", bn: "আপনি আর এগিয়ে নেই" },
      body: {
        en: `Another Zemora customer has a higher max for ${nameOf(bid)}. Raise yours to lead again.`,
        bn: `${nameOf(bid)}: Zemora-র আরেকজন কাস্টমারের ম্যাক্স বিড বেশি। এগিয়ে যেতে আপনারটি বাড়ান।`,
      },
      byLetter: true,
    };
  }
  return undefined;
}

/** Notifies the customer about a change to their bid. */
export function notifyOfBid({ id, before, data }: StoredChange, store: Store): void {
  const bid = parseBidRequest(id, data);
  // The new state goes first and the earlier one second; swapped, a lost lead would read as a
  // regained one.
  const words = noticeFor(bid, parseBidRequest(id, before));
  if (!words) return;
  const about = {
    userId: bid.buyerId,
    type: "bid_request",
    link: auctionPaths.japanBid(id),
  } as const;
  notifyUsers([{ ...words, ...about }], store);
}
