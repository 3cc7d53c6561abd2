import type { Trigger } from "../triggers";
import { copySubscriptionToProfile, updateSubscription } from "./newsletter";

export const documentTriggers: Trigger[] = [
  {
    created: "v4Users",
    name: "the offers that an address has agreed to",
    run: copySubscriptionToProfile,
  },
  { changed: "v4Users", name: "the offers that a member agrees to", run: updateSubscription },
];
