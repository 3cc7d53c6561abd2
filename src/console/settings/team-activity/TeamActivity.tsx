/*
 * Brings together the members, their recent attendance, the leave requests and the activity log,
 * and hands each member's share to a card. The cards wait for members and attendance; leave and
 * activity may still be loading when they appear. Decisions come back up from the cards to one
 * function here, which saves them and tells the outcome for the whole page.
 */
import { useState } from "react";
import { announce } from "../../../base/announce";
import { useNow } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { attendanceRecordId } from "../../../staff/attendance";
import { reviewLeaveRequest } from "../../../staff/change-leave";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { LoadingRing } from "../../../staff/kit/LoadingRing";
import type { LeaveDecision, LeaveRequest } from "../../../staff/leave";
import { useActivityLog } from "../../../staff/live-activity";
import { useRecentAttendance } from "../../../staff/live-attendance";
import { useAllLeaveRequests } from "../../../staff/live-leave";
import { useAdminUsers } from "../../../staff/records";
import { FormError } from "../../../widgets/FormError";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { LeaveTable } from "./LeaveTable";
import { MemberCard } from "./MemberCard";
import { byShortId, lastSevenDays } from "./staff-day";
import { TodayCard } from "./TodayCard";

/** Owners see the team's attendance and decide about leave. */
export function TeamActivity() {
  const team = useAdminUsers();
  const attendance = useRecentAttendance();
  const leave = useAllLeaveRequests();
  // Read once here and passed to every card, so that the cards need no log query of their own.
  const activity = useActivityLog(400);
  const days = lastSevenDays(useNow());
  const [problem, setProblem] = useState<Sentence>("");

  // Sorting works in place, so it is done on a copy and the hook's own rows keep their order.
  const members = [...team.rows].sort(byShortId);
  // Keyed by record id, which is built from the uid and the day. A card can thus ask for any
  // member and day without a search, and a day without a record gives undefined, which counts as
  // absent.
  const records = new Map(attendance.rows.map((record) => [record.id, record]));
  const recordOf = (uid: string, day: string) => records.get(attendanceRecordId(uid, day));

  async function decide(request: LeaveRequest, status: LeaveDecision): Promise<Result> {
    // Clears the last failure first, or it would still stand there after a second try succeeds.
    setProblem("");
    const result = await reviewLeaveRequest(request, status);
    // The status doubles as the verb of the sentence: "Leave of mitu approved."
    if (result.ok) announce(`Leave of ${request.adminName} ${status}.`);
    else setProblem(result.reason || "Failed to update the request.");
    return result;
  }

  return (
    <AdminFrame title="Team Activity">
      <AdminPageHeader
        title="📋 Team Activity"
        subtitle="Attendance, leave requests and recent activity across the team — master view."
      />
      <FormError text={problem} />
      <WhenLoaded of={[team, attendance]} skeleton={<LoadingRing />}>
        <TodayCard members={members} today={days.at(-1) ?? ""} recordOf={recordOf} />
        {members.map((member) => (
          <MemberCard
            key={member.uid}
            member={member}
            days={days}
            recordOf={recordOf}
            pending={leave.rows.filter(
              ({ adminUid, status }) => adminUid === member.uid && status === "pending",
            )}
            onDecide={decide}
            activity={activity}
          />
        ))}
      </WhenLoaded>
      <LeaveTable requests={leave} />
    </AdminFrame>
  );
}
