/*
 * Edits the yen rate and its buffer, with a worked price that follows the typing. The stored
 * values are read into a form, both fields change that form, and SavedCard receives it together
 * with the function that saves it.
 */
import { roundHalfUp } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import { formatAmericanDateTime } from "../../../lib/time-text";
import { saveExchangeRate } from "../../../older/change-platform-settings";
import { FALLBACK_JPY_TO_BDT, readManualExchangeRate } from "../../../older/platform-settings";
import type { Report } from "../../../staff/kit/DeskNotice";
import { panelClass } from "../../../staff/kit/panel-class";
import { NumberField } from "../../../widgets/NumberField";
import { SavedCard } from "../SavedCard";
import { useStoredForm } from "../use-stored-form";

export function ExchangeRateCard({ report }: { report: Report }) {
  const form = useStoredForm("exchangeRates/current", readManualExchangeRate);
  const { jpyToBdt, bufferPercent, updatedAt } = form.typed;
  // Computed from the typed values, before anything is saved. At a rate of 0.65 with a 5% buffer,
  // 10,000 × 0.65 × 1.05 gives 6,825 BDT.
  const preview = roundHalfUp(10_000 * jpyToBdt * (1 + bufferPercent / 100));
  // An emptied rate field gives 0, which is replaced by the fallback rate, so the form does not
  // take a rate of zero from it. An emptied buffer stays 0, which is a valid choice and means no
  // margin. The update time appears only when it is above 0.
  return (
    <SavedCard
      title="Exchange Rate Settings"
      text="Zemora Shop — JPY to BDT"
      form={form}
      saveText="Save Exchange Rate"
      save={saveExchangeRate}
      savedText="✓ Exchange rate saved"
      report={report}
    >
      <NumberField
        decimals
        empty={0}
        label="Current JPY → BDT Rate"
        unit="BDT"
        hint="Market rate: approx. 0.63–0.70. Set slightly higher to cover fluctuation."
        value={jpyToBdt}
        onChange={(rate) => form.change({ jpyToBdt: rate || FALLBACK_JPY_TO_BDT })}
      />
      <NumberField
        decimals
        empty={0}
        label="Buffer Percentage (%)"
        unit="%"
        hint="Safety margin added on top of rate to protect against fluctuation. Default: 5%."
        value={bufferPercent}
        onChange={(percent) => form.change({ bufferPercent: percent })}
      />
      <div className={panelClass()}>
        <p>
          <b className="block text-console-heading">Preview: ¥10,000 item</b>
          At {jpyToBdt} BDT/JPY with {bufferPercent}% buffer = <b>{formatNumber(preview)} BDT</b>
        </p>
      </div>
      {updatedAt > 0 && (
        <p className="text-console-muted text-xs">
          Last updated: {formatAmericanDateTime(updatedAt)}
        </p>
      )}
    </SavedCard>
  );
}
