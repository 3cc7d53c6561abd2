/*
 * Builds the newsletter subscribers, stored under an id derived from the address, with consent,
 * source and unsubscribing decided by each one's place in the list.
 */
import { randomBytes } from "node:crypto";
import { subscriberId } from "../../src/documents/subscriber-id";
import type { Plain } from "../platform/values";
import { daysAgo } from "./days-ago";
import { PEOPLE } from "./people";

/** Newsletter subscribers. The last one has unsubscribed. */
const ADDRESSES = [
  PEOPLE.customer.email,
  PEOPLE.otherCustomer.email,
  "sabrina.haque@example.com",
  "Tareq.Aziz@example.com",
  "mehnaz@example.com",
  "farhan.kabir@example.com",
];

export const subscriberDocuments: Record<string, Plain> = Object.fromEntries(
  ADDRESSES.map((email, at) => {
    // Goes by position, so a new active address belongs before the last one.
    const isGone = at === ADDRESSES.length - 1;
    // The third address, at position 2, agreed 3 + 18 = 21 days ago, at checkout. The token is
    // random and differs at each load.
    return [
      `subscribers/${subscriberId(email)}`,
      {
        email,
        marketingConsent: !isGone,
        consentDate: daysAgo(3 + at * 9),
        source: at % 3 === 2 ? "checkout" : "newsletter",
        unsubscribeToken: randomBytes(16).toString("hex"),
        unsubscribedAt: isGone ? daysAgo(1) : null,
      },
    ];
  }),
);
