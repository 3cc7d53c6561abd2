/*
 * Shows the payment numbers customers pay to and lets staff with the right to manage orders change
 * the advance percentage. Both come from one settings document, which `readOrderSettings` turns
 * into the form's values. The form itself is created by the parent, and `SavedCard` gets it
 * together with `saveAdvancePct`, which writes the percentage.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import type { Edit } from "../../../lib/record-edit";
import { asRecord } from "../../../lib/records";
import { attempt, messageOf, type Result } from "../../../lib/result";
import { ORDER_SETTINGS, readAdvancePct } from "../../../older/picks/advance-share";
import { payableNumber, toPaymentDetails } from "../../../order/payment-details";
import { db } from "../../../platform/handles";
import { saveEdit } from "../../../platform/save-edit";
import type { Report } from "../../../staff/kit/DeskNotice";
import { FactGrid } from "../../../staff/kit/FactGrid";
import { useSectionAccess } from "../../../staff/section-access";
import { NumberField } from "../../../widgets/NumberField";
import { SavedCard } from "../SavedCard";
import type { StoredForm } from "../use-stored-form";

/**
 * Used for filling the form and again while saving, so both see the document in the same shape. A
 * change to one of these fields therefore affects both.
 */
export const readOrderSettings = (stored: unknown) => ({
  payment: toPaymentDetails(asRecord(stored)),
  advancePct: readAdvancePct(stored),
});

type OrderSettings = ReturnType<typeof readOrderSettings>;

const saveAdvancePct = (edit: Edit<OrderSettings>): Promise<Result> =>
  attempt(
    () =>
      saveEdit(
        {
          record: doc(db, ORDER_SETTINGS),
          // The document may not exist yet, as `mayBeNew` allows; `data()` is then undefined, and
          // the reader has to cope with that.
          read: (document) => readOrderSettings(document.data()),
          // The edit also contains the payment numbers, but they are left out of the fields
          // returned here, since this page isn't where they are changed.
          write: (_changes, { advancePct }) => ({ advancePct, updatedAt: serverTimestamp() }),
          mayBeNew: true,
        },
        edit,
      ),
    {
      tag: "[picks orders] settings failed:",
      fallback: (error) => `Could not save settings: ${messageOf(error)}`,
    },
  );

type PaymentSettingsProps = {
  /**
   * Comes from the parent, which also reads the payment details for invoices from it.
   */
  form: StoredForm<OrderSettings>;
  report: Report;
};

/** Payment numbers, which owners change on another page, and the percentage of an advance. */
export function PaymentSettings({ form, report }: PaymentSettingsProps) {
  // `canManage` decides about editing and saving, while `isMaster` merely turns the mention of the
  // master settings into a link.
  const { canManage, isMaster } = useSectionAccess("orders");
  // These are the values as typed, which may not be saved yet. The field's handler caps the
  // percentage at 100, so typing 150 puts 100 into the form.
  const { payment, advancePct } = form.typed;
  // May be missing, in which case the four bank facts have no value.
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
      save={saveAdvancePct}
      savedText="Order settings saved."
      report={report}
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
        <NumberField
          decimals
          empty={0}
          label="Advance Payment %"
          unit="%"
          hint="For orders placed from now on. 0 or 100 offers no advance."
          value={advancePct}
          onChange={(percent) => form.change({ advancePct: Math.min(100, percent) })}
        />
      </fieldset>
    </SavedCard>
  );
}
