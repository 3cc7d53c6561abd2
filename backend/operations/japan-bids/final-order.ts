/*
 * Builds the order and the accepted purchase request for a won lot and writes both under the same
 * id. The deposit goes in as a discount, capped at the bill's total. If nothing is left to pay,
 * the order is confirmed in the same batch; otherwise it waits for the customer's payment.
 */
import type { BidRequest } from "../../../src/japan-bids/bid-request";
import type { FinalBill } from "../../../src/japan-bids/final-bill";
import { auctionSourceLabel } from "../../../src/japan-bids/marketplace";
import { formatTakaRounded } from "../../../src/lib/money";
import { DAY_MS } from "../../../src/lib/time";
import { newOrderFields } from "../../../src/order/new-order";
import { toOrder } from "../../../src/order/order";
import { proxyOrderInput } from "../../../src/order/proxy-order";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { type Plain, Time } from "../../platform/values";
import type { Batch } from "../../store";
import { moveOrder, orderPath } from "../order/stored-orders";

type Win = { id: string; wonPriceJpy: number; bill: FinalBill; pricing: MasterPricingConfig };

/** The part of the deposit that pays for the bill. The rest is refunded. */
const usedOf = ({ creditedBdt, totalBdt }: FinalBill): number => Math.min(creditedBdt, totalBdt);

/**
 * The order for a won lot, with the deposit deducted, and the accepted request that staff need
 * for every purchase in Japan.
 */
export function finalOrder(
  bid: BidRequest,
  { id, wonPriceJpy, bill, pricing }: Win,
  now: number,
): { request: Plain; order: Plain } {
  const { buyerId, buyerName, buyerPhone, buyerAddress, title, url, imageUrl } = bid;
  const times = { createdAt: new Time(now), updatedAt: new Time(now) };
  // With 5,000 credited and a bill of 4,200, 4,200 is used and 800 stays refundable. With 3,000
  // credited, all of it is used.
  const usedBdt = usedOf(bill);
  const used = formatTakaRounded(usedBdt);
  const request = {
    id,
    buyerId,
    buyerName,
    buyerPhone,
    buyerAddress,
    productTitle: title,
    productUrl: url,
    imageUrl,
    marketplace: auctionSourceLabel(bid.source),
    quantity: 1,
    jpyPrice: wonPriceJpy,
    productCostBdt: bill.itemBdt,
    feeBdt: bill.feeBdt,
    shippingBdt: bill.deliveryBdt,
    subtotalBdt: bill.totalBdt,
    ...(usedBdt > 0 && {
      quoteNote: `Your deposit of ${used} is taken off this price.`,
      quoteNoteBn: `আপনার ${used} ডিপোজিট এই দাম থেকে বাদ দেওয়া হয়েছে।`,
    }),
    status: "accepted",
    orderId: id,
    ...times,
  };
  // The fields after the spread replace those derived from the request. discountBdt has to be the
  // used deposit, because the refund code reads it from this order to tell how much of the deposit
  // is taken.
  const order = {
    ...proxyOrderInput(id, request),
    source: "zem_bid",
    discountBdt: usedBdt,
    jpyPrice: wonPriceJpy,
    fxRate: bid.rate,
    paymentDueAt: new Time(now + pricing.bid.winPayDays * DAY_MS),
  };
  return { request, order: { ...newOrderFields(order, id, null, now), ...times } };
}

export function writeFinalOrder(batch: Batch, bid: BidRequest, win: Win, now: number): void {
  const { id, bill } = win;
  const { request, order } = finalOrder(bid, win, now);
  batch.set(`v4ProxyRequests/${id}`, request);
  batch.set(orderPath(id), order);
  if (bill.dueBdt > 0) return;

  // The deposit covers the whole price.
  const changes = { paymentConfirmedAt: new Time(now) };
  // The order must be set before this step, which moves it on from its first status. With
  // paymentConfirmedAt set, the bill counts as paid, so the deposit becomes refundable if the
  // order is later cancelled or refunded.
  moveOrder(batch, toOrder(id, order), "confirmed", { by: "system", now, changes });
}
