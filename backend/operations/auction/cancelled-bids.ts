import type { AuctionListing } from "../../../src/auction/auction-listing";
import { auctionPaths } from "../../../src/base/paths";
import { formatTaka } from "../../../src/lib/money";
import type { Store } from "../../store";
import { tell } from "../account/tell";
import type { OperationContext } from "../handlers";
import { alertStaff } from "../staff/alert-staff";

const LETTER = { badge: "ZEM AUCTION", button: "VIEW LOT" };

/** They are gone from the member's own list, too. */
export function notifyOfCancelledBids(
  { id, title: name }: AuctionListing,
  userId: string,
  isBlocked: boolean,
  { store, outbox }: Pick<OperationContext, "store" | "outbox">,
): void {
  const next = isBlocked
    ? "The seller takes no more bids from your account."
    : "You can bid on it again.";
  const title = "Your bids were cancelled";
  const body = `The seller of "${name}" cancelled your bids, so they don't count any more. ${next}`;
  const news = {
    userId,
    type: "auction_cancelled",
    title,
    body,
    link: auctionPaths.lot(id),
  } as const;
  tell([{ ...news, byLetter: true }], LETTER, store, outbox);
}

/** Only the leader can say whether the maximum that others have seen still holds. */
export function notifyOfLaidOpenMaximum(
  { id, title, currentBidBdt }: AuctionListing,
  userId: string,
  { store, outbox }: Pick<OperationContext, "store" | "outbox">,
): void {
  const price = formatTaka(currentBidBdt);
  const body = `The seller cancelled a bid on "${title}" that had shown how much you would pay. You lead at ${price}, and we bid no more for you until you enter your maximum again.`;
  const news = { userId, type: "auction_max_shown", body, link: auctionPaths.lot(id) } as const;
  tell([{ ...news, byLetter: true }], LETTER, store, outbox);
}

/** Sellers who do so often may be bidding themselves. */
export function alertOfCancelledLeader(
  { id, title, currentBidBdt }: AuctionListing,
  after: AuctionListing,
  store: Store,
): void {
  alertStaff(store, "marketplace", {
    title: "A seller cancelled the leading bid",
    body: `${title} · ${formatTaka(currentBidBdt)} → ${formatTaka(after.currentBidBdt)}`,
    link: auctionPaths.lot(id),
    tag: `cancelled-leader-${id}`,
  });
}
