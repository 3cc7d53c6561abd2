/*
 * Summarises admin access in four tiles. The number of masters comes from the fixed settings,
 * while the others are counted from the team records. Those counts go through knownCount together
 * with the list they came from, so it can take the state of that list into account.
 */
import { OWNER_EMAILS } from "../../../platform/settings";
import { StatTile } from "../../../staff/kit/StatTile";
import { knownCount } from "../team/known-count";
import { isPending } from "../team/members/PendingInvites";
import { isSubAdmin } from "../team/members/SubAdmins";
import type { TeamRecords } from "../team/use-team-records";

export function AccessFigures({ records: { members, invites } }: { records: TeamRecords }) {
  // Both sub-admin tiles start from this list, so the active number can't exceed the total.
  const subAdmins = members.rows.filter(isSubAdmin);
  return (
    <section className="grid grid-cols-1 gap-3">
      <h2 className="text-base text-console-heading">Admin access</h2>
      <div className="grid grid-cols-2 gap-3 lg:grid-cols-4">
        <StatTile label="Masters" value={OWNER_EMAILS.length} />
        <StatTile
          label="Active sub-admins"
          value={knownCount(members, subAdmins.filter(({ status }) => status === "active").length)}
        />
        <StatTile label="Sub-admins (all)" value={knownCount(members, subAdmins.length)} />
        <StatTile
          label="Pending invites"
          value={knownCount(invites, invites.rows.filter(isPending).length)}
        />
      </div>
    </section>
  );
}
