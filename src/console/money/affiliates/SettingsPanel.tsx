import { useState } from "react";
import { type AffiliateConfig, CONFIG_FIGURES } from "../../../affiliate/affiliate-config";
import { useAdminContext } from "../../../staff/context";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { FigureInput } from "../../../staff/kit/FigureInput";
import { CheckboxField } from "../../../widgets/CheckboxField";
import { Field } from "../../../widgets/Field";
import type { AffiliateDesk } from "./use-affiliate-desk";

type Figure = keyof typeof CONFIG_FIGURES;

const HINTS: Record<Figure, string> = {
  windowDays:
    "Everything the customer orders within this many days after the click earns (Amazon style).",
  capPerItemBdt: "Most one item can earn (× quantity). 0 = no cap.",
  newCustomerBonusBdt: "Paid once when a referred customer’s first order is delivered. 0 = off.",
  holdDays: "Then the money can be withdrawn (time for returns).",
  minPayoutBdt: "Smallest amount an affiliate can take out.",
};

const FIGURES = Object.keys(HINTS) as Figure[];

export function SettingsPanel({ overview: { config }, busy, changeConfig }: AffiliateDesk) {
  const { isMaster } = useAdminContext();
  const [changes, setChanges] = useState<Partial<AffiliateConfig>>({});
  const edited = { ...config, ...changes };
  const isChanged = Object.entries(changes).some(
    ([key, value]) => config[key as keyof AffiliateConfig] !== value,
  );
  const save = async () => {
    if (await changeConfig(changes, "Settings saved.")) setChanges({});
  };
  return (
    <AdminCard className="grid max-w-2xl grid-cols-1 gap-5 p-4">
      {!isMaster && <p>Only the master admin can change these.</p>}
      <CheckboxField
        disabled={!isMaster}
        checked={edited.enabled}
        onChange={({ target }) => setChanges({ ...changes, enabled: target.checked })}
      >
        Program is on (count new clicks and orders)
      </CheckboxField>
      {FIGURES.map((key) => (
        <Field key={key} label={CONFIG_FIGURES[key].label} hint={HINTS[key]}>
          {(ties) => (
            <span className="flex items-center gap-2">
              {key.endsWith("Bdt") && "৳"}
              <FigureInput
                {...ties}
                disabled={!isMaster}
                value={edited[key]}
                onChange={(figure) => setChanges({ ...changes, [key]: figure ?? 0 })}
                className={`${INPUT_CLASS} w-32! tabular-nums`}
              />
              {key.endsWith("Days") && "days"}
            </span>
          )}
        </Field>
      ))}
      {isMaster && (
        <div>
          <ActionButton primary disabled={busy || !isChanged} onClick={save}>
            Save settings
          </ActionButton>
        </div>
      )}
    </AdminCard>
  );
}
