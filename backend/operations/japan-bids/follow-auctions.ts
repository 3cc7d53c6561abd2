import type { BidRequest } from "../../../src/japan-bids/bid-request";
import type { ZemBidLot } from "../../../src/japan-bids/zem-bid-lot";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { OPEN_BID_STATUSES } from "../../../src/pricing/bid-pricing";
import type { Store } from "../../store";
import { endBid } from "./deposit";
import { closeLiveLot, findLiveLots, liveLotPath, readFields, standLot } from "./live-lots";
import { lotFields } from "./new-bid";
import { readLot } from "./read-lot";
import { bidPath, findBids } from "./stored-bids";

/** Shops don't like to be asked too often: every minute in the last hour, seldom before. */
const isDue = (checkedAt: number, endsAtMs: number, now: number): boolean =>
  now - checkedAt >= (endsAtMs - now < HOUR_MS ? MINUTE_MS - 1 : 30 * MINUTE_MS);

/** Reads a lot on which customers bid, closes their bidding in time and ends it with the auction. */
export function followLiveLot(store: Store, lot: ZemBidLot, now: number): void {
  const read = readLot(lot.url, now);
  const fields = readFields(read, now);
  store.write((batch) => batch.update(liveLotPath(lot.key), fields));
  if (lot.status === "live") {
    if (fields.closeAtMs > now) standLot(store, lot.key);
    else closeLiveLot(store, lot, now);
  }
  if (!read.open) {
    store.write((batch) => batch.update(liveLotPath(lot.key), { status: "ended" }));
  }
}

function followLot(store: Store, bid: BidRequest, now: number): void {
  const lot = readLot(bid.url, now);
  store.write((batch) => {
    batch.update(bidPath(bid.id), lotFields(lot, now));
    if (!lot.open && bid.status === "awaiting_deposit") {
      endBid(batch, bid, "expired", { by: "system", now });
    }
  });
}

/** One lot that can't be read must not keep the others waiting. */
function tryEach<Row extends { url: string }>(
  rows: readonly Row[],
  work: (row: Row) => void,
): void {
  for (const row of rows) {
    try {
      work(row);
    } catch (error) {
      console.error(`[bid requests] reading ${row.url} failed:`, error);
    }
  }
}

/** Keeps up with the auctions in Japan that somebody here bids on. */
export function followAuctions(store: Store, now = Date.now()): void {
  const lots = findLiveLots(store, "live", "closed").filter(
    ({ status, closeAtMs, endsAtMs, real }) =>
      (status === "live" && closeAtMs <= now) || isDue(real.checkedAtMs, endsAtMs, now),
  );
  tryEach(lots, (lot) => followLiveLot(store, lot, now));

  const bids = findBids(store, { field: "status", op: "in", value: [...OPEN_BID_STATUSES] }).filter(
    ({ status, lastCheckedAt, endsAtMs }) =>
      isDue(lastCheckedAt, endsAtMs, now) &&
      // What came of the others, staff know.
      (status === "awaiting_deposit" || now - endsAtMs < HOUR_MS),
  );
  tryEach(bids, (bid) => followLot(store, bid, now));
}
