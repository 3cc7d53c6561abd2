import { INBOX_THREADS } from "../../../../src/chat/inbox/inbox-thread";
import { localDigits } from "../../../../src/lib/phone";
import { asText } from "../../../../src/lib/records";
import type { AdminSearchResult } from "../../../../src/staff/customer-record";
import type { Plain } from "../../../platform/values";
import type { Store, StoredRow } from "../../../store";
import { PROFILES, personKey } from "./people";
import type { Search } from "./read-search";

type Contact = {
  uid: string;
  name: string;
  phone: string;
  email: string;
  /** The stored value. Converting it is slow and rarely needed. */
  createdAt: unknown;
};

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

export type FoundCustomer = AdminSearchResult["customers"][number] & Pick<Contact, "createdAt">;

/** People with an account, and those who have only ordered, written or asked for a price. */
export function findCustomers(
  store: Store,
  orders: readonly StoredRow[],
  { inWords, inPhone }: Search,
): FoundCustomer[] {
  const accounts = new Map<string, Contact>();
  const { find } = store;
  for (const { id, data } of PROFILES.flatMap((collection) => find({ collection }))) {
    const contact = contactOf(id, data.fullName, data.phone, data);
    const { name, phone } = accounts.get(id) ?? contact;
    accounts.set(id, { ...contact, name: name || contact.name, phone: phone || contact.phone });
  }
  const others = [
    ...orders.map(({ data }) => contactOf(data.buyerId, data.buyerName, data.buyerPhone, data)),
    ...find({ collection: "proxyQuoteLeads" }).map(({ data }) =>
      contactOf(data.uid, data.name, data.phone, data),
    ),
    ...find({ collection: INBOX_THREADS }).map(({ data }) =>
      contactOf(data.uid, data.name, localDigits(asText(data.phoneKey)), data),
    ),
  ];
  const found = new Map<string, FoundCustomer>();
  for (const contact of [...accounts.values(), ...others]) {
    const { uid, name, email, phone } = contact;
    // A gift to a friend contains the friend's name, so an account is found only by its own name.
    const isNamed = (!accounts.has(uid) || accounts.get(uid) === contact) && inWords(name, email);
    if (!isNamed && !inPhone(phone)) continue;
    const key = personKey(store, contact);
    if (!key || found.has(key)) continue;
    found.set(key, { ...contact, ...accounts.get(key), key, hasAccount: accounts.has(key) });
  }
  return [...found.values()];
}
