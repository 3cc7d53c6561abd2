/*
 * Draws the card of one staff member: who it is, today's attendance, a strip of recent days,
 * pending leave and the latest log entries. Everything comes in through the props and the card
 * stores nothing. It looks up attendance by member and day with recordOf, and picks the member's
 * own entries out of the activity list. Decisions on leave go back to the parent through onDecide.
 */
import { Clock } from "lucide-react";
import { formatDhakaDate } from "../../../lib/dhaka-dates";
import type { Result } from "../../../lib/result";
import type { LiveList } from "../../../platform/live";
import { type AttendanceRecord, formatClock } from "../../../staff/attendance";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Pill } from "../../../staff/kit/Pill";
import { RED } from "../../../staff/kit/pill-colors";
import type { LeaveDecision, LeaveRequest } from "../../../staff/leave";
import type { ActivityLogEntry } from "../../../staff/live-activity";
import type { AdminUser } from "../../../staff/records";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { StaffPhoto } from "../StaffPhoto";
import { PendingLeave } from "./PendingLeave";
import { type DayState, dayStateOf, dayText, staffRowName } from "./staff-day";

/**
 * Colours of the squares in the strip of days. The Record type demands one for each DayState, so a
 * new state without a colour doesn't compile.
 */
const MARKS: Record<DayState, string> = {
  out: "bg-[#14B8A6]",
  in: "bg-[#F59E0B]",
  absent: "bg-[#E5E7EB]",
};

type MemberCardProps = {
  member: AdminUser;
  /** The last seven days, ending with today. */
  days: string[];
  /**
   * Undefined means that there is no record for that day, which the card shows as such.
   */
  recordOf: (uid: string, day: string) => AttendanceRecord | undefined;
  /**
   * Passed on without a filter, so it must hold the requests of this member only.
   */
  pending: LeaveRequest[];
  onDecide: (request: LeaveRequest, status: LeaveDecision) => Promise<Result>;
  activity: LiveList<ActivityLogEntry>;
};

/**
 * Today's record is looked up with the last entry of `days`, so their order matters and not just
 * their number. Activity is filtered by member before it is cut to five entries, so that those of
 * other members don't use up the places.
 */
export function MemberCard({
  member,
  days,
  recordOf,
  pending,
  onDecide,
  activity,
}: MemberCardProps) {
  const { uid, shortId, status, position, email } = member;
  return (
    <AdminCard className="grid grid-cols-1 gap-4 p-4">
      <div className="flex flex-wrap items-start justify-between gap-x-6 gap-y-3">
        <div className="min-w-0 flex-1 basis-60">
          <h2 className="wrap-anywhere flex flex-wrap items-center gap-x-2 text-base text-console-heading">
            {staffRowName(member)}
            <span className="font-mono font-normal text-console-muted text-xs">{shortId}</span>
            {status === "disabled" && <Pill label="disabled" {...RED} />}
          </h2>
          <p className="wrap-anywhere text-console-muted">
            {position || "—"} · {email}
          </p>
        </div>
        <DayToday record={recordOf(uid, days.at(-1) ?? "")} />
      </div>

      <ul className="flex items-center gap-1.5">
        {days.map((day) => {
          // A day without a record still gets its square, so the strip has one for each entry of
          // `days`.
          const record = recordOf(uid, day);
          // Used both as the tooltip and as hidden text for screen readers, because the square
          // itself shows nothing but a colour.
          const hint = `${day} — ${record ? dayText(record) : "no record"}`;
          return (
            <li key={day} title={hint} className={`size-5 rounded ${MARKS[dayStateOf(record)]}`}>
              <span className="sr-only">{hint}</span>
            </li>
          );
        })}
        <li className="ml-1 text-console-muted text-xs">last 7 days</li>
      </ul>

      {pending.length > 0 && <PendingLeave requests={pending} onDecide={onDecide} />}

      <div>
        <h3 className="mb-1 font-semibold text-console-heading">Recent activity</h3>
        <WhenLoaded of={activity}>
          <RecentActivity
            entries={activity.rows.filter(({ adminUid }) => adminUid === uid).slice(0, 5)}
          />
        </WhenLoaded>
      </div>
    </AdminCard>
  );
}

/**
 * Gets undefined if there is no record for today, and then says so instead of showing photos and
 * times.
 */
function DayToday({ record }: { record: AttendanceRecord | undefined }) {
  if (!record) return <p className="text-console-muted">Not in today</p>;
  // Only the status "present" shows a check-out time. Any other status reads as "still in", so
  // "present" here stands for a finished day and not for someone who is there now.
  const { checkInAt, checkOutAt, checkInPhotoURL, checkOutPhotoURL, status } = record;
  return (
    <div className="flex flex-wrap items-center gap-2">
      <StaffPhoto address={checkInPhotoURL} title="check-in photo" />
      <StaffPhoto address={checkOutPhotoURL} title="check-out photo" />
      <p className="flex items-center gap-1.5 font-semibold text-[#0F766E] tabular-nums">
        <Clock size={14} aria-hidden="true" />
        in {formatClock(checkInAt)}
        {status === "present" ? ` · out ${formatClock(checkOutAt)}` : " (still in)"}
      </p>
    </div>
  );
}

/**
 * Expects entries that are already filtered and cut. It is drawn inside WhenLoaded, so an empty
 * list means that the loaded activity has nothing for this member. An entry without a timestamp
 * shows a dash in place of its date.
 */
const RecentActivity = ({ entries }: { entries: ActivityLogEntry[] }) =>
  entries.length === 0 ? (
    <p className="text-console-muted">No activity-log entries.</p>
  ) : (
    <ul className="grid gap-1">
      {entries.map(({ id, timestamp, summary }) => (
        <li key={id} className="flex gap-3">
          <span className="w-24 shrink-0 text-console-muted tabular-nums">
            {timestamp ? formatDhakaDate(timestamp) : "—"}
          </span>
          <span className="wrap-anywhere min-w-0">{summary}</span>
        </li>
      ))}
    </ul>
  );
