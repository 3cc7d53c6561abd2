/*
 * Narrows the customer list to a tab and a typed text, and counts the customers for each tab. Both
 * rely on the segment that each summary already carries.
 */
import { digitsOf, localDigits } from "../../lib/phone";
import { comparable } from "../../lib/words";
import type { CustomerSummary } from "./customer-summary";

/**
 * "winback" is not a `CustomerSegment`: `customersToShow` finds nobody for it, and its count is
 * passed in by the caller.
 */
export const CUSTOMER_TABS = ["all", "vip", "repeat", "new", "risky", "winback"] as const;

export type CustomerTab = (typeof CUSTOMER_TABS)[number];

/** Fewer digits would match almost every number. */
const LEAST_DIGITS = 4;

/** Matches names and parts of phone numbers. */
export function customerSearch(
  typed: string,
): (person: { name: string; phone: string }) => boolean {
  // Blank input becomes an empty text, which is part of every name, so everyone matches.
  const wanted = comparable(typed.trim());
  // Only the typed number is cut to its local form. The stored one may keep its country code:
  // 8801911000122 still contains 01911.
  const digits = localDigits(wanted);
  return ({ name, phone }) =>
    comparable(name).includes(wanted) ||
    (digits.length >= LEAST_DIGITS && digitsOf(phone).includes(digits));
}

/** The customers of a tab whose name or number was typed. */
export const customersToShow = (
  customers: readonly CustomerSummary[],
  { tab, q }: { tab: CustomerTab; q: string },
): CustomerSummary[] => {
  const matches = customerSearch(q);
  return customers.filter(
    (customer) => (tab === "all" || customer.segment === tab) && matches(customer),
  );
};

/**
 * `paying` and `back` ignore segments: someone with 2 paid and 2 cancelled orders is "risky", yet
 * counts in both.
 */
export const countCustomers = (customers: readonly CustomerSummary[], toWinBack: number) => {
  const count = (is: (customer: CustomerSummary) => boolean) => customers.filter(is).length;
  return {
    all: customers.length,
    vip: count(({ segment }) => segment === "vip"),
    repeat: count(({ segment }) => segment === "repeat"),
    new: count(({ segment }) => segment === "new"),
    risky: count(({ segment }) => segment === "risky"),
    winback: toWinBack,
    paying: count(({ paidOrders }) => paidOrders > 0),
    /** Those who have paid for two orders. */
    back: count(({ paidOrders }) => paidOrders >= 2),
  } satisfies Record<CustomerTab, number> & Record<string, number>;
};

export type CustomerCounts = ReturnType<typeof countCustomers>;
