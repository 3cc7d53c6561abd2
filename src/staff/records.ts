import { collection, type DocumentSnapshot, doc } from "firebase/firestore";
import { asRecord, asText } from "../lib/records";
import { toMillisOrNull } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { type PermissionMap, readPermissions } from "./rules";

/** `error` is a sentence for the person who asked. */
export type TeamResult = { ok: true } | { ok: false; error: string };

/** A staff member: `adminUsers/{uid}`. The rights are a copy of the role's. */
export type AdminUser = {
  uid: string;
  email: string;
  name: string;
  roleId: string;
  status: string;
  isMaster: boolean;
  permissions: Partial<PermissionMap>;
  shortId: string;
  createdAt: number | null;
};

export type AdminRole = { id: string; name: string; permissions: Partial<PermissionMap> };

/** An invitation to the team: `adminInvites/{token}`. The link carries the token. */
export type AdminInvite = {
  id: string;
  email: string;
  roleName: string;
  /** "pending", then "accepted" or "revoked". */
  status: string;
  expiresAt: number | null;
};

export const members = collection(db, "adminUsers");
export const roles = collection(db, "adminRoles");
export const invites = collection(db, "adminInvites");
/** Holds the last staff number that was handed out. */
export const staffCounter = doc(db, "config", "adminIdCounter");

function toMember(record: DocumentSnapshot): AdminUser {
  const data = asRecord(record.data());
  return {
    uid: record.id,
    email: asText(data.email),
    name: asText(data.name),
    roleId: asText(data.roleId),
    status: asText(data.status),
    isMaster: data.isMaster === true,
    permissions: readPermissions(data.permissions),
    shortId: asText(data.shortId),
    createdAt: toMillisOrNull(data.createdAt),
  };
}

export function toRole(record: DocumentSnapshot): AdminRole {
  const data = asRecord(record.data());
  return { id: record.id, name: asText(data.name), permissions: readPermissions(data.permissions) };
}

export function toInvite(record: DocumentSnapshot): AdminInvite {
  const data = asRecord(record.data());
  return {
    id: record.id,
    email: asText(data.email),
    roleName: asText(data.roleName),
    status: asText(data.status),
    expiresAt: toMillisOrNull(data.expiresAt),
  };
}

/** Everybody on the team, live. Only owners may read it, as with roles and invitations. */
export const useAdminUsers = (): LiveList<AdminUser> =>
  useLiveQuery(members, toMember, { tag: "[team] useAdminUsers failed:" });

export const useAdminRoles = (): LiveList<AdminRole> =>
  useLiveQuery(roles, toRole, { tag: "[team] useAdminRoles failed:" });

export const useAdminInvites = (): LiveList<AdminInvite> =>
  useLiveQuery(invites, toInvite, { tag: "[team] useAdminInvites failed:" });
