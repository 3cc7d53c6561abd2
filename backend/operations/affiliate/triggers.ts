/*
 * Connects changes in orders, affiliates and payouts to the affiliate code that reacts to them.
 */
import type { Trigger } from "../triggers";
import { addNewCustomerBonus, updateAttribution } from "./attribute";
import { notifyOfAffiliatePayout, notifyOfAffiliateStatus } from "./notices";

/**
 * A change to an order starts two entries, attribution and the new customer bonus, while a new
 * order starts just the attribution.
 */
export const affiliateTriggers: Trigger[] = [
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "affiliate of an order",
    run: updateAttribution,
  },
  { changed: "v4Orders", name: "bonus for a new customer", run: addNewCustomerBonus },
  {
    changed: "affiliates",
    name: "notice of an affiliate's status",
    run: notifyOfAffiliateStatus,
  },
  {
    changed: "affiliatePayouts",
    name: "notice of an affiliate's payout",
    run: notifyOfAffiliatePayout,
  },
];
