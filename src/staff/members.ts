/*
 * Adds members to the team, changes their role, enables, disables or removes them. Each operation
 * runs inside `changeTeam`, writes in a transaction and logs the activity only after that
 * transaction has succeeded. A new role, disabling and removal go through `changeAccess`, which
 * revokes the member's pending invitations in the same transaction.
 */
import {
  collection,
  doc,
  getDocsFromServer,
  query,
  serverTimestamp,
  where,
} from "firebase/firestore";
import { Refused, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { runTransaction, type Transaction } from "../platform/transaction";
import { logAdminActivity } from "./activity";
import { changeTeam } from "./change-team";
import { nextStaffNumber, shortStaffId } from "./invite-rules";
import {
  invites,
  members,
  roles,
  staffCounter,
  toGivenRole,
  toMember,
  toPresentMember,
} from "./records";
import { normalizePermissions } from "./rules";

/** Adds an existing Zemora account to the team. No invitation is needed. */
export const addAdminByEmail = (
  email: string,
  roleId: string,
  roleName: string,
  name = "",
): Promise<Result> =>
  changeTeam(
    "addAdminByEmail",
    async () => {
      const address = email.trim().toLowerCase();
      const accounts = await getDocsFromServer(
        query(collection(db, "users"), where("email", "==", address)),
      );
      const [account, another] = accounts.docs;
      if (!account) {
        throw new Refused(
          "No Zemora account exists for that email yet. Use Email Invite instead — it works for anyone.",
        );
      }
      // Nothing tells which of the accounts is meant, so none of them gets rights.
      if (another) {
        throw new Refused("Several Zemora accounts use that email. Use Email Invite instead.");
      }

      let shortId = "";
      await runTransaction(db, async (transaction) => {
        const role = toGivenRole(await transaction.get(doc(roles, roleId)));
        const member = toMember(await transaction.get(doc(members, account.id)));
        // An earlier try succeeded, but its answer was lost.
        if (member.status === "active" && member.roleId === roleId) return;
        // Reading and raising the counter in one transaction keeps two members added at the same
        // time from getting the same number. Firestore needs all reads before the first write, so
        // this must stay above both `set` calls.
        const number = nextStaffNumber((await transaction.get(staffCounter)).data());
        shortId = shortStaffId(number);
        transaction.set(staffCounter, { subAdminSeq: number }, { merge: true });
        // Without `merge` this replaces an existing document as a whole: a disabled member, or one
        // with another role, starts anew with a new short id and the permissions of the given
        // role.
        transaction.set(doc(members, account.id), {
          uid: account.id,
          email: address,
          name: name.trim() || address,
          roleId,
          status: "active",
          isMaster: false,
          permissions: normalizePermissions(role.permissions),
          shortId,
          invitedBy: auth.currentUser?.email || "unknown",
          createdAt: serverTimestamp(),
        });
      });
      // Still empty if the account was already an active member with this role. Nothing was
      // written then, so there is nothing to log.
      if (!shortId) return;
      logAdminActivity({
        action: "team.admin_created",
        entityType: "adminUser",
        entityId: account.id,
        summary: `${address} (${shortId}) added as admin — ${roleName}`,
      });
    },
    "Failed to create admin.",
  );

/** Changes a member's rights and revokes unused invitations, which could restore the old ones. */
const changeAccess = (uid: string, change: (transaction: Transaction) => unknown): Promise<void> =>
  runTransaction(db, async (transaction) => {
    const { email } = toPresentMember(await transaction.get(doc(members, uid)));
    // Firestore's web transactions read single documents, not queries, so the invitations are
    // looked up separately.
    const links = await getDocsFromServer(
      query(invites, where("email", "==", email), where("status", "==", "pending")),
    );
    // Must run before the invitations are updated, because `change` may still read, as
    // `changeAdminRole` does with the role, and reads can't follow writes. If it throws, the
    // invitations stay pending too.
    await change(transaction);
    for (const link of links.docs) transaction.update(link.ref, { status: "revoked" });
  });

export const changeAdminRole = (uid: string, roleId: string): Promise<Result> =>
  changeTeam("changeAdminRole", async () => {
    // Filled in the transaction, where the role is read, and needed afterwards for the log.
    let name = "";
    await changeAccess(uid, async (transaction) => {
      const role = toGivenRole(await transaction.get(doc(roles, roleId)));
      const permissions = normalizePermissions(role.permissions);
      transaction.update(doc(members, uid), { roleId, permissions });
      name = role.name || roleId;
    });
    logAdminActivity({
      action: "team.role_changed",
      entityType: "adminUser",
      entityId: uid,
      summary: `Admin ${uid}'s role changed to ${name}`,
      after: { roleId },
    });
  });

export const setAdminStatus = (uid: string, status: "active" | "disabled"): Promise<Result> =>
  changeTeam("setAdminStatus", async () => {
    const member = doc(members, uid);
    if (status === "disabled") {
      await changeAccess(uid, (transaction) => transaction.update(member, { status }));
    } else {
      // Enabling leaves pending invitations as they are.
      await runTransaction(db, async (transaction) => {
        toPresentMember(await transaction.get(member));
        transaction.update(member, { status });
      });
    }
    const done = status === "active" ? "enabled" : "disabled";
    logAdminActivity({
      action: `team.admin_${done}`,
      entityType: "adminUser",
      entityId: uid,
      summary: `Admin ${uid} ${done}`,
      after: { status },
    });
  });

export const removeAdmin = (uid: string): Promise<Result> =>
  changeTeam("removeAdmin", async () => {
    await changeAccess(uid, (transaction) => transaction.delete(doc(members, uid)));
    logAdminActivity({
      action: "team.admin_removed",
      entityType: "adminUser",
      entityId: uid,
      summary: `Admin ${uid} removed`,
    });
  });
