/*
 * Submits, withdraws and decides leave requests, and returns a Result for all three. Withdrawing
 * and deciding read the stored request inside a transaction, because the caller's copy may be out
 * of date. A decision also adds an entry to the staff activity log.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import { attempt, Refused, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { runTransaction } from "../platform/transaction";
import { addNow } from "../platform/write-now";
import { prepareActivity } from "./activity";
import { changeTeam } from "./change-team";
import { type LeaveDecision, type LeaveDraft, type LeaveRequest, newLeaveFields } from "./leave";
import { leaveRequests, toLeaveRequest } from "./live-leave";
import type { StaffActor } from "./staff-actor";

export const submitLeaveRequest = (actor: StaffActor, draft: LeaveDraft): Promise<Result> =>
  changeTeam("submitLeaveRequest", async () => {
    await addNow(leaveRequests, {
      ...newLeaveFields(actor, draft),
      requestedAt: serverTimestamp(),
    });
  });

/** Fails once the request has been decided. */
export const withdrawLeaveRequest = (id: string): Promise<Result> =>
  attempt(
    () =>
      runTransaction(db, async (transaction) => {
        // A request that is already gone counts as withdrawn, so repeating the call does no harm.
        const request = await transaction.get(doc(leaveRequests, id));
        if (request.exists()) transaction.delete(request.ref);
      }),
    { tag: "[team] withdrawLeaveRequest failed:", fallback: "Could not withdraw." },
  );

/** Fails if another owner has decided already, or if the member has withdrawn the request. */
export const reviewLeaveRequest = (
  { id, adminName, adminShortId, startDate, endDate }: LeaveRequest,
  status: LeaveDecision,
): Promise<Result> =>
  changeTeam("reviewLeaveRequest", async () => {
    // A member named Clerk with the short id A7 appears in the log as "Clerk (A7)".
    const name = adminShortId ? `${adminName} (${adminShortId})` : adminName;
    // Prepared before the transaction because it reads the reviewer's own record first; what
    // remains for the transaction is a single write.
    const addActivity = await prepareActivity({
      action: `team.leave_${status}`,
      entityType: "leaveRequest",
      entityId: id,
      summary: `Leave ${status} for ${name}: ${startDate} → ${endDate}`,
      before: { status: "pending" },
      after: { status },
    });
    await runTransaction(db, async (transaction) => {
      const request = await transaction.get(doc(leaveRequests, id));
      if (!request.exists()) throw new Refused("This request was withdrawn.");
      const now = toLeaveRequest(request);
      // Approving an approved request succeeds without a write, so a repeated click keeps the
      // first reviewer and time and logs nothing more.
      if (now.status === status) return;
      // Reached when the stored decision is the opposite one: approving a rejected request is
      // refused with the name of whoever rejected it.
      if (now.status !== "pending") {
        throw new Refused(`${now.reviewedBy} has already ${now.status} this request.`);
      }
      transaction.update(request.ref, {
        status,
        reviewedBy: auth.currentUser?.email || auth.currentUser?.uid || "master",
        reviewedAt: serverTimestamp(),
      });
      // Comes after the checks, so a refused or repeated decision leaves no entry. Firestore also
      // wants a transaction's reads before its writes.
      addActivity(transaction);
    });
  });
