/*
 * Checks the audit log's filter and the names it shows for admins, on entries that differ from a
 * common default only where a case needs it.
 */
import { expect, test } from "vitest";
import { type AuditLogEntry, auditorName, filterAuditLog } from "./audit-log";

const entry = (action: string, more: Partial<AuditLogEntry> = {}): AuditLogEntry => ({
  id: action,
  action,
  adminId: "uid-1",
  adminEmail: "haruka@example.com",
  type: "pricing_update",
  resourceId: null,
  details: null,
  timestamp: 1,
  ...more,
});

const LOG = [
  entry("Item pricing updated"),
  entry("Traveler earnings updated", { resourceId: "travelerEarnings" }),
  entry('Broadcast sent: "Eid"', { type: "broadcast", adminEmail: "" }),
];

// The numbers are positions in `LOG`. `updated traveler` matches across the end of the action and
// the start of the resource id, which are joined by a space. `null` must find nothing, though two
// entries have no resource id.
test.each([
  ["PRICING", "all", [0]],
  ["updated traveler", "all", [1]],
  ["", "pricing_update", [0, 1]],
  ["null", "all", []],
  ["haruka", "broadcast", []],
])("the search for %j among %s finds %j", (q, type, found) => {
  expect(filterAuditLog(LOG, { q, type })).toEqual(found.map((at) => LOG[at]));
});

test("an entry without an address is known by its account", () => {
  const anonymous = entry("", { adminEmail: "", adminId: "" });
  expect([...LOG, anonymous].map(auditorName)).toEqual(["haruka", "haruka", "uid-1", "system"]);
});
