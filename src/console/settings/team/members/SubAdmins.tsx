/*
 * Renders the card of sub-admins with a count in its heading and one row per member. It filters
 * the masters out of the live member list and hands each remaining member to SubAdminRow along
 * with the page, the roles and the report callback. Loading, failure and emptiness are left to
 * WhenLoaded.
 */
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import type { LiveList } from "../../../../platform/live";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { EmptyState } from "../../../../staff/kit/EmptyState";
import type { AdminRole, AdminUser } from "../../../../staff/records";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import { countOrPlaceholder } from "../count-or-placeholder";
import type { TeamPage } from "../team-pages";
import type { ReportResult } from "../use-team-message";
import { SubAdminRow } from "./SubAdminRow";

type SubAdminsProps = {
  page: TeamPage;
  members: LiveList<AdminUser>;
  roles: readonly AdminRole[];
  report: ReportResult;
};

/**
 * Exported because MembersTab negates it to find the masters; as both lists use this one test,
 * they can neither overlap nor miss a member.
 */
export const isSubAdmin = ({ isMaster }: AdminUser): boolean => !isMaster;

export function SubAdmins({ page, members, roles, report }: SubAdminsProps) {
  // The count and isEmpty must use this filtered list. With one master and no sub-admins,
  // members.rows has one entry, yet the card has to show its empty text.
  const subAdmins = members.rows.filter(isSubAdmin);
  return (
    <AdminCard>
      <h2 className="text-base text-console-heading">
        Sub-Admins ({countOrPlaceholder(members, subAdmins.length)})
      </h2>
      <WhenLoaded
        of={members}
        failure="Could not load the team."
        isEmpty={subAdmins.length === 0}
        empty={<EmptyState text="No sub-admins yet." />}
      >
        <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
          {subAdmins.map((member) => (
            <SubAdminRow
              key={member.uid}
              page={page}
              member={member}
              roles={roles}
              report={report}
            />
          ))}
        </ul>
      </WhenLoaded>
    </AdminCard>
  );
}
