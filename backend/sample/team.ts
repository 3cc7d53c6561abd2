/*
 * Builds the sample team: roles, members, their last visits to the console and two invitations. A
 * role is defined once, and its permissions are copied into the documents of members and
 * invitations that refer to it by id. Finished work is counted per member for the current day and
 * week, with keys taken from the clock at load. The order of the members gives them their short
 * ids, and the stored counter equals their number, so the two stay in step when a member is added.
 */
import { sumOf } from "../../src/lib/numbers";
import { DAY_MS, dhakaDayKey, HOUR_MS } from "../../src/lib/time";
import type { DeskKey } from "../../src/staff/desk-keys";
import { dhakaWeekKey, type FinishedWork } from "../../src/staff/finished-work";
import { shortStaffId } from "../../src/staff/invite-rules";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS, type PermissionMap } from "../../src/staff/rules";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

/**
 * The id becomes the name of the role's document and isn't repeated inside it.
 */
type Role = { id: string; name: string; permissions: PermissionMap };

/**
 * Also the role that the open invitation offers, so a change here reaches that invitation too.
 */
const OPERATIONS: Role = {
  id: "sample-role-all-desks",
  name: "Operations",
  permissions: ALL_MANAGE_PERMISSIONS,
};

/**
 * Starts from no permissions and raises a few, so an area that isn't named stays closed to this
 * role.
 */
const JAPAN_DESK: Role = {
  id: "sample-role-japan",
  name: "Japan desk",
  permissions: { ...NO_PERMISSIONS, dashboard: "view", marketplace: "manage", products: "manage" },
};

/** For staff who only handle parcels. */
const PARCELS: Role = {
  id: "sample-role-parcels",
  name: "Parcels",
  permissions: { ...NO_PERMISSIONS, marketplace: "manage" },
};

/**
 * Can look at quotations but not manage them; the other areas named here are managed, apart from
 * the dashboard.
 */
const CUSTOMER_CARE: Role = {
  id: "sample-role-care",
  name: "Customer care",
  permissions: {
    ...NO_PERMISSIONS,
    dashboard: "view",
    marketplace: "manage",
    quotations: "view",
    chats: "manage",
    messenger: "manage",
    reviews: "manage",
    support: "manage",
    requests: "manage",
  },
};

/**
 * The start date of the roles and of members without a date of their own, and also the time at
 * which the sample devices were registered.
 */
const joined = new Time("2026-03-14T04:30:00Z");

/**
 * Kinds without any work are left out instead of being stored as 0.
 */
type Work = Partial<Record<FinishedWork, number>>;

/**
 * Read once, so that the day key, the week key, the visits and the invitations agree even if
 * midnight passes while the data is built.
 */
const now = Date.now();
const today = dhakaDayKey(now);
const week = dhakaWeekKey(now);

/** A member's finished work, today and on earlier days of this week. */
function finished(desk: DeskKey | "", doneToday: Work, before: Work): Plain {
  // A copy, because the loop below adds to it while doneToday is still needed for the day's own
  // total.
  const doneKinds: Record<string, number> = { ...doneToday };
  // Equal keys mean that the week begins today. There are no earlier days to count then, and
  // "before" is ignored.
  if (today !== week) {
    for (const [kind, count] of Object.entries(before)) {
      // Adds to today's count or starts from 0. With 6 payments today and 21 before, the week has
      // 27; a kind that occurs only before, such as 2 affiliate tasks, is kept as 2.
      doneKinds[kind] = (doneKinds[kind] ?? 0) + count;
    }
  }
  // The day is stored as one total, such as 6 + 5 = 11, and the week by kind. Both carry their
  // key, which tells a reader which day and week the numbers belong to.
  return {
    desk,
    doneDay: today,
    doneToday: sumOf(Object.values(doneToday), (count) => count),
    doneWeek: week,
    doneKinds,
  };
}

/**
 * Gives the date as text and as a moment, 10:30 in the morning in Dhaka. A member's fields are
 * spread last in the document, so this createdAt replaces the common one.
 */
const joinedOn = (joinDate: string): Plain => ({
  joinDate,
  createdAt: new Time(`${joinDate}T04:30:00Z`),
});

