/*
 * Builds the documents of a few alerts to the team, dated back from the moment when the module
 * loads and numbered by their place in the list.
 */
import { consolePaths } from "../../src/base/paths";
import { HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

/**
 * The age becomes createdAt and isn't stored itself. Alerts go to masters only where that is set,
 * and "devices" is stored just where it is given. The second entry is dated 26 minutes back at
 * "staffAlerts/sample-1".
 */
const ALERTS = [
  {
    title: "Payment to check: ৳4,850",
    body: `${PEOPLE.customer.name} · TrxID 9AF3KQ71ZX`,
    link: consolePaths.orders,
    age: 4 * MINUTE_MS,
  },
  {
    title: "A customer is waiting",
    body: `Nobody has answered ${PEOPLE.otherCustomer.name} for 10 minutes: “Is the lens cap included?”`,
    link: consolePaths.inbox,
    age: 26 * MINUTE_MS,
    devices: 0,
  },
  {
    title: "Seller payouts are due",
    body: "Some sellers have been waiting for a week.",
    link: consolePaths.payouts,
    age: 20 * HOUR_MS,
    masters: true,
  },
];

/** Today's alerts to the team. */
export const staffAlertDocuments: Record<string, Plain> = Object.fromEntries(
  ALERTS.map(({ age, masters = false, ...alert }, index) => [
    `staffAlerts/sample-${index}`,
    {
      ...alert,
      tag: `sample-${index}`,
      uids: [],
      all: false,
      masters,
      createdAt: new Time(Date.now() - age),
    },
  ]),
);
