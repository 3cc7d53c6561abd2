import type { Visitor } from "../access/visitor";
import { reject } from "../errors";

/** Lets only those go on who may manage the marketplace. `what` completes "Your account may not …". */
export function admitManager(caller: Visitor, what: string): void {
  if (!caller.uid) reject("unauthenticated", "Sign in first.");
  if (!caller.may("marketplace", "manage")) {
    reject("permission-denied", `Your account may not ${what}.`);
  }
}

/** Lets only the owners go on. */
export function admitMaster(caller: Visitor): void {
  if (!caller.isMaster) reject("permission-denied", "Only the master admin may do this.");
}
