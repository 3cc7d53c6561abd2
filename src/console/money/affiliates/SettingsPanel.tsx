/*
 * Shows the affiliate programme's settings as a form that only a master admin can edit. The form
 * starts from the loaded config and collects what is typed. On save it hands an edit with old and
 * new values to changeConfig, which makes the request. The number fields are all built from one
 * list of keys, so a field, its hint and its name in the notice about a colleague's changes belong
 * together.
 */
import { CONFIG_FIGURES } from "../../../affiliate/affiliate-config";
import { useRecordForm } from "../../../base/use-record-form";
import { useAdminContext } from "../../../staff/context";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { Checkbox } from "../../../widgets/Checkbox";
import { NumberField } from "../../../widgets/NumberField";
import type { AffiliateDesk } from "./use-affiliate-desk";

type Figure = keyof typeof CONFIG_FIGURES;

/**
 * The Record type makes the compiler demand a hint for each key of CONFIG_FIGURES, so a new figure
 * can't be left out of the form.
 */
const HINTS: Record<Figure, string> = {
  windowDays:
    "Everything the customer orders within this many days after the click earns (Amazon style).",
  capPerItemBdt: "Most one item can earn (× quantity). 0 = no cap.",
  newCustomerBonusBdt: "Paid once when a referred customer’s first order is delivered. 0 = off.",
  holdDays: "Then the money can be withdrawn (time for returns).",
  minPayoutBdt: "Smallest amount an affiliate can take out.",
};

/**
 * The order of the keys in HINTS is the order of the fields on the page.
 */
const FIGURES = Object.keys(HINTS) as Figure[];

const PROGRAM_IS_ON = "Program is on (count new clicks and orders)";

const NAMES = {
  enabled: PROGRAM_IS_ON,
  ...Object.fromEntries(FIGURES.map((key) => [key, CONFIG_FIGURES[key].label])),
};

/**
 * A field without a number counts as 0, which for capPerItemBdt means no cap. The unit follows
 * from the end of the key: minPayoutBdt gets ৳ before it, holdDays gets "days".
 */
export function SettingsPanel({ overview: { config }, busy, changeConfig }: AffiliateDesk) {
  const { isMaster } = useAdminContext();
  const form = useRecordForm(config, "affiliate settings");
  return (
    <AdminCard className="grid max-w-2xl grid-cols-1 gap-5 p-4">
      {!isMaster && <p>Only the master admin can change these.</p>}
      <Checkbox
        disabled={!isMaster}
        checked={form.typed.enabled}
        onChange={(enabled) => form.change({ enabled })}
      >
        {PROGRAM_IS_ON}
      </Checkbox>
      {FIGURES.map((key) => (
        <NumberField
          key={key}
          label={CONFIG_FIGURES[key].label}
          hint={HINTS[key]}
          before={key.endsWith("Bdt") && "৳"}
          unit={key.endsWith("Days") ? "days" : undefined}
          disabled={!isMaster}
          value={form.typed[key]}
          onChange={(figure) => form.change({ [key]: figure ?? 0 })}
          className="[&_input]:max-w-40"
        />
      ))}
      <ChangedByColleague form={form} names={NAMES} />
      {isMaster && (
        <div>
          <ActionButton
            primary
            disabled={busy || !form.isChanged}
            onClick={() => form.save((edit) => changeConfig(edit, "Settings saved."))}
          >
            Save settings
          </ActionButton>
        </div>
      )}
    </AdminCard>
  );
}
