/*
 * Lays out the members tab: the add forms, the pending invites, the masters and the sub-admins,
 * fed from one records object and sharing one report callback. The member rows are split with
 * isSubAdmin, negated here for the masters and used as it is inside SubAdmins, so a member shows
 * up in exactly one of the two lists.
 */
import { TEAM_PAGE } from "../team-pages";
import type { ReportResult } from "../use-team-message";
import type { TeamRecords } from "../use-team-records";
import { AddMembers } from "./AddMembers";
import { Masters } from "./Masters";
import { PendingInvites } from "./PendingInvites";
import { isSubAdmin, SubAdmins } from "./SubAdmins";

const NO_MASTERS =
  "Master admins are defined by the fixed allowlist and don't need an adminUsers record — you're signed in as one.";

type MembersTabProps = { records: TeamRecords; report: ReportResult };

export function MembersTab({ records, report }: MembersTabProps) {
  const { roles, members, invites } = records;
  const masters = members.rows.filter((member) => !isSubAdmin(member)).map(({ email }) => email);
  // An empty list proves that no master has a record only once loading has ended without failure;
  // until then the note is held back.
  const isKnown = !members.loading && !members.failed;
  const note = isKnown && masters.length === 0 ? NO_MASTERS : "";
  return (
    <>
      <AddMembers roles={roles.rows} report={report} />
      <PendingInvites invites={invites} report={report} />
      <Masters title="Masters" emails={masters} note={note} />
      <SubAdmins page={TEAM_PAGE} members={members} roles={roles.rows} report={report} />
    </>
  );
}
