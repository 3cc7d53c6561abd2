import { inboxPhoneKey } from "../../../../src/chat/inbox/inbox-thread";
import { asText } from "../../../../src/lib/records";
import { accountOf } from "../../../../src/order/buyer";
import { PAID_ORDER_STATUSES } from "../../../../src/order/status";
import { reject } from "../../../errors";
import type { KeyIndex } from "../../../platform/indexed-collection";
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

/** The collections of profiles, by account. */
export const PROFILES = ["v4Users", "users"];

const PROFILES_BY_PHONE: readonly KeyIndex[] = PROFILES.map((collection) => ({
  collection,
  keysOf: ({ phone, whatsapp }) => [customerPhoneKey(phone), customerPhoneKey(whatsapp)],
}));

const ORDERS_BY_PHONE: KeyIndex = {
  collection: ORDERS,
  keysOf: ({ buyerPhone }) => [customerPhoneKey(buyerPhone)],
};

type People = Pick<Store, "get" | "find" | "withKey">;

/** The accounts that have used a phone number, most likely owner first. */
function accountsWith({ withKey }: People, phone: string): string[] {
  const evidence = new Map<string, number>();
  const add = (uid: string, strength: number) => {
    if (uid) evidence.set(uid, Math.max(strength, evidence.get(uid) ?? 0));
  };
  if (!phone) return [];
  for (const { id } of PROFILES_BY_PHONE.flatMap((index) => withKey(index, phone))) {
    add(id, EVIDENCE.named);
  }
  for (const { data } of withKey(ORDERS_BY_PHONE, phone)) {
    add(accountId(data.buyerId), PAID.includes(data.status) ? EVIDENCE.paid : EVIDENCE.ordered);
  }
  return [...evidence].sort(([, one], [, other]) => other - one).map(([uid]) => uid);
}

/** The key of the person whom a record names; empty if it names nobody. */
export function personKey(people: People, { uid, phone }: Named): string {
  const account = accountId(uid);
  if (account) return account;
  const key = customerPhoneKey(phone);
  return accountsWith(people, key)[0] || (key && `${PHONE}${key}`);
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

const ordersOfAccount = ({ find }: People, uid: string): StoredRow[] =>
  uid ? find({ collection: ORDERS, where: [{ field: "buyerId", op: "==", value: uid }] }) : [];

/** The phone number of a key. For customers from a chat, the one in their orders. */
const phoneOfKey = (people: People, key: string): unknown =>
  key.startsWith(PHONE)
    ? key.slice(PHONE.length)
    : ordersOfAccount(people, key)[0]?.data.buyerPhone;

/** The phone numbers in an account's profile and orders, also those of friends. */
function phonesUsedBy(people: People, uid: string): string[] {
  const profiles = PROFILES.map((collection) => people.get(`${collection}/${uid}`));
  const phones = [
    ...profiles.flatMap((profile) => [profile?.phone, profile?.whatsapp]),
    ...ordersOfAccount(people, uid).map(({ data }) => data.buyerPhone),
  ];
  return [...new Set(phones.map(customerPhoneKey).filter(Boolean))];
}

/** Finds a person by any of their keys. */
export function findPerson(people: People, anyKey: string): Person {
  const uid = anyKey.startsWith(PHONE) ? "" : accountId(anyKey);
  const key = personKey(people, { uid, phone: phoneOfKey(people, anyKey) });
  if (!key) reject("not-found", "There is no customer with this number.");
  const isPhone = key.startsWith(PHONE);
  const used = isPhone
    ? [{ phone: key.slice(PHONE.length), uids: [] }]
    : phonesUsedBy(people, key)
        .map((phone) => ({ phone, uids: accountsWith(people, phone) }))
        .filter(({ uids }) => uids[0] === key);
  return {
    key,
    phones: used.map(({ phone }) => phone),
    uid: isPhone ? "" : key,
    otherUids: [...new Set(used.flatMap(({ uids }) => uids.slice(1)))],
    has: (named) => personKey(people, named) === key,
  };
}

/** A person's orders: those of their account, and those in a chat with their phone number. */
export function ordersOfPerson(people: People, { uid, phones }: Person): StoredRow[] {
  const inChat = phones
    .flatMap((phone) => people.withKey(ORDERS_BY_PHONE, phone))
    .filter(({ data }) => !accountId(data.buyerId));
  return [...ordersOfAccount(people, uid), ...inChat];
}
