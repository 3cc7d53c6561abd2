import { useAddressChoice } from "../../../base/address-choices";
import { useAdminContext } from "../../../staff/context";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { DeskNotice } from "../../../staff/kit/DeskNotice";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { ExtensionPanel } from "./ExtensionPanel";
import { MembersTab } from "./members/MembersTab";
import { RolesTab } from "./roles/RolesTab";
import { TEAM_PAGE } from "./team-pages";
import { TodayTab } from "./today/TodayTab";
import { useTeamMessage } from "./use-team-message";
import { useTeamRecords } from "./use-team-records";

const TABS = [
  { key: "today", label: "Today" },
  { key: "roles", label: "Roles" },
  { key: "members", label: "Members" },
] as const;

/** Where the owners run the staff. */
export function TeamAdmin() {
  const { user } = useAdminContext();
  const [tab, setTab] = useAddressChoice(
    "tab",
    TABS.map(({ key }) => key),
  );
  const { message, report, close } = useTeamMessage();
  const records = useTeamRecords();
  return (
    <AdminFrame title="Team">
      <AdminPageHeader
        title="👥 Team"
        subtitle={`Manage roles and invite sub-admins. Signed in as ${user?.email} — Master (full access).`}
      />
      <DeskNotice message={message} onClose={close} />
      <ExtensionPanel />
      <SegmentedTabs label="Team" value={tab} onChange={setTab} options={TABS} />
      {tab === "today" && <TodayTab />}
      {tab === "roles" && <RolesTab page={TEAM_PAGE} roles={records.roles} report={report} />}
      {tab === "members" && <MembersTab records={records} report={report} />}
    </AdminFrame>
  );
}
