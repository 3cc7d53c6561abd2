/*
 * Renders two forms that add an admin by e-mail address, one by sending an invitation and one by
 * creating the admin directly. Each form hands an address, a role and a name to its handler here,
 * which calls the staff module, passes the answer to report with a success text, and returns what
 * report returns to the form. Only the invitation path keeps state: a map of tokens that lives as
 * long as the component stays mounted.
 */
import { useState } from "react";
import { inviteAdmin, newInviteToken } from "../../../../staff/invites";
import { addAdminByEmail } from "../../../../staff/members";
import type { AdminRole } from "../../../../staff/records";
import type { ReportResult } from "../use-team-message";
import { AddMemberForm } from "./AddMemberForm";

type AddMembersProps = { roles: readonly AdminRole[]; report: ReportResult };

export function AddMembers({ roles, report }: AddMembersProps) {
  /** Tokens by e-mail address. Inviting again after a lost answer reuses the link. */
  const [tokens] = useState(() => new Map<string, string>());

  async function invite(email: string, role: AdminRole, name: string) {
    // A failed call leaves its token in the map, so a second try sends the same one. The key is
    // the exact string typed, so another spelling of the address gets a new token.
    const token = tokens.get(email) ?? newInviteToken();
    tokens.set(email, token);
    const invited = await inviteAdmin(email, role.id, role.name, token, name);
    // Once the invite exists the token is dropped, so a later invitation to this address starts
    // with a new one.
    if (invited.ok) tokens.delete(email);
    // An invite can be created without its e-mail going out, so success has two texts; emailSent
    // is read only after ok has proved that there is data.
    const isSent = invited.ok && invited.data.emailSent;
    return report(
      invited,
      isSent
        ? `Invite sent to ${email}.`
        : "Invite created, but the email failed to send — copy the link from Pending Invites below and send it manually.",
    );
  }

  async function create(email: string, role: AdminRole, name: string) {
    const created = await addAdminByEmail(email, role.id, role.name, name);
    return report(created, `${email} is now an admin — they can sign in immediately.`);
  }

  return (
    <div className="grid grid-cols-1 gap-4 lg:grid-cols-2">
      <AddMemberForm
        title="Email Invite"
        placeholder="teammate@example.com"
        submitText="Send Invite"
        busyText="Sending…"
        roles={roles}
        report={report}
        onAdd={invite}
      />
      <AddMemberForm
        title="Direct Create"
        text="Only works if this email already has a Zemora account."
        placeholder="existing-user@example.com"
        submitText="Create Now"
        busyText="Creating…"
        roles={roles}
        report={report}
        onAdd={create}
      />
    </div>
  );
}
