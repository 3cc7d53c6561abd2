/*
 * Works out what a caller may do from the sign-in details and the stored records, which it reads
 * through the one function it is given. Whether the account is closed is settled once, when the
 * visitor is made, and a closed account loses master and staff rights alike. The role is worked
 * out anew for each question, and may answers for one section and level.
 */
import { OWNER_EMAILS, OWNER_UID } from "../../src/platform/settings";
import {
  hasPermission,
  normalizePermissions,
  type PermissionSection,
  type StaffAccess,
  staffRoleFor,
} from "../../src/staff/rules";
import type { Caller } from "../caller";
import type { Plain } from "../platform/values";

export type Read = (path: string) => Plain | null;

/** Whether staff have closed the account, for ever or for a time. */
export const isClosedAccount = (read: Read, uid: string): boolean =>
  ["banned", "suspended"].includes(String(read(`users/${uid}`)?.status));

/** The caller with the rights that stored records give. */
export class Visitor {
  readonly uid: string | null;
  readonly email: string;
  readonly emailVerified: boolean;
  readonly isBlocked: boolean;
  readonly read: Read;

  constructor(caller: Caller, read: Read) {
    this.uid = caller?.uid ?? null;
    this.email = caller?.email ?? "";
    this.emailVerified = caller?.emailVerified ?? false;
    this.read = read;
    // A visitor without an account is never blocked.
    this.isBlocked = caller !== null && isClosedAccount(read, caller.uid);
  }

  private get staffRecord(): Plain | null {
    return this.uid ? this.read(`adminUsers/${this.uid}`) : null;
  }

  private get role(): StaffAccess {
    const { uid, email, emailVerified } = this;
    const person = uid ? { uid, email, emailVerified } : null;
    return staffRoleFor(person, OWNER_EMAILS, OWNER_UID, this.staffRecord);
  }

  get isMaster(): boolean {
    return !this.isBlocked && this.role === "master";
  }

  get isStaff(): boolean {
    return !this.isBlocked && this.role !== "none";
  }

  may(section: PermissionSection, level: "view" | "manage" = "view"): boolean {
    if (this.isMaster) return true;
    if (!this.isStaff) return false;
    const permissions = normalizePermissions(this.staffRecord?.permissions);
    // Masters and people outside the staff have been answered above, so the fixed isMaster and
    // status leave only the stored permissions to decide.
    return hasPermission({ isMaster: false, status: "active", permissions }, section, level);
  }
}
