import { Link } from "react-router";
import type { AuctionListing } from "../../../auction/auction-listing";
import { auctionPaths } from "../../../base/paths";
import { useFormatDisplayPrice } from "../../../pricing/display-currency";
import { buttonClass } from "../../../widgets/button-class";
import { auctionEndsLabel } from "./auction-ends-label";
import { CardBadge } from "./CardBadge";
import { CardPrice } from "./CardPrice";
import { GoodsCard } from "./GoodsCard";

type AuctionLotCardProps = { lot: AuctionListing; now: number };

/** A lot that one can bid on now. */
export function AuctionLotCard({ lot, now }: AuctionLotCardProps) {
  const format = useFormatDisplayPrice();
  const { id, title, images, location, bidCount, closesAt, currentBidBdt } = lot;
  const path = auctionPaths.lot(id);
  return (
    <GoodsCard
      to={path}
      title={title || "Untitled lot"}
      image={images[0]}
      badges={
        <CardBadge service="auction">
          <span aria-hidden="true" className="zm-pulse size-2 rounded-full bg-auction" />
          {auctionEndsLabel(closesAt - now)}
        </CardBadge>
      }
      facts={
        <>
          <span>
            Lot #{location === "Bangladesh" ? "BD" : "JP"}-{id.slice(0, 4).toUpperCase()}
          </span>
          <span>
            {bidCount} {bidCount === 1 ? "Bid" : "Bids"}
          </span>
        </>
      }
      actions={
        <Link to={path} className={buttonClass("auction", "small")}>
          Place Bid
        </Link>
      }
    >
      <CardPrice
        name={bidCount > 0 ? "Current Bid" : "Starting Bid"}
        price={format(currentBidBdt)}
      />
    </GoodsCard>
  );
}
