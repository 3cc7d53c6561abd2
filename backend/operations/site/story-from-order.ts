/*
 * Fills in the start of a story from an order that staff look up by its number. The order gives
 * the item, first name, city and photos, and its review gives the quote and rating. Nothing is
 * stored, so staff can still change all of it before saving.
 */
import { BD_DISTRICTS } from "../../../src/lib/districts";
import { firstNameOf } from "../../../src/lib/names";
import { asText } from "../../../src/lib/records";
import { type Order, toOrder } from "../../../src/order/order";
import { orderRef } from "../../../src/order/order-ref";
import { ORDER_REVIEW } from "../../../src/order/order-review";
import { DELIVERED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import type { StoryDraft } from "../../../src/site/operations";
import { normalizeStory } from "../../../src/site/stories/story";
import { reject } from "../../errors";
import type { Store } from "../../store";
import { ORDERS } from "../order/stored-orders";

/** Finds an order by its own number or by its checkout's. */
function findOrder(store: Store, typed: string): Order {
  // " #ab12cd34 " becomes "AB12CD34".
  const ref = typed
    .replace(/^\s*#?\s*/, "")
    .trim()
    .toUpperCase();
  const isRefOf = (id: unknown) => orderRef(asText(id)) === ref;
  // The short number is worked out from the id and isn't queried as a field, so all orders are
  // read and compared. Deposits are left out.
  const found = store
    .find({ collection: ORDERS })
    .filter(({ id, data }) => isRefOf(id) || isRefOf(data.checkoutGroupId))
    .map(({ id, data }) => toOrder(id, data))
    .filter(({ kind }) => kind !== "deposit");
  // A checkout's number can match several orders. An order's own number wins, then a delivered
  // order, then the first one found.
  return (
    found.find(({ id }) => isRefOf(id)) ??
    found.find((order) => isAt(DELIVERED_ORDER_STATUSES, order)) ??
    found[0] ??
    reject("not-found", `There is no order #${ref}.`)
  );
}

/** The district at the end of an address. */
const cityIn = (address: string): string => {
  // Parts are tried from the end: in "Road 5, Zindabazar, Sylhet, 3100" the postal code matches no
  // district, then "Sylhet" does. An address without a district gives an empty city.
  const parts = address.split(",").map((part) => part.trim());
  return (
    parts
      .reverse()
      .flatMap((part) => BD_DISTRICTS.find((name) => part.startsWith(name)) ?? [])[0] ?? ""
  );
};

/** Starts a story with the order's item, review and photos. */
export function draftFromOrder(store: Store, ref: string): StoryDraft {
  const order = findOrder(store, ref);
  const review = ORDER_REVIEW(store.get(`v4Reviews/${order.id}`));
  // Without a visible review the quote stays empty and the rating null.
  const isTold = review.createdAt > 0 && !review.hidden;
  const { itemTitle, photos, quote, rating, firstName, city, service } = normalizeStory({
    itemTitle: order.itemTitle,
    service: order.source === "zem_bid" ? "bid" : order.kind,
    firstName: firstNameOf(order.buyerName),
    city: cityIn(order.buyerAddress),
    quote: isTold ? review.comment : "",
    rating: isTold ? review.rating : null,
    photos: order.trackingPhotos.map(({ url }) => url),
  });
  return {
    orderId: order.id,
    orderRef: orderRef(order.id),
    status: order.status,
    itemTitle,
    service,
    firstName,
    city,
    quote,
    rating,
    photos,
  };
}
