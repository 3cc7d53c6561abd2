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
 * Lets only those go on who may manage a section, or one of several. `what` completes "Your account may
 * not …".
 */
export const requireManager = (caller: Visitor, sections: Sections, what: string): void =>
  requireRight("manage", caller, sections, what);

/** The same for those who may look at it. */
export const requireViewer = (caller: Visitor, sections: Sections, what: string): void =>
  requireRight("view", caller, sections, what);

/** Lets only the owners go on. */
export function requireMaster(caller: Visitor): void {
  if (!caller.isMaster) reject("permission-denied", "Only the master admin may do this.");
}
