/*
 * Ties the storage of v4Users documents to the newsletter: a created document runs one handler, a
 * changed one the other.
 */
import type { Trigger } from "../triggers";
import { copySubscriptionToProfile, updateSubscription } from "./newsletter";

export const documentTriggers: Trigger[] = [
  {
    created: "v4Users",
    name: "earlier newsletter subscription",
    run: copySubscriptionToProfile,
  },
  { changed: "v4Users", name: "newsletter subscription", run: updateSubscription },
];
