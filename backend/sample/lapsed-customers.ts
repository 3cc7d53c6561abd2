/*
 * Keeps one table of customers with a single old purchase and reads it twice: for the checkouts of
 * those purchases, and for the marks of the team's invitations. Both take the user id from the
 * table key, which ties a mark to the right customer.
 */
import { DAY_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import type { Checkout } from "./order-progress";
import { PEOPLE } from "./people";

type Lapsed = {
  name: string;
  phone: string;
  place: [street: string, area: string, district: string];
  bought: Checkout["pieces"];
  /**
   * Age of the purchase. It has to be larger than askedDaysAgo, as the invitation follows the
   * purchase: 74 and 66 mean that it was sent 8 days later.
   */
  daysAgo: number;
  /** When the team last invited the customer to come back. */
  askedDaysAgo?: number;
};

/**
 * Customers without askedDaysAgo get no mark at all. The value is tested for truth, so 0 would
 * count as not invited too.
 */
const LAPSED: Record<string, Lapsed> = {
  tania: {
    name: "Tania Rahman",
    phone: "01711000121",
    bought: [["camera-lens", 1]],
    daysAgo: 58,
    place: ["House 4, Road 11", "Banani", "Dhaka"],
  },
  sohel: {
    name: "Sohel Mahmud",
    phone: "01911000122",
    bought: [["watch", 1]],
    daysAgo: 74,
    place: ["21 College Road", "Sadar", "Barishal"],
    askedDaysAgo: 66,
  },
  keya: {
    name: "Keya Chakma",
    phone: "01811000123",
    bought: [["body-lotion", 2]],
    daysAgo: 49,
    place: ["Court Building Lane", "Sadar", "Rangamati"],
  },
  nayeem: {
    name: "Nayeem Hossain",
    phone: "01611000124",
    bought: [["matcha", 3]],
    daysAgo: 96,
    place: ["18 Station Road", "Sadar", "Bogura"],
    askedDaysAgo: 12,
  },
};

const uidOf = (key: string): string => `sample-lapsed-${key}`;

/** Old orders of customers who haven't come back since. */
export const LAPSED_CHECKOUTS: Checkout[] = Object.entries(LAPSED).map(([key, lapsed]) => {
  const [street, area, district] = lapsed.place;
  const { name: recipientName, phone, bought: pieces, daysAgo } = lapsed;
  const address = { userId: uidOf(key), recipientName, phone, street, area, district };
  return { name: `lapsed ${key}`, pieces, daysAgo, status: "completed", address };
});

/** Records of the team's invitations to come back. */
export const winbackDocuments: Record<string, Plain> = Object.fromEntries(
  Object.entries(LAPSED).flatMap(([key, { askedDaysAgo }]) =>
    askedDaysAgo
      ? [
          [
            `winbackMarks/${uidOf(key)}`,
            { at: new Time(Date.now() - askedDaysAgo * DAY_MS), by: PEOPLE.staff.uid },
          ],
        ]
      : [],
  ),
);
