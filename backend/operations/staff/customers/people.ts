import { inboxPhoneKey } from "../../../../src/chat/inbox/inbox-thread";
import { asText } from "../../../../src/lib/records";
import { accountOf } from "../../../../src/order/buyer";
import { PAID_ORDER_STATUSES } from "../../../../src/order/status";
import { reject } from "../../../errors";
import type { Store, StoredRow } from "../../../store";
import { ORDERS } from "../../order/stored-orders";

/** A record that names a person by account, phone number or both. */
type Named = { uid: unknown; phone: unknown };

/** Prefix for the keys of people without an account. */
const PHONE = "phone:";

/** Caches the results, because the same numbers appear in many orders. */
const knownPhones = new Map<string, string>();
const MOST_KNOWN = 100_000;

/** A normalised phone number for comparing; empty if it is invalid. */
export function customerPhoneKey(phone: unknown): string {
  const text = asText(phone);
  const known = knownPhones.get(text);
  if (known !== undefined) return known;
  const key = inboxPhoneKey(text) ?? "";
  if (knownPhones.size >= MOST_KNOWN) knownPhones.clear();
  knownPhones.set(text, key);
  return key;
}

/** The account id; empty for customers from a chat, who have no account. */
const accountId = (id: unknown): string => accountOf({ buyerId: asText(id) });

/** How strongly a record suggests that a phone number belongs to an account. */
const EVIDENCE = { ordered: 1, named: 2, paid: 3 };

const PAID: readonly unknown[] = PAID_ORDER_STATUSES;

/** The accounts that have used each phone number, most likely owner first. */
type PhoneBook = ReadonlyMap<string, readonly string[]>;

function readPhoneBook(profiles: readonly StoredRow[], orders: readonly StoredRow[]): PhoneBook {
  const book = new Map<string, Map<string, number>>();
  const add = (phone: unknown, uid: string, evidence: number) => {
    const key = uid && customerPhoneKey(phone);
    if (!key) return;
    const users = book.get(key) ?? new Map<string, number>();
    book.set(key, users.set(uid, Math.max(evidence, users.get(uid) ?? 0)));
  };
  for (const { id, data } of profiles) {
    add(data.phone, id, EVIDENCE.named);
    add(data.whatsapp, id, EVIDENCE.named);
  }
  for (const { data } of orders) {
    const evidence = PAID.includes(data.status) ? EVIDENCE.paid : EVIDENCE.ordered;
    add(data.buyerPhone, accountId(data.buyerId), evidence);
  }
  return new Map(
    [...book].map(([phone, users]) => [
      phone,
      [...users].sort(([, one], [, other]) => other - one).map(([uid]) => uid),
    ]),
  );
}

/** All people in the records, whether they have ordered or written. */
export type CustomerIndex = {
  orders: readonly StoredRow[];
  profiles: readonly StoredRow[];
  phoneBook: PhoneBook;
  /** The person's key; empty if the record names nobody. */
  keyOf: (named: Named) => string;
};

export function readPeople({ find }: Pick<Store, "find">): CustomerIndex {
  const orders = find({ collection: ORDERS });
  const profiles = ["v4Users", "users"].flatMap((collection) => find({ collection }));
  const phoneBook = readPhoneBook(profiles, orders);
  return {
    orders,
    profiles,
    phoneBook,
    keyOf({ uid, phone }) {
      const key = customerPhoneKey(phone);
      return accountId(uid) || phoneBook.get(key)?.[0] || (key && `${PHONE}${key}`);
    },
  };
}

export type Person = {
  /** The person's key in the index. */
  key: string;
  /** Empty for people without an account. */
  uid: string;
  phones: readonly string[];
  /** Other accounts that use one of these phone numbers. */
  otherUids: readonly string[];
  /** Whether a record belongs to this person. */
  has: (named: Named) => boolean;
};

/** The phone number of a key. For customers from a chat, the one in their orders. */
function phoneOfKey(key: string, orders: readonly StoredRow[]): unknown {
  if (key.startsWith(PHONE)) return key.slice(PHONE.length);
  return orders.find(({ data }) => data.buyerId === key)?.data.buyerPhone;
}

/** Finds a person by any of their keys. */
export function findPerson({ orders, phoneBook, keyOf }: CustomerIndex, anyKey: string): Person {
  const uid = anyKey.startsWith(PHONE) ? "" : accountId(anyKey);
  const key = keyOf({ uid, phone: phoneOfKey(anyKey, orders) });
  if (!key) reject("not-found", "There is no customer with this number.");
  const isPhone = key.startsWith(PHONE);
  const owned = [...phoneBook].filter(([, uids]) => uids[0] === key);
  const phones = isPhone ? [key.slice(PHONE.length)] : owned.map(([phone]) => phone);
  return {
    key,
    phones,
    uid: isPhone ? "" : key,
    otherUids: [...new Set(owned.flatMap(([, uids]) => uids.slice(1)))],
    has: (named) => keyOf(named) === key,
  };
}
