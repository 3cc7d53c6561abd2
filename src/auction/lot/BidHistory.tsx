/*
 * Shows a lot's bids under a heading with their number. BidHistory handles the loading and empty
 * states through WhenLoaded, and BidList draws the rows. Nothing here sorts: the rows keep the
 * order of the list passed in, so the caller has to supply the latest bid first for the
 * highlighted top row to be right.
 */
import { memo } from "react";
import { useLang } from "../../base/lang";
import { formatBstDateTime } from "../../lib/dhaka-dates";
import { formatTaka } from "../../lib/money";
import type { LiveList } from "../../platform/live";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import type { AuctionBid } from "../auction-bid";
import { maskBidderId } from "../bidder-names";

/**
 * Limits the rows, not the number in the heading. With 80 bids the heading says 80 and the first
 * 50 are listed.
 */
const MOST_SHOWN = 50;

type BidHistoryProps = {
  bids: LiveList<AuctionBid>;
  /**
   * Null for a visitor who isn't signed in; then no row is marked as their own.
   */
  userId: string | null;
  /**
   * Only chooses the text of the empty list.
   */
  canBid: boolean;
  className: string;
};

/** All bids, latest first. Other bidders are anonymous. */
export function BidHistory({ bids, userId, canBid, className }: BidHistoryProps) {
  const { t } = useLang();
  // The number is left out while loading, because a zero would look like a lot without bids.
  // WhenLoaded also expects a failed flag, which is fixed to false here.
  return (
    <section
      id="bid-history"
      aria-label={t("Bid history", "বিডের তালিকা")}
      className={`scroll-mt-4 md:scroll-mt-44 ${className}`}
    >
      <h2 className="text-lg">
        {t("Bid history", "বিডের তালিকা")}
        {!bids.loading && ` (${bids.rows.length})`}
      </h2>
      <WhenLoaded
        of={{ ...bids, failed: false }}
        empty={
          <p className="mt-2 text-muted">
            {canBid
              ? t("No bids yet. Be the first to bid.", "এখনো কেউ বিড করেননি। প্রথম বিডটি আপনিই করুন।")
              : t("No bids.", "কোনো বিড নেই।")}
          </p>
        }
      >
        <BidList bids={bids.rows} userId={userId} />
      </WhenLoaded>
    </section>
  );
}

type BidListProps = { bids: readonly AuctionBid[]; userId: string | null };

/** Memoized, because the page's clock renders it every second. */
const BidList = memo(({ bids, userId }: BidListProps) => {
  // The memo compares props by identity, so it saves work only while bids.rows stays the same
  // array between ticks. Passing a sorted or filtered copy made during render would draw the whole
  // list every second.
  const { bn, t } = useLang();
  return (
    <ol className="mt-2">
      {bids.slice(0, MOST_SHOWN).map(({ id, bidderId, auto, createdAt, amountBdt }, at) => (
        <li
          key={id}
          className="flex flex-wrap items-baseline gap-x-3 border-line border-b py-2.5 text-sm last:border-0"
        >
          <span className={bidderId === userId ? "font-semibold" : ""}>
            {bidderId === userId
              ? t("You", "আপনি")
              : t(`Bidder ${maskBidderId(bidderId)}`, `বিডার ${maskBidderId(bidderId)}`)}
          </span>
          {auto && (
            <span className="rounded-full border border-line px-2 py-0.5 text-muted text-xs">
              {t("auto", "অটো")}
            </span>
          )}
          <span className="text-muted max-sm:hidden">
            {createdAt > 0 && formatBstDateTime(createdAt, bn)}
          </span>
          <b className={`ml-auto tabular-nums ${at === 0 ? "text-auction-ink" : ""}`}>
            {formatTaka(amountBdt)}
          </b>
        </li>
      ))}
    </ol>
  );
});
