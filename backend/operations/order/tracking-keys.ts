import { digitsOf } from "../../../src/lib/phone";
import { asText } from "../../../src/lib/records";
import { type Order, toOrder } from "../../../src/order/order";
import { orderRef, REF_LENGTH } from "../../../src/order/order-ref";
import type { Plain } from "../../platform/values";
import type { Store, StoredChange, StoredRow } from "../../store";
import { ORDERS } from "./stored-orders";

/** By what anybody may find an order or a request, so that a search reads those it finds and no others. */
const KEYS = "trackingKeys";

const TRACKED = [ORDERS, "v4ProxyRequests"];

const PHONE_DIGITS = 10;

export const refKey = (ref: string): string => `ref ${ref}`;

/** The same with and without the country code. */
export const phoneKey = (phone: string): string => `phone ${digitsOf(phone).slice(-PHONE_DIGITS)}`;

function keysOf(id: string, data: Plain): string[] {
  const phone = asText(data.buyerPhone);
  const group = asText(data.checkoutGroupId);
  // Offers were once called by it, in letters too.
  const beginning = id.slice(0, REF_LENGTH).toUpperCase();
  return [
    refKey(orderRef(id)),
    ...(orderRef(id) === beginning ? [] : [refKey(beginning)]),
    ...(group ? [refKey(orderRef(group))] : []),
    ...(digitsOf(phone).length >= PHONE_DIGITS ? [phoneKey(phone)] : []),
  ];
}

const pathOf = (path: string): string => `${KEYS}/${path.replace("/", " ")}`;

/** Keeps the keys of an order or a request as it is now. */
export function keepTrackingKeys({ id, path, data }: Omit<StoredChange, "before">, store: Store) {
  const keys = keysOf(id, data);
  const known = store.get(pathOf(path))?.keys;
  if (JSON.stringify(known) === JSON.stringify(keys)) return;
  store.write((batch) => batch.set(pathOf(path), { path, keys }));
}

/** For all that was stored before there were keys. */
export function backfillTrackingKeys(store: Store): void {
  store.together(() => {
    for (const collection of TRACKED) {
      for (const row of store.find({ collection })) keepTrackingKeys(row, store);
    }
  });
}

/** The orders and requests with a key, as they are stored. */
export const findByKey = (store: Store, key: string): StoredRow[] =>
  store
    .find({ collection: KEYS, where: [{ field: "keys", op: "array-contains", value: key }] })
    .flatMap(({ data: { path } }) => {
      const data = store.get(asText(path));
      return data ? [{ id: asText(path).split("/")[1] ?? "", path: asText(path), data }] : [];
    });

/** All that was ordered for a phone number, by whichever account. */
export const ordersByPhone = (store: Store, phone: string): Order[] =>
  findByKey(store, phoneKey(phone))
    .filter(({ path }) => path.startsWith(`${ORDERS}/`))
    .map(({ id, data }) => toOrder(id, data));
