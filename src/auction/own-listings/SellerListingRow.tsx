/*
 * Renders one auction lot as a table row that turns into a bordered card below the md breakpoint.
 * The same five cells serve both layouts: classes prefixed with max-md stack them in a grid, and
 * those prefixed with md give them table padding. The price goes through formatTaka, and the
 * buttons are left to LotActions, which receives the whole lot.
 */
import { formatTaka } from "../../lib/money";
import type { AuctionListing } from "../auction-listing";
import { LotActions } from "./LotActions";
import { lotStatusLabel } from "./lot-status";

export function SellerListingRow({ lot }: { lot: AuctionListing }) {
  const { id, title, images, currentBidBdt, bidCount, status } = lot;
  // Padding starts at md because on a phone the row itself carries p-4; unprefixed padding here
  // would add to it.
  const cell = "md:px-3 md:py-3 md:align-top";
  // On a phone this puts the Name at the left edge and the value at the right. The title and
  // action cells use the plain cell class instead, since they hold no name and value pair.
  const fact = `${cell} max-md:flex max-md:justify-between max-md:gap-4`;
  return (
    <tr className="border-line max-md:grid max-md:grid-cols-1 max-md:gap-2 max-md:rounded-card max-md:border max-md:p-4 md:border-t">
      <td className={`${cell} md:w-1/3`}>
        <div className="flex gap-3">
          <span className="size-14 shrink-0 overflow-hidden rounded-card bg-image-surface">
            {images[0] && <img src={images[0]} alt="" className="size-full object-cover" />}
          </span>
          <div className="min-w-0">
            <p className="font-semibold wrap-anywhere">{title.trim() || "Untitled lot"}</p>
            <p className="break-all text-muted text-xs">{id}</p>
          </div>
        </div>
      </td>
      <td className={fact}>
        <Name>Current bid</Name>
        <b className="tabular-nums">{formatTaka(currentBidBdt)}</b>
      </td>
      <td className={fact}>
        <Name>Bids</Name>
        <span className="tabular-nums">{bidCount}</span>
      </td>
      <td className={fact}>
        <Name>Status</Name>
        <span
          className={`inline-block whitespace-nowrap rounded-full px-2.5 py-0.5 font-semibold text-xs ${status === "open" ? "bg-accent-surface text-accent" : "bg-alt text-muted"}`}
        >
          {lotStatusLabel(lot)}
        </span>
      </td>
      <td className={cell}>
        <LotActions lot={lot} />
      </td>
    </tr>
  );
}

/** The column's name, for phones, where the table has no header. */
const Name = ({ children }: { children: string }) => (
  <span className="text-muted md:hidden">{children}</span>
);
