/*
 * Builds the workspace page: header, tabs, one message and the content of the chosen tab. It shows
 * a loading ring until the context has a user. The message is held here, above the tabs' content,
 * and each tab sets it through `report`, so a new one replaces the last.
 */
import type { User } from "firebase/auth";
import { type ComponentType, useState } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import { useAdminContext } from "../../../staff/context";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import { DeskNotice } from "../../../staff/kit/DeskNotice";
import { LoadingRing } from "../../../staff/kit/LoadingRing";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { type StaffActor, staffActor } from "../../../staff/staff-actor";
import { AttendanceTab } from "./AttendanceTab";
import { LeaveTab } from "./LeaveTab";
import { ProfileTab } from "./ProfileTab";
import type { ReportMessage } from "./use-reported-action";

/**
 * One entry is all a new tab needs, since keys, labels and content are read from here, in this
 * order. `satisfies` checks the props of each component but keeps the exact keys for the Tab type.
 */
const TABS = {
  attendance: { label: "Attendance", Content: AttendanceTab },
  leave: { label: "Leave", Content: LeaveTab },
  profile: { label: "Profile", Content: ProfileTab },
} satisfies Record<
  string,
  { label: string; Content: ComponentType<{ actor: StaffActor; report: ReportMessage }> }
>;

type Tab = keyof typeof TABS;

/**
 * Object.keys is typed as string[], so the cast restores the key type.
 */
const TAB_KEYS = Object.keys(TABS) as Tab[];

const TAB_OPTIONS = TAB_KEYS.map((key) => ({ key, label: TABS[key].label }));

/** Members manage their own attendance, leave and profile. */
export function MyWorkspace() {
  const { user, shortId } = useAdminContext();
  return (
    <AdminFrame title="My Workspace">
      {user ? <Workspace user={user} shortId={shortId} /> : <LoadingRing />}
    </AdminFrame>
  );
}

/**
 * Rendered once there is a user, so nothing below has to deal with null.
 */
function Workspace({ user, shortId }: { user: User; shortId: string | null }) {
  const [tab, setTab] = useAddressChoice("tab", TAB_KEYS);
  const [message, setMessage] = useState<DeskMessage | null>(null);
  const { Content } = TABS[tab];

  // A message belongs to the tab it came from: "Checked in ✓" should not stay above the leave
  // form.
  function openTab(next: Tab) {
    setMessage(null);
    setTab(next);
  }

  return (
    <>
      <AdminPageHeader
        title="🧑‍💼 My Workspace"
        subtitle={
          <>
            Your profile, daily photo attendance, and leave requests.{" "}
            {shortId && <span className="font-mono">{shortId}</span>}
          </>
        }
      />
      <SegmentedTabs label="My Workspace" value={tab} onChange={openTab} options={TAB_OPTIONS} />
      <DeskNotice message={message} onClose={() => setMessage(null)} />
      <Content actor={staffActor(user, shortId)} report={setMessage} />
    </>
  );
}
