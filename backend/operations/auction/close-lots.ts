import type { AuctionListing } from "../../../src/auction/auction-listing";
import { closesAtOnApproval } from "../../../src/auction/auction-schedule";
import { HOUR_MS } from "../../../src/lib/time";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import { maySell } from "../shop/sellers";
import { sellLot } from "./sell-lot";
import { findLots, lotPath } from "./stored-lots";

/** Puts a lot up again that nobody has bid on, for as many days as before. */
function relist(lot: AuctionListing, now: number) {
  // It closes at a full hour, and that hour is the first of its new days.
  const opensAt = now - (now % HOUR_MS);
  const closesAt = new Time(closesAtOnApproval(lot, opensAt));
  return { closesAt, relistCount: lot.relistCount + 1 };
}

function endOf(lot: AuctionListing, now: number) {
  if (lot.currentBidderId) return { status: "expired_unsold", endedReason: "reserve_not_met" };
  return lot.relistCount < lot.autoRelistTimes
    ? relist(lot, now)
    : { status: "expired_unsold", endedReason: "no_bids" };
}

/** Nobody would send what somebody has sold whom the team lets sell no more. */
const withoutSeller = (now: number) => ({
  status: "cancelled",
  cancelledBy: "admin",
  cancelReason: "Its seller can’t sell here any more.",
  cancelReasonBn: "এই বিক্রেতা এখানে আর বিক্রি করতে পারছেন না।",
  cancelledAt: new Time(now),
  updatedAt: new Time(now),
});

function close(batch: Batch, lot: AuctionListing, now: number): void {
  const { id, currentBidderId: bidderId, currentBidBdt: amountBdt, hasReserve, reserveMet } = lot;
  if (!maySell(batch, lot.sellerId)) batch.update(lotPath(id), withoutSeller(now));
  else if (bidderId && (reserveMet || !hasReserve))
    sellLot(batch, lot, { bidderId, amountBdt }, { now });
  else batch.update(lotPath(id), { ...endOf(lot, now), updatedAt: new Time(now) });
}

/** Ends the bidding on all lots whose time is over, also of those that the server has slept through. */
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
      // The others close in time all the same.
      console.error(`[auction] closing ${lot.id} failed:`, error);
    }
  }
}

/** Older lots may be open without an end, which would never come: their days begin now. */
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
