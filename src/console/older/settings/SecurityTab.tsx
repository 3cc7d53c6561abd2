/*
 * Shows the security settings as an editable card, and beside it the list of owners and two
 * switches for display only. The switches, the score field and SavedCard share one stored form.
 * The owners come from the OWNER_EMAILS setting; a live query on the users collection only adds
 * their names, so the list is complete even while that query has no rows.
 */
import { collection, query, where } from "firebase/firestore";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { initialsOf } from "../../../lib/names";
import { documentOf, record, text } from "../../../lib/record-table";
import { saveSecurityConfig } from "../../../older/change-platform-settings";
import { readSecurityConfig } from "../../../older/platform-settings";
import { db } from "../../../platform/handles";
import { useLiveQuery } from "../../../platform/live";
import { OWNER_EMAILS } from "../../../platform/settings";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import type { Report } from "../../../staff/kit/DeskNotice";
import { Pill } from "../../../staff/kit/Pill";
import { VIOLET } from "../../../staff/kit/pill-colors";
import { NumberField } from "../../../widgets/NumberField";
import { SavedCard } from "../SavedCard";
import { useStoredForm } from "../use-stored-form";
import { SwitchRow } from "./SwitchRow";

/**
 * Field name, label and explanation of each switch. The name must be a boolean field of the
 * security settings, as it indexes form.typed and is the key that form.change receives.
 */
const SWITCHES = [
  [
    "requireCarrierVerification",
    "Require carrier verification before posting trips",
    "Carriers must be admin-approved before trips go live",
  ],
  [
    "allowNewCarrierRegistrations",
    "Allow new carrier registrations",
    "New users can apply to become carriers",
  ],
  ["blockVpnUsers", "Block VPN users", "Prevent access from known VPN IP ranges (future)"],
] as const;

/**
 * Firestore refuses an "in" filter with an empty list, so without owners this is false instead of
 * a query. Built once at module level, it is the same object on each render.
 */
const accountsOfOwners =
  OWNER_EMAILS.length > 0 && query(collection(db, "users"), where("email", "in", OWNER_EMAILS));

const readOwner = documentOf(record({ email: text(), fullName: text() }));

export function SecurityTab({ report }: { report: Report }) {
  const form = useStoredForm("settings/securityConfig", readSecurityConfig);
  const { rows: accounts } = useLiveQuery(accountsOfOwners, readOwner, {
    tag: "[older settings] reading the owners failed:",
  });
  // Starts from the configured addresses, so an owner without an account still gets a row. The ||
  // also covers an account whose fullName is empty: in both cases name becomes the email, and the
  // name !== email test below then leaves out the second line.
  const owners = OWNER_EMAILS.map((email) => ({
    email,
    name: accounts.find((account) => account.email === email)?.fullName || email,
  }));
  // In the SWITCHES loop, text is the explanation of the row and hides the text() reader imported
  // above. The two rows under Advanced Protection pass no onChange, so SwitchRow disables them and
  // their state is fixed in this markup.
  return (
    <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-2">
      <SavedCard
        title="Platform Security"
        form={form}
        saveText="Save Security Config"
        save={saveSecurityConfig}
        savedText="✓ Security config saved"
        report={report}
      >
        {SWITCHES.map(([name, label, text]) => (
          <SwitchRow
            key={name}
            label={label}
            text={text}
            isOn={form.typed[name]}
            onChange={(isOn) => form.change({ [name]: isOn })}
          />
        ))}
        <NumberField
          decimals
          empty={0}
          label="Min trust score to post a trip"
          hint="0 = no minimum, 80 = trusted carriers only"
          value={form.typed.minTrustScoreToPostTrip}
          onChange={(score) => form.change({ minTrustScoreToPostTrip: score })}
        />
      </SavedCard>
      <div className="grid grid-cols-1 gap-4">
        <AdminCard title="Access Control">
          <ul className="my-3 grid grid-cols-1 gap-3">
            {owners.map(({ email, name }) => (
              <li key={email} className="flex items-center gap-3">
                <span
                  aria-hidden="true"
                  className="flex size-9 shrink-0 items-center justify-center rounded-full bg-[#EDE9FE] font-bold text-[#5B21B6]"
                >
                  {initialsOf(name)}
                </span>
                <span className="wrap-anywhere min-w-0 grow font-semibold text-console-heading">
                  {name}
                  {name !== email && (
                    <span className="block font-normal text-console-muted text-xs">{email}</span>
                  )}
                </span>
                <Pill label="Super Admin" {...VIOLET} />
              </li>
            ))}
          </ul>
          <Link to={consolePaths.team} className={BUTTON_SECONDARY_CLASS}>
            Add Admin
          </Link>
        </AdminCard>
        <AdminCard title="Advanced Protection">
          <SwitchRow
            label="Two-Factor Authentication"
            text="Force 2FA for all admin accounts"
            isOn
          />
          <SwitchRow label="IP Allowlist" text="Restrict access to specific IPs" isOn={false} />
          <p className="mt-1 text-console-muted text-xs">
            For reference only: neither is checked or set from here.
          </p>
        </AdminCard>
      </div>
    </div>
  );
}
