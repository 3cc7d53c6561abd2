/*
 * Lets a member ask for leave and lists their requests, with a button to withdraw those still
 * pending. The form keeps its text as a draft, checks it with leaveProblem and sends it only when
 * no problem is found. Form and list do not talk to each other: the list comes from
 * useMyLeaveRequests, so a new or withdrawn request shows up there through that hook. Failures and
 * the success of a submission go to the page's message through `report`.
 */
import type { FormEvent } from "react";
import { announce } from "../../../base/announce";
import { useDraftTexts } from "../../../base/use-draft-state";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { submitLeaveRequest, withdrawLeaveRequest } from "../../../staff/change-leave";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { type LeaveRequest, leaveProblem } from "../../../staff/leave";
import { useMyLeaveRequests } from "../../../staff/live-leave";
import type { StaffActor } from "../../../staff/staff-actor";
import { BusyButton } from "../../../widgets/BusyButton";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { WhenOffline } from "../../../widgets/WhenOffline";
import { StatusTag } from "../StatusTag";
import { type ReportMessage, useReportedAction } from "./use-reported-action";

type LeaveTabProps = { actor: StaffActor; report: ReportMessage };

export function LeaveTab({ actor, report }: LeaveTabProps) {
  const requests = useMyLeaveRequests(actor.uid);
  return (
    <>
      <AdminCard>
        <h2 className="mb-3 text-base text-console-heading">New leave request</h2>
        <LeaveForm actor={actor} report={report} />
      </AdminCard>
      <AdminCard>
        <h2 className="text-base text-console-heading">My requests</h2>
        <WhenLoaded of={requests} empty={<EmptyState text="No leave requests yet." />}>
          <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
            {requests.rows.map((request) => (
              <RequestRow key={request.id} request={request} report={report} />
            ))}
          </ul>
        </WhenLoaded>
      </AdminCard>
    </>
  );
}

/**
 * Serves as the starting draft and as the value the form returns to after sending. Its keys are
 * also the field names that `change` accepts.
 */
const EMPTY = { startDate: "", endDate: "", reason: "" };

function LeaveForm({ actor, report }: LeaveTabProps) {
  const { typed: draft, type, forget } = useDraftTexts("leave", EMPTY);
  const { busy, act } = useReportedAction(report);
  // Makes the handler for one field. For "reason" it passes { reason: value } to `type`, so the
  // other fields keep their text.
  const change = (field: keyof typeof EMPTY) => (value: string) => type({ [field]: value });

  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    // A problem ends the attempt before anything is sent, and the draft stays for correction. A
    // start of 2027-02-03 with an end of 2027-02-02, for example, is turned down here.
    const problem = leaveProblem(draft);
    if (problem) return report({ ok: false, text: problem });
    act(
      () => submitLeaveRequest(actor, draft),
      "Submit failed: ",
      () => {
        // Runs after a successful send, so a failed one keeps what was typed. The fields are
        // emptied and the draft is dropped as two separate steps, and both are needed for a fresh
        // form.
        type(EMPTY);
        forget();
        return "Leave request submitted.";
      },
    );
  }

  return (
    <form onSubmit={submit}>
      {/* Locked during saving: the form is cleared afterwards, which would discard typed text. */}
      <fieldset disabled={busy} className="grid min-w-0 gap-3 md:max-w-xl md:grid-cols-2">
        <TextField
          type="date"
          label="Start date"
          value={draft.startDate}
          onChange={change("startDate")}
        />
        <TextField
          type="date"
          label="End date"
          value={draft.endDate}
          onChange={change("endDate")}
        />
        <div className="md:col-span-2">
          <TextArea
            label="Reason"
            rows={2}
            placeholder="e.g. Family event, medical, personal…"
            value={draft.reason}
            onChange={change("reason")}
          />
        </div>
        <BusyButton
          type="submit"
          busy={busy}
          busyText="Submitting…"
          look={BUTTON_PRIMARY_CLASS}
          className="justify-self-start"
        >
          Submit request
        </BusyButton>
        <WhenOffline>You are offline. A request is sent once there is a connection.</WhenOffline>
      </fieldset>
    </form>
  );
}

function RequestRow({ request, report }: { request: LeaveRequest; report: ReportMessage }) {
  const { id, startDate, endDate, status, reason, reviewedBy } = request;

  // Does not go through useReportedAction as the form does: success is announced, and a failure
  // becomes the page's message with a fixed text in place of the reason. The row is not removed
  // here; it goes once the list no longer holds the request.
  async function withdraw() {
    const result = await withdrawLeaveRequest(id);
    if (result.ok) announce(`Leave from ${startDate} withdrawn.`);
    else report({ ok: false, text: "Could not withdraw." });
  }

  return (
    <li className="flex flex-wrap items-start justify-between gap-x-4 gap-y-2 py-3">
      <div className="min-w-0 flex-1 basis-60">
        <p className="flex flex-wrap items-center gap-2 font-semibold text-console-heading">
          {startDate} → {endDate} <StatusTag status={status} />
        </p>
        <p className="wrap-anywhere whitespace-pre-line">{reason}</p>
        {reviewedBy && <p className="text-console-muted text-xs">Reviewed by {reviewedBy}</p>}
      </div>
      {status === "pending" && <ActionButton onClick={withdraw}>Withdraw</ActionButton>}
    </li>
  );
}
