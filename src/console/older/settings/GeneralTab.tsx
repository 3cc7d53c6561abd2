/*
 * Lays out the general settings: identity, maintenance mode, platform values, exchange rate and
 * public links. The maintenance switch and PlatformCard work on one shared form, while the
 * exchange rate card keeps its own. The name, description, contact details and links are fixed in
 * code and only displayed.
 */
import { CONTACT_INFO } from "../../../base/contact-info";
import { sitePaths } from "../../../base/paths";
import { readPlatformConfig } from "../../../older/platform-settings";
import { AdminCard } from "../../../staff/kit/AdminCard";
import type { Report } from "../../../staff/kit/DeskNotice";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { useStoredForm } from "../use-stored-form";
import { ExchangeRateCard } from "./ExchangeRateCard";
import { PlatformCard } from "./PlatformCard";
import { SwitchRow } from "./SwitchRow";

/**
 * Pairs of label and address. The constant assertion keeps them as tuples, so unpacking a row
 * gives a label and an address with their own types.
 */
const LINKS = [
  ["Facebook URL", CONTACT_INFO.facebook],
  ["Instagram URL", CONTACT_INFO.instagram],
  ["Privacy Policy URL", sitePaths.privacy],
  ["Refund Policy URL", sitePaths.refundPolicy],
] as const;

export function GeneralTab({ report }: { report: Report }) {
  // One form for two cards: the switch only changes the typed value, and the save button in
  // PlatformCard stores it. With a second form for the switch, that button would not see the
  // change.
  const platform = useStoredForm("settings/platformConfig", readPlatformConfig);
  // In the links card, a site path such as "/privacy" is completed with the current origin, while
  // a full address stays as it is. An empty address shows a dash instead; resolved against the
  // origin, it would turn into a link to the home page.
  return (
    <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-2">
      <div className="grid grid-cols-1 gap-4">
        <AdminCard title="Identity & Visibility">
          <DetailRow label="Platform Name" value="Zemora" />
          <DetailRow label="Support Email" value={CONTACT_INFO.email || "—"} />
          <DetailRow
            label="SEO Description"
            value="The premier hand-carry courier platform from Japan to Bangladesh."
          />
          <WhenLoaded of={platform}>
            <SwitchRow
              label="Maintenance Mode"
              text="Disable all public routes for emergency updates"
              isOn={platform.typed.maintenanceMode}
              onChange={(maintenanceMode) => platform.change({ maintenanceMode })}
            />
            <p className="text-console-muted text-xs">Saved with “Save Platform Config”.</p>
          </WhenLoaded>
        </AdminCard>
        <PlatformCard form={platform} report={report} />
      </div>
      <div className="grid grid-cols-1 gap-4">
        <ExchangeRateCard report={report} />
        <AdminCard title="Social & Legal Links">
          {LINKS.map(([label, address]) => (
            <DetailRow
              key={label}
              label={label}
              value={
                address ? (
                  <ExternalLink href={new URL(address, location.origin).href} className="underline">
                    {address}
                  </ExternalLink>
                ) : (
                  "—"
                )
              }
            />
          ))}
        </AdminCard>
      </div>
    </div>
  );
}
