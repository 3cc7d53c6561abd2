import { digitsOf } from "../../../src/lib/phone";
import { asText } from "../../../src/lib/records";
import { type Order, toOrder } from "../../../src/order/order";
import { orderRef, REF_LENGTH } from "../../../src/order/order-ref";
import type { Plain } from "../../platform/values";
import type { Store, StoredChange, StoredRow } from "../../store";
import { ORDERS } from "./stored-orders";

/**
 * The collection of search keys for public tracking, so that a search only reads matching
 * records.
 */
const KEYS = "trackingKeys";

const TRACKED = [ORDERS, "v4ProxyRequests"];

const PHONE_DIGITS = 10;

export const refKey = (ref: string): string => `ref ${ref}`;

/** The same with and without the country code. */
export const phoneKey = (phone: string): string => `phone ${digitsOf(phone).slice(-PHONE_DIGITS)}`;

function keysOf(id: string, data: Plain): string[] {
  const phone = asText(data.buyerPhone);
  const group = asText(data.checkoutGroupId);
  // Offers used to have this number, which letters may still contain.
  const beginning = id.slice(0, REF_LENGTH).toUpperCase();
  return [
    refKey(orderRef(id)),
    ...(orderRef(id) === beginning ? [] : [refKey(beginning)]),
    ...(group ? [refKey(orderRef(group))] : []),
    ...(digitsOf(phone).length >= PHONE_DIGITS ? [phoneKey(phone)] : []),
  ];
}

const pathOf = (path: string): string => `${KEYS}/${path.replace("/", " ")}`;

/** Updates the search keys of an order or a request. */
export function updateTrackingKeys({ id, path, data }: Omit<StoredChange, "before">, store: Store) {
  const keys = keysOf(id, data);
  const known = store.get(pathOf(path))?.keys;
  if (JSON.stringify(known) === JSON.stringify(keys)) return;
  store.write((batch) => batch.set(pathOf(path), { path, keys }));
}

/** Creates the keys of records that are older than the keys. */
export function backfillTrackingKeys(store: Store): void {
  store.together(() => {
    for (const collection of TRACKED) {
      for (const row of store.find({ collection })) updateTrackingKeys(row, store);
    }
  });
}

export const findByKey = (store: Store, key: string): StoredRow[] =>
  store
    .find({ collection: KEYS, where: [{ field: "keys", op: "array-contains", value: key }] })
    .flatMap(({ data: { path } }) => {
      const data = store.get(asText(path));
      return data ? [{ id: asText(path).split("/")[1] ?? "", path: asText(path), data }] : [];
    });

/** All orders with a phone number, from any account. */
export const ordersByPhone = (store: Store, phone: string): Order[] =>
  findByKey(store, phoneKey(phone))
    .filter(({ path }) => path.startsWith(`${ORDERS}/`))
    .map(({ id, data }) => toOrder(id, data));
