/*
 * Draws an auction lot as one large link to its page, with the photo, title, current bid and a
 * prompt. Only the first photo is used, and a lot without photos or title gets a fixed text
 * instead.
 */
import { Link } from "react-router";
import type { AuctionListing } from "../../auction/auction-listing";
import { auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";

/**
 * The photo's `alt` is empty because the title follows within the same link. `h-full`, `flex-1`
 * and `mt-auto` together push the prompt to the bottom edge, so prompts line up across cards of
 * equal height.
 */
export const SearchLotCard = ({ lot }: { lot: AuctionListing }) => (
  <Link
    to={auctionPaths.lot(lot.id)}
    className="flex h-full flex-col rounded-card border border-line bg-white transition-shadow hover:shadow-lg"
  >
    <span className="flex aspect-square items-center justify-center overflow-hidden rounded-t-[9px] bg-image-surface">
      {lot.images[0] ? (
        <img src={lot.images[0]} alt="" loading="lazy" className="size-full object-contain p-2" />
      ) : (
        <span className="text-muted text-sm">No photo</span>
      )}
    </span>
    <span className="flex flex-1 flex-col gap-1 p-3">
      <span className="line-clamp-2 min-h-10 font-medium text-sm">
        {lot.title || "Untitled lot"}
      </span>
      <span className="text-muted text-xs">Current bid</span>
      <b className="text-lg tabular-nums">{formatTaka(lot.currentBidBdt)}</b>
      <span className="mt-auto pt-1 font-semibold text-auction-ink text-xs">
        View lot & place a bid →
      </span>
    </span>
  </Link>
);
