/*
 * Decides which view a member gets from the loaded account and one local flag, isEditing. Until
 * the account is there it shows a skeleton, or the error with a retry. After that, the application
 * form is used for newcomers, rejected members and anyone editing, and the rest see the approved
 * or the pending view.
 */
import { useState } from "react";
import { useOutcomeInView } from "../../lib/use-outcome-in-view";
import { Problem } from "../../widgets/FormError";
import { FailedState } from "../../widgets/ListStates";
import { hasJoined } from "../account";
import { ApplicationView } from "./ApplicationView";
import { ApprovedView } from "./ApprovedView";
import { DashboardSkeleton } from "./DashboardSkeleton";
import { PendingView } from "./PendingView";
import { useAffiliateMe } from "./use-affiliate-me";

/**
 * Shows an invitation, a pending application or the dashboard, depending on the member's status.
 */
export function MemberDashboard() {
  const { me, problem, load } = useAffiliateMe();
  const [isEditing, setEditing] = useState(false);
  // Counts view changes, since isEditing alone would miss one: a first application ends with
  // isEditing going from false to false, while turns still goes from 0 to 1 and triggers the
  // scroll.
  const [turns, setTurns] = useState(0);
  // The form is longer than its replacement: without this, the page would show the footer.
  const place = useOutcomeInView(turns);
  // With an account already loaded, a later problem doesn't reach this branch; it is shown above
  // the content instead.
  if (!me) {
    return problem ? (
      <>
        <h1 className="text-xl">Zem Affiliate</h1>
        <FailedState text={problem} onRetry={load} />
      </>
    ) : (
      <DashboardSkeleton />
    );
  }

  const { affiliate, config } = me;
  const turnTo = (editing: boolean) => {
    setEditing(editing);
    setTurns((before) => before + 1);
  };
  const edit = () => turnTo(true);
  // Called as a plain function, not rendered as a component. A component defined here would be a
  // new type on each render, and React would remount the form and lose what was typed.
  const content = () => {
    if (!affiliate || affiliate.status === "rejected" || isEditing) {
      return (
        <ApplicationView
          affiliate={affiliate}
          windowDays={config.windowDays}
          onDone={async () => {
            // The fresh account has to arrive before the form closes, or the old status and
            // details would show for a moment.
            await load();
            turnTo(false);
          }}
          onCancel={isEditing ? () => turnTo(false) : undefined}
        />
      );
    }
    return hasJoined(affiliate) ? (
      <ApprovedView me={me} affiliate={affiliate} onEdit={edit} reload={load} />
    ) : (
      <PendingView affiliate={affiliate} onEdit={edit} />
    );
  };
  return (
    <div ref={place} className="scroll-mt-4 outline-none md:scroll-mt-44">
      <Problem text={problem} className="mb-3" />
      {content()}
    </div>
  );
}
