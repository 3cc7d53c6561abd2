import { digitsOf, localDigits } from "../../lib/phone";
import { comparable } from "../../lib/words";
import type { CustomerSegment, CustomerSummary } from "./customer-summary";

export const CUSTOMER_TABS = ["all", "vip", "repeat", "new", "risky", "winback"] as const;

export type CustomerTab = (typeof CUSTOMER_TABS)[number];

/** Fewer digits would match almost every number. */
const LEAST_DIGITS = 4;

/** Matches names and parts of phone numbers. */
export function customerSearch(
  typed: string,
): (person: { name: string; phone: string }) => boolean {
  const wanted = comparable(typed.trim());
  const digits = localDigits(wanted);
  return ({ name, phone }) =>
    comparable(name).includes(wanted) ||
    (digits.length >= LEAST_DIGITS && digitsOf(phone).includes(digits));
}

export const countSegment = (
  customers: readonly CustomerSummary[],
  segment: CustomerSegment,
): number => customers.filter((customer) => customer.segment === segment).length;
