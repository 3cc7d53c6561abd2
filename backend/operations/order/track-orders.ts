import { digitsOf, isPhoneQuery, isSamePhone } from "../../../src/lib/phone";
import { asText } from "../../../src/lib/records";
import { MINUTE_MS } from "../../../src/lib/time";
import type { TrackedOrder, TrackingAnswer } from "../../../src/order/operations";
import { type Order, toOrder } from "../../../src/order/order";
import { customerRef } from "../../../src/order/order-ref";
import { createRateLimit } from "../../rate-limits";
import type { Store, StoredRow } from "../../store";
import { ORDERS } from "./stored-orders";
import { type Knowledge, trackedOrder, trackedRequest } from "./tracked-order";
import { findByKey, phoneKey, refKey } from "./tracking-keys";

const WINDOW_MS = 15 * MINUTE_MS;

/** High, because many customers of a phone network share one IP address. */
const searches = createRateLimit(40, WINDOW_MS);
const recent = createRateLimit(1, WINDOW_MS);

/** Prevents somebody with an order's number from guessing its phone number. */
const wrongPhones = createRateLimit(8, WINDOW_MS);

/** Searching for the same order again doesn't count towards the limit. */
function maySearch(address: string, search: string, now: number): boolean {
  const key = `${address} ${search}`;
  if (recent.isReached(key, now)) return true;
  if (searches.isReached(address, now)) return false;
  searches.count(address, now);
  recent.count(key, now);
  return true;
}

type Found = {
  buyerId: string;
  phone: string;
  placedAt: number;
  show: (knows: Knowledge) => TrackedOrder;
};

function parcelOf(order: Order, found: readonly Order[]): Pick<TrackedOrder, "parcel"> {
  const together = found
    .filter(({ checkoutGroupId: id }) => id && id === order.checkoutGroupId)
    .map(({ id }) => id)
    .sort();
  return together.length > 1
    ? { parcel: { number: together.indexOf(order.id) + 1, of: together.length } }
    : {};
}

const foundOrder = (order: Order, found: readonly Order[], ref = customerRef(order)): Found => ({
  buyerId: order.buyerId,
  phone: order.buyerPhone,
  placedAt: order.createdAt,
  show: (knows) => ({ ...trackedOrder(order, ref, knows), ...parcelOf(order, found) }),
});

function foundRequest({ id, data }: StoredRow): Found {
  return {
    buyerId: asText(data.buyerId),
    phone: asText(data.buyerPhone),
    placedAt: trackedRequest(id, data, "phone").placedAt,
    show: (knows) => trackedRequest(id, data, knows),
  };
}

/** Finds orders, and requests that haven't become one. */
function find(store: Store, key: string, ref?: string): Found[] {
  const rows = findByKey(store, key);
  const isOrder = ({ path }: StoredRow) => path.startsWith(`${ORDERS}/`);
  const orders = rows
    .filter(isOrder)
    .map(({ id, data }) => toOrder(id, data))
    // A deposit has no parcel; it is shown on the page of its bid.
    .filter(({ kind }) => kind !== "deposit");
  const isOpen = ({ data: { status } }: StoredRow) => status && status !== "accepted";
  const requests = rows.filter((row) => !isOrder(row) && isOpen(row));
  return [
    ...orders.map((order) => foundOrder(order, orders, ref)),
    ...requests.map(foundRequest),
  ].sort((a, b) => b.placedAt - a.placedAt);
}

/** "01711000001", also when it was typed with the country code. */
const statedPhone = (typed: string): string =>
  digitsOf(typed).replace(/^(?:00)?880(?=1\d{9}$)/, "0");

function findByPhone(store: Store, phone: string): TrackingAnswer {
  const found = find(store, phoneKey(phone));
  return {
    ok: true,
    mode: "phone",
    phone: statedPhone(phone),
    orders: found.map(({ show }) => show("phone")),
  };
}

function findByRef(store: Store, ref: string, phone: string, now: number): TrackingAnswer {
  if (phone && wrongPhones.isReached(ref, now)) return { ok: false, error: "rate_limited" };
  const found = find(store, refKey(ref), ref);
  const opened = found.filter((order) => isSamePhone(phone, order.phone));
  if (phone && found.length > 0 && opened.length === 0) wrongPhones.count(ref, now);
  // Different customers' orders can share a number, for instance when a lot was offered to the
  // next bidder.
  const isOnePersons = new Set(found.map(({ buyerId }) => buyerId)).size === 1;
  return {
    ok: true,
    mode: "ref",
    phone: "",
    orders: (isOnePersons ? found : opened).map((order) =>
      order.show(opened.includes(order) ? "both" : "ref"),
    ),
  };
}

/** Finds orders by phone number or order number, for visitors without an account. */
export function trackOrders(
  search: { q: string; phone?: string },
  { store, address, now }: { store: Store; address: string; now: number },
): TrackingAnswer {
  const query = asText(search.q).trim();
  const phone = isPhoneQuery(asText(search.phone)) ? asText(search.phone) : "";
  const isPhone = isPhoneQuery(query);
  const ref = query.replace(/^#\s*/, "").toUpperCase();
  if (!isPhone && !/^[A-Z\d]{8}$/.test(ref)) return { ok: false, error: "invalid" };
  if (!maySearch(address, `${isPhone ? statedPhone(query) : ref} ${statedPhone(phone)}`, now)) {
    return { ok: false, error: "rate_limited" };
  }
  return isPhone ? findByPhone(store, query) : findByRef(store, ref, phone, now);
}
