import type { PermissionSection } from "../../src/staff/rules";
import type { Visitor } from "../access/visitor";
import { reject } from "../errors";

/**
 * Lets only those go on who may manage a section, or one of several. `what` completes "Your account may
 * not …".
 */
export function admitManager(
  caller: Visitor,
  sections: PermissionSection | readonly PermissionSection[],
  what: string,
): void {
  if (!caller.uid) reject("unauthenticated", "Sign in first.");
  if (![sections].flat().some((section) => caller.may(section, "manage"))) {
    reject("permission-denied", `Your account may not ${what}.`);
  }
}

/** Lets only the owners go on. */
export function admitMaster(caller: Visitor): void {
  if (!caller.isMaster) reject("permission-denied", "Only the master admin may do this.");
}
