/*
 * Checks who may write and read accounts, marketplace profiles and notifications, using one small
 * set of stored records. The helpers build the record as it would stand after a write, mostly by
 * copying a stored one and replacing some fields. Each row of the table pairs a caller with such a
 * write and says whether the rules must accept it. The refused writes mostly differ from an
 * accepted one in a single detail, so a wrong answer points to the rule that broke.
 */
import { expect, test } from "vitest";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../src/staff/rules";
import type { Caller } from "../caller";
import { type Plain, Time } from "../platform/values";
import { accessTo, person } from "../testing/access";

/**
 * The first argument is the id used in the record paths below, and the addresses of mina and
 * banned repeat those in their stored accounts.
 */
const mina = person("mina", "mina@example.com");
const rafi = person("rafi", "rafi@example.com");
const manager = person("manager", "manager@example.com");
const viewer = person("viewer", "viewer@example.com");
const banned = person("banned", "banned@example.com");

const now = new Time(Date.now());
const staffRecord = (permissions: Plain): Plain => ({ status: "active", permissions });
/**
 * These are the exact values a new profile must have: not approved, role `customer` and
 * application `none`. Rows that start a profile spoil one thing at a time.
 */
const profile = (uid: string): Plain => ({
  uid,
  phone: "",
  role: "customer",
  isSellerApproved: false,
  sellerApplicationStatus: "none",
});

/**
 * Rafi has no account or profile here, so his writes create records. Only `applicant` has a
 * pending application. The banned person also has an active staff record with full permissions, so
 * the ban and the staff rights contradict each other.
 */
const stored: Record<string, Plain> = {
  "users/mina": { email: "mina@example.com", status: "active", role: "user" },
  "users/banned": { email: "banned@example.com", status: "banned", role: "user" },
  "v4Users/mina": profile("mina"),
  "v4Users/applicant": { ...profile("applicant"), sellerApplicationStatus: "pending" },
  "v4Users/banned": profile("banned"),
  "adminUsers/manager": staffRecord(ALL_MANAGE_PERMISSIONS),
  "adminUsers/viewer": staffRecord({ ...NO_PERMISSIONS, marketplace: "view" }),
  "adminUsers/banned": staffRecord(ALL_MANAGE_PERMISSIONS),
};

/**
 * Returns the whole record after the write, not a patch. The stored fields come first, so the
 * given ones win.
 */
const change = (path: string, fields: Plain) => ({ [path]: { ...stored[path], ...fields } });
/**
 * Builds a complete approval signed by the manager. Later `fields` replace the defaults, so `{
 * reviewedBy: "viewer" }` spoils only the signature.
 */
const approve = (uid: string, fields: Plain = {}) =>
  change(`v4Users/${uid}`, {
    isSellerApproved: true,
    role: "seller",
    sellerApplicationStatus: "approved",
    reviewedBy: "manager",
    reviewedAt: now,
    ...fields,
  });
const starts = (more: Plain) => ({ "v4Users/rafi": { ...profile("rafi"), ...more } });
const notice = (link: string) => ({
  "v4Notifications/n1": { userId: "mina", link, read: false, createdAt: now },
});

// Some titles continue the row above them. In "who is turned down doesn't sell", the status
// becomes `rejected` while the approval flag and the seller role are still set, and a rejection
// must leave both as they were.
test.each<[string, Caller, Record<string, Plain>, boolean]>([
  ["people change their phone", mina, change("v4Users/mina", { phone: "017" }), true],
  ["others don't", rafi, change("v4Users/mina", { phone: "017" }), false],
  ["nobody approves themselves", mina, change("v4Users/mina", { isSellerApproved: true }), false],
  ["nobody makes themselves a seller", mina, change("v4Users/mina", { role: "seller" }), false],
  ["people start as customers", rafi, starts({ email: "rafi@example.com" }), true],
  ["nobody starts as a seller", rafi, starts({ role: "s" }), false],
  ["nor as one who pays no fee yet", rafi, starts({ sellerApprovedAt: 9e12 }), false],
  ["nobody gets another's letters", rafi, starts({ email: "mina@example.com" }), false],
  ["a name is a text", mina, change("users/mina", { fullName: { first: "Mina" } }), false],
  ["and has an end", mina, change("v4Users/mina", { fullName: "x".repeat(9_000) }), false],
  ["staff approve who has applied", manager, approve("applicant"), true],
  ["and nobody else", manager, approve("mina"), false],
  ["in their own name", manager, approve("applicant", { reviewedBy: "viewer" }), false],
  [
    "who is turned down doesn't sell",
    manager,
    approve("applicant", { sellerApplicationStatus: "rejected" }),
    false,
  ],
  ["who may only look", viewer, approve("applicant", { reviewedBy: "viewer" }), false],
  ["and staff write nobody's profile", manager, change("v4Users/mina", { phone: "017" }), false],
  ["nobody lifts their own ban", banned, change("users/banned", { status: "active" }), false],
  ["nobody takes another address", mina, change("users/mina", { email: "x@example.com" }), false],
  ["nobody starts with another's", rafi, { "users/rafi": { email: "mina@example.com" } }, false],
  ["staff send notices", manager, notice("/account"), true],
  ["which lead nowhere else", manager, notice("https://example.com"), false],
  ["customers don't", rafi, notice("/account"), false],
  ["a banned account changes nothing", banned, change("v4Users/banned", { phone: "017" }), false],
  ["a banned account is no staff", banned, change("v4Users/mina", { phone: "017" }), false],
])("%s", (_what, caller, write, allowed) => {
  expect(accessTo(stored).mayWrite(caller, write)).toBe(allowed);
});

test("a banned user can still read that they are banned", () => {
  expect(accessTo(stored).mayRead(banned, "users/banned")).toBe(true);
  // The staff record alone would open other people's profiles, so this shows that the ban
  // outweighs it.
  expect(accessTo(stored).mayRead(banned, "v4Users/mina")).toBe(false);
});
