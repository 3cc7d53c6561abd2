/*
 * Tests the auction's own state first, then the bidding among customers, then the time left, so
 * the first condition that applies decides the message.
 */
import type { Sentence } from "../lib/sentence";
import { BID_CUTOFF_MS } from "../pricing/bid-pricing";
import type { AuctionLotPreview } from "./operations";
import { isOpenForBids, type ZemBidLot } from "./zem-bid-lot";

/** Why a lot is no longer available for requests; null while it is. */
export function tooLateReason(
  { open, endsAtMs }: Pick<AuctionLotPreview, "open" | "endsAtMs">,
  live: ZemBidLot | null,
  now: number,
): Sentence | null {
  if (!open) return { en: "This auction has ended.", bn: "এই নিলাম শেষ হয়ে গেছে।" };
  // A live lot also follows its own `status` and `closeAtMs`, so it can be refused while
  // `endsAtMs` is still far off.
  if (live && !isOpenForBids(live, now)) {
    return {
      en: "Zemora bidding on this lot has closed (30 minutes before the end in Japan).",
      bn: "এই লটে Zemora-এ বিড বন্ধ হয়ে গেছে (জাপানে শেষ হওয়ার ৩০ মিনিট আগে)।",
    };
  }
  // Exactly `BID_CUTOFF_MS` before the end is still accepted; an end that has passed gives a
  // negative difference and is refused.
  return endsAtMs - now < BID_CUTOFF_MS
    ? {
        en: "Ends in less than 30 minutes — too late for Zemora to bid. Message us on WhatsApp if it is urgent.",
        bn: "৩০ মিনিটের কম বাকি — Zemora এখন আর বিড করতে পারবে না। জরুরি হলে WhatsApp-এ মেসেজ করুন।",
      }
    : null;
}
