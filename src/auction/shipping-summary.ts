/*
 * Joins a lot's delivery cost, its ways of delivery and its district into one line, once in
 * Bengali and once in English. The Bengali version takes named and place from the caller to render
 * couriers and districts; the English one uses the stored names.
 */
import type { Lang } from "../base/lang";
import { formatTaka } from "../lib/money";
import type { LotShipping } from "./lot-shipping";

/** Such as "চার্জ ৳100 থেকে · Pathao, RedX, নিজে নেওয়া · ঢাকা থেকে". */
export function lotShippingSummaryBn(
  { payer, couriers, pickup, fromDistrict }: LotShipping,
  { named, place }: Pick<Lang, "named" | "place">,
) {
  // Without couriers Math.min returns Infinity, but the next line then doesn't use this text.
  const lowest = formatTaka(Math.min(...couriers.map(({ feeBdt }) => feeBdt)));
  const paid = couriers.length > 0 ? `চার্জ ${lowest} থেকে` : "নিজে এসে নিতে হবে";
  const ways = [...couriers.map(({ name }) => named(name)), ...(pickup ? ["নিজে নেওয়া"] : [])];
  const cost = payer === "seller" ? "ফ্রি ডেলিভারি" : paid;
  return [cost, ways.join(", "), `${place(fromDistrict)} থেকে`].join(" · ");
}

/** Such as "Buyer pays from ৳100 · Pathao, RedX, Pickup · from Dhaka". */
export function lotShippingSummary({ payer, couriers, pickup, fromDistrict }: LotShipping) {
  const lowest = formatTaka(Math.min(...couriers.map(({ feeBdt }) => feeBdt)));
  const paid = couriers.length > 0 ? `Buyer pays from ${lowest}` : "Pickup only";
  const ways = [...couriers.map(({ name }) => name), ...(pickup ? ["Pickup"] : [])];
  // A paying seller overrides both texts, even the pickup one.
  const cost = payer === "seller" ? "Free shipping" : paid;
  return [cost, ways.join(", "), `from ${fromDistrict}`].join(" · ");
}
