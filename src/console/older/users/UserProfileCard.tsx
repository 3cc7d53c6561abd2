/*
 * Shows one account in a drawer, with its contact details, trust record, editable fields and staff
 * notes. The card keeps no copy of the user: edits leave through callbacks, and the display
 * changes when the parent passes in a new user. Selects and the status radio send a change to a
 * single field, the trust buttons send a prepared step, and notes are saved through their own
 * function, whose promise goes to the same reporting callback.
 */
import { doc } from "firebase/firestore";
import type { ReactNode } from "react";
import { formatDhakaDate } from "../../../lib/dhaka-dates";
import type { Result } from "../../../lib/result";
import { saveUserNotes } from "../../../older/change-user-account";
import {
  isClosed,
  type OlderUser,
  olderUsers,
  type UserChanges,
} from "../../../older/user-account";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { Pill } from "../../../staff/kit/Pill";
import { panelClass } from "../../../staff/kit/panel-class";
import { RED } from "../../../staff/kit/pill-colors";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { Select } from "../../../widgets/Select";
import { StaffNotes } from "../StaffNotes";
import { UserPicture } from "./UserPicture";
import { ROLES, STATUSES, TRUST_LEVELS, toneOf, withStoredChoice } from "./user-choices";
import { block, removeStrike, type UserStep, unblock } from "./user-steps";

type UserProfileCardProps = {
  user: OlderUser;
  /** Result of the last save. */
  notice: ReactNode;
  /**
   * Receives just the fields to change. Deactivating waits for this promise before it closes the
   * drawer, so it has to settle after the save and not when the save starts.
   */
  onChange: (changes: UserChanges) => Promise<void>;
  /**
   * The card passes the step on without asking its question, so the receiver has to ask before
   * saving.
   */
  onStep: (step: UserStep) => Promise<void>;
  /** Saves a change and shows the result. */
  onSave: (save: Promise<Result>) => Promise<void>;
  /**
   * Used both by the drawer itself and after a confirmed deactivation.
   */
  onClose: () => void;
};

/**
 * Derives labels from the values instead of using the shorter ones of the table: "support-admin"
 * reads "SUPPORT ADMIN" here, but "SUPPORT" there. With a string as pattern, replace changes the
 * first hyphen only, which is enough for the present values.
 */
const ROLES_IN_FULL = ROLES.map(
  ([value]) => [value, value.replace("-", " ").toUpperCase()] as const,
);

const DEACTIVATE = "CRITICAL: Deactivate this account? This action is hard to reverse.";

export function UserProfileCard({
  user,
  notice,
  onChange,
  onStep,
  onSave,
  onClose,
}: UserProfileCardProps) {
  const { id, fullName, email, phone, role, strikes, trustScore } = user;
  // A record without a status counts as active, both in the pill and in the radio group.
  const status = user.status || "active";
  // The first entry is null for a user without strikes, and rendering skips it. The second is
  // always present, and canBook decides which of the two opposite steps it is.
  const steps = [removeStrike(user), user.canBook ? block(user) : unblock(user)];

  // Deactivation is a status change to "pending"; the record itself stays.
  async function deactivate() {
    if (!window.confirm(DEACTIVATE)) return;
    await onChange({ status: "pending" });
    // Runs after the save has been reported, even if it was refused. The page then shows the
    // notice itself, because no drawer is open to hold it.
    onClose();
  }

  // The first three statuses are active, suspended and banned, so in this card "pending" is set
  // through Deactivate alone. The key on the notes remounts them when another user is shown, so
  // that a draft for one person can't end up with the next.
  return (
    <AdminDrawer open onClose={onClose} title="Account Profile">
      <div className="grid grid-cols-1 gap-5">
        {notice}
        <div className="flex items-center gap-4">
          <UserPicture user={user} className="size-16 text-lg" />
          <div className="wrap-anywhere min-w-0">
            <p className="font-bold text-base text-console-heading">{fullName}</p>
            <p className="text-console-muted">{email}</p>
            <p className="mt-1 flex flex-wrap gap-1.5">
              <Pill
                label={status.replace(/[-_]/g, " ").toUpperCase()}
                {...(isClosed(status) ? RED : toneOf(status))}
              />
              <Pill label={role || "User"} {...toneOf("")} />
            </p>
          </div>
        </div>

        <div>
          <DetailRow label="Contact" value={phone || "No phone"} />
          <DetailRow
            label="Joined"
            value={user.createdAt ? formatDhakaDate(user.createdAt) : "Unknown"}
          />
        </div>

        <section className={panelClass()}>
          <h3 className="text-console-heading">Trust &amp; Safety</h3>
          <div>
            <DetailRow label="Strikes" value={strikes} strong />
            <DetailRow label="Score" value={trustScore ?? "—"} strong />
          </div>
          <div className="flex flex-wrap gap-2">
            {steps.map(
              (step) =>
                step && (
                  <ActionButton key={step.label} onClick={() => onStep(step)}>
                    <step.Icon size={15} aria-hidden="true" />
                    {step.label === "Remove Strike" ? step.label : `${step.label} User`}
                  </ActionButton>
                ),
            )}
          </div>
        </section>

        <section className="grid grid-cols-1 gap-3">
          <h3 className="text-console-heading">Edit Account Fields</h3>
          <Select
            label="Role"
            value={role || "user"}
            options={withStoredChoice(ROLES_IN_FULL, role || "user")}
            onChange={(next) => onChange({ role: next })}
          />
          <Select
            label="Trust Level"
            value={user.trustLevel || "new"}
            options={withStoredChoice(TRUST_LEVELS, user.trustLevel || "new")}
            onChange={(next) => onChange({ trustLevel: next })}
          />
          <div className="grid justify-items-start gap-1.5">
            <p className="font-semibold">Status</p>
            <RadioGroup
              aria-label="Status"
              value={status}
              options={STATUSES.slice(0, 3)}
              onChange={(next) => onChange({ status: next })}
            />
          </div>
        </section>

        <StaffNotes
          key={id}
          of={doc(olderUsers, id)}
          earlier={user.adminNotes}
          label="Admin Notes (internal only)"
          placeholder="Internal notes about this user — not visible to the user."
          save={(edit) => saveUserNotes(user, edit)}
          onSave={onSave}
        />

        <div>
          <ActionButton onClick={deactivate}>
            <span className="text-live">Deactivate</span>
          </ActionButton>
        </div>
      </div>
    </AdminDrawer>
  );
}
