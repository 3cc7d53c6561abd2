/*
 * Checks the rules of staff access on plain values: who enters as what, how old a sign-in may be,
 * and which rights a stored record gives. The time and the owners' settings are passed in as
 * arguments, so the limits can be tested to the millisecond.
 */
import { expect, test } from "vitest";
import { HOUR_MS, MINUTE_MS } from "../lib/time";
import {
  ALL_MANAGE_PERMISSIONS,
  hasPermission,
  isRecentSignIn,
  NO_PERMISSIONS,
  NO_RIGHTS,
  normalizePermissions,
  OWNER_RIGHTS,
  type PermissionSection,
  rightsOfRecord,
  staffRoleFor,
} from "./rules";

const active = { status: "active" };

// Each row changes a verified default person, and null means that nobody is signed in. The last
// row has the owner's id, but an unconfirmed address is turned away before any owner check.
test.each([
  ["nobody", null, active, "none"],
  ["a customer", {}, null, "none"],
  ["an active member", {}, active, "team"],
  ["a member whose address isn't confirmed", { emailVerified: false }, active, "none"],
  ["a disabled member", {}, { status: "disabled" }, "none"],
  ["a record without a status", {}, {}, "none"],
  ["an owner by address", { email: "Owner@example.com" }, null, "master"],
  ["an owner's address in other letters", { email: "owner@example.com" }, null, "none"],
  ["an owner by id", { uid: "owner" }, null, "master"],
  ["an owner whose address isn't confirmed", { uid: "owner", emailVerified: false }, null, "none"],
])("%s enters as %s", (_who, person, record, role) => {
  const user = person && { uid: "u1", email: "a@example.com", emailVerified: true, ...person };
  expect(staffRoleFor(user, ["Owner@example.com"], "owner", record)).toBe(role);
});

test("without settings there is no owner", () => {
  const user = { uid: "", email: "", emailVerified: true };
  expect(staffRoleFor(user, [""], "", null)).toBe("none");
});

// An age of exactly 12 hours still counts. A negative age comes from a clock that runs ahead, and
// is allowed up to five minutes: -4 passes, -6 doesn't.
test.each([
  [12 * HOUR_MS, true],
  [12 * HOUR_MS + 1, false],
  [-4 * MINUTE_MS, true],
  [-6 * MINUTE_MS, false],
  [Number.NaN, false],
])("a sign-in %i ms ago is recent: %s", (age, recent) => {
  const now = Date.now();
  expect(isRecentSignIn(now - age, now)).toBe(recent);
  // Zero would be just 1 ms old here, but a sign-in time has to be above 0.
  expect(isRecentSignIn(0, 1)).toBe(false);
});

test("permissions from outside keep known sections and levels alone", () => {
  // `chats` and `pricing` have no valid level and fall back to "none". `secrets` isn't a section,
  // so it is left out altogether.
  const stored = { orders: "view", hero: "manage", chats: "all", pricing: true, secrets: "manage" };
  expect(normalizePermissions(stored)).toEqual({
    ...NO_PERMISSIONS,
    orders: "view",
    hero: "manage",
  });
  for (const value of [null, "manage", undefined, []]) {
    expect(normalizePermissions(value)).toEqual(NO_PERMISSIONS);
  }
});

test("a level includes the lower one, and counts for active members only", () => {
  const rights = rightsOfRecord(
    { status: "active", permissions: { orders: "view", hero: "manage" } },
    0,
  );
  expect(hasPermission(rights, "orders", "view")).toBe(true);
  expect(hasPermission(rights, "orders", "manage")).toBe(false);
  expect(hasPermission(rights, "hero", "view")).toBe(true);
  expect(hasPermission(rights, "chats", "view")).toBe(false);
  // Every plain object inherits `toString`, but the function found there equals neither level.
  expect(hasPermission(rights, "toString" as PermissionSection, "view")).toBe(false);
  // Owners pass before the map is looked at, so even an unknown section is open to them.
  expect(hasPermission(OWNER_RIGHTS, "unknown" as PermissionSection, "manage")).toBe(true);
  expect(
    hasPermission({ ...rights, status: null, permissions: ALL_MANAGE_PERMISSIONS }, "hero", "view"),
  ).toBe(false);
});

test("a record gives rights while it is active, and counts today's work in Bangladesh", () => {
  // 18:00 UTC is midnight in Bangladesh, so `now` is the first millisecond of the record's
  // `doneDay`, and `now - 1` belongs to the day before.
  const now = Date.parse("2026-05-01T18:00:00Z");
  const record = {
    status: "disabled",
    permissions: ALL_MANAGE_PERMISSIONS,
    shortId: "SA-007",
    desk: "money",
    doneDay: "2026-05-02",
    doneToday: 5,
  };
  expect(rightsOfRecord(record, now)).toEqual({
    isMaster: false,
    status: "disabled",
    permissions: NO_PERMISSIONS,
    shortId: "SA-007",
    desk: "money",
    doneToday: 5,
  });
  expect(rightsOfRecord(record, now - 1).doneToday).toBe(0);
  expect(rightsOfRecord({ ...record, doneToday: "many" }, now).doneToday).toBe(0);
  // `isMaster` in a record is ignored: no stored field can make a member an owner.
  expect(rightsOfRecord({ desk: "", shortId: 7, isMaster: true }, now)).toEqual(NO_RIGHTS);
});
