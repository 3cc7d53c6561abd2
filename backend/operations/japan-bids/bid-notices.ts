import { auctionPaths } from "../../../src/base/paths";
import { type BidRequest, parseBidRequest } from "../../../src/japan-bids/bid-request";
import { isOpenBid } from "../../../src/japan-bids/bid-steps";
import { formatTakaRounded, formatYenRounded } from "../../../src/lib/money";
import type { BidStatus } from "../../../src/pricing/bid-pricing";
import type { Outbox } from "../../outbox";
import type { Store, StoredChange } from "../../store";
import { tell } from "../account/tell";

type Words = { title: string; body: string; byLetter?: boolean };

const nameOf = ({ title }: BidRequest): string => `"${title.slice(0, 60)}"`;

/** Where the deposit of a request that has ended is. */
function depositNews({ depositBdt, depositPaid, refundDue }: BidRequest): string {
  if (!depositPaid) return "";
  const deposit = formatTakaRounded(depositBdt);
  return refundDue
    ? ` Your ${deposit} deposit comes back within 24 hours, or at once into your Zem Wallet.`
    : ` Your ${deposit} deposit is in your Zem Wallet.`;
}

const WORDS: Partial<Record<BidStatus, (bid: BidRequest) => Words>> = {
  active: (bid) => ({
    title: "Deposit received",
    body: `Zemora will bid up to ${formatYenRounded(bid.maxBidJpy)} for ${nameOf(bid)}.`,
  }),
  bid_placed: (bid) => ({
    title: "Zemora is bidding for you",
    body: `We have placed your bid on ${nameOf(bid)}, up to ${formatYenRounded(bid.maxBidJpy)}.`,
  }),
  outbid: (bid) => ({
    title: "You've been outbid in Japan",
    body: `Somebody bid more than your ${formatYenRounded(bid.maxBidJpy)} for ${nameOf(bid)}. Raise your max to stay in.`,
    byLetter: true,
  }),
  won: (bid) => ({
    title: "You won in Japan!",
    body: `${nameOf(bid)} is yours for ${formatYenRounded(bid.wonPriceJpy ?? 0)}. With your deposit taken off, ${formatTakaRounded(bid.finalDueBdt ?? 0)} is left to pay.`,
    byLetter: true,
  }),
  lost: (bid) => ({
    title: "Not won this time",
    body: `${nameOf(bid)} went to somebody else.${depositNews(bid)}`,
    byLetter: true,
  }),
  cancelled: (bid) => ({
    title: "Your bid was cancelled",
    body: `Zemora does not bid for ${nameOf(bid)} any more.${depositNews(bid)}`,
    byLetter: true,
  }),
  expired: (bid) => ({
    title: "The auction closed before your deposit came",
    body: `Zemora did not bid for ${nameOf(bid)}.${depositNews(bid)}`,
  }),
};

const notWonYet = (bid: BidRequest): Words => ({
  title: "You haven't won this lot yet",
  body: `We are sorry: the win of ${nameOf(bid)} was written down by mistake. You don't have to pay for it, and your bid stands as before.`,
  byLetter: true,
});

function newsOf(bid: BidRequest, earlier: BidRequest): Words | undefined {
  const { by, note } = bid.history.at(-1) ?? { by: "", note: "" };
  const refund = formatTakaRounded(bid.depositBdt);
  // It may also be due no more, because a win was taken back: then nothing was sent.
  const isSent = bid.refundedTo !== "" && bid.refundedTo !== "wallet";
  if (earlier.refundDue && !bid.refundDue && isSent) {
    const body = `We have sent your ${refund} deposit for ${nameOf(bid)} back to you.`;
    return { title: "Your deposit is on its way back", body, byLetter: true };
  }
  if (bid.status !== earlier.status) {
    // Nobody has to be told of what they have just pressed.
    const wordsOf = earlier.status === "won" ? notWonYet : WORDS[bid.status];
    const words = by === "customer" ? undefined : wordsOf?.(bid);
    // The note of a win begins with the price, of which the news has told already.
    const more = bid.status === "won" ? note.split(" · ").slice(1).join(" · ") : note;
    return words && more ? { ...words, body: `${words.body} ${more}` } : words;
  }
  if (earlier.liveLeading && !bid.liveLeading && isOpenBid(bid)) {
    const body = `Another Zemora customer has a higher max for ${nameOf(bid)}. Raise yours to lead again.`;
    return { title: "You are not leading any more", body, byLetter: true };
  }
  return undefined;
}

/** Tells the customer what has become of a bid. */
export function notifyOfBid(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  const bid = parseBidRequest(id, data);
  const words = newsOf(bid, parseBidRequest(id, before));
  if (!words) return;
  const about = {
    userId: bid.buyerId,
    type: "bid_request",
    link: auctionPaths.japanBid(id),
  } as const;
  tell([{ ...words, ...about }], { badge: "ZEM BID", button: "SEE YOUR BID" }, store, outbox);
}
