/*
 * Sums up one day for the team: a line of three figures, then a chip for each member. Every member
 * is first matched with the day's record and given a state, and both the figures and the chips are
 * drawn from those rows, so they can't disagree.
 */
import type { AttendanceRecord } from "../../../staff/attendance";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { EmptyState } from "../../../staff/kit/EmptyState";
import type { AdminUser } from "../../../staff/records";
import { type DayState, dayStateOf, dayText, staffRowName } from "./staff-day";

/**
 * Typed by DayState, so a new state does not compile until it has a colour here and a figure
 * below.
 */
const CHIPS: Record<DayState, string> = {
  out: "bg-[#CCFBF1] text-[#115E59]",
  in: "bg-[#FEF3C7] text-[#92400E]",
  absent: "bg-[#F3F4F6] text-[#4B5563]",
};

/**
 * The order of the keys is the order of the figures on the page.
 */
const FIGURES: Record<DayState, { text: string; look: string }> = {
  out: { text: "checked out", look: "text-[#0F766E]" },
  in: { text: "checked in", look: "text-[#B45309]" },
  absent: { text: "not in", look: "text-console-muted" },
};

type TodayCardProps = {
  /**
   * Shown in the order given; the sorting is left to the caller.
   */
  members: AdminUser[];
  today: string;
  /**
   * Undefined means that there is no record for the day, which is shown as absent.
   */
  recordOf: (uid: string, day: string) => AttendanceRecord | undefined;
};

/** Today's attendance of the whole team. */
export function TodayCard({ members, today, recordOf }: TodayCardProps) {
  // With one "present" record, one of another status and one member without any, the figures read
  // 1 checked out, 1 checked in, 1 not in. Whoever has left is no longer counted as checked in, so
  // the three add up to the size of the team.
  const rows = members.map((member) => {
    const record = recordOf(member.uid, today);
    return { member, record, state: dayStateOf(record) };
  });
  return (
    <AdminCard>
      <h2 className="text-base text-console-heading">Today — {today}</h2>
      {members.length === 0 ? (
        <EmptyState text="No sub-admins yet." />
      ) : (
        <>
          <p className="my-2 flex flex-wrap gap-x-5 gap-y-1 font-semibold">
            {(Object.keys(FIGURES) as DayState[]).map((state) => (
              <span key={state} className={FIGURES[state].look}>
                {rows.filter((row) => row.state === state).length} {FIGURES[state].text}
              </span>
            ))}
          </p>
          <ul className="flex flex-wrap gap-2">
            {rows.map(({ member, record, state }) => (
              <li
                key={member.uid}
                className={`wrap-anywhere rounded-2xl px-3 py-1 font-medium text-xs ${CHIPS[state]}`}
              >
                {member.shortId && `${member.shortId} · `}
                {staffRowName(member)} — {record ? dayText(record) : "absent"}
              </li>
            ))}
          </ul>
        </>
      )}
    </AdminCard>
  );
}
