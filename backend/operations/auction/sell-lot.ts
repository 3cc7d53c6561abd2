/*
 * Records the sale of a lot: marks it as sold and creates the winner's order in the same batch.
 * The caller must already have settled who wins and at what amount, and orderLot can also be used
 * without sellLot.
 */
import type { AuctionListing } from "../../../src/auction/auction-listing";
import { auctionOrderInput, japanSaleFields } from "../../../src/auction/auction-order";
import { auctionPaymentDueFrom } from "../../../src/auction/payment-deadline";
import { toMillisOrNull } from "../../../src/lib/time";
import { newOrderFields } from "../../../src/order/new-order";
import { Time } from "../../platform/values";
import type { Batch } from "../../store";
import { storedPricing } from "../../stored-pricing";
import { orderPath } from "../order/stored-orders";
import { lotPath } from "./stored-lots";

type Sale = { bidderId: string; amountBdt: number };

/** Creates the winner's order under the lot's id. */
export function orderLot(batch: Batch, lot: AuctionListing, sale: Sale, now: number): void {
  const approvedAt = toMillisOrNull(batch.get(`v4Users/${lot.sellerId}`)?.sellerApprovedAt);
  const order = newOrderFields(auctionOrderInput(lot, sale), lot.id, approvedAt, now);
  // The order has the lot's id, so writing it a second time would replace the same order and not
  // add another.
  batch.set(orderPath(lot.id), {
    ...order,
    ...japanSaleFields(lot, order, storedPricing(batch)),
    paymentDueAt: new Time(auctionPaymentDueFrom(now)),
    createdAt: new Time(now),
    updatedAt: new Time(now),
  });
}

/** Ends the bidding with a winner. */
export function sellLot(
  batch: Batch,
  lot: AuctionListing,
  sale: Sale,
  { now, endedReason = null }: { now: number; endedReason?: string | null },
): void {
  batch.update(lotPath(lot.id), {
    status: "sold",
    currentBidderId: sale.bidderId,
    currentBidBdt: sale.amountBdt,
    finalPriceBdt: sale.amountBdt,
    endedReason,
    soldAt: new Time(now),
    updatedAt: new Time(now),
  });
  // The lot passed on still shows the state before the sale, so buyer and amount come from sale.
  orderLot(batch, lot, sale, now);
}
