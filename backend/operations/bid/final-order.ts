/*
 * Turns a won bid into an accepted request and an order under the same id, and takes the deposit
 * off the price. Everything goes into the caller's batch. An order with something left to pay ends
 * there and waits for the customer; one that the deposit covers is confirmed at once, and the rest
 * of the deposit goes to the wallet.
 */
import type { BidRequest } from "../../../src/bid/bid-request";
import type { FinalBill } from "../../../src/bid/final-bill";
import { auctionSourceLabel } from "../../../src/bid/marketplace";
import { formatTakaRounded } from "../../../src/lib/money";
import { DAY_MS } from "../../../src/lib/time";
import { newOrderFields } from "../../../src/order/new-order";
import { toOrder } from "../../../src/order/order";
import { proxyOrderInput } from "../../../src/order/proxy-order";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { type Plain, Time } from "../../platform/values";
import type { Batch } from "../../store";
import { moveOrder, orderPath } from "../order/stored-orders";
import { depositToWallet } from "./deposit";

type Win = { id: string; wonPriceJpy: number; bill: FinalBill; pricing: MasterPricingConfig };

/**
 * Writes the order for a won lot, less the deposit, with the accepted request by which staff handle
 * everything that is bought in Japan.
 */
export function writeFinalOrder(batch: Batch, bid: BidRequest, win: Win, now: number): void {
  const { id, wonPriceJpy, bill, pricing } = win;
  const { buyerId, buyerName, buyerPhone, buyerAddress, title, url, imageUrl } = bid;
  const { itemBdt, feeBdt, totalBdt, creditedBdt, dueBdt } = bill;
  const times = { createdAt: new Time(now), updatedAt: new Time(now) };
  // Never more than the price. Of a deposit of 5,000 on a total of 3,200, 3,200 are used and 1,800
  // are left for the wallet.
  const usedBdt = Math.min(creditedBdt, totalBdt);
  const request: Plain = {
    ...{ id, buyerId, buyerName, buyerPhone, buyerAddress },
    ...{ productTitle: title, productUrl: url, imageUrl },
    marketplace: auctionSourceLabel(bid.source),
    ...{ quantity: 1, jpyPrice: wonPriceJpy },
    ...{ productCostBdt: itemBdt, feeBdt, shippingBdt: bill.deliveryBdt, subtotalBdt: totalBdt },
    quoteNote:
      usedBdt > 0 ? `Your deposit of ${formatTakaRounded(usedBdt)} is taken off this price.` : "",
    ...{ status: "accepted", orderId: id },
    ...times,
  };
  // The fields below the first spread replace those that the request has led to, so their order
  // matters.
  const order = {
    ...proxyOrderInput(id, request),
    ...{ source: "zem_bid", discountBdt: usedBdt, jpyPrice: wonPriceJpy, fxRate: bid.rate },
    paymentDueAt: new Time(now + pricing.bid.winPayDays * DAY_MS),
  };
  batch.set(`v4ProxyRequests/${id}`, request);
  batch.set(orderPath(id), { ...newOrderFields(order, id, null, now), ...times });
  if (dueBdt > 0) return;

  // The deposit pays for everything, and what is left of it belongs to the customer.
  const stored = toOrder(id, batch.get(orderPath(id)) ?? {});
  const changes = { paymentConfirmedAt: new Time(now) };
  moveOrder(batch, stored, "confirmed", { by: "system", now, changes });
  // Nothing is paid in when the deposit matches the total exactly.
  if (creditedBdt > usedBdt) depositToWallet(batch, bid, now, creditedBdt - usedBdt);
}
