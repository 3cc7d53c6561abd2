import { DAY_MS } from "../../src/lib/time";
import { ALL_MANAGE_PERMISSIONS } from "../../src/staff/rules";
import type { Plain } from "../platform/values";
import { Time } from "../platform/values";
import { PEOPLE } from "./people";
import { sellerStanding } from "./seller-applications";

const joined = new Time("2026-03-14T04:30:00Z");
const times = { createdAt: joined, updatedAt: joined };

const STAFF_ROLE = "sample-role-all-desks";

/** Waits at "/admin/accept-invite?token=…" for a colleague who has no account yet. */
export const OPEN_INVITE = { token: "sample-invite", email: "tahmid@zemora.example" };

/** Account records, profiles and staff records of the sample people, keyed by document path. */
export const accountDocuments: Record<string, Plain> = {
  ...Object.fromEntries(
    Object.values(PEOPLE).flatMap(({ uid, email, name, phone }) => {
      return [
        [
          `users/${uid}`,
          {
            fullName: name,
            email,
            phone: "",
            photoURL: "",
            status: uid === PEOPLE.suspended.uid ? "suspended" : "active",
            role: "user",
            ...times,
          },
        ],
        [
          `v4Users/${uid}`,
          {
            uid,
            email,
            fullName: name,
            phone,
            whatsapp: phone,
            address: "",
            isSellerApproved: false,
            role: "customer",
            sellerApplicationStatus: "none",
            ...sellerStanding[uid],
            ...times,
          },
        ],
      ];
    }),
  ),
  [`adminRoles/${STAFF_ROLE}`]: {
    name: "Operations",
    permissions: ALL_MANAGE_PERMISSIONS,
    createdAt: joined,
    createdBy: PEOPLE.owner.email,
  },
  [`adminUsers/${PEOPLE.staff.uid}`]: {
    uid: PEOPLE.staff.uid,
    email: PEOPLE.staff.email,
    name: PEOPLE.staff.name,
    roleId: STAFF_ROLE,
    status: "active",
    isMaster: false,
    permissions: ALL_MANAGE_PERMISSIONS,
    shortId: "SA-001",
    invitedBy: PEOPLE.owner.email,
    createdAt: joined,
  },
  "config/adminIdCounter": { subAdminSeq: 1 },
  [`adminInvites/${OPEN_INVITE.token}`]: {
    ...OPEN_INVITE,
    roleId: STAFF_ROLE,
    roleName: "Operations",
    permissions: ALL_MANAGE_PERMISSIONS,
    status: "pending",
    expiresAt: new Time(Date.now() + 7 * DAY_MS),
    createdBy: PEOPLE.owner.email,
    createdAt: new Time(Date.now()),
  },
};
