import type { BidRequest } from "../../../src/japan-bids/bid-request";
import type { ZemBidLot } from "../../../src/japan-bids/zem-bid-lot";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { OPEN_BID_STATUSES } from "../../../src/pricing/bid-pricing";
import { throwIfPageNeeded } from "../../japan/pages";
import type { Store } from "../../store";
import { endBid } from "./deposit";
import {
  closeLiveLot,
  findLiveLots,
  liveLotFields,
  liveLotPath,
  updateLeaderAndPrice,
} from "./live-lots";
import { lotFields } from "./new-bid";
import { readLot } from "./read-lot";
import { bidPath, findBids } from "./stored-bids";

/**
 * Checks every minute in the last hour and rarely before, to avoid too many requests to the
 * auction site.
 */
const isDue = (checkedAt: number, endsAtMs: number, now: number): boolean =>
  now - checkedAt >= (endsAtMs - now < HOUR_MS ? MINUTE_MS - 1 : 30 * MINUTE_MS);

/**
 * Updates a live lot from the auction site. Closes its bidding in time, and ends it with the
 * auction.
 */
export function updateFromAuction(store: Store, lot: ZemBidLot, now: number): void {
  const read = readLot(lot.url, now);
  const fields = liveLotFields(read, now);
  store.together(() => {
    store.write((batch) => batch.update(liveLotPath(lot.key), fields));
    if (lot.status === "live") {
      if (fields.closeAtMs > now) updateLeaderAndPrice(store, lot.key);
      else closeLiveLot(store, lot, now);
    }
    if (!read.open) {
      store.write((batch) => batch.update(liveLotPath(lot.key), { status: "ended" }));
    }
  });
}

function updateBidFromAuction(store: Store, bid: BidRequest, now: number): void {
  const lot = readLot(bid.url, now);
  store.write((batch) => {
    batch.update(bidPath(bid.id), lotFields(lot, now));
    if (!lot.open && bid.status === "awaiting_deposit") {
      endBid(batch, bid, "expired", { by: "system", now });
    }
  });
}

/** An error with one lot must not stop the others. */
function tryEach<Row extends { url: string }>(
  rows: readonly Row[],
  work: (row: Row) => void,
): void {
  for (const row of rows) {
    try {
      work(row);
    } catch (error) {
      throwIfPageNeeded(error);
      console.error(`[bid requests] reading ${row.url} failed:`, error);
    }
  }
}

/** Updates all auctions in Japan on which customers bid. */
export function updateAuctions(store: Store, now = Date.now()): void {
  const lots = findLiveLots(store, "live", "closed").filter(
    ({ status, closeAtMs, endsAtMs, real }) =>
      (status === "live" && closeAtMs <= now) || isDue(real.checkedAtMs, endsAtMs, now),
  );
  tryEach(lots, (lot) => updateFromAuction(store, lot, now));

  const bids = findBids(store, { field: "status", op: "in", value: [...OPEN_BID_STATUSES] }).filter(
    ({ status, lastCheckedAt, endsAtMs }) =>
      isDue(lastCheckedAt, endsAtMs, now) &&
      // Later, staff record the result.
      (status === "awaiting_deposit" || now - endsAtMs < HOUR_MS),
  );
  tryEach(bids, (bid) => updateBidFromAuction(store, bid, now));
}
