/*
 * Puts the settings of the service on one page with tabs. The address decides which tab is open,
 * and a single form from useSettingsForm is handed to whichever tab that is. Most tabs only edit
 * this form, and the bar at the foot saves it; tabs marked atOnce act by themselves and get no
 * bar. What a save returned is shown below the tab's content, or above it on the tabs without a
 * bar.
 */
import type { ComponentType } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import { useLang } from "../../../base/lang";
import { bringIntoView } from "../../../lib/focus";
import type { Result } from "../../../lib/result";
import { formatDateTime } from "../../../lib/time-text";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import type { MasterSettings } from "../../../staff/master-settings";
import { Notice } from "../../../widgets/Notice";
import { BidSettingsTab } from "./BidSettingsTab";
import { KeysTab } from "./KeysTab";
import { OldP2pDataTab } from "./OldP2pDataTab";
import { PaymentDetailsTab } from "./PaymentDetailsTab";
import { ProxyPricesTab } from "./ProxyPricesTab";
import { RateTab } from "./RateTab";
import { SaveBar } from "./SaveBar";
import { SettingErrors } from "./SettingErrors";
import { ShopSettingsTab } from "./ShopSettingsTab";
import { SETTING_NAMES } from "./setting-names";
import { type SettingsForm, useSettingsForm } from "./use-settings-form";

type TabPage = {
  label: string;
  Content: ComponentType<{ form: SettingsForm }>;
  /** For tabs whose actions apply at once, without the save button. */
  atOnce?: true;
};

/**
 * "satisfies" checks each entry against TabPage but keeps the exact keys, from which Tab is
 * derived. The order here is the order of the tabs, and the keys are also the values used in the
 * address, so renaming one changes which addresses open it.
 */
const TABS = {
  rate: { label: "Exchange rate", Content: RateTab },
  proxy: { label: "Zem Proxy prices", Content: ProxyPricesTab },
  bid: { label: "Zem Bid", Content: BidSettingsTab },
  shop: { label: "Zem Shop", Content: ShopSettingsTab },
  payment: { label: "Payment details", Content: PaymentDetailsTab },
  keys: { label: "Keys", Content: KeysTab, atOnce: true },
  old: { label: "Old P2P data", Content: OldP2pDataTab, atOnce: true },
} satisfies Record<string, TabPage>;

type Tab = keyof typeof TABS;

/**
 * Object.keys is typed as plain strings; the cast holds because TABS is a fixed object of this
 * module.
 */
const TAB_KEYS = Object.keys(TABS) as Tab[];

const TAB_OPTIONS = TAB_KEYS.map((key) => ({ key, label: TABS[key].label }));

function lastChange({ pricingUpdatedAtMs, pricingUpdatedBy }: MasterSettings): string {
  if (!pricingUpdatedAtMs) return "Using the standard prices.";
  const [name] = pricingUpdatedBy.split("@");
  return `Last change ${formatDateTime(pricingUpdatedAtMs)}${name && ` by ${name}`}.`;
}

/** Owners edit prices, payment details and other settings of the service. */
export function AdminMasterSettingsPage() {
  const [tab, setTab] = useAddressChoice("tab", TAB_KEYS);
  const settings = useSettingsForm();
  const { form, failed } = settings;
  // A failure goes first, even if a form is there. Below this point the form is known to exist.
  if (failed || !form) {
    return (
      <AdminFrame title="Master settings">
        {failed ? (
          <AdminCard>
            <p role="alert">Could not load the settings. Check your connection and reload.</p>
          </AdminCard>
        ) : (
          <p role="status">Loading master settings…</p>
        )}
      </AdminFrame>
    );
  }

  // Read as TabPage because only some entries carry atOnce; for the others it is undefined.
  const { Content, atOnce }: TabPage = TABS[tab];
  const result = settings.result && <SaveResult result={settings.result} />;
  // The bar works on the whole form, not on the open tab. The form lives in this page, so edits
  // outlast a change of tab and one save covers them all.
  const saveBar = (
    <SaveBar
      form={form}
      busy={settings.busy}
      onUndo={settings.undo}
      onStandard={settings.takeStandardPrices}
      onSave={settings.save}
    />
  );
  return (
    <AdminFrame title="Master settings" foot={!atOnce && saveBar}>
      <AdminPageHeader
        title="Master settings"
        subtitle={`The numbers that run Zemora. Only the master admin can change them; every change is logged. ${lastChange(form.saved)}`}
      />
      <SegmentedTabs label="Settings" value={tab} onChange={setTab} options={TAB_OPTIONS} />
      {atOnce ? (
        <>
          <SettingErrors errors={form.errors} />
          {result}
          <Content form={form} />
        </>
      ) : (
        <>
          {/* Locked during a save: the settings load again afterwards, which would discard typed text. */}
          <fieldset
            disabled={settings.busy}
            className="**:scroll-mb-36 grid min-w-0 grid-cols-1 gap-4"
          >
            <Content form={form} />
          </fieldset>
          <ChangedByColleague form={settings} names={SETTING_NAMES} />
          {result}
        </>
      )}
    </AdminFrame>
  );
}

const SAVED =
  "Saved. New prices apply to every quotation, order and Zem Bid from now on (website within a minute).";

/**
 * A refusal shows its reason as an alert. A success lists the changes, such as "bid.depositPct: 20
 * → 25", or says that nothing changed when the list is empty. bringIntoView is passed as the same
 * function on each render, so React calls it when the notice appears and not again while it stays.
 */
function SaveResult({ result }: { result: Result<string[]> }) {
  const { say } = useLang();
  if (!result.ok) {
    return (
      <Notice ref={bringIntoView} tone="problem" role="alert" className="scroll-mb-36">
        {say(result.reason)}
      </Notice>
    );
  }
  const changes = result.data;
  return (
    <Notice ref={bringIntoView} tone="success" role="status" className="scroll-mb-36">
      <p>{changes.length > 0 ? SAVED : "Nothing changed."}</p>
      <ul className="wrap-anywhere font-mono text-xs">
        {changes.map((change) => (
          <li key={change}>{change}</li>
        ))}
      </ul>
    </Notice>
  );
}
