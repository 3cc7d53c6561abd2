import { DAY_MS } from "../../src/lib/time";
import { shortStaffId } from "../../src/staff/invite-rules";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS, type PermissionMap } from "../../src/staff/rules";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

type Role = { id: string; name: string; permissions: PermissionMap };

const OPERATIONS: Role = {
  id: "sample-role-all-desks",
  name: "Operations",
  permissions: ALL_MANAGE_PERMISSIONS,
};

const JAPAN_DESK: Role = {
  id: "sample-role-japan",
  name: "Japan desk",
  permissions: { ...NO_PERMISSIONS, dashboard: "view", marketplace: "manage", products: "manage" },
};

const CUSTOMER_CARE: Role = {
  id: "sample-role-care",
  name: "Customer care",
  permissions: {
    ...{ ...NO_PERMISSIONS, dashboard: "view", marketplace: "view", quotations: "view" },
    ...{ chats: "manage", messenger: "manage", reviews: "manage", support: "manage" },
    requests: "manage",
  },
};

const joined = new Time("2026-03-14T04:30:00Z");

/** What each of them says of themselves, too. */
const MEMBERS = [
  {
    person: PEOPLE.staff,
    role: OPERATIONS,
    fields: { position: "Operations Manager", phone: "+8801711000021", joinDate: "2026-03-15" },
  },
  {
    person: PEOPLE.japanStaff,
    role: JAPAN_DESK,
    fields: { position: "Buyer in Tokyo", phone: "+819012340022", joinDate: "2026-05-01" },
  },
  {
    person: PEOPLE.careStaff,
    role: CUSTOMER_CARE,
    fields: { position: "Customer Care", phone: "+8801911000023", joinDate: "2026-09-06" },
  },
  { person: PEOPLE.formerStaff, role: CUSTOMER_CARE, fields: { status: "disabled" } },
];

/** Members of the sample team with their short ids. */
export const TEAM = MEMBERS.map((member, index) => ({
  ...member,
  shortId: shortStaffId(index + 1),
}));

/** Waits at "/admin/accept-invite?token=…" for a colleague who has no account yet. */
export const OPEN_INVITE = { token: "sample-invite", email: "tahmid@zemora.example" };

/** The team's roles, members and open invitation, keyed by document path. */
export const teamDocuments: Record<string, Plain> = {
  ...Object.fromEntries(
    [OPERATIONS, JAPAN_DESK, CUSTOMER_CARE].map(({ id, ...role }) => [
      `adminRoles/${id}`,
      { ...role, createdAt: joined, createdBy: PEOPLE.owner.email },
    ]),
  ),
  ...Object.fromEntries(
    TEAM.map(({ person: { uid, email, name }, role, shortId, fields }) => [
      `adminUsers/${uid}`,
      {
        ...{ uid, email, name, shortId, roleId: role.id, permissions: role.permissions },
        ...{ status: "active", isMaster: false, invitedBy: PEOPLE.owner.email, createdAt: joined },
        ...fields,
      },
    ]),
  ),
  "config/adminIdCounter": { subAdminSeq: TEAM.length },
  [`adminInvites/${OPEN_INVITE.token}`]: {
    ...OPEN_INVITE,
    roleId: OPERATIONS.id,
    roleName: OPERATIONS.name,
    permissions: OPERATIONS.permissions,
    status: "pending",
    expiresAt: new Time(Date.now() + 7 * DAY_MS),
    createdBy: PEOPLE.owner.email,
    createdAt: new Time(Date.now()),
  },
};
