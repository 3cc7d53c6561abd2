/*
 * Checks the access rules for the staff's own records: accounts, roles, invitations, attendance,
 * leave, the activity log and alerts. The stored records hold members and invitations in different
 * states, and each case asks `accessTo` whether one caller may make one write. Accepting an
 * invitation is the most involved case, as several documents must change together in a single
 * write. Most tables start from something that is allowed and alter one detail, so a refusal can
 * be traced to that detail.
 */
import { describe, expect, test } from "vitest";
import { DAY_MS, todayDateKey } from "../../src/lib/time";
import { DOWNLOAD_ORIGIN, OWNER_EMAILS } from "../../src/platform/settings";
import { checkInFields, daysAgoKey } from "../../src/staff/attendance";
import { newLeaveFields } from "../../src/staff/leave";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../src/staff/rules";
import type { Caller } from "../caller";
import { type Plain, Time } from "../platform/values";
import { accessTo, person } from "../testing/access";

/**
 * Has no record in `adminUsers`: the address, which must be confirmed, is what makes this caller
 * an owner. That is also why an owner logs with a null short id further down.
 */
const owner = person("owner", OWNER_EMAILS[0] ?? "");
const member = person("member", "member@example.com");
const disabled = person("disabled", "disabled@example.com");
const unconfirmed = person("unconfirmed", "unconfirmed@example.com", false);
/**
 * The address matches the open invitation, but the account has no staff record yet.
 */
const invitee = person("invitee", "new@example.com");
const visitor = null;

const record = (status: string): Plain => ({
  status,
  shortId: "SA-007",
  isMaster: false,
  permissions: ALL_MANAGE_PERMISSIONS,
});
/**
 * Less than `ALL_MANAGE_PERMISSIONS`, so that a member who claims more than the invitation grants
 * can be told apart.
 */
const permissions = { ...NO_PERMISSIONS, orders: "manage" };
const invite = (changes: Plain = {}): Plain => ({
  email: "new@example.com",
  name: "Mina",
  roleId: "role",
  roleName: "Orders",
  permissions,
  status: "pending",
  expiresAt: new Time(Date.now() + DAY_MS),
  createdBy: owner.email,
  ...changes,
});

/**
 * An invitation's id is its token. The invitations differ from the open one in at most one field,
 * and "late" ended a millisecond before the tests began. The counter stands at 41, so the next
 * member must get number 42.
 */
const stored: Record<string, Plain> = {
  "adminUsers/member": record("active"),
  "adminUsers/disabled": record("disabled"),
  "adminUsers/unconfirmed": record("active"),
  "adminRoles/role": { name: "Orders", permissions },
  "adminInvites/open": invite(),
  "adminInvites/second": invite(),
  "adminInvites/used": invite({ status: "accepted" }),
  "adminInvites/revoked": invite({ status: "revoked" }),
  "adminInvites/late": invite({ expiresAt: new Time(Date.now() - 1) }),
  "adminInvites/other": invite({ email: "somebody@example.com" }),
  "adminActivityLog/entry": { adminUid: "member", action: "item.created" },
  "config/adminIdCounter": { subAdminSeq: 41 },
};

