/*
 * Keeps one `zemBidLots` document per auction in step with the requests that point to it through
 * `liveLotKey`. While a lot is "live", a change to a request's standing recalculates its leader
 * and price. Closing the lot keeps the leader's request open to be bid in Japan and ends the other
 * open ones. After that the lot waits as "closed" until the leader's request ends, which makes it
 * "ended" with a result; taking back a win returns it to "closed".
 */
import { maskBidderId } from "../../../src/auction/bidder-names";
import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { BIDDING_STATUSES, isOpenBid } from "../../../src/japan-bids/bid-steps";
import { parseZemBidLot, type ZemBidLot } from "../../../src/japan-bids/zem-bid-lot";
import { asText } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import { BID_CUTOFF_MS, nextMinimumBid } from "../../../src/pricing/bid-pricing";
import type { Plain } from "../../platform/values";
import type { Batch, Store, StoredChange } from "../../store";
import { endBid } from "./deposit";
import { type Contender, findLiveLeaderAndPrice } from "./live-leader-and-price";
import type { ReadLot } from "./read-lot";
import { bidPath, findBids, storedBid } from "./stored-bids";

const LOTS = "zemBidLots";

export const liveLotPath = (key: string): string => `${LOTS}/${key}`;

/**
 * The site is part of the key because two sites could use the same lot id.
 */
export const liveLotKey = ({ source, lotId }: Pick<ReadLot, "source" | "lotId">): string =>
  `${source}-${lotId}`;

/**
 * An empty key gives null without a read, so a request without a live lot can pass "".
 */
export function storedLiveLot({ get }: Pick<Store, "get">, key: string): ZemBidLot | null {
  const stored = key ? get(liveLotPath(key)) : null;
  return stored && parseZemBidLot(key, stored);
}

export const findLiveLots = (
  { find }: Pick<Store, "find">,
  ...statuses: ZemBidLot["status"][]
): ZemBidLot[] =>
  find({
    collection: LOTS,
    where: [{ field: "status", op: "in", value: statuses }],
  }).map(({ id, data }) => parseZemBidLot(id, data));

/** The live lot for an auction in Japan, if customers can bid on it here. */
export function findLiveLot(
  { get }: Pick<Store, "get">,
  lot: Pick<ReadLot, "source" | "lotId">,
): ZemBidLot | null {
  // Only "hidden" counts as absent. Closed and ended lots are still returned, so callers must
  // check the status before they use the price.
  const live = storedLiveLot({ get }, liveLotKey(lot));
  return live?.status === "hidden" ? null : live;
}

/** Details from the auction site, as the live lot stores them. */
export function liveLotFields(lot: ReadLot, now: number) {
  const { currentPriceJpy, bids, buyNowJpy, endsAtMs, open } = lot;
  const realMinJpy = nextMinimumBid(lot);
  return {
    real: { currentPriceJpy, bids, buyNowJpy, endsAtMs, open, realMinJpy, checkedAtMs: now },
    endsAtMs,
    closeAtMs: endsAtMs - BID_CUTOFF_MS,
  };
}

/** All open requests for a lot, with or without live bidding. */
export const bidsOnLot = (
  store: Store,
  { source, lotId }: Pick<ReadLot, "source" | "lotId">,
): BidRequest[] =>
  findBids(store, { field: "lotId", op: "==", value: lotId }).filter(
    (bid) => isOpenBid(bid) && bid.source === source,
  );

const bidsOn = (store: Store, key: string): BidRequest[] =>
  findBids(store, { field: "liveLotKey", op: "==", value: key }).filter(isOpenBid);

/**
 * A request without a paid deposit can be open on the lot, but it neither leads nor raises the
 * price.
 */
const isContending = ({ status, depositPaid }: BidRequest): boolean =>
  depositPaid && BIDDING_STATUSES.includes(status);

/** The customer's masked name for other bidders. */
export const maskedBuyer = ({ buyerName }: Pick<BidRequest, "buyerName">): string =>
  maskBidderId(asText(buyerName.trim().split(/\s+/)[0]));

