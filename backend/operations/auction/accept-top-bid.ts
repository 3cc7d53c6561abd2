/*
 * Ends an auction lot at its leading bid when the seller asks for it, or creates the order of a
 * lot that is sold but has none. The checks run from finding the lot to ownership, state, the
 * right to sell and the presence of a bidder, and the write comes last.
 */
import { reject } from "../../errors";
import type { OperationContext } from "../handlers";
import { storedOrder } from "../order/stored-orders";
import { maySell } from "../shop/sellers";
import { orderLot, sellLot } from "./sell-lot";
import { storedLot } from "./stored-lots";

/** Lets the seller end the bidding early. If the lot is already sold, creates a missing order. */
export function acceptTopBid(
  { listingId }: { listingId: string },
  { caller, store, now }: OperationContext,
): { orderId: string } {
  const lot = storedLot(store, listingId);
  if (!lot)
    return reject("not-found", {
      en: "This lot could not be found.",
      bn: "এই লটটি পাওয়া যায়নি।",
    });
  if (!caller.uid || lot.sellerId !== caller.uid) {
    reject("permission-denied", {
      en: "Only the seller can close this lot.",
      bn: "শুধু বিক্রেতা এই লট বন্ধ করতে পারেন।",
    });
  }
  const { id, status, currentBidderId: bidderId, currentBidBdt, finalPriceBdt } = lot;
  // The order has the lot's id, so a repeated request finds it and returns the same answer without
  // selling twice.
  if (status === "sold" && storedOrder(store, id)) return { orderId: id };
  // A sold lot without an order passes. An open lot must still have time left: at closesAt itself
  // it is already too late.
  if (status !== "sold" && (status !== "open" || lot.closesAt <= now)) {
    reject("failed-precondition", {
      en: "This lot is not open.",
      bn: "এই লটে এখন বিড চলছে না।",
    });
  }
  if (!maySell(store, lot.sellerId)) {
    reject("failed-precondition", {
      en: "You can't sell here any more. Please write to us.",
      bn: "আপনি এখন আর বিক্রি করতে পারছেন না। আমাদের লিখুন।",
    });
  }
  if (!bidderId)
    return reject("failed-precondition", {
      en: "No bids have been placed yet.",
      bn: "এখনো কেউ বিড করেননি।",
    });
  store.write((batch) => {
    // A sold lot only gets its order. Its final price counts, and the current bid stands in if
    // that price is 0 or missing.
    if (status === "open") sellLot(batch, lot, { bidderId, amountBdt: currentBidBdt }, { now });
    else orderLot(batch, lot, { bidderId, amountBdt: finalPriceBdt || currentBidBdt }, now);
  });
  return { orderId: id };
}
