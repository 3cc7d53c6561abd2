/*
 * Lays out the management of people with admin access: masters, a form for adding members, open
 * invites and sub-admins. It loads nothing itself. The records come from the parent, and the
 * sections that can change something send their results to the one report function.
 */
import { OWNER_EMAILS } from "../../../platform/settings";
import { AddMembers } from "../team/members/AddMembers";
import { Masters } from "../team/members/Masters";
import { PendingInvites } from "../team/members/PendingInvites";
import { SubAdmins } from "../team/members/SubAdmins";
import { ACCESS_PAGE } from "../team/team-pages";
import type { Report } from "../team/use-team-message";
import type { TeamRecords } from "../team/use-team-records";

const MASTERS_NOTE =
  "Masters are a fixed identity allowlist (not a database record) — there is no add, edit, demote, or remove action for a master anywhere in this screen. One additional Zemora account (identified by its Firebase Auth UID, not shown here) is also recognized as master; masters can never be locked out even if every record below is missing or corrupted.";

type AdminsTabProps = { records: TeamRecords; report: Report };

/**
 * Masters come from the settings and not from the records, so their list and its count don't
 * depend on loading.
 */
export const AdminsTab = ({ records, report }: AdminsTabProps) => (
  <>
    <Masters title={`Masters (${OWNER_EMAILS.length})`} emails={OWNER_EMAILS} note={MASTERS_NOTE} />
    <AddMembers roles={records.roles.rows} report={report} />
    <PendingInvites invites={records.invites} report={report} />
    <SubAdmins
      page={ACCESS_PAGE}
      members={records.members}
      roles={records.roles.rows}
      report={report}
    />
  </>
);