describe("accepting an invitation", () => {
  const now = new Time(Date.now());
  // The name, role, rights and inviter repeat the invitation, and `shortId` follows from the
  // counter: 41 + 1 gives "SA-042". The rules compare these values, so a change to `invite` or to
  // the counter has to be repeated here.
  const newMember: Plain = {
    uid: "invitee",
    email: "new@example.com",
    name: "Mina",
    roleId: "role",
    status: "active",
    isMaster: false,
    permissions,
    shortId: "SA-042",
    invitedBy: owner.email,
    acceptedFromInviteId: "open",
    createdAt: now,
  };
  const accepted = { status: "accepted", acceptedAt: now, acceptedBy: "invitee" };
  const entry = {
    adminUid: "invitee",
    adminShortId: "SA-042",
    action: "team.admin_created",
    timestamp: now,
  };

  // Four documents in one write: the new member, the used invitation, the counter and the log
  // entry. For the token "unknown" nothing is stored, and spreading `undefined` adds no fields, so
  // that invitation consists of the acceptance alone.
  const acceptance = (token = "open", changes: Plain = {}) => ({
    "adminUsers/invitee": { ...newMember, acceptedFromInviteId: token, ...changes },
    [`adminInvites/${token}`]: { ...stored[`adminInvites/${token}`], ...accepted },
    "config/adminIdCounter": { subAdminSeq: 42 },
    "adminActivityLog/new": entry,
  });
  // Each drops one document from an acceptance that is otherwise complete, to show that the
  // member's record isn't accepted without it.
  const { "adminInvites/open": _open, ...withoutInvite } = acceptance();
  const { "config/adminIdCounter": _counter, ...withoutNumber } = acceptance();

  test("grants exactly the rights in the invitation", () => {
    expect(accessTo(stored).mayWrite(invitee, acceptance())).toBe(true);
    // An active record from before doesn't stand in the way; the acceptance replaces it.
    const withOldRecord = { ...stored, "adminUsers/invitee": record("active") };
    expect(accessTo(withOldRecord).mayWrite(invitee, acceptance())).toBe(true);
  });

  test("keeps the name that the inviter has chosen", () => {
    const named = acceptance("open", { name: "Haruka Sato" });
    expect(accessTo(stored).mayWrite(invitee, named)).toBe(false);
  });

  test("restores no rights from an old invitation that an owner has removed since", () => {
    // This record has a `createdAt`, unlike those from `record`, because the rule compares it with
    // the time of the invitation.
    const joined = { ...record("active"), createdAt: now };
    const sentAt = (ms: number) => ({
      ...stored,
      "adminUsers/invitee": joined,
      "adminInvites/open": invite({ createdAt: new Time(ms) }),
    });
    const mayAccept = (ms: number) => {
      const records = sentAt(ms);
      // Built from the invitation in `records`, which carries `createdAt`. The one from
      // `acceptance` lacks it, and the write would then also change the invitation, which is
      // refused for a reason that this test isn't about.
      const used = { ...records["adminInvites/open"], ...accepted };
      return accessTo(records).mayWrite(invitee, { ...acceptance(), "adminInvites/open": used });
    };
    // An invitation sent a day before the present record began is refused, one sent a day after it
    // is accepted. Otherwise somebody could use an old invitation to regain rights that an owner
    // has taken away since.
    expect([-DAY_MS, DAY_MS].map((ms) => mayAccept(now.toMillis() + ms))).toEqual([false, true]);
  });

  // The invitation itself is valid here, so the refusal comes from the disabled record.
  test("can't readmit a member whom an owner has disabled", () => {
    const withOldRecord = { ...stored, "adminUsers/invitee": record("disabled") };
    expect(accessTo(withOldRecord).mayWrite(invitee, acceptance())).toBe(false);
  });

  // The caller may be left out and is then the invitee. A visitor is null, which a default value
  // doesn't replace, so the first row really asks as somebody signed out. In the row for another
  // account, the thief has the right address but writes the record of the invitee's account.
  test.each<[string, Record<string, Plain | null>, Caller?]>([
    ["signed out", acceptance(), visitor],
    ["with an address that isn't confirmed", acceptance(), { ...invitee, emailVerified: false }],
    ["with another address", acceptance("other")],
    ["for another account", acceptance(), person("thief", "new@example.com")],
    ["a second time", acceptance("used")],
    ["after it was revoked", acceptance("revoked")],
    ["after it expired", acceptance("late")],
    ["that was never sent", acceptance("unknown")],
    ["and leaving it open", withoutInvite],
    ["and another one too", { ...acceptance(), "adminInvites/second": invite(accepted) }],
    ["and changing it", { ...acceptance(), "adminInvites/open": invite({ ...accepted, a: 1 }) }],
    ["with more rights", acceptance("open", { permissions: ALL_MANAGE_PERMISSIONS })],
    ["with another role", acceptance("open", { roleId: "better" })],
    ["as a master", acceptance("open", { isMaster: true })],
    ["with a field of one's own", acceptance("open", { desk: "money" })],
    ["with another's number", acceptance("open", { shortId: "SA-001" })],
    ["without taking a number", withoutNumber],
    ["and skipping numbers", { ...acceptance(), "config/adminIdCounter": { subAdminSeq: 99 } }],
    [
      "and logging something else",
      { ...acceptance(), "adminActivityLog/new": { ...entry, action: "order.confirmed" } },
    ],
  ])("is refused %s", (_how, write, caller = invitee) => {
    expect(accessTo(stored).mayWrite(caller, write)).toBe(false);
  });
});

