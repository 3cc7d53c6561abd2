/*
 * Lets a member check in and out with a photo and lists their latest attendance below. One live
 * list feeds both parts, so the form moves to its next step when the record in that list changes.
 * The record of the current date decides the step: none leads to check-in, "incomplete" to
 * check-out, and a finished day shows its two times. Outcomes go up to the page through `report`.
 */
import { useState } from "react";
import { useNow } from "../../../lib/hooks";
import { todayDateKey } from "../../../lib/time";
import type { LiveList } from "../../../platform/live";
import { type AttendanceRecord, formatClock } from "../../../staff/attendance";
import { checkIn, checkOut } from "../../../staff/change-attendance";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { useMyAttendance } from "../../../staff/live-attendance";
import type { StaffActor } from "../../../staff/staff-actor";
import type { Column } from "../../../widgets/Table";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { StaffPhoto } from "../StaffPhoto";
import { StatusTag } from "../StatusTag";
import { PhotoCapture } from "./PhotoCapture";
import { type ReportMessage, useReportedAction } from "./use-reported-action";

/**
 * The table takes this many rows from the front of the list, so it relies on the newest coming
 * first.
 */
const RECENT_DAYS = 14;

const COLUMNS: Column<AttendanceRecord>[] = [
  { head: "Date", cell: ({ date }) => <b className="font-semibold">{date}</b> },
  { head: "In", cell: ({ checkInAt }) => formatClock(checkInAt) },
  { head: "Out", cell: ({ checkOutAt }) => formatClock(checkOutAt) },
  { head: "Status", cell: ({ status }) => <StatusTag status={status} /> },
  {
    head: "Photos",
    cell: ({ date, checkInPhotoURL, checkOutPhotoURL }) => (
      <span className="flex gap-2">
        <StaffPhoto address={checkInPhotoURL} title={`Check-in photo of ${date}`} />
        <StaffPhoto address={checkOutPhotoURL} title={`Check-out photo of ${date}`} />
      </span>
    ),
  },
];

type AttendanceTabProps = { actor: StaffActor; report: ReportMessage };

export function AttendanceTab({ actor, report }: AttendanceTabProps) {
  // Derived from useNow instead of being fixed on mount, so a page left open can pass into the
  // next date. The key on Today then drops a photo form that was opened for the day before.
  const today = todayDateKey(new Date(useNow()));
  const attendance = useMyAttendance(actor.uid);
  return (
    <>
      <AdminCard>
        <h2 className="mb-2 text-base text-console-heading">Today — {today}</h2>
        <Today
          // Resets the form when the date changes.
          key={today}
          actor={actor}
          report={report}
          today={today}
          attendance={attendance}
        />
      </AdminCard>
      <h2 className="text-base text-console-heading">Recent</h2>
      <WhenLoaded of={attendance}>
        <Table
          rows={attendance.rows.slice(0, RECENT_DAYS)}
          rowKey={({ id }) => id}
          columns={COLUMNS}
          empty="No attendance records yet."
        />
      </WhenLoaded>
    </>
  );
}

type TodayProps = AttendanceTabProps & { today: string; attendance: LiveList<AttendanceRecord> };

/** The next step of a member's day: check in or check out, with a photo. */
function Today({ actor, report, today, attendance }: TodayProps) {
  const { busy, act } = useReportedAction(report);
  // Holds the step whose photo form is open, not just whether one is open. It is compared with
  // `next.kind`, so a form opened for check-in does not turn into a check-out form when the record
  // changes in the meantime, for example from a second device.
  const [capturing, setCapturing] = useState<"in" | "out" | null>(null);
  // Undefined both while the list is loading and when the day has not begun. WhenLoaded around the
  // output keeps the first case from offering a check-in.
  const record = attendance.rows.find(({ date }) => date === today);
  const close = () => setCapturing(null);

  // `already` arrives as a success: the day had begun before this photo was sent, and the member
  // is told so without an error. The form is closed in the success callback, so after a failure it
  // stays open for another try. checkOutWith follows the same pattern.
  const checkInWith = (photo: File) =>
    act(
      () => checkIn(actor, photo, today),
      "Check-in failed: ",
      ({ already }) => {
        close();
        return already ? "You had already checked in today." : "Checked in ✓";
      },
    );

  const checkOutWith = (photo: File) =>
    act(
      () => checkOut(actor.uid, photo, today),
      "Check-out failed: ",
      ({ already }) => {
        close();
        return already ? "You had already checked out today." : "Checked out ✓";
      },
    );

  // A status without an entry here, such as "present", gives undefined, which means that no step
  // is left. Both entries are built on each render, even when there is no record, hence the `?? 0`
  // for the time.
  const next = {
    none: {
      kind: "in" as const,
      text: "You haven’t checked in yet today.",
      button: "Check in",
      instruction: "Take a photo to check in.",
      confirm: checkInWith,
    },
    incomplete: {
      kind: "out" as const,
      text: `Checked in at ${formatClock(record?.checkInAt ?? 0)}`,
      button: "Check out",
      instruction: "Take a photo to check out.",
      confirm: checkOutWith,
    },
  }[record?.status ?? "none"];

  return (
    <WhenLoaded of={attendance}>
      {next ? (
        <div className="grid justify-items-start gap-3">
          <p>{next.text}</p>
          {capturing === next.kind ? (
            <PhotoCapture
              instruction={next.instruction}
              busy={busy}
              onConfirm={next.confirm}
              onCancel={close}
            />
          ) : (
            <ActionButton primary onClick={() => setCapturing(next.kind)}>
              {next.button}
            </ActionButton>
          )}
        </div>
      ) : (
        <p>
          Done for today — in {formatClock(record?.checkInAt ?? 0)} · out{" "}
          {formatClock(record?.checkOutAt ?? 0)}
        </p>
      )}
    </WhenLoaded>
  );
}
