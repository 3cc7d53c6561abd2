import { Link } from "react-router";
import { accountPaths, auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import type { AuctionListing } from "../auction-listing";
import { winnersOrderId } from "../auction-order";
import { isOpenForBidding } from "../lot-state";
import type { BidKind, LotReader } from "./lot-reader";

type LotActionProps = {
  lot: AuctionListing;
  now: number;
  reader: LotReader;
  onBid: (kind: BidKind) => void;
};

/** What the reader can do about the lot now, or why there is nothing to do. */
export function LotAction({ lot, now, reader, onBid }: LotActionProps) {
  const { buyNowPriceBdt } = lot;
  if (!isOpenForBidding(lot, now)) return <LotEnd lot={lot} userId={reader.userId} />;
  if (reader.isSeller) {
    return <p className={NOTE}>This is your own listing, so you can't bid on it.</p>;
  }
  if (!reader.userId) {
    return (
      <SignInLink to={auctionPaths.lot(lot.id)} className={buttonClass("auction")}>
        Sign in to bid
      </SignInLink>
    );
  }
  return (
    <div className="grid gap-2">
      <button type="button" onClick={() => onBid("bid")} className={buttonClass("auction")}>
        {reader.isLeading ? "Raise your maximum bid" : "Bid"}
      </button>
      {buyNowPriceBdt !== null && (
        <button type="button" onClick={() => onBid("buy_now")} className={buttonClass("plain")}>
          Buy it now for {formatTaka(buyNowPriceBdt)}
        </button>
      )}
    </div>
  );
}

const NOTE = "rounded-card bg-alt px-4 py-3 font-medium text-sm";

type LotEndProps = { lot: AuctionListing; userId: string | null };

/** How a lot has ended, or why its bidding hasn't begun. */
export const LotEnd = ({ lot, userId }: LotEndProps) => (
  <div className="grid gap-2">
    <p className={NOTE}>{endText(lot)}</p>
    {lot.status === "sold" && userId !== null && userId === lot.currentBidderId && (
      <Link
        to={accountPaths.deal(winnersOrderId(lot.id, lot.passedOverBidderIds))}
        className={buttonClass("auction")}
      >
        You won — complete your purchase
      </Link>
    )}
  </div>
);

function endText({ status, endedReason, cancelledBy }: AuctionListing): string {
  switch (status) {
    case "sold":
      return endedReason === "buy_now"
        ? "Sold at the buy-it-now price."
        : "This auction has ended — sold.";
    case "cancelled":
      return `This auction was cancelled by ${cancelledBy === "admin" ? "Zemora" : "the seller"}. Any bids on it are void.`;
    case "expired_unsold":
      return endedReason === "reserve_not_met"
        ? "This auction ended below the reserve price, so the lot was not sold."
        : "This auction ended with no bids.";
    case "draft":
      return "This is a draft — only you can see it.";
    case "pending_review":
      return "Waiting for Zemora approval. Bidding opens as soon as it is approved.";
    default:
      return "Bidding has ended on this lot.";
  }
}