describe("attendance and leave", () => {
  const now = new Time(Date.now());
  // The short id equals the one in the stored record of the member; a made-up one is refused
  // below.
  const actor = { uid: "member", name: "Sadia", shortId: "SA-007" };
  const today = todayDateKey();
  // The id joins the account and the date, which limits a member to one record a day.
  const day = `attendanceRecords/member_${today}`;
  const photoOf = (uid: string) =>
    `${DOWNLOAD_ORIGIN}/v0/b/zemora-local/o/attendance%2F${uid}%2F1.jpg?alt=media`;
  const photo = photoOf("member");
  const begun: Plain = { ...checkInFields(actor, today, photo), checkInAt: now };
  // Keeps all fields from the start of the day and adds the end, because a write holds the whole
  // record. The row "it ends and began earlier" breaks this by changing `checkInAt`.
  const ended: Plain = { ...begun, checkOutAt: now, checkOutPhotoURL: photo, status: "present" };
  const lastWeek = daysAgoKey(7);
  const dates = { startDate: "2027-02-01", endDate: "2027-02-03", reason: "A wedding" };
  const asked: Plain = { ...newLeaveFields(actor, dates), requestedAt: now };
  const approved: Plain = { ...asked, status: "approved", reviewedBy: "o", reviewedAt: now };

  // A row gives the record before and after the write: null before means that none exists, null
  // after deletes it. Path and caller default to today's attendance and the member. `+00` before
  // today's date is a longer way to write the same year, so it would open a second record for the
  // same day. The time 9e6 is two and a half hours, too long ago to count as now. The end
  // "2027-01" sorts before the start "2027-02-01".
  test.each<[string, Plain | null, Plain | null, boolean, string?, Caller?]>([
    ["a day begins", null, begun, true],
    ["with a made-up short id", null, { ...begun, adminShortId: "SA-001" }, false],
    ["with a photo from elsewhere", null, { ...begun, checkInPhotoURL: photoOf("x") }, false],
    ["earlier than it did", null, { ...begun, checkInAt: new Time(Date.now() - 9e6) }, false],
    ["ended already", null, ended, false],
    [
      "a week late",
      null,
      { ...begun, date: lastWeek },
      false,
      `attendanceRecords/member_${lastWeek}`,
    ],
    [
      "a second time under another name",
      null,
      { ...begun, date: `+00${today}` },
      false,
      `attendanceRecords/member_+00${today}`,
    ],
    ["a day ends", begun, ended, true],
    ["a finished day begins again", ended, begun, false],
    ["it ends a second time", ended, { ...ended, checkOutPhotoURL: photoOf("member/2") }, false],
    ["it ends and began earlier", begun, { ...ended, checkInAt: new Time(0) }, false],
    ["a day is forgotten", begun, null, false],
    ["leave is asked for", null, asked, true, "leaveRequests/a"],
    ["and granted by oneself", null, approved, false, "leaveRequests/a"],
    ["without a reason", null, { ...asked, reason: " " }, false, "leaveRequests/a"],
    [
      "that ends before it starts",
      null,
      { ...asked, endDate: "2027-01" },
      false,
      "leaveRequests/a",
    ],
    ["a member approves their own", asked, approved, false, "leaveRequests/a"],
    ["an owner approves it", asked, approved, true, "leaveRequests/a", owner],
    [
      "another owner rejects it afterwards",
      approved,
      { ...approved, status: "rejected" },
      false,
      "leaveRequests/a",
      owner,
    ],
    ["what was approved is withdrawn", approved, null, false, "leaveRequests/a"],
  ])("%s", (_what, before, after, allowed, path = day, caller = member) => {
    // Spreading null adds nothing, so a row without an earlier record leaves `stored` as it is and
    // the write creates the document.
    const records = { ...stored, ...(before && { [path]: before }) };
    expect(accessTo(records).mayWrite(caller, { [path]: after })).toBe(allowed);
  });
});

/**
 * An entry that the member may write, with their own short id and the present time. The cases
 * replace one of these values to forge a name, a number or a date.
 */
const log = (adminUid: string, changes: Plain = {}) => ({
  "adminActivityLog/new": {
    adminUid,
    adminShortId: "SA-007",
    action: "item.created",
    timestamp: new Time(Date.now()),
    ...changes,
  },
});

