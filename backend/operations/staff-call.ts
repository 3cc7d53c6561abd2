import type { PermissionSection } from "../../src/staff/rules";
import type { Visitor } from "../access/visitor";
import { reject } from "../errors";

type Sections = PermissionSection | readonly PermissionSection[];

function requireRight(
  level: "view" | "manage",
  caller: Visitor,
  sections: Sections,
  what: string,
): void {
  if (!caller.uid) reject("unauthenticated", "Sign in first.");
  if (![sections].flat().some((section) => caller.may(section, level))) {
    reject("permission-denied", `Your account may not ${what}.`);
  }
}

/**
 * Throws unless the caller may manage one of these sections. `what` completes "Your account may
 * not …".
 */
export const requireManager = (caller: Visitor, sections: Sections, what: string): void =>
  requireRight("manage", caller, sections, what);

/** Throws unless the caller may view one of these sections. */
export const requireViewer = (caller: Visitor, sections: Sections, what: string): void =>
  requireRight("view", caller, sections, what);

/** Throws unless the caller is an owner. */
export function requireMaster(caller: Visitor): void {
  if (!caller.isMaster) reject("permission-denied", "Only the master admin may do this.");
}
