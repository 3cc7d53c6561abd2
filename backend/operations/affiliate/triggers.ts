import type { Trigger } from "../triggers";
import { addBonus, followBuyer } from "./attribute";
import { notifyOfAccount, notifyOfPayout } from "./notices";

export const affiliateTriggers: Trigger[] = [
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "the affiliate of an order",
    run: followBuyer,
  },
  { changed: "v4Orders", name: "the bonus for a new customer", run: addBonus },
  { changed: "affiliates", name: "the news of an affiliate's account", run: notifyOfAccount },
  { changed: "affiliatePayouts", name: "the news of an affiliate's payout", run: notifyOfPayout },
];
