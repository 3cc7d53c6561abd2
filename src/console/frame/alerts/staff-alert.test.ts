/*
 * Checks who sees which alert, in which order, and how ages are rounded. One list serves both
 * roles, with createdAt rising so that the expected order is the reverse.
 */
import { expect, test } from "vitest";
import { HOUR_MS, MINUTE_MS } from "../../../lib/time";
import { STAFF_ALERT, shortAgo, visibleStaffAlerts } from "./staff-alert";

const alert = (id: string, fields: Record<string, unknown>) => ({ id, ...STAFF_ALERT(fields) });

const alerts = [
  alert("everybody", { createdAt: 1 }),
  alert("older of a tag", { tag: "chat", createdAt: 2 }),
  alert("newer of a tag", { tag: "chat", createdAt: 3 }),
  alert("masters", { masters: true, createdAt: 4 }),
  alert("mine", { uids: ["mina"], masters: true, createdAt: 5 }),
  alert("another's", { uids: ["rafi"], createdAt: 6 }),
  alert("all the same", { uids: ["rafi"], all: true, createdAt: 7 }),
];

// "mine" is for owners but also names mina, so she sees it in both roles. "older of a tag" gives
// way to the newer chat alert.
test.each([
  [false, ["all the same", "mine", "newer of a tag", "everybody"]],
  [true, ["all the same", "mine", "masters", "newer of a tag", "everybody"]],
])("each sees the alerts that are for them, as an owner: %s", (isMaster, ids) => {
  expect(visibleStaffAlerts(alerts, "mina", isMaster).map(({ id }) => id)).toEqual(ids);
});

test("ages are short", () => {
  // Halves round up: 90 minutes is 1.5 hours, so "2h"; 36 hours is 1.5 days, so "2d".
  const ages = [0, 5 * MINUTE_MS, 90 * MINUTE_MS, 36 * HOUR_MS];
  expect(ages.map((age) => shortAgo(0, age))).toEqual(["now", "5m", "2h", "2d"]);
});
