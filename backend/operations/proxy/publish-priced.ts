/*
 * Runs on a stored change of a request and lists its item for all customers once staff have quoted
 * it with a delivery price. The item's page is read again, because it may have sold out since the
 * request, and publishItem decides whether the listing can match the quote. The new listing and
 * the request's link to it are saved in one write.
 */
import { roundHalfUp } from "../../../src/lib/money";
import { toProxyRequest } from "../../../src/proxy/request";
import { findItem } from "../../japan/pages";
import type { Store, StoredChange } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import { publishItem, UNPRICED_LISTING } from "./publish-item";

/** Lists a new item for all customers once staff have set the price of its delivery. */
export function publishPricedItem({ id, data }: StoredChange, store: Store): void {
  const request = toProxyRequest({ id, data: () => data });
  const { status, listing, productUrl, quantity, shippingBdt, subtotalBdt } = request;
  // The marker also prevents repeats: success replaces it with a listing whose reason is empty. If
  // publishItem returns null, the marker stays and a later change tries again.
  const waits = status === "quoted" && listing?.reason === UNPRICED_LISTING.reason;
  if (!waits || !shippingBdt || !subtotalBdt) return;
  const now = Date.now();
  const item = productUrl ? findItem(productUrl, now) : null;
  if (!item || item.isGone || item.lot || item.good.ban) return;
  // Staff price the delivery of all pieces, but a listing needs that of one: 5,000 for 2 pieces
  // becomes 2,500.
  const asked = {
    item,
    category: request.pricingCategory,
    quantity,
    quotedBdt: subtotalBdt,
    teamDeliveryBdt: roundHalfUp(shippingBdt / quantity),
  };
  const rate = storedFxRate(store).effectiveRate;
  store.write((batch) => {
    const pricing = storedPricing(store);
    const published = publishItem(batch, store, asked, { pricing, rate, now });
    if (published) batch.update(`v4ProxyRequests/${id}`, { listing: published.listing });
  });
}
