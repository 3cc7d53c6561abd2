/*
 * Shows and edits how far an order has come: its status, the money received, the transfer ids and
 * a private note. The values come from `draft`, and each field reports its own change through
 * `onChange`, so the panel keeps no state.
 */
import { formatDayMonth } from "../../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../../lib/money";
import {
  B2B_ORDER_STATUSES,
  type B2BOrder,
  b2bOrderDue,
} from "../../../../quotation/business/order";
import type { B2BQuote } from "../../../../quotation/business/quote";
import type { QuoteDraft } from "../../../../quotation/business/quote-draft";
import { NumberField } from "../../../../widgets/NumberField";
import { Select } from "../../../../widgets/Select";
import { TextArea } from "../../../../widgets/TextArea";
import { TextField } from "../../../../widgets/TextField";
import { DialogPanel } from "../DeskDialog";

type QuoteStateProps = {
  draft: QuoteDraft;
  quote: B2BQuote;
  /**
   * Needed only for the date of the saved terms; with null that paragraph is left out.
   */
  order: B2BOrder | null;
  onChange: (changes: Partial<QuoteDraft>) => void;
};

export function QuoteState({ draft, quote, order, onChange }: QuoteStateProps) {
  const { status, paidBdt, trxIds, note } = draft;
  // Worked out from the typed status and payment and the current quote, so the hint under “Paid so
  // far” follows unsaved edits. At 0 or less there is no hint.
  const dueBdt = b2bOrderDue({ status, paidBdt, quote });
  return (
    <DialogPanel title="Progress">
      <Select
        label="Status"
        value={status}
        options={Object.entries(B2B_ORDER_STATUSES)}
        onChange={(next) => onChange({ status: next })}
      />
      <NumberField
        decimals
        empty={0}
        label="Paid so far"
        unit="৳"
        hint={dueBdt > 0 ? `${formatTakaRounded(dueBdt)} still to collect` : undefined}
        value={paidBdt}
        onChange={(next) => onChange({ paidBdt: next })}
      />
      <TextField
        label="TrxIDs of the transfers"
        hint="With commas between. Their money no longer stands as “without an order”."
        value={trxIds}
        onChange={(next) => onChange({ trxIds: next })}
      />
      <TextArea
        label="Note"
        rows={2}
        placeholder="Private — e.g. supplier, tracking, promised date"
        value={note}
        onChange={(text) => onChange({ note: text })}
      />
      {order && (
        <p className="text-console-muted text-xs">
          Priced with the terms saved on {formatDayMonth(order.createdAtMs)}. Change the account’s
          terms for new quotes.
        </p>
      )}
    </DialogPanel>
  );
}