// Owners manage accounts, roles and invitations, but even they can't rewrite the past: entries of
// the log stay, and the counter may go from 41 to 42 but not back to 1. A member may describe
// their job, with the rest of the record unchanged, but not touch their rights. The invitee is
// refused because their staff record comes without an accepted invitation.
test.each<[string, Caller, Record<string, Plain | null>, boolean]>([
  ["an owner adds a member", owner, { "adminUsers/new": record("active") }, true],
  ["an owner removes a member", owner, { "adminUsers/member": null }, true],
  ["an owner changes a role", owner, { "adminRoles/role": { name: "All" } }, true],
  ["an owner invites", owner, { "adminInvites/new": invite() }, true],
  ["an owner takes the next number", owner, { "config/adminIdCounter": { subAdminSeq: 42 } }, true],
  ["an owner turns numbers back", owner, { "config/adminIdCounter": { subAdminSeq: 1 } }, false],
  ["an owner deletes an entry of the log", owner, { "adminActivityLog/entry": null }, false],
  ["an owner changes an entry", owner, { "adminActivityLog/entry": { adminUid: "x" } }, false],
  [
    "an owner whose address isn't confirmed adds a member",
    { ...owner, emailVerified: false },
    { "adminUsers/new": record("active") },
    false,
  ],
  ["a member changes a role", member, { "adminRoles/role": { name: "All" } }, false],
  ["a member changes their own rights", member, { "adminUsers/member": { isMaster: true } }, false],
  [
    "a member tells what their job is",
    member,
    { "adminUsers/member": { ...record("active"), position: "Buyer" } },
    true,
  ],
  ["a member invites", member, { "adminInvites/new": invite() }, false],
  ["a member takes a number", member, { "config/adminIdCounter": { subAdminSeq: 42 } }, false],
  ["a member logs", member, log("member"), true],
  ["a member logs in another's name", member, log("owner"), false],
  ["or with another's short id", member, log("member", { adminShortId: "SA-001" }), false],
  ["or for tomorrow", member, log("member", { timestamp: new Time(Date.now() + DAY_MS) }), false],
  ["an owner, who has no short id, logs", owner, log("owner", { adminShortId: null }), true],
  ["a disabled member comes back", disabled, { "adminUsers/disabled": record("active") }, false],
  ["a disabled member logs", disabled, log("disabled"), false],
  ["a member whose address isn't confirmed logs", unconfirmed, log("unconfirmed"), false],
  ["a customer becomes staff", invitee, { "adminUsers/invitee": record("active") }, false],
  ["a visitor revokes", visitor, { "adminInvites/open": invite({ status: "revoked" }) }, false],
])("%s", (_what, caller, write, allowed) => {
  expect(accessTo(stored).mayWrite(caller, write)).toBe(allowed);
});

test("members read their own record, owners read all", () => {
  const access = accessTo(stored);
  expect(access.mayRead(member, "adminUsers/member")).toBe(true);
  expect(access.mayRead(member, "adminUsers/disabled")).toBe(false);
  // Lists without a filter cover everybody's records, so they are for owners, even though a member
  // may read their own account.
  for (const collection of ["adminUsers", "adminRoles", "adminInvites", "adminActivityLog"]) {
    expect(access.mayList(owner, collection)).toBe(true);
    expect(access.mayList(member, collection)).toBe(false);
  }
});

test("anyone with an invitation's token can read it", () => {
  // Whoever can name the document already has the token. A list would hand out tokens to people
  // who know just an address, so it is refused even with a filter.
  expect(accessTo(stored).mayRead(visitor, "adminInvites/open")).toBe(true);
  expect(
    accessTo(stored).mayList(visitor, "adminInvites", ["email", "==", "new@example.com"]),
  ).toBe(false);
});

test("members read their own alerts, owners all", () => {
  // Addressed to nobody unless `changes` say otherwise, and such an alert is readable by all
  // active members.
  const alert = (changes: Plain): Plain => ({ uids: [], all: false, masters: false, ...changes });
  // The order matters: the test below expects the member to read exactly the first three. "mine"
  // is for owners too, but being named is enough.
  const alerts = {
    "staffAlerts/mine": alert({ uids: ["disabled", "member"], masters: true }),
    "staffAlerts/everybodys": alert({ uids: ["another"], all: true }),
    "staffAlerts/nobodys": alert({}),
    "staffAlerts/anothers": alert({ uids: ["another"] }),
    "staffAlerts/owners": alert({ masters: true }),
  };
  const { mayRead, mayList } = accessTo({ ...stored, ...alerts });
  const readBy = (caller: Caller) => Object.keys(alerts).filter((path) => mayRead(caller, path));
  expect(readBy(owner)).toEqual(Object.keys(alerts));
  expect(readBy(member)).toEqual(Object.keys(alerts).slice(0, 3));
  // The disabled member is named in "mine" and still reads nothing, so an alert's addressees don't
  // replace the check for an active, confirmed account.
  expect([disabled, unconfirmed, visitor].flatMap(readBy)).toEqual([]);

  const mayListWith = (...filters: [string, string, unknown][]) =>
    mayList(member, "staffAlerts", ...filters);
  // Each query proves one reason to read: the member is named, the alert is for all, or it is
  // addressed to nobody and not reserved for owners.
  expect([
    mayListWith(["uids", "array-contains", "member"]),
    mayListWith(["all", "==", true]),
    mayListWith(["uids", "==", []], ["masters", "==", false]),
  ]).toEqual([true, true, true]);
  // Each of these could find an alert that the member can't read. With empty `uids` alone it would
  // be "owners", and with `masters` false alone it would be "anothers", which is why the third
  // query above needs both filters.
  expect([
    mayListWith(),
    mayListWith(["uids", "array-contains", "another"]),
    mayListWith(["uids", "==", []]),
    mayListWith(["masters", "==", false]),
  ]).toEqual([false, false, false, false]);
});
