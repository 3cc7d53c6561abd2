/*
 * Checks the filter and the select choices against one small log. Each filter case names the ids
 * it expects in log order, so both a wrong match and a changed order fail.
 */
import { expect, test } from "vitest";
import type { ActivityLogEntry } from "../../../staff/live-activity";
import { actionChoices, adminChoices, filterActivity, NO_FILTER } from "./activity-filter";

/**
 * Reads the text as Bangladesh time: midnight on 5 January 2027 is 18:00 UTC on 4 January.
 */
const at = (inDhaka: string) => Date.parse(`${inDhaka}+06:00`);

/**
 * The default timestamp of 1 is above 0, so the entry counts as dated, yet it lies before the
 * start days used below.
 */
const entry = (id: string, changes: Partial<ActivityLogEntry>): ActivityLogEntry => ({
  id,
  adminUid: "sadia",
  adminShortId: "SA-001",
  adminName: "Sadia",
  action: "item.created",
  entityType: "item",
  entityId: null,
  summary: "",
  before: null,
  after: null,
  timestamp: 1,
  ...changes,
});

/**
 * Newest first, with times on the edges of 5 January: its first millisecond, its last half second,
 * and one millisecond before it. The timestamp 0 stands for an entry without a server time.
 */
const ENTRIES = [
  entry("now", { timestamp: 0, summary: "Just now" }),
  entry("late", { timestamp: at("2027-01-05T23:59:59.500"), action: "pricing.updated" }),
  entry("early", { timestamp: at("2027-01-05T00:00:00"), entityId: "Order-77" }),
  entry("before", { timestamp: at("2027-01-04T23:59:59.999"), action: "cart.emptied" }),
  entry("owner", { adminUid: "haruka", adminShortId: null, adminName: "Haruka" }),
  entry("old", { adminName: "Sadia R.", adminShortId: "SA-009" }),
];

test.each([
  [{}, "now late early before owner old"],
  [{ from: "2027-01-05", to: "2027-01-05" }, "late early"],
  [{ to: "2027-01-04" }, "before owner old"],
  [{ from: "2027-01-05" }, "late early"],
  [{ admin: "haruka" }, "owner"],
  [{ action: "pricing.updated" }, "late"],
  [{ search: "  order-77 " }, "early"],
  [{ search: "CART.emptied" }, "before"],
  [{ search: "sa-009" }, "old"],
  [{ search: "sadia sa-001 item" }, "now late early before"],
  [{ search: "haruka", admin: "sadia" }, ""],
])("%o finds %s", (changes, found) => {
  const shown = filterActivity(ENTRIES, { ...NO_FILTER, ...changes });
  expect(shown.map(({ id }) => id).join(" ")).toBe(found);
});

// "Sadia R." shares a user id with the newer "Sadia" and so adds no second choice. "cart.emptied"
// occurs in the log but is not offered.
test("people are named as in their newest entry, and only known actions are offered", () => {
  expect(adminChoices(ENTRIES)).toEqual([
    ["haruka", "Haruka"],
    ["sadia", "Sadia (SA-001)"],
  ]);
  expect(actionChoices(ENTRIES)).toEqual([
    ["pricing.updated", "Pricing updated"],
    ["item.created", "Item created"],
  ]);
});
