/*
 * Builds the two documents that start a bid request, the request itself and the order for its
 * deposit, without storing either. The ids come from the caller, so the documents can refer to
 * each other before they exist.
 */
import type { NewBidRequest } from "../../../src/japan-bids/operations";
import { pricingCategoryLabel } from "../../../src/pricing/categories";
import { type Plain, Time } from "../../platform/values";
import { type BidPrices, estimateFields } from "./bid-estimate";
import { depositOrder } from "./deposit";
import type { ReadLot } from "./read-lot";

/** The lot's current state in Japan, as a request stores it. */
export const lotFields = ({ currentPriceJpy, bids, endsAtMs }: ReadLot, now: number) => ({
  currentPriceJpy,
  bids,
  endsAtMs,
  lastCheckedAt: new Time(now),
});

/**
 * `liveLotKey` is null for a request that belongs to no live lot.
 */
type NewBid = BidPrices & {
  id: string;
  buyerId: string;
  depositOrderId: string;
  liveLotKey: string | null;
  now: number;
};

/** The stored fields of a new request and of the order for its deposit. */
export function newBid(
  lot: ReadLot,
  { maxBidJpy, category, name, phone, address, note }: Omit<NewBidRequest, "url">,
  { id, buyerId, depositOrderId, liveLotKey, now, ...prices }: NewBid,
): { bid: Plain; order: Plain } {
  const { source, lotId, url, title, images, winnerPaysShipping, bidderRestricted } = lot;
  // Shared by both documents, so customer, title and estimate are the same in each.
  const about = {
    buyerId,
    buyerName: name,
    buyerPhone: phone,
    buyerAddress: address,
    depositOrderId,
    title,
    ...estimateFields(prices, { maxBidJpy, category, winnerPaysShipping }),
  };
  // Starts unpaid, so it can't contend on a live lot yet. The first history entry repeats the
  // starting status.
  const bid = {
    ...about,
    note,
    source,
    lotId,
    url,
    imageUrl: images[0] ?? "",
    category,
    categoryLabel: pricingCategoryLabel(category),
    ...lotFields(lot, now),
    winnerPaysShipping,
    bidderRestricted,
    rate: prices.rate,
    depositPaid: false,
    depositPaidFrom: "",
    refundDue: false,
    refundedTo: "",
    status: "awaiting_deposit",
    history: [{ at: new Time(now), status: "awaiting_deposit", by: "customer", note: "" }],
    liveLotKey,
    liveLeading: false,
    liveWinner: false,
    createdAt: new Time(now),
  };
  // The order gets the request's `id`, while the request holds `depositOrderId`.
  return { bid, order: depositOrder({ id, ...about }, now) };
}
