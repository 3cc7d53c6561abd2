/*
 * Lets staff put an auction from Japan on the site for live bidding, refresh it or take it off
 * again. Listing reads the auction, stores a new live lot and links the existing requests for it,
 * after which leader and price are worked out. Hiding undoes the links, so those requests go on as
 * normal ones. The steps share the lot's key, which stays the same when a hidden lot is listed
 * again.
 */
import type { BidOperations } from "../../../src/japan-bids/operations";
import type { ZemBidLot } from "../../../src/japan-bids/zem-bid-lot";
import { asText } from "../../../src/lib/records";
import { HOUR_MS } from "../../../src/lib/time";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../../../src/pricing/categories";
import { detectCategory } from "../../../src/pricing/detect-category";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import type { Store } from "../../store";
import { storedPricing } from "../../stored-pricing";
import type { Handlers } from "../handlers";
import { requireManager } from "../staff-call";
import {
  bidsOnLot,
  liveLotFields,
  liveLotKey,
  liveLotPath,
  storedLiveLot,
  updateLeaderAndPrice,
} from "./live-lots";
import { type ReadLot, readLot } from "./read-lot";
import { bidPath } from "./stored-bids";
import { updateFromAuction } from "./update-auctions";

/** A live lot needs enough time to attract customers. */
const LEAST_LEFT_MS = 2 * HOUR_MS;

/** A new live lot without bids. */
export function newLiveLot(
  lot: ReadLot,
  category: string,
  { pricing, now }: { pricing: MasterPricingConfig; now: number },
): Plain {
  const { source, lotId, url, title, images, conditionText, winnerPaysShipping } = lot;
  // A category chosen by staff counts only if it's a known one. An empty or unknown text falls
  // back to detection from the title and the shop's category path.
  const kind =
    PRICING_CATEGORIES.find((known) => known === category) ??
    detectCategory(pricing, title, lot.categoryPath.join(" "));
  return {
    source,
    lotId,
    url,
    title,
    images,
    conditionText,
    winnerPaysShipping,
    category: kind,
    categoryLabel: pricingCategoryLabel(kind),
    ...liveLotFields(lot, now),
    status: "live",
    zemPriceJpy: lot.currentPriceJpy,
    minNextJpy: lot.minMaxBidJpy,
    bidders: 0,
    leaderMask: "",
    winnerMask: "",
    leaderBidId: null,
    winnerBidId: null,
    result: null,
    finalPriceJpy: null,
    createdAt: new Time(now),
  };
}

function list(store: Store, url: string, category: string, now: number): string {
  const lot = readLot(url, now);
  const key = liveLotKey(lot);
  const known = storedLiveLot(store, key);
  // A hidden lot may be listed again: the set below replaces its old record, so no leader or
  // result survives from before.
  if (known && known.status !== "hidden")
    reject("already-exists", "This lot is on Zem Bid already.");
  if (!lot.open) reject("failed-precondition", "This auction has ended.");
  // Exactly two hours left is still enough.
  if (lot.endsAtMs - now < LEAST_LEFT_MS) {
    reject(
      "failed-precondition",
      "This lot ends in less than 2 hours. Choose one with more time left.",
    );
  }
  // Lot, links and leader belong together. The new lot is written with 0 bidders, which would be
  // wrong for a moment if requests already exist.
  store.together(() => {
    store.write((batch) => {
      batch.set(
        liveLotPath(key),
        newLiveLot(lot, category, { pricing: storedPricing(store), now }),
      );
      // Existing requests for this lot join the live bidding.
      for (const { id } of bidsOnLot(store, lot)) batch.update(bidPath(id), { liveLotKey: key });
    });
    // Has to follow the write, since it works from the stored lot and the bids just linked to it.
    updateLeaderAndPrice(store, key);
  });
  return key;
}

const listedLot = (store: Store, key: string): ZemBidLot =>
  storedLiveLot(store, key) ?? reject("not-found", "This lot is not on Zem Bid.");

/** Removes the lot from the site. Its requests continue as normal ones. */
function hide(store: Store, key: string): void {
  const lot = listedLot(store, key);
  // Hiding twice is harmless, so a repeated click gets no error.
  if (lot.status === "hidden") return;
  // After closing, a winner may be waiting for staff to bid in Japan, so the lot can't be
  // withdrawn any more.
  if (lot.status !== "live") {
    reject("failed-precondition", "The bidding on this lot has closed, so it can’t be taken off.");
  }
  // One batch for lot and bids, so that no bid stays linked to a hidden lot.
  store.write((batch) => {
    batch.update(liveLotPath(key), { status: "hidden" });
    for (const { id } of bidsOnLot(store, lot)) {
      batch.update(bidPath(id), { liveLotKey: null, liveLeading: false });
    }
  });
}

/** Lets staff list, refresh or hide a live lot. */
export const adminZemBidLot: Handlers<BidOperations>["adminZemBidLot"] = (
  sent,
  { caller, store, now },
) => {
  // Checked before anything is read from the request, so it covers all three steps.
  requireManager(caller, "marketplace", "change the live lots");
  if (sent.action === "list") {
    return { key: list(store, asText(sent.url), asText(sent.category), now) };
  }
  const key = asText(sent.key);
  if (sent.action === "hide") hide(store, key);
  else if (sent.action === "refresh") {
    const lot = listedLot(store, key);
    // A lot that has ended or is hidden isn't read again. The call still answers with its key.
    if (lot.status === "live" || lot.status === "closed") updateFromAuction(store, lot, now);
  } else reject("invalid-argument", "There is no such step.");
  return { key };
};
