/*
 * Picks a team member for a waiting conversation and records who got it. The choice returns a uid
 * without storing it; an empty uid means that nobody is available, so check it before assigning.
 */
import { asText } from "../../../src/lib/records";
import type { Store } from "../../store";
import { addEvent, threadPath } from "../../worker/inbox/thread-store";
import { membersWhoManage } from "../staff/alert-staff";
import { lastSeen } from "../staff/presence";
import { findWaitingCustomers, type WaitingCustomer } from "./waiting-customer";

/**
 * The member who is online and has the fewest waiting customers; empty if no other member is
 * online.
 */
export function findAvailableMember(
  store: Store,
  { sections, member }: WaitingCustomer,
  now: number,
): string {
  const present = membersWhoManage(store, sections).filter(
    (uid) => uid !== member && lastSeen(store, uid, now).online,
  );
  // With a single candidate the counts can't change the result, so the waiting customers aren't
  // searched.
  if (present.length < 2) return present[0] ?? "";
  const waiting = findWaitingCustomers(store, now);
  const countOf = (uid: string) => waiting.filter((one) => one.member === uid).length;
  // The sort is stable: on a tie, the member whom membersWhoManage lists first wins.
  return present.sort((a, b) => countOf(a) - countOf(b))[0] ?? "";
}

export function assignConversation(store: Store, threadId: string, uid: string, now: number): void {
  const { name, email } = store.get(`adminUsers/${uid}`) ?? {};
  // Keeps the part before the first space or @, so "Mitu Khan" becomes "Mitu".
  const [toName = ""] = (asText(name) || asText(email) || "Team").split(/[\s@]/);
  store.write((batch) => {
    batch.update(threadPath(threadId), { assignedTo: uid, assignedName: toName });
    addEvent(batch, threadId, "assigned", { by: "Zemora", now, toName });
  });
}
