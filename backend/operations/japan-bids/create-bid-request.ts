/*
 * Takes a customer's wish to bid on a lot in Japan, checks it, and stores the bid request together
 * with the order for its deposit. The contact details are cleaned and the lot is read from its
 * address before anything is compared or written. An earlier open request for the same lot is
 * looked up first: an identical one is answered again, a different one is refused. After that the
 * lot must still be open and the maximum high enough, and both records are written in one batch.
 */
import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { isOpenBid } from "../../../src/japan-bids/bid-steps";
import type { BidOperations, NewBidRequest } from "../../../src/japan-bids/operations";
import { tooLateReason } from "../../../src/japan-bids/too-late-reason";
import { formatYenRounded } from "../../../src/lib/money";
import { asNumber, asText } from "../../../src/lib/records";
import { UNCLEAR_YEN } from "../../../src/lib/typed-numbers";
import { PRICING_CATEGORIES } from "../../../src/pricing/categories";
import { checkContactFields } from "../../../src/proxy/contact-fields";
import { reject } from "../../errors";
import { newId, type Store } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import type { Handlers } from "../handlers";
import { orderPath } from "../order/stored-orders";
import { findLiveLot } from "./live-lots";
import { newBid } from "./new-bid";
import { type ReadLot, readLot } from "./read-lot";
import { bidPath, findBids } from "./stored-bids";

/** Higher amounts must be typing errors. */
const HIGHEST_MAX_JPY = 100_000_000;

/**
 * Longer texts are cut to these lengths, not refused.
 */
const LONGEST = { name: 120, phone: 40, address: 500, note: 500 };

/**
 * Equality is enough: with a least amount of 1,500 yen, 1,500 passes and 1,499 is refused.
 * Fractions, NaN, zero and negative amounts fail the first check, so the message about the minimum
 * appears just for usable amounts.
 */
export function checkMaximum(maxBidJpy: number, leastJpy: number): void {
  if (!Number.isSafeInteger(maxBidJpy) || maxBidJpy <= 0 || maxBidJpy > HIGHEST_MAX_JPY) {
    reject("invalid-argument", UNCLEAR_YEN);
  }
  if (maxBidJpy >= leastJpy) return;
  const least = formatYenRounded(leastJpy);
  reject("failed-precondition", {
    en: `Your max must be at least ${least} now.`,
    bn: `আপনার ম্যাক্স এখন কমপক্ষে ${least} হতে হবে।`,
  });
}

function readWish(sent: NewBidRequest): NewBidRequest {
  // Trimming comes before cutting, so leading spaces do not use up the length. The cast restores
  // the four-part tuple that map widens to an array.
  const [name, phone, address, note] = (["name", "phone", "address", "note"] as const).map(
    (field) => asText(sent[field]).trim().slice(0, LONGEST[field]),
  ) as [string, string, string, string];
  // Reports the first problem only, even if several fields are wrong.
  const [problem] = Object.values(checkContactFields({ name, phone, address }));
  if (problem) reject("invalid-argument", problem);
  // An unknown category is priced as "default" instead of being refused.
  const category = PRICING_CATEGORIES.find((known) => known === sent.category) ?? "default";
  const maxBidJpy = asNumber(sent.maxBidJpy);
  return { url: asText(sent.url), maxBidJpy, category, name, phone, address, note };
}

/** The customer's open request for this lot. */
const findEarlier = (store: Store, buyerId: string, lot: ReadLot): BidRequest | undefined =>
  findBids(store, { field: "buyerId", op: "==", value: buyerId }).find(
    (bid) => isOpenBid(bid) && bid.lotId === lot.lotId && bid.source === lot.source,
  );

/**
 * The lot is not compared, since findEarlier has already matched it. Once the request has left
 * "awaiting_deposit", the same wish no longer counts as a repeat and is refused as a second bid.
 */
const isSame = (bid: BidRequest, wish: NewBidRequest): boolean =>
  bid.status === "awaiting_deposit" &&
  bid.maxBidJpy === wish.maxBidJpy &&
  bid.category === wish.category &&
  bid.note === wish.note &&
  bid.buyerName === wish.name &&
  bid.buyerPhone === wish.phone &&
  bid.buyerAddress === wish.address;

/** Creates a request to bid on a lot, and the order for its deposit. */
export const createBidRequest: Handlers<BidOperations>["createBidRequest"] = (
  sent,
  { caller, store, now },
) => {
  const buyerId =
    caller.uid ?? reject("unauthenticated", { en: "Sign in to bid.", bn: "বিড করতে সাইন ইন করুন।" });
  const wish = readWish(sent);
  const lot = readLot(wish.url, now);
  // Must come before the checks on time and price, so that a repeated request still gets its
  // answer if the lot has closed or become dearer meanwhile.
  const earlier = findEarlier(store, buyerId, lot);
  // The same request again: the first answer was lost.
  if (earlier && isSame(earlier, wish)) {
    return { id: earlier.id, depositBdt: earlier.depositBdt };
  }
  if (earlier) {
    reject("already-exists", {
      en: "You already have a bid on this lot. Open it under “Your Zem Bid requests” to raise your max.",
      bn: "এই লটে আপনার একটি বিড আছে। ম্যাক্স বাড়াতে “আপনার Zem Bid রিকোয়েস্ট” থেকে সেটি খুলুন।",
    });
  }
  const live = findLiveLot(store, lot);
  const obstacle = tooLateReason(lot, live, now);
  if (obstacle) reject("failed-precondition", obstacle);
  // The higher minimum counts: with 1,000 from the lot and 1,500 from the live auction, the
  // customer needs 1,500. Without a live lot the second value is 0 and has no effect.
  checkMaximum(wish.maxBidJpy, Math.max(lot.minMaxBidJpy, live?.minNextJpy ?? 0));

  // Both ids are made before the records, so that the bid can be built with the id of its deposit
  // order.
  const [id, depositOrderId] = [newId(), newId()];
  const prices = { pricing: storedPricing(store), rate: storedFxRate(store).effectiveRate };
  const liveLotKey = live?.key ?? null;
  const { bid, order } = newBid(lot, wish, {
    id,
    buyerId,
    depositOrderId,
    liveLotKey,
    now,
    ...prices,
  });
  // One batch holds both records, so that no request is stored without the order through which its
  // deposit is paid.
  return store.write((batch) => {
    batch.set(bidPath(id), bid);
    batch.set(orderPath(depositOrderId), order);
    return { id, depositBdt: Number(bid.depositBdt) };
  });
};
