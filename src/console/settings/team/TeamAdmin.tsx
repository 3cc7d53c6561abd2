/*
 * The owners' page for the team, split into three tabs under a shared header. The roles and
 * members are loaded here, above the tabs, and the message line lives here too: a tab gets
 * `report` to say how an action went, and the notice at the top shows it. The first tab is given
 * neither and stands on its own.
 */
import { useAddressChoice } from "../../../base/address-choices";
import { consolePaths } from "../../../base/paths";
import { useAdminContext } from "../../../staff/context";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { DeskNotice } from "../../../staff/kit/DeskNotice";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { PackageLink } from "../extension/PackageLink";
import { MembersTab } from "./members/MembersTab";
import { RolesTab } from "./roles/RolesTab";
import { TEAM_PAGE } from "./team-pages";
import { TodayTab } from "./today/TodayTab";
import { useTeamMessage } from "./use-team-message";
import { useTeamRecords } from "./use-team-records";

/**
 * The keys are the values of the "tab" choice as well as the names compared below. Being constant,
 * they give a union type, so a misspelt key in a comparison does not compile.
 */
const TABS = [
  { key: "today", label: "Today" },
  { key: "roles", label: "Roles" },
  { key: "members", label: "Members" },
] as const;

export function TeamAdmin() {
  const { user } = useAdminContext();
  const [tab, setTab] = useAddressChoice(
    "tab",
    TABS.map(({ key }) => key),
  );
  // Held above the tabs, so a message outlives a switch from one tab to another until it is closed
  // or replaced.
  const { message, report, close } = useTeamMessage();
  // One set of records feeds both tabs, so a role made in one can be picked in the other. A tab
  // that is not chosen is not rendered at all, and what was typed in it is lost on a switch.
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

/**
 * Stands above the tabs and shows whichever of them is open. On narrow screens it moves to the
 * end, which works only while the frame lays out its children as flex or grid.
 */
function ExtensionPanel() {
  return (
    // No phone can install it: there the team itself comes first.
    <AdminCard className="p-4 max-md:order-last">
      <h2 className="text-base text-console-heading">“Send to Zemora” browser extension</h2>
      <p className="mt-1 max-w-prose text-console-muted">
        Any active team member can install it and sign in with their own Zemora admin account —
        submissions are tagged to them in the activity log. Download → unzip →{" "}
        <code>chrome://extensions</code> → Developer mode → Load unpacked. Full steps are in the
        zip’s README.
      </p>
      <div className="mt-3 flex flex-wrap items-center gap-2">
        <PackageLink className={BUTTON_SECONDARY_CLASS}>Download .zip</PackageLink>
        <a
          href={consolePaths.extensionAuth}
          target="_blank"
          rel="noopener"
          className={BUTTON_SECONDARY_CLASS}
        >
          Connect / sign in
        </a>
      </div>
    </AdminCard>
  );
}
