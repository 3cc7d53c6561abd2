import {
  addDoc,
  deleteDoc,
  doc,
  getDocs,
  query,
  serverTimestamp,
  where,
  writeBatch,
} from "firebase/firestore";
import { auth, db } from "../platform/handles";
import { members, roles, type TeamResult } from "./records";
import { NO_PERMISSIONS, type PermissionMap } from "./rules";

/** Answers the new role's id. */
export async function createAdminRole(name: string, permissions: PermissionMap): Promise<string> {
  const role = await addDoc(roles, {
    name: name.trim(),
    permissions,
    createdAt: serverTimestamp(),
    createdBy: auth.currentUser?.email || "unknown",
  });
  return role.id;
}

const membersWithRole = (roleId: string) => getDocs(query(members, where("roleId", "==", roleId)));

/** Changes a role and the rights of everybody who has it, or nothing. */
export async function updateAdminRole(
  roleId: string,
  name: string,
  permissions: PermissionMap,
): Promise<void> {
  const holders = await membersWithRole(roleId);
  const batch = writeBatch(db);
  batch.update(doc(roles, roleId), { name: name.trim(), permissions });
  for (const holder of holders.docs) batch.update(holder.ref, { permissions });
  await batch.commit();
}

export async function deleteAdminRole(roleId: string): Promise<TeamResult> {
  const { size } = await membersWithRole(roleId);
  if (size > 0) {
    return {
      ok: false,
      error: `${size} member(s) still have this role — reassign or remove them first.`,
    };
  }
  await deleteDoc(doc(roles, roleId));
  return { ok: true };
}

/** What a new role can start from. */
export const ROLE_PRESETS: {
  id: string;
  name: string;
  description: string;
  permissions: PermissionMap;
}[] = [
  {
    id: "support-manager",
    name: "Support Manager",
    description:
      "Orders, Quotations, Support Tickets and Messenger Inbox at manage level. Everything else: no access.",
    permissions: {
      ...NO_PERMISSIONS,
      orders: "manage",
      quotations: "manage",
      support: "manage",
      messenger: "manage",
    },
  },
];
