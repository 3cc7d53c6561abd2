/*
 * Turns one auction listing and the current time into the props of a GoodsCard. The time left goes
 * through auctionEndsLabel into the badge, and the bid count picks the words above the price. The
 * card has no timer, so its countdown moves on only when the parent renders it with a newer now.
 */
import { Link } from "react-router";
import type { AuctionListing } from "../../../auction/auction-listing";
import { useLang } from "../../../base/lang";
import { auctionPaths } from "../../../base/paths";
import { counted } from "../../../lib/words";
import { useFormatDisplayPrice } from "../../../pricing/display-currency";
import { buttonClass } from "../../../widgets/button-class";
import { auctionEndsLabel } from "./auction-ends-label";
import { CardBadge } from "./CardBadge";
import { CardPrice } from "./CardPrice";
import { GoodsCard } from "./GoodsCard";

type AuctionLotCardProps = { lot: AuctionListing; now: number };

/** A lot that is open for bids. */
export function AuctionLotCard({ lot, now }: AuctionLotCardProps) {
  const { bn, t } = useLang();
  const format = useFormatDisplayPrice();
  // currentBidBdt is shown with or without bids; at bidCount 0 only its name changes, to the
  // starting bid. The lot number is a short form for reading, not a unique key: id "a1b2c3"
  // outside Bangladesh gives "#JP-A1B2".
  const { id, title, images, location, bidCount, closesAt, currentBidBdt } = lot;
  const path = auctionPaths.lot(id);
  return (
    <GoodsCard
      to={path}
      title={title || t("Untitled lot", "নাম ছাড়া লট")}
      image={images[0]}
      badges={
        <CardBadge service="auction">
          <span aria-hidden="true" className="zm-pulse size-2 rounded-full bg-auction" />
          {auctionEndsLabel(closesAt - now, bn)}
        </CardBadge>
      }
      facts={
        <>
          <span>
            {t("Lot", "লট")} #{location === "Bangladesh" ? "BD" : "JP"}-
            {id.slice(0, 4).toUpperCase()}
          </span>
          <span>{t(counted(bidCount, "Bid"), `${bidCount}টি বিড`)}</span>
        </>
      }
      actions={
        <Link to={path} className={buttonClass("auction", "small")}>
          {t("Place Bid", "বিড করুন")}
        </Link>
      }
    >
      <CardPrice
        name={bidCount > 0 ? t("Current Bid", "এখনকার বিড") : t("Starting Bid", "শুরুর দাম")}
        price={format(currentBidBdt)}
      />
    </GoodsCard>
  );
}
