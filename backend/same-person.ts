import { latinDigits } from "../src/lib/numbers";
import { digitsOf } from "../src/lib/phone";
import { asRecord, asText } from "../src/lib/records";
import { comparable } from "../src/lib/words";
import type { Store } from "./store";

type Read = Pick<Store, "get" | "find">;

/** The Bangladeshi mobile numbers in a typed text, or any other long number. */
function phonesIn(typed: unknown): string[] {
  const digits = digitsOf(asText(typed));
  const mobiles = digits.match(/01[3-9]\d{8}/g) ?? [];
  const phones = mobiles.length > 0 ? mobiles : [digits];
  return phones.filter((phone) => phone.length >= 10).map((phone) => `phone ${phone.slice(-10)}`);
}

/**
 * The address in a comparable form. Without a house and a road number, many people have the same
 * one.
 */
function addressesIn(...parts: unknown[]): string[] {
  const line = latinDigits(comparable(parts.map(asText).join(" ")));
  const words = line.match(/[\p{L}\p{M}]+|\d+/gu) ?? [];
  // Not everybody types the postal code.
  if (/^\d{4}$/.test(words.at(-1) ?? "")) words.pop();
  const numbers = words.filter((word) => /\d/.test(word));
  return numbers.length >= 2 ? [`address ${words.join(" ")}`] : [];
}

/** Contact details that an account gives as its own. */
function declaredBy({ get }: Read, uid: string): string[] {
  const profile = get(`v4Users/${uid}`);
  const papers = get(`v4SellerKyc/${uid}`);
  const affiliate = get(`affiliates/${uid}`);
  const payout = asRecord(get(`v4Wallets/${uid}`)?.payoutAccount);
  const phones = [
    ...[profile?.phone, profile?.whatsapp, get(`users/${uid}`)?.phone],
    ...[papers?.phone, papers?.whatsapp],
    ...[affiliate?.phone, affiliate?.bkash],
    payout.method === "bank" ? "" : payout.number,
  ];
  const nid = asText(papers?.nidNumber);
  return [
    ...phones.flatMap(phonesIn),
    ...(nid ? [`identity ${nid}`] : []),
    ...addressesIn(profile?.address),
    ...addressesIn(papers?.businessAddress, papers?.businessArea, papers?.businessDistrict),
    ...addressesIn(papers?.stockAddress, papers?.stockArea, papers?.stockDistrict),
  ];
}

/** The contact details of all deliveries that an account has ordered or prepared. */
function contactsInDeliveries({ find }: Read, uid: string): string[] {
  const ofAccount = (collection: string, field: string) =>
    find({ collection, where: [{ field, op: "==", value: uid }] });
  return [
    ...ofAccount("v4Addresses", "userId").flatMap(({ data: { phone, street, area, district } }) => [
      ...phonesIn(phone),
      ...addressesIn(street, area, district),
    ]),
    ...ofAccount("v4Orders", "buyerId").flatMap(({ data }) => [
      ...phonesIn(data.buyerPhone),
      ...phonesIn(asRecord(data.paymentReport).sender),
      ...addressesIn(data.buyerAddress),
    ]),
  ];
}

/**
 * What identifies the person behind an account. Numbers of deliveries count only if there is no
 * other one: a shop may order for customers who have accounts of their own.
 */
function ownContacts(store: Read, uid: string): ReadonlySet<string> {
  const declared = declaredBy(store, uid);
  const isPhone = (contact: string) => contact.startsWith("phone ");
  const others = declared.some(isPhone) ? [] : contactsInDeliveries(store, uid).filter(isPhone);
  return new Set([...declared, ...others]);
}

/**
 * Returns a test for whoever earns by this customer, such as the seller, an affiliate or a friend
 * with an invitation: is it the same person with another account? The customer's phone numbers
 * and addresses all count, wherever they stand: profile, deliveries, payments or identity papers.
 */
export function otherAccountsOf(store: Read, customer: string): (earner: string) => boolean {
  let used: readonly string[] | undefined;
  const known = new Map<string, boolean>();
  const isSame = (earner: string) => {
    used ??= [...declaredBy(store, customer), ...contactsInDeliveries(store, customer)];
    const own = ownContacts(store, earner);
    return used.some((contact) => own.has(contact));
  };
  return (earner) => {
    if (!earner || !customer || earner === customer) return earner === customer;
    const same = known.get(earner) ?? isSame(earner);
    known.set(earner, same);
    return same;
  };
}

export const isSamePerson = (store: Read, earner: string, customer: string): boolean =>
  otherAccountsOf(store, customer)(earner);
