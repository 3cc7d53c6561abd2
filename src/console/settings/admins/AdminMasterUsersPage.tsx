/*
 * Puts the marketplace's open work and the management of admin access on one page. The team
 * records are loaded once here and shared by the overview, the access figures and both tabs, so
 * they work from the same lists. The selected tab also lives here, because a tile in the overview
 * has to be able to change it. Both tabs send the results of their actions to one notice above
 * them.
 */
import { Link } from "react-router";
import { useAddressChoice } from "../../../base/address-choices";
import { consolePaths } from "../../../base/paths";
import { OWNER_EMAILS } from "../../../platform/settings";
import { useAdminContext } from "../../../staff/context";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { DeskNotice } from "../../../staff/kit/DeskNotice";
import { Pill } from "../../../staff/kit/Pill";
import { VIOLET } from "../../../staff/kit/pill-colors";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { StatTile } from "../../../staff/kit/StatTile";
import { countOrPlaceholder } from "../team/count-or-placeholder";
import { AddMembers } from "../team/members/AddMembers";
import { Masters } from "../team/members/Masters";
import { isPending, PendingInvites } from "../team/members/PendingInvites";
import { isSubAdmin, SubAdmins } from "../team/members/SubAdmins";
import { RolesTab } from "../team/roles/RolesTab";
import { ACCESS_PAGE } from "../team/team-pages";
import { type ReportResult, useTeamMessage } from "../team/use-team-message";
import { type TeamRecords, useTeamRecords } from "../team/use-team-records";
import { OperationalOverview } from "./OperationalOverview";
import { MEMBERS_ANCHOR } from "./overview-tiles";
import { QuickManagement } from "./QuickManagement";

/**
 * The constant keys give the tab a type of exactly "admins" or "roles", which the comparison below
 * relies on.
 */
const TABS = [
  { key: "admins", label: "Admins" },
  { key: "roles", label: "Roles" },
] as const;

/** Owners see the state of the marketplace and manage access. */
export function AdminMasterUsersPage() {
  const { user } = useAdminContext();
  // The tab is kept under the name "tab", with the keys above as its permitted values.
  const [tab, setTab] = useAddressChoice(
    "tab",
    TABS.map(({ key }) => key),
  );
  // The message is held above the tabs, so switching between them doesn't discard the result of an
  // action.
  const { message, report, close } = useTeamMessage();
  const records = useTeamRecords();
  // The section's id is the anchor without its first character: "#admins" becomes "admins", which
  // lets the member tile's link land here. The link alone isn't enough while Roles is open,
  // because the member list isn't rendered then. That is why onShowMembers selects the Admins tab
  // as well.
  return (
    <AdminFrame
      title="Admin Users"
      site="Zemora Master Admin"
      description="Manage Zemora admin access: roles, sub-admins, and invites."
    >
      <AdminPageHeader
        title={
          <span className="inline-flex flex-wrap items-center gap-2">
            Zemora Master Admin <Pill label="Master Admin" {...VIOLET} />
          </span>
        }
        subtitle={
          <>
            Signed in as {user?.email}. Full access to every marketplace module below, plus the
            admin access controls (Admin Users, Roles) and the master-only areas (Seller Payouts,
            Admin Users) that a marketplace sub-admin can never reach. Every change anywhere in this
            admin surface writes a real, permanent entry to the{" "}
            <Link to={consolePaths.activityLog} className="underline">
              admin activity log
            </Link>
            .
          </>
        }
      />
      <OperationalOverview members={records.members} onShowMembers={() => setTab("admins")} />
      <QuickManagement />
      <AccessFigures records={records} />
      <DeskNotice message={message} onClose={close} />
      <section id={MEMBERS_ANCHOR.slice(1)} className="grid scroll-mt-20 grid-cols-1 gap-4">
        <h2 className="text-base text-console-heading">Admin users & roles</h2>
        <SegmentedTabs label="Admin users & roles" value={tab} onChange={setTab} options={TABS} />
        {tab === "admins" ? (
          <AdminsTab records={records} report={report} />
        ) : (
          <RolesTab page={ACCESS_PAGE} roles={records.roles} report={report} />
        )}
      </section>
    </AdminFrame>
  );
}

/**
 * Masters are counted from the settings and need no loading. The other tiles pass their list along
 * with the number, because a count taken from a list that isn't ready would look like a real 0.
 */
function AccessFigures({ records: { members, invites } }: { records: TeamRecords }) {
  // Both sub-admin tiles narrow this list. Members who are not sub-admins stay out of the total as
  // well as the active count.
  const subAdmins = members.rows.filter(isSubAdmin);
  return (
    <section className="grid grid-cols-1 gap-3">
      <h2 className="text-base text-console-heading">Admin access</h2>
      <div className="grid grid-cols-2 gap-3 lg:grid-cols-4">
        <StatTile label="Masters" value={OWNER_EMAILS.length} />
        <StatTile
          label="Active sub-admins"
          value={countOrPlaceholder(
            members,
            subAdmins.filter(({ status }) => status === "active").length,
          )}
        />
        <StatTile label="Sub-admins (all)" value={countOrPlaceholder(members, subAdmins.length)} />
        <StatTile
          label="Pending invites"
          value={countOrPlaceholder(invites, invites.rows.filter(isPending).length)}
        />
      </div>
    </section>
  );
}

/**
 * Shown to owners under the list of masters, to explain why that list has no controls.
 */
const MASTERS_NOTE =
  "Masters are a fixed identity allowlist (not a database record) — there is no add, edit, demote, or remove action for a master anywhere in this screen. One additional Zemora account (identified by its Firebase Auth UID, not shown here) is also recognized as master; masters can never be locked out even if every record below is missing or corrupted.";

type AdminsTabProps = { records: TeamRecords; report: ReportResult };

/**
 * Rendered only while its tab is selected, so any state its forms hold is lost on a switch to
 * Roles. The records and the report function come from the page and outlive the switch. AddMembers
 * and SubAdmins receive the same role rows, so a new member and an existing one are offered roles
 * from one list.
 */
const AdminsTab = ({ records, report }: AdminsTabProps) => (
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
