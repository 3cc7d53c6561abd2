/*
 * Lists the admin invites that are still pending and lets the user copy the link of one or revoke
 * it. The rows come from the live list in the props and are not copied into local state, so a
 * revoked invite leaves the card when the list delivers its new status. Both actions pass their
 * outcome to report, and a revocation is announced as well.
 */
import { announce } from "../../../../base/announce";
import { formatDhakaDate } from "../../../../lib/dhaka-dates";
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import { DONE, refuse } from "../../../../lib/result";
import { useCopied } from "../../../../lib/use-copied";
import type { LiveList } from "../../../../platform/live";
import { inviteUrl, revokeAdminInvite } from "../../../../staff/invites";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { BUTTON_RED_CLASS, BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import type { AdminInvite } from "../../../../staff/records";
import { ConfirmButton } from "../../../../widgets/ConfirmButton";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import { countOrPlaceholder } from "../count-or-placeholder";
import type { ReportResult } from "../use-team-message";

type PendingInvitesProps = { invites: LiveList<AdminInvite>; report: ReportResult };

/**
 * Looks at the status alone. An invite whose expiresAt has passed still counts as pending here and
 * stays listed, with its expiry line in a different colour.
 */
export const isPending = ({ status }: AdminInvite): boolean => status === "pending";

export function PendingInvites({ invites, report }: PendingInvitesProps) {
  const { copy } = useCopied();
  const pending = invites.rows.filter(isPending);
  // With nothing pending the whole card disappears, also while the list is still loading. A failed
  // load is the exception: the card must stay then, because the failure text of WhenLoaded is
  // shown inside it.
  if (pending.length === 0 && !invites.failed) return null;

  // Takes the finished address, which the button builds from the invite's id with inviteUrl.
  async function copyLink(url: string) {
    // Copying can be refused by the browser, so the result is checked before success is reported.
    // The other branch puts the link itself into the message, so that the user can still select it
    // by hand.
    if (await copy(url)) report(DONE, "Invite link copied.");
    else report(refuse(`This browser does not let pages copy. The link is ${url}`));
  }

  async function revoke(id: string, email: string) {
    // The announcement hangs on what report returns, so a refused revocation goes to report
    // without also being announced as done. The address is passed in only for this sentence; the
    // call itself needs just the id.
    if (report(await revokeAdminInvite(id))) announce(`The invite of ${email} is revoked.`);
  }

  return (
    <AdminCard>
      <h2 className="text-base text-console-heading">
        Pending Invites ({countOrPlaceholder(invites, pending.length)})
      </h2>
      <WhenLoaded of={invites} failure="Could not load the invites.">
        <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
          {pending.map(({ id, email, roleName, expiresAt }) => (
            <li key={id} className="flex flex-wrap items-center gap-x-4 gap-y-2 py-3 last:pb-0">
              <div className="wrap-anywhere min-w-0 flex-1 basis-56">
                <p className="font-semibold text-console-heading">{email}</p>
                <p
                  className={
                    expiresAt !== null && expiresAt < Date.now()
                      ? "text-live"
                      : "text-console-muted"
                  }
                >
                  {roleName} · expires {formatDhakaDate(expiresAt)}
                </p>
              </div>
              <div className="flex flex-wrap gap-2">
                <ActionButton onClick={() => copyLink(inviteUrl(id))}>Copy Link</ActionButton>
                <ConfirmButton
                  look={BUTTON_SECONDARY_CLASS}
                  confirmLook={BUTTON_RED_CLASS}
                  question="The link in the invitation stops working."
                  confirmText="Yes, revoke it"
                  keepText="Keep it"
                  onConfirm={() => revoke(id, email)}
                >
                  Revoke
                </ConfirmButton>
              </div>
            </li>
          ))}
        </ul>
      </WhenLoaded>
    </AdminCard>
  );
}
