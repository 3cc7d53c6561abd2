/*
 * Creates, changes and deletes the team's roles, running each action through `changeTeam` under
 * its own name. A member's record holds a copy of the role's permissions beside its `roleId`, so a
 * changed role has to be written to its holders as well. Both changing and deleting therefore
 * start by asking the server who has the role: the one to know which records to rewrite, the other
 * to refuse while somebody still has it.
 */
import { doc, getDocsFromServer, query, serverTimestamp, where } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import { Refused, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { withEdit } from "../platform/save-edit";
import { runTransaction } from "../platform/transaction";
import { addNow } from "../platform/write-now";
import { changeTeam } from "./change-team";
import { type AdminRole, members, roles, toGivenRole, toMember } from "./records";
import { NO_PERMISSIONS, type PermissionMap } from "./rules";

/** Returns the new role's id. */
export const createAdminRole = (
  name: string,
  permissions: Partial<PermissionMap>,
): Promise<Result<string>> =>
  changeTeam(
    "createAdminRole",
    async () => {
      const role = await addNow(roles, {
        name: name.trim(),
        permissions,
        createdAt: serverTimestamp(),
        createdBy: auth.currentUser?.email || "unknown",
      });
      return role.id;
    },
    "Failed to create role.",
  );

const membersWithRole = (roleId: string) =>
  getDocsFromServer(query(members, where("roleId", "==", roleId)));

/** The editable fields of a role. */
export type RoleFields = Pick<AdminRole, "name" | "permissions">;

/** Changes a role and the permissions of all its members in one transaction. */
export const updateAdminRole = (roleId: string, edit: Edit<RoleFields>): Promise<Result> =>
  changeTeam(
    "updateAdminRole",
    async () => {
      // The web SDK can't run a query inside a transaction, so this only lists candidates. Each
      // one is read again below.
      const holders = await membersWithRole(roleId);
      await runTransaction(db, async (transaction) => {
        const stored = toGivenRole(await transaction.get(doc(roles, roleId)));
        // Lays the edit over the role as stored now, so that another owner's change to a different
        // section survives.
        const { name, permissions } = withEdit<RoleFields>(stored, edit);
        // Every read has to come before the first write, or Firestore rejects the transaction.
        const found = await Promise.all(holders.docs.map(({ ref }) => transaction.get(ref)));
        transaction.update(doc(roles, roleId), { name: name.trim(), permissions });
        for (const holder of found) {
          // A candidate may have been given another role since the query, and must keep the
          // permissions of that one.
          if (toMember(holder).roleId === roleId) transaction.update(holder.ref, { permissions });
        }
      });
    },
    "Failed to update role.",
  );

export const deleteAdminRole = (roleId: string): Promise<Result> =>
  changeTeam("deleteAdminRole", async () => {
    const { size } = await membersWithRole(roleId);
    // Disabled members count too, because the query looks at `roleId` alone.
    if (size > 0) {
      throw new Refused(`${size} member(s) still have this role — reassign or remove them first.`);
    }
    await runTransaction(db, async (transaction) => {
      transaction.delete(doc(roles, roleId));
    });
  });

/**
 * Each preset needs a full map: spreading `NO_PERMISSIONS` first sets every section to "none", and
 * the levels after it override that.
 */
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
