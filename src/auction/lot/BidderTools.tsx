/*
 * Lists each bidder once and lets the seller block them or cancel their bids. Blocking starts with
 * one tap, while cancelling first asks within the same row. Both go through the shared tool, whose
 * running name shows which button is busy and disables the others until it finishes.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { formatTaka } from "../../lib/money";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import type { AuctionBid } from "../auction-bid";
import type { AuctionListing } from "../auction-listing";
import { bidderLabelForSeller } from "../bidder-names";
import type { SellerToolState } from "./use-seller-tool";

/**
 * Just the two fields the list needs, so full bids and the reduced entries built below fit the
 * same type.
 */
type Bidder = Pick<AuctionBid, "bidderId" | "amountBdt">;

/** The highest bid of each bidder, in descending order. */
function highestBids(bids: readonly Bidder[]): Bidder[] {
  // Bids of 500 by A, 700 by B and 900 by A leave two entries: A with 900 and B with 700.
  const highest = new Map<string, number>();
  for (const { bidderId, amountBdt } of bids) {
    // The 0 stands in for a bidder not seen yet, so their first bid is taken as it is.
    highest.set(bidderId, Math.max(amountBdt, highest.get(bidderId) ?? 0));
  }
  // Spreading the map makes a new array, so sorting leaves the caller's bids alone. Bidders with
  // equal amounts keep the order in which they first appear in the bids.
  return [...highest]
    .map(([bidderId, amountBdt]) => ({ bidderId, amountBdt }))
    .sort((a, b) => b.amountBdt - a.amountBdt);
}

type BidderToolsProps = {
  lot: AuctionListing;
  bids: readonly AuctionBid[];
  /**
   * Its running field is null when idle, otherwise the name given to the action in progress.
   */
  tool: SellerToolState;
};

/**
 * The leading mark comes from lot.currentBidderId, not from the position in the list. Since asked
 * holds a single id, opening the question for one bidder closes it for another.
 */
export function BidderTools({ lot, bids, tool }: BidderToolsProps) {
  /** The bidder whose bids the seller is about to cancel. */
  const [asked, setAsked] = useState<string | null>(null);
  // Shared by all rows and kept when a question closes. If the seller unticks it for one bidder,
  // it is still unticked when they ask about the next.
  const [alsoBlock, setAlsoBlock] = useState(true);
  const { t, say } = useLang();
  // One running action disables the action buttons of every row, so two of them can't overlap from
  // here.
  const isBusy = tool.running !== null;

  const cancel = async (bidderId: string) => {
    // The checkbox is read when the seller confirms, so one request both cancels and, if ticked,
    // blocks.
    const request = { listingId: lot.id, bidderId, block: alsoBlock };
    // The first argument is the name the confirm button compares with tool.running. Change both
    // together, or the button will no longer show that it is busy. The cancel and block prefixes
    // keep the two actions on one bidder apart.
    await tool.use(
      `cancel ${bidderId}`,
      { op: "cancel_bidder", ...request },
      {
        en: "Bids cancelled — the price was worked out again.",
        bn: "বিড বাতিল হয়েছে, দামও নতুন করে ঠিক হয়েছে।",
      },
    );
    // Runs after the await, so the question and its busy button stay visible while the request is
    // under way.
    setAsked(null);
  };

  // Asking swaps the row's buttons in place, so the second tap of a double tap could land on a
  // different button; the list's ref is there for such taps.
  return (
    <div>
      <h3 className="text-base">{t("Bidders", "যাঁরা বিড করেছেন")}</h3>
      <ul ref={ignoreDoubleTaps}>
        {highestBids(bids).map(({ bidderId, amountBdt }) => (
          <li
            key={bidderId}
            className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2 border-line border-b py-3"
          >
            <p className="grow basis-36 text-sm">
              <b>{say(bidderLabelForSeller(bidderId))}</b>
              <span className="block text-muted tabular-nums">
                {t("highest bid", "সর্বোচ্চ বিড")} {formatTaka(amountBdt)}
                {bidderId === lot.currentBidderId && t(" · leading", " · এগিয়ে আছেন")}
              </span>
            </p>
            {asked === bidderId ? (
              <div className="flex flex-wrap items-center gap-2">
                <button
                  type="button"
                  onClick={() => setAsked(null)}
                  className={buttonClass("plain", "small")}
                >
                  {t("Keep", "থাকুক")}
                </button>
                <label className="flex min-h-11 items-center gap-2 pr-2 text-sm">
                  <input
                    type="checkbox"
                    checked={alsoBlock}
                    onChange={({ target }) => setAlsoBlock(target.checked)}
                    className="size-5 accent-action"
                  />
                  {t("also block", "ব্লকও করুন")}
                </label>
                <BusyButton
                  color="auction"
                  size="small"
                  busy={tool.running === `cancel ${bidderId}`}
                  disabled={isBusy}
                  onClick={() => cancel(bidderId)}
                >
                  {t("Yes, cancel their bids", "হ্যাঁ, বিড বাতিল করুন")}
                </BusyButton>
              </div>
            ) : (
              <div className="flex gap-2">
                <button
                  type="button"
                  onClick={() => setAsked(bidderId)}
                  className={buttonClass("plain", "small")}
                >
                  {t("Cancel bids", "বিড বাতিল করুন")}
                </button>
                <BusyButton
                  color="plain"
                  size="small"
                  busy={tool.running === `block ${bidderId}`}
                  disabled={isBusy}
                  onClick={() =>
                    tool.use(
                      `block ${bidderId}`,
                      { op: "block", bidderId },
                      {
                        en: "Bidder blocked from your lots.",
                        bn: "তিনি আর আপনার লটে বিড করতে পারবেন না।",
                      },
                    )
                  }
                >
                  {t("Block", "ব্লক করুন")}
                </BusyButton>
              </div>
            )}
          </li>
        ))}
      </ul>
      <p className="mt-3 text-muted text-sm">
        {t(
          "Cancelling removes all of that bidder's bids; the price goes back to what the other bidders' maximums give. Blocked members cannot bid on any of your lots.",
          "বিড বাতিল করলে তাঁর সব বিড মুছে যাবে, দাম বাকিদের ম্যাক্স বিড অনুযায়ী ঠিক হবে। ব্লক করলে তিনি আপনার কোনো লটেই বিড করতে পারবেন না।",
        )}
      </p>
    </div>
  );
}