/** Recalculates the leader and the price of a live lot. */
export function updateLeaderAndPrice(store: Store, key: string): void {
  const lot = storedLiveLot(store, key);
  if (lot?.status !== "live") return;
  const bids = bidsOn(store, key);
  // `since` comes from the raw document's `maxSince` and decides between equal maximums.
  const contenders = bids
    .filter(isContending)
    .map((bid): Contender => ({ ...bid, since: toMillis(store.get(bidPath(bid.id))?.maxSince) }));
  // With maximums of 10,000 and 8,000, the price is one step above 8,000, at most 10,000, but
  // never below the next minimum in Japan.
  const { leader, ...prices } = findLiveLeaderAndPrice(lot.real, contenders);
  store.write((batch) => {
    batch.update(liveLotPath(key), {
      ...prices,
      leaderBidId: leader?.id ?? null,
      leaderMask: leader ? maskedBuyer(leader) : "",
    });
    // Goes through all open requests, not just the contenders, so one that stopped contending
    // loses its flag. Only flags that differ are written.
    for (const { id, liveLeading } of bids) {
      const leads = id === leader?.id;
      if (leads !== liveLeading) batch.update(bidPath(id), { liveLeading: leads });
    }
  });
}

/** Changes to these fields affect the live lot. */
const STANDING = ["status", "depositPaid", "maxBidJpy", "liveLotKey"];

/** Updates the live lot after changes to its bids, and stores the winner's result at the end. */
export function updateLotOfBid({ id, before, data }: StoredChange, store: Store): void {
  // A new request has no `before`, so its fields differ and it passes. `liveLeading` isn't in the
  // list, so the flags written by `updateLeaderAndPrice` don't start another recalculation.
  if (STANDING.every((field) => before?.[field] === data[field])) return;
  const bid = storedBid(store, id);
  const lot = bid && storedLiveLot(store, bid.liveLotKey ?? "");
  if (!bid || !lot) return;
  if (lot.status === "live") updateLeaderAndPrice(store, lot.key);
  else if (lot.leaderBidId === id && !isOpenBid(bid)) {
    // Once bidding has closed, only the stored leader's request decides the result.
    store.write((batch) => batch.update(liveLotPath(lot.key), outcomeOf(bid)));
  } else if (lot.winnerBidId === id && isOpenBid(bid)) {
    // The winner's request is open again, so its win was undone. `leaderBidId` stays, so a win
    // recorded later is still picked up by the branch above.
    store.write((batch) => batch.update(liveLotPath(lot.key), NOT_WON_YET));
  }
}

/** Resets the result after a win was undone. */
const NOT_WON_YET: Plain = {
  status: "closed",
  result: null,
  winnerBidId: null,
  winnerMask: "",
  finalPriceJpy: null,
};

/**
 * Any end other than "won", such as a loss or a cancellation, counts as not won.
 */
function outcomeOf(bid: BidRequest): Plain {
  if (bid.status !== "won") return { status: "ended", result: "not_won" };
  return {
    status: "ended",
    result: "won",
    winnerBidId: bid.id,
    winnerMask: maskedBuyer(bid),
    finalPriceJpy: bid.wonPriceJpy,
  };
}

/**
 * Closes the bidding among customers. Only the highest maximum is bid in Japan; the other
 * requests end.
 */
export function closeLiveLot(store: Store, { key }: ZemBidLot, now: number): void {
  // Must run before the status becomes "closed", because it skips lots that aren't live. The
  // leader is then read from the lot it has just written.
  updateLeaderAndPrice(store, key);
  const leaderBidId = storedLiveLot(store, key)?.leaderBidId ?? null;
  const bids = bidsOn(store, key);
  store.write((batch) => {
    // A null result means that the outcome in Japan is still to come.
    const result = leaderBidId ? null : "no_bids";
    batch.update(liveLotPath(key), { status: "closed", result });
    for (const bid of bids) {
      if (bid.id === leaderBidId) batch.update(bidPath(bid.id), { liveWinner: true });
      else endLosingBid(batch, bid, now);
    }
  });
}

/**
 * A paid contender has lost to the leader; a request that never got to contend expires instead.
 */
function endLosingBid(batch: Batch, bid: BidRequest, now: number): void {
  if (isContending(bid)) {
    const note = {
      en: "Another Zemora customer had a higher max.",
      bn: "Zemora-র আরেকজন কাস্টমারের ম্যাক্স বিড বেশি ছিল।",
    };
    endBid(batch, bid, "lost", { by: "system", note, now });
  } else {
    const note = {
      en: "The bidding on Zemora closed before the deposit came.",
      bn: "ডিপোজিট আসার আগেই Zemora-র বিডিং শেষ হয়েছে।",
    };
    endBid(batch, bid, "expired", { by: "system", note, now });
  }
}
