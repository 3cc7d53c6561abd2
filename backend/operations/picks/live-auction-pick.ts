import { asText } from "../../../src/lib/records";
import { MINUTE_MS, SECOND_MS } from "../../../src/lib/time";
import { isAvailable, toDailyItem } from "../../../src/picks/daily-item";
import { isYahooAuctionUrl } from "../../../src/picks/item-marketplace";
import type { LiveAuctionView } from "../../../src/picks/live-auction";
import { reject } from "../../errors";
import type { Lot } from "../../japan/item";
import { findItem } from "../../japan/pages";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import type { OperationContext } from "../handlers";
import { priceChanges, storedPick } from "./check-japan-item";

/** Open pages request this every few seconds in the last minutes, so the answer is cached. */
const ANSWER_HOLDS_MS = 1.5 * SECOND_MS;
const READ_EVERY_MS = 30 * MINUTE_MS;
const HISTORY_LENGTH = 30;

const viewOf = (
  { open, priceJpy, bidCount, bids, endsAtMs, series }: Lot,
  now: number,
): LiveAuctionView => ({
  live: {
    open,
    priceJpy,
    bids: bidCount,
    endsAtMs,
    checkedAtMs: now,
    buyNowJpy: series.buyNowJpy ?? 0,
  },
  history: bids.map((bid, at) => ({ ...bid, bids: at + 1 })).slice(-HISTORY_LENGTH),
  ended: !open,
});

/** Updates a listed item from its auction. Returns null if its link isn't an auction. */
function readPickAuction(store: Store, pickId: string, now: number): LiveAuctionView | null {
  const pick = toDailyItem(pickId, storedPick(store, pickId));
  const lot = findItem(pick.link, now)?.lot;
  if (!lot) return null;
  const view = viewOf(lot, now);
  store.write((batch) =>
    batch.update(`dailyItems/${pickId}`, {
      auctionLive: view.live,
      auctionHistory: view.history,
      auctionEnded: view.ended,
      ...(lot.priceJpy !== pick.priceJPY && priceChanges(store, pick, lot.priceJpy)),
      ...(view.ended && isAvailable(pick) && { status: "sold", soldAt: new Time(lot.endsAtMs) }),
    }),
  );
  return view;
}

export function liveAuctionPick(
  { pickId }: { pickId: string },
  { store, now }: OperationContext,
): LiveAuctionView {
  const { auctionLive: live, auctionHistory, auctionEnded } = storedPick(store, pickId);
  const last = { live, history: auctionHistory, ended: auctionEnded } as LiveAuctionView;
  if (last.ended || now - (last.live?.checkedAtMs ?? 0) < ANSWER_HOLDS_MS) return last;
  return (
    readPickAuction(store, asText(pickId), now) ??
    reject("failed-precondition", {
      en: "This auction can’t be read.",
      bn: "এই নিলামটি পড়া যাচ্ছে না।",
    })
  );
}

/**
 * A new link means another page, so data from the old one is removed. If the new page is an
 * auction, it is followed from now on.
 */
export function updateLinkedAuction({ path, id, before, data }: StoredChange, store: Store): void {
  const link = asText(data.link);
  if (link === asText(before?.link)) return;
  if (before?.lastCheck || before?.auctionLive) {
    const unseen = { lastCheck: null, auctionLive: null, auctionHistory: [], auctionEnded: null };
    store.write((batch) => batch.update(path, unseen));
  }
  if (isYahooAuctionUrl(link)) readPickAuction(store, id, Date.now());
}

/** Updates listed auctions even when nobody has their page open. */
export function updatePickAuctions(store: Store, now = Date.now()): void {
  const running = store.find({
    collection: "dailyItems",
    where: [{ field: "auctionEnded", op: "==", value: false }],
  });
  for (const { id, data } of running) {
    const { live } = { live: data.auctionLive } as LiveAuctionView;
    const isDue = !live || now - live.checkedAtMs >= READ_EVERY_MS || now >= live.endsAtMs;
    if (isDue) readPickAuction(store, id, now);
  }
}
