import { useLang } from "../../base/lang";
import { bringIntoView } from "../../lib/focus";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import type { AuctionListing } from "../auction-listing";
import type { PlacedBid } from "../operations";
import { shownPrice } from "./LotPrice";

/** The message after a placed bid. */
function outcomeText({ outcome, priceBdt, myMaxBdt }: PlacedBid): Sentence {
  const price = formatTaka(priceBdt);
  switch (outcome) {
    case "buy_now":
      return {
        en: `You bought this lot at the buy-it-now price of ${price}. Next: enter your delivery details and pay within 3 days.`,
        bn: `লটটি আপনি ${price} দিয়ে কিনেছেন। এবার ডেলিভারি ঠিকানা দিন ও ৩ দিনের মধ্যে পেমেন্ট করুন।`,
      };
    case "raised_max":
      return {
        en: `Your maximum is now ${formatTaka(myMaxBdt)}. You are still the highest bidder at ${price}.`,
        bn: `আপনার ম্যাক্স বিড এখন ${formatTaka(myMaxBdt)}। ${price}-এ আপনিই এগিয়ে আছেন।`,
      };
    case "leading":
      return {
        en: `You are the highest bidder at ${price}. Zemora will bid for you automatically up to your maximum.`,
        bn: `${price}-এ আপনি এগিয়ে আছেন। আপনার ম্যাক্স পর্যন্ত Zemora নিজেই বিড করবে।`,
      };
    default:
      return {
        en: `Your bid was placed, but another bidder's maximum is higher. The price is now ${price} — bid again with a higher maximum to take the lead.`,
        bn: `আপনার বিড নেওয়া হয়েছে, তবে আরেকজনের ম্যাক্স বিড আরও বেশি। দাম এখন ${price}। এগিয়ে যেতে আরও বেশি ম্যাক্স বিড দিন।`,
      };
  }
}

type BidOutcomeProps = {
  bid: PlacedBid | null;
  lot: AuctionListing;
  /** True while bids are accepted. */
  isOpen: boolean;
};

/**
 * Whether the message is still valid. A later bid changes the price, and after the end only a
 * purchase is final.
 */
const holds = ({ outcome, priceBdt }: PlacedBid, lot: AuctionListing, isOpen: boolean): boolean =>
  priceBdt === shownPrice(lot).priceBdt && (isOpen || outcome === "buy_now");

/** The result of the visitor's last bid. On phones the page scrolls to it. */
export function BidOutcome({ bid, lot, isOpen }: BidOutcomeProps) {
  const { say } = useLang();
  return (
    <div role="status">
      {bid && holds(bid, lot, isOpen) && (
        <p
          ref={bringIntoView}
          className="mt-4 scroll-my-44 rounded-card border border-line-strong bg-alt px-4 py-3 font-medium"
        >
          {say(outcomeText(bid))}
        </p>
      )}
    </div>
  );
}
