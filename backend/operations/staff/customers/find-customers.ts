/*
 * Finds people by name, email or phone number in profiles, orders, quotation requests and inbox
 * threads, and merges the records of the same person. Each collection has a source, whose index
 * finds records and whose reader turns them into contacts. personKey then gives a contact the key
 * of its account or phone number, and the first contact with a key is kept. If that key has a
 * profile, the profile's details replace the contact's.
 */
import { INBOX_THREADS } from "../../../../src/chat/inbox/inbox-thread";
import { localDigits } from "../../../../src/lib/phone";
import { asText } from "../../../../src/lib/records";
import type { AdminSearchResult } from "../../../../src/staff/customer-record";
import type { KeyIndex } from "../../../platform/indexed-collection";
import type { Plain } from "../../../platform/values";
import type { Store } from "../../../store";
import { ORDERS } from "../../order/stored-orders";
import { PROFILES, personKey } from "./people";
import { readSearch, searchIndex } from "./read-search";

type Contact = {
  uid: string;
  name: string;
  phone: string;
  email: string;
  /** The stored value. Converting it is slow and rarely needed. */
  createdAt: unknown;
};

/**
 * These three fields have different names in the collections, so callers pick them. The email and
 * creation time have the same name everywhere and come from the record itself.
 */
const contactOf = (
  uid: unknown,
  name: unknown,
  phone: unknown,
  { email, createdAt }: Plain,
): Contact => ({
  uid: asText(uid),
  name: asText(name),
  phone: asText(phone),
  email: asText(email),
  createdAt,
});

type Source = { index: KeyIndex; read: (data: Plain) => Contact };

/**
 * The index is built with the same reader that later makes the contacts, so a record is found by
 * the very name, email and phone that it shows.
 */
const source = (collection: string, read: Source["read"]): Source => ({
  read,
  index: searchIndex(collection, (data) => {
    const { name, email, phone } = read(data);
    return { words: [name, email], phone };
  }),
});

/**
 * The uid stays empty because a profile's account id is its document id, not a field. findAccount
 * fills it in.
 */
const readProfile = (data: Plain): Contact => contactOf("", data.fullName, data.phone, data);

const ACCOUNTS = PROFILES.map((collection) => source(collection, readProfile));

/** Records of people who may have no account. */
const OTHERS = [
  source(ORDERS, (data) => contactOf(data.buyerId, data.buyerName, data.buyerPhone, data)),
  source("proxyQuoteLeads", (data) => contactOf(data.uid, data.name, data.phone, data)),
  source(INBOX_THREADS, (data) =>
    contactOf(data.uid, data.name, localDigits(asText(data.phoneKey)), data),
  ),
];

/** What an account's profiles say of its owner; null without an account. */
function findAccount({ get }: Store, uid: string): Contact | null {
  const profiles = PROFILES.flatMap((collection) => {
    const data = get(`${collection}/${uid}`);
    return data ? [readProfile(data)] : [];
  });
  // With one profile, both are the same. With two, the name and phone come from the first unless
  // empty there, while the email and creation time come from the last.
  const [first, last] = [profiles.at(0), profiles.at(-1)];
  return first && last
    ? { ...last, uid, name: first.name || last.name, phone: first.phone || last.phone }
    : null;
}

export type FoundCustomer = AdminSearchResult["customers"][number] & Pick<Contact, "createdAt">;

/** People with an account, and those who have only ordered, written or asked for a price. */
export function findCustomers(store: Store, typed: string): FoundCustomer[] {
  // Matches by name and by phone are kept apart, because a name in an order may be a friend's,
  // while a phone number is resolved to its likeliest owner.
  const [isNamed, hasPhone] = [readSearch(typed, ["words"]), readSearch(typed, ["phone"])];
  const contacts = [
    ...ACCOUNTS.flatMap(({ index }) =>
      [isNamed, hasPhone]
        .flatMap((search) => store.withKey(index, search))
        .flatMap(({ id }) => findAccount(store, id) ?? []),
    ),
    ...OTHERS.flatMap(({ index, read }) => [
      ...store
        .withKey(index, isNamed)
        .map(({ data }) => read(data))
        // A gift to a friend contains the friend's name, so an account is found only by its own.
        .filter(({ uid }) => !findAccount(store, uid)),
      ...store.withKey(index, hasPhone).map(({ data }) => read(data)),
    ]),
  ];
  const found = new Map<string, FoundCustomer>();
  for (const contact of contacts) {
    const key = personKey(store, contact);
    // A contact without an account or a valid phone number has no key and is left out.
    if (!key || found.has(key)) continue;
    const account = findAccount(store, key);
    found.set(key, { ...contact, ...account, key, hasAccount: account !== null });
  }
  return [...found.values()];
}
