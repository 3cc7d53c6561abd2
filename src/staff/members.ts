import {
  collection,
  doc,
  getDoc,
  getDocs,
  query,
  runTransaction,
  serverTimestamp,
  updateDoc,
  type WriteBatch,
  where,
  writeBatch,
} from "firebase/firestore";
import { auth, db } from "../platform/handles";
import { logAdminActivity } from "./activity";
import { nextStaffNumber, shortStaffId } from "./invite-rules";
import { invites, members, roles, staffCounter, type TeamResult, toRole } from "./records";
import { normalizePermissions } from "./rules";

/** Makes somebody who has a Zemora account a member at once. */
export async function addAdminByEmail(
  email: string,
  roleId: string,
  roleName: string,
): Promise<TeamResult> {
  const address = email.trim().toLowerCase();
  const accounts = await getDocs(query(collection(db, "users"), where("email", "==", address)));
  const [account, another] = accounts.docs;
  if (!account) {
    return {
      ok: false,
      error:
        "No Zemora account exists for that email yet. Use Email Invite instead — it works for anyone.",
    };
  }
  if (another) {
    return {
      ok: false,
      error: "Several Zemora accounts use that email. Use Email Invite instead.",
    };
  }

  const shortId = await runTransaction(db, async (transaction) => {
    const role = toRole(await transaction.get(doc(roles, roleId)));
    const number = nextStaffNumber((await transaction.get(staffCounter)).data());
    const person = account.data();
    transaction.set(staffCounter, { subAdminSeq: number }, { merge: true });
    transaction.set(doc(members, account.id), {
      uid: account.id,
      email: address,
      name: person.fullName || person.name || "",
      roleId,
      status: "active",
      isMaster: false,
      permissions: normalizePermissions(role.permissions),
      shortId: shortStaffId(number),
      invitedBy: auth.currentUser?.email || "unknown",
      createdAt: serverTimestamp(),
    });
    return shortStaffId(number);
  });
  logAdminActivity({
    action: "team.admin_created",
    entityType: "adminUser",
    entityId: account.id,
    summary: `${address} (${shortId}) added as admin — ${roleName}`,
  });
  return { ok: true };
}

export async function changeAdminRole(uid: string, roleId: string): Promise<void> {
  const name = await runTransaction(db, async (transaction) => {
    const role = toRole(await transaction.get(doc(roles, roleId)));
    const permissions = normalizePermissions(role.permissions);
    transaction.update(doc(members, uid), { roleId, permissions });
    return role.name || roleId;
  });
  logAdminActivity({
    action: "team.role_changed",
    entityType: "adminUser",
    entityId: uid,
    summary: `Admin ${uid}'s role changed to ${name}`,
    after: { roleId },
  });
}

/** Takes somebody's access away, and with it the unused links that would give it back. */
async function endAccess(uid: string, change: (batch: WriteBatch) => void): Promise<void> {
  const email = (await getDoc(doc(members, uid))).data()?.email ?? "";
  const links = await getDocs(
    query(invites, where("email", "==", email), where("status", "==", "pending")),
  );
  const batch = writeBatch(db);
  change(batch);
  for (const link of links.docs) batch.update(link.ref, { status: "revoked" });
  await batch.commit();
}

export async function setAdminStatus(uid: string, status: "active" | "disabled"): Promise<void> {
  const member = doc(members, uid);
  if (status === "active") await updateDoc(member, { status });
  else await endAccess(uid, (batch) => batch.update(member, { status }));
  const done = status === "active" ? "enabled" : "disabled";
  logAdminActivity({
    action: `team.admin_${done}`,
    entityType: "adminUser",
    entityId: uid,
    summary: `Admin ${uid} ${done}`,
    after: { status },
  });
}

export async function removeAdmin(uid: string): Promise<void> {
  await endAccess(uid, (batch) => batch.delete(doc(members, uid)));
  logAdminActivity({
    action: "team.admin_removed",
    entityType: "adminUser",
    entityId: uid,
    summary: `Admin ${uid} removed`,
  });
}