/** Includes each member's own profile text. */
const MEMBERS = [
  {
    person: PEOPLE.staff,
    role: OPERATIONS,
    fields: {
      position: "Operations Manager",
      phone: "+8801711000021",
      ...joinedOn("2026-03-15"),
      ...finished("", { payment: 6, step: 5 }, { payment: 21, step: 17, affiliate: 2 }),
    },
  },
  {
    person: PEOPLE.japanStaff,
    role: JAPAN_DESK,
    fields: {
      position: "Buyer in Tokyo",
      phone: "+819012340022",
      ...joinedOn("2026-05-01"),
      ...finished(
        "japan",
        { japan_buy: 4, weigh_in: 3, photo: 3 },
        { japan_buy: 15, weigh_in: 9, photo: 11, bid: 6 },
      ),
    },
  },
  {
    person: PEOPLE.careStaff,
    role: CUSTOMER_CARE,
    fields: {
      position: "Customer Care",
      phone: "+8801911000023",
      ...joinedOn("2026-09-06"),
      ...finished(
        "customers",
        { quotation: 3, proxy_reply: 4 },
        { quotation: 12, proxy_reply: 14, chat_order: 5 },
      ),
    },
  },
  { person: PEOPLE.formerStaff, role: CUSTOMER_CARE, fields: { status: "disabled" } },
  {
    person: PEOPLE.packer,
    role: PARCELS,
    fields: {
      position: "Packer in Tokyo",
      phone: "+819012340025",
      ...joinedOn("2026-10-01"),
      ...finished("japan", { weigh_in: 6, photo: 6 }, { weigh_in: 22, photo: 21 }),
    },
  },
  {
    person: PEOPLE.dhakaStaff,
    role: PARCELS,
    fields: {
      position: "Delivery in Dhaka",
      phone: "+8801911000026",
      ...joinedOn("2026-11-15"),
      ...finished("orders", { payment: 2, step: 8 }, { payment: 7, step: 31 }),
    },
  },
];

/** Members of the sample team with their short ids. */
export const TEAM = MEMBERS.map((member, index) => ({
  ...member,
  shortId: shortStaffId(index + 1),
}));

/**
 * Devices store their time in milliseconds, unlike the Time values in the team's documents.
 */
const device = (platform: string): Plain => ({ platform, at: joined.toMillis(), ua: "" });

/** Devices that receive alerts. */
export const STAFF_DEVICES: Record<string, Plain> = {
  [PEOPLE.staff.uid]: { "sample-phone": device("android"), "sample-laptop": device("web") },
  [PEOPLE.japanStaff.uid]: { "sample-phone-2": device("ios") },
};

/** When members were last in the console. */
const PRESENCE = [
  { person: PEOPLE.japanStaff, age: 0 },
  { person: PEOPLE.staff, age: 0.7 * HOUR_MS },
  { person: PEOPLE.careStaff, age: 0.2 * HOUR_MS },
  { person: PEOPLE.packer, age: 0.5 * HOUR_MS },
  { person: PEOPLE.dhakaStaff, age: 1.1 * HOUR_MS },
];

/**
 * An invitation is valid for 7 days from its creation. With an age of 0 it has the full week left;
 * with an age of 9 days it ran out 2 days ago, though its status still says "pending", so the
 * status alone doesn't tell whether it can be used.
 */
const invite = (email: string, { id, name, permissions }: Role, age: number): Plain => ({
  email,
  roleId: id,
  roleName: name,
  permissions,
  status: "pending",
  expiresAt: new Time(now + 7 * DAY_MS - age),
  createdBy: PEOPLE.owner.email,
  createdAt: new Time(now - age),
});

/** An invitation for a colleague without an account, at "/admin/accept-invite?token=…". */
export const OPEN_INVITE = { token: "sample-invite", email: "tahmid@zemora.example" };

/** The team's roles, members and invitations. */
export const teamDocuments: Record<string, Plain> = {
  ...Object.fromEntries(
    [OPERATIONS, JAPAN_DESK, PARCELS, CUSTOMER_CARE].map(({ id, ...role }) => [
      `adminRoles/${id}`,
      { ...role, createdAt: joined, createdBy: PEOPLE.owner.email },
    ]),
  ),
  ...Object.fromEntries(
    TEAM.map(({ person: { uid, email, name }, role, shortId, fields }) => [
      `adminUsers/${uid}`,
      {
        uid,
        email,
        name,
        shortId,
        roleId: role.id,
        permissions: role.permissions,
        status: "active",
        isMaster: false,
        invitedBy: PEOPLE.owner.email,
        createdAt: joined,
        ...fields,
      },
    ]),
  ),
  "config/adminIdCounter": { subAdminSeq: TEAM.length },
  ...Object.fromEntries(
    PRESENCE.map(({ person: { uid, name }, age }) => [
      `staffPresence/${uid}`,
      { at: now - age, name },
    ]),
  ),
  [`adminInvites/${OPEN_INVITE.token}`]: {
    ...invite(OPEN_INVITE.email, OPERATIONS, 0),
    token: OPEN_INVITE.token,
  },
  "adminInvites/sample-invite-late": {
    ...invite("yuki@zemora.example", JAPAN_DESK, 9 * DAY_MS),
    token: "sample-invite-late",
  },
};
