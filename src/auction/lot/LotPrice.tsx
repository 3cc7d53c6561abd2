import { formatTaka } from "../../lib/money";
import type { AuctionListing } from "../auction-listing";
import { hasBids } from "../lot-state";
import { shippingText } from "./lot-information";
import { OfflineNote } from "./OfflineNote";

/** What the price stands for, and the price. */
export function shownPrice(lot: AuctionListing): { label: string; priceBdt: number } {
  if (lot.status === "sold") {
    return { label: "Winning price", priceBdt: lot.finalPriceBdt || lot.currentBidBdt };
  }
  const label = hasBids(lot) ? "Current price" : "Starting price";
  return { label, priceBdt: lot.currentBidBdt };
}

export function LotPrice({ lot }: { lot: AuctionListing }) {
  const { label, priceBdt } = shownPrice(lot);
  return (
    <div>
      <p className="text-muted text-sm">{label}</p>
      {/* Another price lights up for a moment. */}
      <p
        key={priceBdt}
        className="-mx-1 w-fit rounded px-1 font-bold font-display text-2xl text-auction-ink tabular-nums transition-colors duration-1000 starting:bg-auction-tint-strong"
      >
        {formatTaka(priceBdt)}
      </p>
      {lot.status === "open" && <OfflineNote />}
      {lot.buyNowPriceBdt !== null && lot.status === "open" && (
        <p className="mt-1 text-sm">
          Buy it now <b className="tabular-nums">{formatTaka(lot.buyNowPriceBdt)}</b>
        </p>
      )}
      <p className="mt-1 text-muted text-sm">Shipping: {shippingText(lot)}</p>
    </div>
  );
}
