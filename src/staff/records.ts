import { collection, type DocumentSnapshot, doc } from "firebase/firestore";
import { documentOf, flag, type ReadBy, record, text } from "../lib/record-table";
import { Refused } from "../lib/result";
import { toMillisOrNull } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { readPermissions } from "./rules";
import { STAFF_PROFILE } from "./staff-profile";

/** A staff member: `adminUsers/{uid}`. The permissions are copied from the role. */
const MEMBER = record({
  email: text(),
  name: text(),
  roleId: text(),
  status: text(),
  isMaster: flag,
  permissions: readPermissions,
  shortId: text(),
  ...STAFF_PROFILE.fields,
  createdAt: toMillisOrNull,
});

export type AdminUser = ReadBy<typeof MEMBER> & { uid: string };

const ROLE = record({ name: text(), permissions: readPermissions });

export type AdminRole = ReadBy<typeof ROLE> & { id: string };

/** An invitation to the team: `adminInvites/{token}`. The token is part of the link. */
const INVITE = record({
  email: text(),
  roleName: text(),
  /** "pending", then "accepted" or "revoked". */
  status: text(),
  /** User id of the account that accepted it. */
  acceptedBy: text(),
  expiresAt: toMillisOrNull,
});

export type AdminInvite = ReadBy<typeof INVITE> & { id: string };

export const members = collection(db, "adminUsers");
export const roles = collection(db, "adminRoles");
export const invites = collection(db, "adminInvites");
/** Holds the last staff number in use. */
export const staffCounter = doc(db, "config", "adminIdCounter");

export const toMember = (document: DocumentSnapshot): AdminUser => ({
  ...MEMBER(document.data()),
  uid: document.id,
});

/** Throws if another owner has removed the member in the meantime. */
export function toPresentMember(document: DocumentSnapshot): AdminUser {
  if (!document.exists()) throw new Refused("This member has been removed already.");
  return toMember(document);
}

const toRole = documentOf(ROLE);

/** Throws if another owner has deleted the role in the meantime. */
export function toGivenRole(document: DocumentSnapshot): AdminRole {
  if (!document.exists()) throw new Refused("This role has been deleted in the meantime.");
  return toRole(document);
}

export const toInvite = documentOf(INVITE);

/** Everybody on the team. Only owners may read it; the same holds for roles and invitations. */
export const useAdminUsers = (): LiveList<AdminUser> =>
  useLiveQuery(members, toMember, { tag: "[team] useAdminUsers failed:" });

export const useAdminRoles = (): LiveList<AdminRole> =>
  useLiveQuery(roles, toRole, { tag: "[team] useAdminRoles failed:" });

export const useAdminInvites = (): LiveList<AdminInvite> =>
  useLiveQuery(invites, toInvite, { tag: "[team] useAdminInvites failed:" });
