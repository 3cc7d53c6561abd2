import { formatTaka } from "../../lib/money";
import type { AuctionListing } from "../auction-listing";
import type { PlacedBid } from "../operations";
import { shownPrice } from "./LotPrice";

/** What a bidder reads after a bid has arrived. */
function outcomeText({ outcome, priceBdt, myMaxBdt }: PlacedBid): string {
  const price = formatTaka(priceBdt);
  switch (outcome) {
    case "buy_now":
      return `You bought this lot at the buy-it-now price of ${price}. Next: enter your delivery details and pay within 3 days.`;
    case "raised_max":
      return `Your maximum is now ${formatTaka(myMaxBdt)}. You are still the highest bidder at ${price}.`;
    case "leading":
      return `You are the highest bidder at ${price}. Zemora will bid for you automatically up to your maximum.`;
    default:
      return `Your bid was placed, but another bidder's maximum is higher. The price is now ${price} — bid again with a higher maximum to take the lead.`;
  }
}

const showIt = (line: HTMLElement | null): void => line?.scrollIntoView?.({ block: "nearest" });

type BidOutcomeProps = {
  bid: PlacedBid | null;
  lot: AuctionListing;
  /** Bids are still taken. */
  isOpen: boolean;
};

/** Whether it is still true: the next bid makes another price, and with the end only a purchase counts. */
const holds = ({ outcome, priceBdt }: PlacedBid, lot: AuctionListing, isOpen: boolean): boolean =>
  priceBdt === shownPrice(lot).priceBdt && (isOpen || outcome === "buy_now");

/** What became of the reader's last bid. On a phone it comes into view, wherever the bid was made. */
export const BidOutcome = ({ bid, lot, isOpen }: BidOutcomeProps) => (
  <div role="status">
    {bid && holds(bid, lot, isOpen) && (
      <p
        ref={showIt}
        className="mt-4 scroll-my-44 rounded-card border border-line-strong bg-alt px-4 py-3 font-medium"
      >
        {outcomeText(bid)}
      </p>
    )}
  </div>
);
