import type { Trigger } from "../triggers";
import { addBonus, followBuyer } from "./attribute";

export const affiliateTriggers: Trigger[] = [
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "the affiliate of an order",
    run: followBuyer,
  },
  { changed: "v4Orders", name: "the bonus for a new customer", run: addBonus },
];
