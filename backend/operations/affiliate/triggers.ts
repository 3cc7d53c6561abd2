import type { Trigger } from "../triggers";
import { addNewCustomerBonus, updateAttribution } from "./attribute";
import { notifyOfAffiliatePayout, notifyOfAffiliateStatus } from "./notices";

export const affiliateTriggers: Trigger[] = [
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "the affiliate of an order",
    run: updateAttribution,
  },
  { changed: "v4Orders", name: "the bonus for a new customer", run: addNewCustomerBonus },
  {
    changed: "affiliates",
    name: "the news of an affiliate's account",
    run: notifyOfAffiliateStatus,
  },
  {
    changed: "affiliatePayouts",
    name: "the news of an affiliate's payout",
    run: notifyOfAffiliatePayout,
  },
];
