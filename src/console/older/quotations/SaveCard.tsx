/*
 * Shows the totals of the quotation being edited and the buttons that store it. A new quotation or
 * a stored draft can be saved or sent directly, while one with the status "sent" first makes staff
 * choose between changing it and adding a version. Between the totals and the buttons stands a
 * notice for changes made by a colleague. All saving goes through functions of the builder, whose
 * "running" field names the action in progress; the buttons use it for their busy text and to lock
 * each other out.
 */
import { useState } from "react";
import { formatTakaSigned, formatYenRounded } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { useQuotation } from "../../../older/quotation/live-quotations";
import { QUOTATION_CONTENT } from "../../../older/quotation/quotation";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { panelClass } from "../../../staff/kit/panel-class";
import { BusyButton } from "../../../widgets/BusyButton";
import { versionMark } from "./EditBanner";
import { type EditedQuotation, typedSums } from "./quotation-draft";
import type { QuotationBuilderState } from "./use-quotation-builder";
import { paidFor } from "./version-rows";

type SaveCardProps = { builder: QuotationBuilderState };

/**
 * Sums up a stored quotation in one line for the colleague notice: customer, item count such as "3
 * items", total and status. The value arrives as unknown, so QUOTATION_CONTENT has to read it
 * before its fields can be used.
 */
function summaryOf(stored: unknown): string {
  const { customer, items, grandTotal, status } = QUOTATION_CONTENT(stored);
  return `${customer.name}, ${counted(items.length, "item")}, ${formatTakaSigned(grandTotal)}, ${status}`;
}

/** Totals of the quotation, with buttons to save and send. */
export const SaveCard = ({ builder }: SaveCardProps) => (
  <AdminCard className="grid grid-cols-1 gap-3 p-4">
    <Totals builder={builder} />
    <ChangedByColleague form={builder} names={{ quotation: ["Saved quotation", summaryOf] }} />
    {builder.form.edited?.status === "sent" ? (
      <SaveSent key={builder.form.edited.id} builder={builder} edited={builder.form.edited} />
    ) : (
      <SaveDraft builder={builder} />
    )}
  </AdminCard>
);

function Totals({ builder: { form, totals } }: { builder: QuotationBuilderState }) {
  // These two come from what is typed in the form, the other rows from the builder's totals. The
  // discount may be negative and then means a surcharge: 500 is shown as "Discount" with a minus
  // sign, -500 as "Additional Charge" of 500. The sign is removed with Math.abs and the minus
  // written by hand, so the label and the sign have to follow the same test. Zero leaves the row
  // out.
  const { deliveryFeeBDT, discountBDT } = typedSums(form);
  return (
    <div>
      <DetailRow
        label="Items Subtotal:"
        value={`${formatYenRounded(totals.itemsJPY)} = ${formatTakaSigned(totals.itemsBDT)}`}
      />
      <DetailRow label="Delivery (per item):" value={formatTakaSigned(totals.deliveryBDT)} />
      <DetailRow label="Handling:" value={formatTakaSigned(totals.serviceFeeBDT)} />
      <DetailRow label="BD Local Delivery:" value={formatTakaSigned(deliveryFeeBDT)} />
      {discountBDT !== 0 && (
        <DetailRow
          label={discountBDT > 0 ? "Discount:" : "Additional Charge:"}
          value={`${discountBDT > 0 ? "− " : ""}${formatTakaSigned(Math.abs(discountBDT))}`}
        />
      )}
      <div className="mt-2 flex flex-wrap items-baseline justify-between gap-x-3 border-line border-t pt-2">
        <span className="font-semibold text-console-heading">Grand Total:</span>
        <span className="text-right">
          <b aria-live="polite" className="text-console-heading text-lg tabular-nums">
            {formatTakaSigned(totals.grandTotalBDT)}
          </b>{" "}
          <span className="whitespace-nowrap text-console-muted">
            (≈ {formatYenRounded(totals.grandTotalJPY)})
          </span>
        </span>
      </div>
      <p className="mt-2 text-console-muted text-xs">
        Estimated — Zemora confirms the final amount after checking stock, weight, and availability.
      </p>
    </div>
  );
}

function SaveDraft({ builder }: { builder: QuotationBuilderState }) {
  // "running" is null when idle. Both buttons are disabled while any action runs, but only the one
  // that was pressed shows its busy text.
  const { form, running, isComplete, save, send } = builder;
  // Changes only the wording of the buttons. The same save and send functions are called for a new
  // quotation and for a stored draft.
  const isStored = form.edited !== null;
  return (
    <div className="flex flex-wrap gap-2">
      <BusyButton
        busy={running === "save"}
        busyText="Saving…"
        disabled={!isComplete || running !== null}
        onClick={save}
        look={BUTTON_SECONDARY_CLASS}
      >
        {isStored ? "Update Draft" : "Preview & Save Draft"}
      </BusyButton>
      <BusyButton
        busy={running === "send"}
        busyText="Sending…"
        disabled={!isComplete || running !== null}
        onClick={send}
        look={BUTTON_PRIMARY_CLASS}
      >
        {isStored ? "Finalise & Send" : "Generate & Send Now"}
      </BusyButton>
    </div>
  );
}

/**
 * For a quotation that the customer may have seen: staff either change it or create a new
 * version.
 */
function SaveSent({ builder, edited }: SaveCardProps & { edited: EditedQuotation }) {
  const { form, running, isComplete, revise, saveVersion } = builder;
  // The card uses the quotation's id as the key of this component, so switching to another sent
  // quotation starts again with the question closed.
  const [isAsking, setIsAsking] = useState(false);
  // The payments are read from the stored quotation, as the edited entry in the form is used here
  // only for its id and version.
  const stored = useQuotation(edited.id);
  // Zero also while the quotation is still loading, which hides the warning about money already
  // paid. That is why the choices below stay disabled until loading ends.
  const paidBDT = stored.value ? paidFor(stored.value) : 0;
  const { version } = edited;
  // The first button saves nothing; it only opens the question. Should the form become incomplete
  // after that, the question stays open with both choices disabled.
  if (!isAsking) {
    return (
      <Button primary disabled={!isComplete} onClick={() => setIsAsking(true)}>
        Save Changes…
      </Button>
    );
  }
  // Wait for the payments: they matter for the choice.
  const disabled = running !== null || !isComplete || stored.loading;
  // Shared by both choices, so that they are locked together; each adds its own busy test. Cancel
  // is left out on purpose of this rule and waits only for a running save, so staff can go back
  // while payments load. With version 2 being edited, the second choice reads "v3".
  const choice = { busyText: "Saving…", disabled };
  return (
    <div className={panelClass("amber")}>
      <p className="font-semibold">
        Save changes to SENT quote {form.quoteNumber}
        {versionMark(version)}:
      </p>
      {paidBDT > 0 && (
        <p>
          {formatTakaSigned(paidBDT)} has been paid on it. A new version asks for the full amount
          again; that money stays on the bill of v{version}, under "History".
        </p>
      )}
      <BusyButton
        {...choice}
        busy={running === "revise"}
        onClick={revise}
        look={BUTTON_PRIMARY_CLASS}
      >
        Update this quote (same number)
      </BusyButton>
      <BusyButton
        {...choice}
        busy={running === "version"}
        onClick={saveVersion}
        look={BUTTON_SECONDARY_CLASS}
      >
        Save as new version (v{version + 1})
      </BusyButton>
      <Button disabled={running !== null} onClick={() => setIsAsking(false)}>
        Cancel — keep editing
      </Button>
    </div>
  );
}
