/*
 * Shows one member's open leave requests as a list in which a request carries its dates, its
 * reason and two answer buttons. A press passes through the row's busy guard to the callback from
 * above, which saves the decision and reports how it went. The row itself changes nothing in the
 * request: it leaves the list when the parent passes requests without it.
 */
import { CalendarDays } from "lucide-react";
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import type { Result } from "../../../lib/result";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import type { LeaveDecision, LeaveRequest } from "../../../staff/leave";
import { BusyButton } from "../../../widgets/BusyButton";

type Decide = (request: LeaveRequest, status: LeaveDecision) => Promise<Result>;

type PendingLeaveProps = { requests: LeaveRequest[]; onDecide: Decide };

export const PendingLeave = ({ requests, onDecide }: PendingLeaveProps) => (
  <div>
    <h3 className="font-semibold text-console-heading">Pending leave</h3>
    <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
      {requests.map((request) => (
        <PendingRequest key={request.id} request={request} onDecide={onDecide} />
      ))}
    </ul>
  </div>
);

const DECISIONS = [
  { status: "approved", label: "Approve", look: BUTTON_PRIMARY_CLASS },
  { status: "rejected", label: "Reject", look: BUTTON_SECONDARY_CLASS },
] as const;

function PendingRequest({ request, onDecide }: { request: LeaveRequest; onDecide: Decide }) {
  const { busy, run } = useBusy();
  // The two buttons share one busy flag, so this remembers which was pressed. After "Reject", both
  // are disabled but "Reject" alone looks busy. The value may stay set afterwards, since it counts
  // for nothing while busy is false.
  const [chosen, setChosen] = useState<LeaveDecision | null>(null);
  const { startDate, endDate, reason } = request;
  return (
    <li className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2 py-2">
      <div className="min-w-0 flex-1 basis-60">
        <p className="flex items-center gap-1.5 font-semibold">
          <CalendarDays size={14} aria-hidden="true" className="shrink-0" />
          {startDate} → {endDate}
        </p>
        <p className="wrap-anywhere whitespace-pre-line">{reason}</p>
      </div>
      <div className="flex gap-2">
        {DECISIONS.map(({ status, label, look }) => (
          <BusyButton
            key={status}
            busy={busy && chosen === status}
            disabled={busy}
            look={look}
            onClick={() =>
              run(async () => {
                setChosen(status);
                // The Result is dropped here because the callback has already shown or announced
                // it. Awaiting it is still needed, as it keeps the row busy until the answer is
                // in.
                await onDecide(request, status);
              })
            }
          >
            {label}
          </BusyButton>
        ))}
      </div>
    </li>
  );
}
