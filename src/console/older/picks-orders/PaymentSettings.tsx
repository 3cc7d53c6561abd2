import { doc, serverTimestamp } from "firebase/firestore";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { asRecord } from "../../../lib/records";
import { attempt, messageOf } from "../../../lib/result";
import { ORDER_SETTINGS, readAdvancePct } from "../../../older/picks/advance-share";
import { payableNumber, toPaymentDetails } from "../../../order/payment-details";
import { db } from "../../../platform/handles";
import { setNow } from "../../../platform/write-now";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { DeskNumber } from "../../../staff/kit/DeskNumber";
import { FactGrid } from "../../../staff/kit/FactGrid";
import { useSectionAccess } from "../../../staff/section-access";
import { SavedCard } from "../SavedCard";
import type { StoredForm } from "../use-stored-form";

export const readOrderSettings = (stored: unknown) => ({
  payment: toPaymentDetails(asRecord(stored)),
  advancePct: readAdvancePct(stored),
});

const saveAdvancePct = (advancePct: number) =>
  attempt(
    () =>
      setNow(
        doc(db, ORDER_SETTINGS),
        { advancePct, updatedAt: serverTimestamp() },
        { merge: true },
      ),
    {
      tag: "[picks orders] settings failed:",
      fallback: (error) => `Could not save settings: ${messageOf(error)}`,
    },
  );

type PaymentSettingsProps = {
  form: StoredForm<ReturnType<typeof readOrderSettings>>;
  report: Report;
};

/** Where customers pay, which owners change elsewhere, and how much of it an advance is. */
export function PaymentSettings({ form, report }: PaymentSettingsProps) {
  const { canManage, isMaster } = useSectionAccess("orders");
  const { payment, advancePct } = form.value;
  const { bank } = payment;
  return (
    <SavedCard
      title="Payment Settings"
      text={
        <>
          Owners change the numbers{" "}
          {isMaster ? (
            <Link to={consolePaths.masterSettings} className="underline">
              in the master settings
            </Link>
          ) : (
            "in the master settings"
          )}
          .
        </>
      }
      form={form}
      saveText="Save Settings"
      busyText="Saving…"
      canSave={canManage}
      onSave={async () =>
        report(toMessage(await saveAdvancePct(advancePct), "Order settings saved."))
      }
    >
      <FactGrid
        facts={[
          ["bKash Number", payableNumber(payment.bkashNumber)],
          ["Bank Name", bank?.bankName],
          ["Account Name", bank?.accountName],
          ["Account Number", bank?.accountNumber],
          ["Branch", bank?.branch],
        ]}
      />
      <fieldset disabled={!canManage} className="max-w-60">
        <DeskNumber
          label="Advance Payment %"
          unit="%"
          hint="For orders placed from now on. 0 or 100 offers no advance."
          value={advancePct}
          onChange={(percent) => form.edit({ advancePct: Math.min(100, percent) })}
        />
      </fieldset>
    </SavedCard>
  );
}
