/*
 * Renders a card-sized link to the page for bidding on lots in Japan, with a shorter text on
 * phones.
 */
import { ArrowRight } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";

/**
 * The caller must say where the card shows. It is placed twice in the catalogue, under the search
 * form for wider screens and below the lots for phones, and the two classes are opposites, so one
 * copy is visible at a time.
 */
export function JapanAuctionsLink({ className }: { className: string }) {
  const { t } = useLang();
  // The whole card is the link. Its group class lets a hover anywhere on it underline the label at
  // the end.
  return (
    <Link
      to={auctionPaths.japan}
      className={`group flex flex-wrap items-center justify-between gap-x-6 gap-y-1 rounded-card border border-auction-line bg-white px-3 py-2 text-sm max-sm:flex-nowrap max-sm:gap-x-3 ${className}`}
    >
      <span className="flex min-w-0 flex-1 flex-wrap gap-x-3 sm:basis-72">
        <b>
          {t(
            "New: bid on Yahoo! Auctions & Mercari from Bangladesh",
            "নতুন: বাংলাদেশ থেকে Yahoo! Auctions ও Mercari-তে বিড করুন",
          )}
        </b>
        <span className="text-muted max-sm:hidden">
          {t(
            "Paste the lot link, set your max bid — Zemora bids for you from Japan. Deposit refunded if you don't win.",
            "লটের লিংক দিন, ম্যাক্স বিড ঠিক করুন — Zemora জাপান থেকে বিড করবে। না জিতলে ডিপোজিট ফেরত।",
          )}
        </span>
      </span>
      <span className="flex shrink-0 items-center gap-1 font-semibold text-auction-ink group-hover:underline">
        Zem Bid
        <ArrowRight size={16} aria-hidden="true" />
      </span>
    </Link>
  );
}
