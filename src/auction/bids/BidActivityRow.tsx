import { Link } from "react-router";
import { auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import type { Order } from "../../order/order";
import { orderRef } from "../../order/order-ref";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import type { AuctionListing } from "../auction-listing";
import type { AuctionActivityRow, BidPosition } from "../bidder-activity";
import { WinProgressCard } from "./WinProgressCard";

const POSITIONS: Record<BidPosition, string> = {
  leading: "Leading",
  outbid: "Outbid",
  won: "Won",
  lost: "Lost",
  unknown: "Unknown",
};

/** What the lot costs now, or what has become of it. */
function outcomeOf({ status, endedReason, finalPriceBdt, currentBidBdt }: AuctionListing) {
  switch (status) {
    case "sold":
      return { label: "Final price", value: formatTaka(finalPriceBdt || currentBidBdt) };
    case "expired_unsold":
      return {
        label: "Result",
        value:
          endedReason === "reserve_not_met" ? "Ended below reserve, not sold" : "Ended, no winner",
      };
    case "cancelled":
      return { label: "Result", value: "Cancelled — bids void" };
    default:
      return { label: "Current bid", value: formatTaka(currentBidBdt) };
  }
}

const Fact = ({ label, value }: { label: string; value: string | number }) => (
  <div>
    <dt className="text-muted text-xs">{label}</dt>
    <dd className="font-semibold tabular-nums">{value}</dd>
  </div>
);

type BidActivityRowProps = {
  row: AuctionActivityRow;
  /** The member's own for this lot. */
  order: Order | undefined;
};

export function BidActivityRow({ row, order }: BidActivityRowProps) {
  const { listingId, listing, position, yourBidBdt, yourBidCount } = row;
  const outcome = listing && outcomeOf(listing);
  const isAhead = position === "won" || position === "leading";
  return (
    <li className="rounded-card border border-line p-4">
      <div className="flex gap-4">
        <span className="size-20 shrink-0 overflow-hidden rounded-card bg-image-surface">
          {listing?.images[0] && (
            <img src={listing.images[0]} alt="" className="size-full object-cover" />
          )}
        </span>
        <div className="min-w-0 grow">
          <div className="flex flex-wrap items-start justify-between gap-x-3 gap-y-1">
            <h2 className="line-clamp-2 min-w-0 text-base wrap-anywhere">
              {listing ? listing.title.trim() || "Untitled lot" : "Loading…"}
            </h2>
            <span
              className={`rounded-full px-2.5 py-0.5 font-semibold text-sm ${isAhead ? "bg-accent-surface text-accent" : "bg-alt text-muted"}`}
            >
              {POSITIONS[position]}
            </span>
          </div>
          <dl className="mt-2 flex flex-wrap gap-x-6 gap-y-2">
            <Fact label="Your bid" value={formatTaka(yourBidBdt)} />
            {outcome && <Fact {...outcome} />}
            <Fact label="Your bids on this lot" value={yourBidCount} />
          </dl>
        </div>
      </div>
      {position === "won" && order && <WinProgressCard order={order} />}
      <div className="mt-3 flex flex-wrap gap-2 empty:hidden">
        {listing && (
          <Link to={auctionPaths.lot(listingId)} className={buttonClass("plain", "small")}>
            View lot
          </Link>
        )}
        {order?.status === "cancelled" && (
          <ExternalLink
            href={whatsappLink(
              SUPPORT_WHATSAPP_BD,
              `Hi Zemora, I won auction lot "${listing?.title ?? listingId}" (order #${orderRef(order.id)}) for ${formatTaka(order.totalBdt)}. I'd like to confirm payment.`,
            )}
            className={buttonClass("plain", "small")}
          >
            Message us on WhatsApp
          </ExternalLink>
        )}
      </div>
    </li>
  );
}
