/*
 * Tells a bidder whether they lead or have been outbid, together with their own maximum. Visitors
 * without a bid, and lots that no longer take bids, get no message.
 */
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import type { AuctionListing } from "../auction-listing";
import { isOpenForBidding } from "../lot-state";
import type { LotReader } from "./lot-reader";

type BidderNoticeProps = { lot: AuctionListing; now: number; reader: LotReader };

/** Whether the visitor's bid is still the highest. */
export function BidderNotice({ lot, now, reader }: BidderNoticeProps) {
  const { t } = useLang();
  const { isLeading, ownMaxBdt } = reader;
  const look = isLeading ? "bg-accent-surface text-accent" : "bg-live-tint text-live";
  // The status element stays on the page even when empty. Screen readers announce text that
  // changes inside an existing live region, but may miss a region that is inserted together with
  // its text.
  return (
    <div role="status">
      {ownMaxBdt !== null && isOpenForBidding(lot, now) && (
        <p className={`mt-4 rounded-card px-4 py-3 font-semibold text-sm tabular-nums ${look}`}>
          {isLeading
            ? t(
                `You are the highest bidder. Your maximum: ${formatTaka(ownMaxBdt)} (only you can see it).`,
                `আপনি এগিয়ে আছেন। আপনার ম্যাক্স বিড: ${formatTaka(ownMaxBdt)} (শুধু আপনিই দেখছেন)।`,
              )
            : t(
                `You have been outbid. Your maximum was ${formatTaka(ownMaxBdt)}.`,
                `আপনার চেয়ে বেশি বিড এসেছে। আপনার ম্যাক্স বিড ছিল ${formatTaka(ownMaxBdt)}।`,
              )}
        </p>
      )}
    </div>
  );
}
