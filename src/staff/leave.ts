import { orNull, type ReadBy, record, text, time } from "../lib/record-table";
import { cutText } from "../lib/words";
import type { StaffActor } from "./staff-actor";

const MAX_LEAVE_REASON = 1_000;

/** A member's request for leave: `leaveRequests/{id}`. */
export const LEAVE_REQUEST = record({
  adminUid: text(),
  adminShortId: orNull(text()),
  adminName: text(),
  /** First and last day, "YYYY-MM-DD". */
  startDate: text(10),
  endDate: text(10),
  reason: text(MAX_LEAVE_REASON),
  /** "pending", then "approved" or "rejected". */
  status: text(),
  requestedAt: time,
  reviewedBy: text(),
});

export type LeaveRequest = ReadBy<typeof LEAVE_REQUEST> & { id: string };

export type LeaveDraft = Pick<LeaveRequest, "startDate" | "endDate" | "reason">;

export type LeaveDecision = "approved" | "rejected";

/** Why this request can't be sent; null if it can. */
export function leaveProblem({ startDate, endDate, reason }: LeaveDraft): string | null {
  if (!startDate || !endDate) return "Pick a start and end date.";
  if (endDate < startDate) return "End date is before start date.";
  return reason.trim() ? null : "Add a short reason.";
}

/** Fields of a new request, without its time. */
export const newLeaveFields = (
  { uid, shortId, name }: StaffActor,
  { startDate, endDate, reason }: LeaveDraft,
) => ({
  adminUid: uid,
  adminShortId: shortId,
  adminName: name,
  startDate,
  endDate,
  reason: cutText(reason.trim(), MAX_LEAVE_REASON),
  status: "pending",
});
