import type { AuctionListing } from "../../../src/auction/auction-listing";
import { closesAtOnApproval } from "../../../src/auction/auction-schedule";
import { HOUR_MS } from "../../../src/lib/time";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import { maySell } from "../shop/sellers";
import { sellLot } from "./sell-lot";
import { findLots, lotPath } from "./stored-lots";

/** Relists a lot without bids for the same number of days. */
function relist(lot: AuctionListing, now: number) {
  // Lots close on the full hour, and the new period starts with that hour.
  const opensAt = now - (now % HOUR_MS);
  const closesAt = new Time(closesAtOnApproval(lot, opensAt));
  return { closesAt, relistCount: lot.relistCount + 1 };
}

function resultWithoutSale(lot: AuctionListing, now: number) {
  if (lot.currentBidderId) return { status: "expired_unsold", endedReason: "reserve_not_met" };
  return lot.relistCount < lot.autoRelistTimes
    ? relist(lot, now)
    : { status: "expired_unsold", endedReason: "no_bids" };
}

/** The seller has lost the right to sell, so nobody would send the item. */
const cancelledWithoutSeller = (now: number) => ({
  status: "cancelled",
  cancelledBy: "admin",
  cancelReason: "Its seller can’t sell here any more.",
  cancelReasonBn: "এই বিক্রেতা এখানে আর বিক্রি করতে পারছেন না।",
  cancelledAt: new Time(now),
  updatedAt: new Time(now),
});

function close(batch: Batch, lot: AuctionListing, now: number): void {
  const { id, currentBidderId: bidderId, currentBidBdt: amountBdt, hasReserve, reserveMet } = lot;
  if (!maySell(batch, lot.sellerId)) batch.update(lotPath(id), cancelledWithoutSeller(now));
  else if (bidderId && (reserveMet || !hasReserve))
    sellLot(batch, lot, { bidderId, amountBdt }, { now });
  else batch.update(lotPath(id), { ...resultWithoutSale(lot, now), updatedAt: new Time(now) });
}

/** Closes all lots whose time is over, including those that ended while the server was off. */
export function closeDueLots(store: Store, now = Date.now()): void {
  const due = findLots(
    store,
    { field: "status", op: "==", value: "open" },
    { field: "closesAt", op: "<=", value: new Time(now) },
  );
  for (const lot of due) {
    try {
      store.write((batch) => close(batch, lot, now));
    } catch (error) {
      // Continue, so that the other lots close in time.
      console.error(`[auction] closing ${lot.id} failed:`, error);
    }
  }
}

/** Older open lots may lack an end time and would never close. Their period starts now. */
export function backfillLotEnds(store: Store, now = Date.now()): void {
  const open = findLots(store, { field: "status", op: "==", value: "open" });
  const endless = open.filter(({ id }) => !(store.get(lotPath(id))?.closesAt instanceof Time));
  store.write((batch) => {
    for (const lot of endless) {
      const closesAt = new Time(lot.closesAt || closesAtOnApproval(lot, now));
      batch.update(lotPath(lot.id), { closesAt, updatedAt: new Time(now) });
    }
  });
}
