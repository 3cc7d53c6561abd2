/*
 * Lays out the settings page: the address picks a tab, SETTINGS_TABS gives its component, and that
 * component is drawn at the bottom. The desk message is held here rather than in a tab, so each
 * tab reports through the same callback and the message has one place above the content.
 */
import { Link } from "react-router";
import { useAddressChoice } from "../../../base/address-choices";
import { consolePaths } from "../../../base/paths";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { Notice } from "../../../widgets/Notice";
import { GeneralTab } from "./GeneralTab";
import { InterfacesTab } from "./InterfacesTab";
import { NotificationsTab } from "./NotificationsTab";
import { SecurityTab } from "./SecurityTab";

const SETTINGS_TABS = {
  general: { label: "General", Content: GeneralTab },
  security: { label: "Security", Content: SecurityTab },
  notifications: { label: "Automated Notifications", Content: NotificationsTab },
  interfaces: { label: "API & DB", Content: InterfacesTab },
};

/**
 * Object.keys is typed as string[], so the cast restores the literal keys. Their order is the
 * order of the tabs, and an entry added to SETTINGS_TABS appears here by itself.
 */
const KEYS = Object.keys(SETTINGS_TABS) as (keyof typeof SETTINGS_TABS)[];
const OPTIONS = KEYS.map((key) => ({ key, label: SETTINGS_TABS[key].label }));

/** Settings from before the master settings page. */
export function Settings() {
  const [tab, setTab] = useAddressChoice("tab", KEYS);
  const [message, report] = useDeskMessage();
  // The capital letter matters: JSX would take a lowercase name for an HTML tag. Switching tabs
  // swaps the component type, so React drops the state the old tab held.
  const { Content } = SETTINGS_TABS[tab];
  return (
    <AdminFrame title="Settings">
      <AdminPageHeader title="Settings" subtitle="Platform configuration" />
      <Notice tone="info">
        Older pages keep these. Of all that can be saved here, only the WhatsApp number is in use;
        prices, payments and rates are set in{" "}
        <Link to={consolePaths.masterSettings} className="font-semibold underline">
          Master settings
        </Link>
        .
      </Notice>
      <SegmentedTabs label="Settings" value={tab} onChange={setTab} options={OPTIONS} />
      <DeskNotice message={message} onClose={() => report(null)} />
      <Content report={report} />
    </AdminFrame>
  );
}
